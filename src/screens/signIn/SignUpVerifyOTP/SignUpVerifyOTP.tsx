import { SignInPage } from '../parts/SignInPage';

export function SignUpVerifyOTP() {
  return <SignInPage title="SignUpVerifyOTP" />;
}
