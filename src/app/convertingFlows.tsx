import { SignInStack } from './SignInStack';

const convertFlow = { convertFlow: true };

/** Gives an old phone account a name and a picture. */
export const PhoneConvertingFlow = () => <SignInStack screens={['SignUpCreatePassword', 'Terms']} />;

/** Turns an account of a social service into one with a phone number and a password. */
export const SocialConvertingFlow = () => (
  <SignInStack
    screens={['SignUp', 'SignUpVerifyOTP', 'SignUpCreatePassword', 'Terms', 'PrivatePolicy']}
    initialParams={convertFlow}
  />
);
