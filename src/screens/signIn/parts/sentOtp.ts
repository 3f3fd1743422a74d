import type { requestOtpForRegisterService } from '@/services/signIn/accountServices';
import { SentOtpAction } from '@/state/SignUp/actions';

type Answer = Awaited<ReturnType<typeof requestOtpForRegisterService>>;

/** Notes that a sign-up's code is on its way, with the name and the picture that came with the answer. */
export const sentOtp = ({ data }: Answer) =>
  SentOtpAction({
    timeSentOtp: Date.now(),
    defaultAvatar: data?.defaultAvatar,
    defaultUserName: data?.defaultFullname,
  });
