/** What the sign-in is for. */
export type AuthFlow = 'SIGNIN' | 'WILL_BE_SELLER';

/**
 * `RouteArgs` lets a caller omit the parameters only where `undefined` is allowed, so a route with
 * only optional fields still needs `{}`.
 */
export type SignInRoutes = {
  ForgotPasswordCreatePassword: { tokenResetPassword?: string };
  ForgotPasswordVerifyOTP: { phoneNumber?: string };
  /**
   * `skipped` may be missing when `callbackResult` runs, so a callback must accept undefined as
   * well as a boolean.
   */
  InAppAuthStack: { screen?: 'SignIn'; flow?: AuthFlow; callbackResult?: (skipped?: boolean) => void };
  Intro: undefined;
  MorvaniUsersConverting: undefined;
  OnboardPermissions: undefined;
  PhoneConvertingFlow: undefined;
  SignIn: undefined;
  /** `phoneNumber` may also be an e-mail address. */
  SignInFillPassword: { phoneNumber: string };
  SignUp: { convertFlow?: boolean } | undefined;
  SignUpCreatePassword: { convertToken?: string } | undefined;
  SignUpVerifyOTP: { phoneNumber?: string };
  SocialConvertingFlow: undefined;
};
