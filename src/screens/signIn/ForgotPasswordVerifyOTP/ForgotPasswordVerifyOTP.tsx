/*
 * Checks a reset code and passes its result on to the new-password screen. The address decides
 * both the description and the button for getting a code.
 */
import { useDispatch } from 'react-redux';

import { useParams } from '@/hooks/navigation/useParams';
import { verifyOtpForForgotPasswordService } from '@/services/signIn/accountServices';
import { SetPhoneNumberVeryfiedAction } from '@/state/ForgotPassword/actions';
import { NavigationServices } from '@/utils/NavigationServices';

import { containsOnlyNumbers } from '../containsOnlyNumbers';
import { CodeEntryPage } from '../parts/CodeEntryPage';

import { ForgotPasswordResendOTPButton } from './ForgotPasswordResendOTPButton';
import { RequestOTPButton } from './RequestOTPButton';

/** Verifies the password-reset code, then opens the new-password screen. */
export function ForgotPasswordVerifyOTP() {
  const { phoneNumber } = useParams<'ForgotPasswordVerifyOTP'>();
  const dispatch = useDispatch();
  const isPhone = containsOnlyNumbers(phoneNumber);
  const CodeButton = isPhone ? RequestOTPButton : ForgotPasswordResendOTPButton;
  // The verified address is stored before navigating, because the next screen reads it from the
  // store and refuses to send without it. Only the token travels as a param.
  return (
    <CodeEntryPage<string>
      description={isPhone ? 'Hãy nhập mã OTP mà bạn đã có' : 'Mã OTP sẽ được gửi đến email'}
      onVerified={(tokenResetPassword, verified) => {
        dispatch(SetPhoneNumberVeryfiedAction(verified));
        NavigationServices.navigate('ForgotPasswordCreatePassword', { tokenResetPassword });
      }}
      phoneNumber={phoneNumber}
      verify={async (address, otpNumber) =>
        (await verifyOtpForForgotPasswordService({ phoneNumber: address, otpNumber })).data?.tokenResetPassword
      }
    >
      {!!phoneNumber && <CodeButton phoneNumber={phoneNumber} />}
    </CodeEntryPage>
  );
}
