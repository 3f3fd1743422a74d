import { StackActions, StackRouter } from '@react-navigation/native';

import { closeCoveredSheets } from './closeCoveredSheets';

const screens = [
  { name: 'Feed' },
  { name: 'Sheet', options: { presentation: 'formSheet' as const } },
  { name: 'Comments', options: { animation: 'slide_from_bottom' as const } },
];
const context = { routeNames: screens.map(({ name }) => name), routeParamList: {}, routeGetIdList: {} };

test.each([
  ['Sheet', ['Feed', 'Feed']],
  ['Comments', ['Feed', 'Comments', 'Feed']],
])('a screen opened above %s leaves %j', (top, names) => {
  const original = StackRouter({});
  const state = original.getRehydratedState({ routes: [{ name: 'Feed' }, { name: top }] }, context);
  const router = { ...original, ...closeCoveredSheets(original, screens) };
  const next = router.getStateForAction(state, StackActions.push('Feed'), context);
  expect([next?.routes.map(({ name }) => name), next?.index]).toEqual([names, names.length - 1]);
});
