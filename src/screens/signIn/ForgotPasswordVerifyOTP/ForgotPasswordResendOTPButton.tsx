/*
 * Sends a reset code again and records the time in the store, from where it returns to the row as
 * `timeSent`. Kept there, the time outlasts this component.
 */
import { useDispatch, useSelector } from 'react-redux';

import { requestOtpForgotPasswordService } from '@/services/signIn/accountServices';
import { SentOtpAction } from '@/state/ForgotPassword/actions';
import type { RootState } from '@/state/store';

import { ResendRow } from '../parts/ResendRow';

export function ForgotPasswordResendOTPButton({ phoneNumber }: { phoneNumber: string }) {
  const dispatch = useDispatch();
  const timeSent = useSelector((state: RootState) => state.ForgotPassword.timeSentOtp);
  // The time is in milliseconds and is taken once the row reports a code as sent.
  return (
    <ResendRow
      onSent={() => dispatch(SentOtpAction({ timeSentOtp: Date.now() }))}
      // The backend also accepts an email address in this field.
      resend={() => requestOtpForgotPasswordService({ phoneNumber })}
      timeSent={timeSent}
    />
  );
}
