/*
 * Test helpers that open a list screen inside a real navigator and store while holding back its
 * requests. The mocked request function records each call with its own answer and fail functions,
 * so a test decides when and how each one ends. Open the list first, then trigger requests with
 * the press, pull or end helpers, and settle them through the recorded calls.
 */
import { createNavigationContainerRef, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { FlatList, RefreshControl } from 'react-native';
import { Provider } from 'react-redux';

import type { ApiError } from '@/models/ApiError';
import { apiRequest } from '@/services/restClient';
import { store } from '@/state/store';

/**
 * Both functions settle the promise inside act, so the resulting state changes are rendered before
 * the test goes on.
 */
interface Call {
  path: string;
  query: any;
  answer(body?: object): Promise<void>;
  fail(error: ApiError): Promise<void>;
}

const Stack = createNativeStackNavigator();
export const navigation = createNavigationContainerRef<ParamListBase>();

/**
 * Unset until openList runs, so the lookups below throw if used before it.
 */
let calls: Call[];
export const callsTo = (name: string) => calls.filter(({ path }) => path.endsWith(name));
/**
 * The lookup matches the end of the path. With no matching call this is undefined despite its
 * type, and the test fails on the next access.
 */
export const lastCall = (name: string) => callsTo(name).at(-1)!;

/** Long enough for a screen to open, and for a button to take the next press. */
export const rest = () => act(() => jest.advanceTimersByTimeAsync(600));

/** Opens a list as "List" over two other screens. Needs fake timers and a mocked `restClient`: its calls wait. */
export async function openList(List: ComponentType<any>, params?: object) {
  // Emptied before rendering, so requests made while mounting are recorded and those of an earlier
  // list are gone.
  calls = [];
  jest.mocked(apiRequest).mockImplementation(
    (path, _method, _body, _headers, query) =>
      new Promise<any>((resolve, reject) =>
        calls.push({
          path,
          query,
          // The body is spread last, so a test can replace the 200 with another responseCode.
          answer: body => act(async () => resolve({ data: { responseCode: 200, ...body } })),
          fail: error => act(async () => reject(error)),
        }),
      ),
  );
  // The last route is on top: List is visible at once, and going back from it leads to Other, then
  // Tabs.
  const routes = [{ name: 'Tabs' }, { name: 'Other' }, { name: 'List', params }];
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigation} initialState={{ routes }}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Tabs">{() => null}</Stack.Screen>
          <Stack.Screen name="Other">{() => null}</Stack.Screen>
          <Stack.Screen name="List" component={List} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  await rest();
}

/** An answer with the items "Món <id>". */
export const pageOf = (ids: number[], pageable = {}) => ({
  dataArray: ids.map(id => ({ id, productName: `Món ${id}` })),
  pageable: { offset: 0, limit: 10, last: false, ...pageable },
});

export async function press(name: string) {
  fireEvent.press(screen.getByRole('button', { name }));
  await rest();
}

export const pull = () => act(async () => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
/**
 * Calls the handler directly, without layout or scrolling. The first FlatList in the tree is used,
 * so with nested lists this is the outer one.
 */
export const reachEnd = () => act(async () => screen.UNSAFE_getAllByType(FlatList)[0]!.props.onEndReached());
