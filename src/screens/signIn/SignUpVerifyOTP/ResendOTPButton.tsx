/*
 * Connects the resend row to the store: it reads `SignUp.timeSentOtp`, requests another code for
 * the same phone number or email address, and dispatches the action that `sentOtp` makes of the
 * response.
 */
import { useDispatch, useSelector } from 'react-redux';

import { requestOtpForRegisterService } from '@/services/signIn/accountServices';
import type { RootState } from '@/state/store';

import { toContact } from '../containsOnlyNumbers';
import { ResendRow } from '../parts/ResendRow';
import { sentOtp } from '../parts/sentOtp';

export function ResendOTPButton({ phoneNumber }: { phoneNumber: string }) {
  const dispatch = useDispatch();
  const timeSent = useSelector((state: RootState) => state.SignUp.timeSentOtp);
  return (
    <ResendRow
      onSent={response => dispatch(sentOtp(response))}
      resend={() => requestOtpForRegisterService(toContact(phoneNumber))}
      timeSent={timeSent}
    />
  );
}
