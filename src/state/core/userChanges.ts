import { LoginSuccessAction } from '@/state/Login/actions';
import { SignOutSuccessAction } from '@/state/MyProfile/actions';

/** After these, the phone serves another person. A sign-up or a conversion goes on with the same one. */
export const USER_CHANGES = [LoginSuccessAction, SignOutSuccessAction] as const;
