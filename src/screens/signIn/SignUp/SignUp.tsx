import { SignInPage } from '../parts/SignInPage';

export function SignUp() {
  return <SignInPage title="SignUp" />;
}
