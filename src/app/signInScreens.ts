import type { ComponentType } from 'react';

import { PrivatePolicy } from '@/screens/information/PrivatePolicy';
import { Terms } from '@/screens/information/Terms';
import { ForgotPasswordCreatePassword } from '@/screens/signIn/ForgotPasswordCreatePassword/ForgotPasswordCreatePassword';
import { ForgotPasswordVerifyOTP } from '@/screens/signIn/ForgotPasswordVerifyOTP/ForgotPasswordVerifyOTP';
import { Intro } from '@/screens/signIn/Intro/Intro';
import { OnboardPermissions } from '@/screens/signIn/OnboardPermissions/OnboardPermissions';
import { SignIn } from '@/screens/signIn/SignIn/SignIn';
import { SignInFillPassword } from '@/screens/signIn/SignInFillPassword/SignInFillPassword';
import { SignUp } from '@/screens/signIn/SignUp/SignUp';
import { SignUpCreatePassword } from '@/screens/signIn/SignUpCreatePassword/SignUpCreatePassword';
import { SignUpVerifyOTP } from '@/screens/signIn/SignUpVerifyOTP/SignUpVerifyOTP';

/** The screens of the stacks that lead to an account. */
export const signInScreens = {
  Intro: () => Intro,
  OnboardPermissions: () => OnboardPermissions,
  SignIn: () => SignIn,
  SignUp: () => SignUp,
  SignInFillPassword: () => SignInFillPassword,
  SignUpVerifyOTP: () => SignUpVerifyOTP,
  SignUpCreatePassword: () => SignUpCreatePassword,
  ForgotPasswordVerifyOTP: () => ForgotPasswordVerifyOTP,
  ForgotPasswordCreatePassword: () => ForgotPasswordCreatePassword,
  Terms: () => Terms,
  PrivatePolicy: () => PrivatePolicy,
} satisfies Record<string, () => ComponentType<any>>;

export type SignInScreen = keyof typeof signInScreens;

/** What follows the first sign-in screen. */
export const afterSignIn: SignInScreen[] = [
  'SignInFillPassword',
  'SignUpVerifyOTP',
  'SignUpCreatePassword',
  'ForgotPasswordVerifyOTP',
  'ForgotPasswordCreatePassword',
  'Terms',
];
