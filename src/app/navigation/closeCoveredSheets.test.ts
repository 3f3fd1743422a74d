/*
 * Pushes a screen over a two-route stack and checks that a covered sheet is removed, an ordinary
 * screen is kept and the index points at the last route.
 */
import { StackActions, StackRouter } from '@react-navigation/native';

import { closeCoveredSheets } from './closeCoveredSheets';

const context = { routeNames: ['Feed', 'Sheet', 'Comments'], routeParamList: {}, routeGetIdList: {} };

test.each([
  ['Sheet', ['Feed', 'Feed']],
  ['Comments', ['Feed', 'Comments', 'Feed']],
])('a screen opened above %s leaves %j', (top, names) => {
  const original = StackRouter({});
  const state = original.getRehydratedState({ routes: [{ name: 'Feed' }, { name: top }] }, context);
  // Spread last, the override replaces getStateForAction and keeps the router's other methods.
  const router = { ...original, ...closeCoveredSheets(original, name => name === 'Sheet') };
  const next = router.getStateForAction(state, StackActions.push('Feed'), context);
  expect([next?.routes.map(({ name }) => name), next?.index]).toEqual([names, names.length - 1]);
});
