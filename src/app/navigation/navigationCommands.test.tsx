import { createNavigationContainerRef, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';

import { initState } from '@/state/MyProfile/reducer';
import { setState } from '@/testing';
import { NavigationServices } from '@/utils/NavigationServices';

import { useNavigationCommands } from './navigationCommands';

const container = createNavigationContainerRef<ParamListBase>();
const Stack = createNativeStackNavigator();

function Root() {
  useNavigationCommands(container);
  return (
    <NavigationContainer ref={container} onReady={() => NavigationServices.setContainer(container)}>
      <Stack.Navigator>
        {['SearchResults', 'ProductDetail', 'Chat', 'PublicProfile', 'InAppAuthStack'].map(name => (
          <Stack.Screen key={name} name={name}>
            {() => null}
          </Stack.Screen>
        ))}
      </Stack.Navigator>
    </NavigationContainer>
  );
}

const sofa = { productId: 7 };

/** Runs a command and returns the stack's routes, bottom first. */
const after = (command: () => void) => {
  act(command);
  return container.getRootState()!.routes.map(({ name, params }) => [name, ...(params ? [params] : [])]);
};

test('NavigationServices navigates from outside a screen', () => {
  NavigationServices.navigate('Chat', { inboxId: 1 });
  expect(NavigationServices.getCurrentRoute()).toBeUndefined();
  render(<Root />);
  expect(NavigationServices.getCurrentRoute()).toHaveProperty('name', 'SearchResults');

  expect(after(() => NavigationServices.navigate('ProductDetail', sofa))).toEqual([
    ['SearchResults'],
    ['ProductDetail', sofa],
  ]);
  expect(after(() => NavigationServices.navigate('ProductDetail', sofa))).toHaveLength(2);
  expect(after(() => NavigationServices.push('ProductDetail', sofa))).toHaveLength(3);
  expect(after(() => NavigationServices.replace('Chat', { inboxId: 4 }))).toEqual([
    ['SearchResults'],
    ['ProductDetail', sofa],
    ['Chat', { inboxId: 4 }],
  ]);
  expect(NavigationServices.getCurrentRoute()).toMatchObject({ name: 'Chat', params: { inboxId: 4 } });
  expect(after(() => NavigationServices.goBack())).toHaveLength(2);
  after(() => NavigationServices.push('Chat', { inboxId: 1 }));
  expect(after(() => NavigationServices.navigate('SearchResults', { keySearch: 'sofa' }))).toEqual([
    ['SearchResults', { keySearch: 'sofa' }],
  ]);
  after(() => NavigationServices.push('Chat', { inboxId: 1 }));
  expect(after(() => NavigationServices.resetRoot())).toEqual([['SearchResults']]);
});

test.each([
  ['EMAIL', 1],
  ['GUEST', 2],
] as const)('through a link, the sign-in opens only for a guest (%s)', (accountType, count) => {
  setState({ MyProfile: { userProfile: { ...initState.userProfile, accountType } } });
  render(<Root />);
  expect(after(() => NavigationServices.navigateUnchecked('InAppAuthStack'))).toHaveLength(count);
});

test('each person has a profile screen of their own', () => {
  render(<Root />);
  const open = (userId: number | string) => after(() => NavigationServices.navigate('PublicProfile', { userId }));
  open(1);
  expect(open(2).slice(1)).toEqual([
    ['PublicProfile', { userId: 1 }],
    ['PublicProfile', { userId: 2 }],
  ]);
  expect(open('2')).toHaveLength(3);
});
