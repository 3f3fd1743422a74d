import { createContext } from 'react';

import type { AuthFlow } from '@/models/routes/signIn';

export interface AuthStackValue {
  flow?: AuthFlow;
  /** Whom to tell that the sign-in has ended; with true, that the user goes on without an account. */
  callbackResult?: (skipped?: boolean) => void;
  /** The account at a social service that was tried last. */
  socialIdLinked?: string;
  setSocialIdLinked?: (id?: string) => void;
}

/** What the sign-in screens know of the stack that they are in. */
export const AuthStackContext = createContext<AuthStackValue>({ flow: 'SIGNIN' });

export const AuthStackProvider = AuthStackContext.Provider;
export const { Consumer } = AuthStackContext;
