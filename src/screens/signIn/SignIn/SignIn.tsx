import { SignInPage } from '../parts/SignInPage';

export function SignIn() {
  return <SignInPage title="SignIn" />;
}
