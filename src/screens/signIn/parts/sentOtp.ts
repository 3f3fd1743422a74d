import type { requestOtpForRegisterService } from '@/services/signIn/accountServices';
import { SentOtpAction } from '@/state/SignUp/actions';

type OtpResponse = Awaited<ReturnType<typeof requestOtpForRegisterService>>;

/** The action that records a sent sign-up code, with the default name and avatar from the response. */
export const sentOtp = ({ data }: OtpResponse) =>
  SentOtpAction({
    timeSentOtp: Date.now(),
    defaultAvatar: data?.defaultAvatar,
    defaultUserName: data?.defaultFullname,
  });
