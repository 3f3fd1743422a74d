import { SignInPage } from '../parts/SignInPage';

export function SignInFillPassword() {
  return <SignInPage title="SignInFillPassword" />;
}
