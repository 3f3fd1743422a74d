import { createContext } from 'react';

import type { AuthFlow } from '@/models/routes/signIn';

export interface AuthStackValue {
  flow?: AuthFlow;
  /** Called when sign-in ends; with true if the user continues without an account. */
  callbackResult?: (skipped?: boolean) => void;
  /** The ID of the social account that was tried last. */
  socialIdLinked?: string;
  setSocialIdLinked?: (id?: string) => void;
}

/** Shared by the screens of a sign-in stack. */
export const AuthStackContext = createContext<AuthStackValue>({ flow: 'SIGNIN' });

export const AuthStackProvider = AuthStackContext.Provider;
/** @unused The screens read the context through `use`. */
export const { Consumer } = AuthStackContext;
