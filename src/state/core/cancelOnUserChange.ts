import { call, race, take } from 'typed-redux-saga';

import { USER_CHANGES } from './userChanges';

/**
 * Cancels the handler when another person's session begins or ends, so that a late response can't reach his state. A
 * slice that its screen resets adds that action.
 */
export const cancelOnUserChange = <Action>(handler: (action: Action) => Generator, ...resets: { type: string }[]) =>
  function* (action: Action) {
    yield* race([call(handler, action), take([...USER_CHANGES, ...resets].map(({ type }) => type))]);
  };
