import { SignInPage } from '../parts/SignInPage';

export function ForgotPasswordCreatePassword() {
  return <SignInPage title="ForgotPasswordCreatePassword" />;
}
