import { SignInPage } from '../parts/SignInPage';

export function SignUpCreatePassword() {
  return <SignInPage title="SignUpCreatePassword" />;
}
