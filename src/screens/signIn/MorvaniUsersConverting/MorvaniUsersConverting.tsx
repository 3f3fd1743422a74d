import { SignInPage } from '../parts/SignInPage';

export function MorvaniUsersConverting() {
  return <SignInPage title="MorvaniUsersConverting" />;
}
