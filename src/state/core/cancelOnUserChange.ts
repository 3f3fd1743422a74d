import { call, race, take } from 'typed-redux-saga';

import { LoginSuccessAction } from '@/state/Login/actions';
import { SignOutSuccessAction } from '@/state/MyProfile/actions';
import { SignUpSuccessAction } from '@/state/SignUp/actions';

const USER_CHANGES = [LoginSuccessAction.type, SignUpSuccessAction.type, SignOutSuccessAction.type];

/**
 * Cancels the handler on sign-in, sign-up or sign-out, so that a late response can't reach another user's state. A
 * slice that its screen resets adds that action.
 */
export const cancelOnUserChange = <Action>(handler: (action: Action) => Generator, ...resets: { type: string }[]) =>
  function* (action: Action) {
    yield* race([call(handler, action), take([...USER_CHANGES, ...resets.map(({ type }) => type)])]);
  };
