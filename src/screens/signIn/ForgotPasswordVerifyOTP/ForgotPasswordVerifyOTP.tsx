import { SignInPage } from '../parts/SignInPage';

export function ForgotPasswordVerifyOTP() {
  return <SignInPage title="ForgotPasswordVerifyOTP" />;
}
