/*
 * Shows the page on which a new user enters the code he was sent. The address comes from the
 * navigation parameters and, despite its name, `phoneNumber` may hold an email address, so the
 * wording depends on its format and `toContact` shapes the request. A verified address is stored
 * before the password screen opens.
 */
import { useDispatch } from 'react-redux';

import { useParams } from '@/hooks/navigation/useParams';
import { verifyOtpForRegisterService } from '@/services/signIn/accountServices';
import { SetPhoneNumberVeryfiedAction } from '@/state/SignUp/actions';
import { NavigationServices } from '@/utils/NavigationServices';

import { containsOnlyNumbers, toContact } from '../containsOnlyNumbers';
import { CodeEntryPage } from '../parts/CodeEntryPage';

import { ResendOTPButton } from './ResendOTPButton';

/** Verifies the phone number or email address of a new account. */
export function SignUpVerifyOTP() {
  const { phoneNumber } = useParams<'SignUpVerifyOTP'>();
  const dispatch = useDispatch();
  return (
    <CodeEntryPage
      description={`Mã OTP sẽ được gửi đến  ${containsOnlyNumbers(phoneNumber) ? 'số điện thoại' : 'email'}`}
      onVerified={(_, verified) => {
        // The password screen takes the verified address from the store, not from navigation
        // parameters, so this has to come first.
        dispatch(SetPhoneNumberVeryfiedAction(verified));
        NavigationServices.navigate('SignUpCreatePassword');
      }}
      phoneNumber={phoneNumber}
      verify={async (address, otp) => (await verifyOtpForRegisterService({ ...toContact(address), otp })).data?.result}
    >
      {!!phoneNumber && <ResendOTPButton phoneNumber={phoneNumber} />}
    </CodeEntryPage>
  );
}
