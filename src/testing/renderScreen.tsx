import { createNavigationContainerRef, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render } from '@testing-library/react-native';
import { type PropsWithChildren, type ReactElement, type ReactNode, useEffect, useState } from 'react';

import { useNavigationCommands } from '@/app/navigation/navigationCommands';
import type { RouteArgs, RouteName, RouteParams } from '@/models/routes';
import { NavigationServices } from '@/utils/NavigationServices';

import { Providers } from './Providers';
import { setState, type StatePatch } from './store';
import { perform, wait } from './time';

export interface ScreenOptions<Name extends RouteName> {
  /** The route that shows the element; needed for `params`. */
  name?: Name;
  params?: RouteParams[NoInfer<Name>];
  /** The routes beneath it, from the bottom up. By default it is opened from the tabs. */
  below?: RouteName[];
  /** Other routes that the test needs for real. Any route not given here opens as an empty screen. */
  screens?: Partial<Record<RouteName, ReactElement>>;
  /** Fields of the store that differ from a fresh install. */
  state?: StatePatch;
}

type Route = [name: string, params?: object];
type Opening = 'navigate' | 'push' | 'replace';

const Stack = createNativeStackNavigator();
const container = createNavigationContainerRef<ParamListBase>();

let openings: { how: string; route: Route }[];

beforeEach(() => {
  openings = [];
});

/** The app's `NavigationContainer`, for a test that renders a navigator of its own. */
export function TestNavigationContainer({ routes, children }: PropsWithChildren<{ routes?: { name: string }[] }>) {
  useNavigationCommands(container);
  return (
    <NavigationContainer
      ref={container}
      initialState={routes && { routes }}
      onReady={() => NavigationServices.setContainer(container)}
    >
      {children}
    </NavigationContainer>
  );
}

/** A real stack that adds an empty screen for each route that it is asked to open and doesn't know. */
function OpenEndedStack({ screens }: { screens: Record<string, ReactNode> }) {
  const [added, setAdded] = useState<string[]>([]);
  return (
    <Stack.Navigator
      screenOptions={{ headerShown: false }}
      UNSTABLE_router={router => ({
        getStateForAction(state, action, options) {
          const { name, params } = (action.payload ?? {}) as { name?: string; params?: object };
          if (!name) {
            return router.getStateForAction(state, action, options);
          }
          openings.push({ how: action.type.toLowerCase(), route: params ? [name, params] : [name] });
          if (state.routeNames.includes(name)) {
            return router.getStateForAction(state, action, options);
          }
          setAdded(names => [...names, name]);
          return router.getStateForAction({ ...state, routeNames: [...state.routeNames, name] }, action, options);
        },
      })}
    >
      {[...new Set([...Object.keys(screens), ...added])].map(name => (
        <Stack.Screen key={name} name={name}>
          {() => screens[name]}
        </Stack.Screen>
      ))}
    </Stack.Navigator>
  );
}

/** As in the app, the container is ready before a screen mounts, and the screen is asked first about the back button. */
function AfterNavigator({ children }: PropsWithChildren) {
  const [isReady, setReady] = useState(false);
  useEffect(() => {
    Promise.resolve().then(() => setReady(true));
  }, []);
  return isReady && children;
}

/** Shows a screen, or a part of one, in a real navigator and with the app's store. */
export async function renderScreen<Name extends RouteName = never>(
  element: ReactElement,
  options: ScreenOptions<Name> = {},
): Promise<void> {
  const { name = 'Screen', params, below = name === 'MainTabbar' ? [] : ['MainTabbar'], screens, state } = options;
  const routes = [...below.map(other => ({ name: other })), { name, params }];
  const empty = Object.fromEntries(below.map(other => [other, null]));
  if (state) {
    setState(state);
  }
  render(element, {
    wrapper: ({ children }) => (
      <Providers>
        <TestNavigationContainer routes={routes}>
          <OpenEndedStack screens={{ ...empty, ...screens, [name]: <AfterNavigator>{children}</AfterNavigator> }} />
        </TestNavigationContainer>
      </Providers>
    ),
  });
  await wait();
}

/** Every `[name, params]` that the app has opened, or only those opened in one way. */
export const openedScreens = (how?: Opening) =>
  openings.filter(opening => !how || opening.how === how).map(({ route }) => route);

/** The names of the routes in the stack, from the bottom up. */
export const routeNames = () => container.getRootState()!.routes.map(({ name }) => name);

/** The parameters of a route in the stack, such as a callback that it was given. */
export function paramsOf<Name extends RouteName>(name: Name) {
  const route = container.getRootState()!.routes.findLast(other => other.name === name);
  if (!route) {
    throw new Error(`${name} is not open. Open: ${routeNames().join(', ')}`);
  }
  return route.params as NonNullable<RouteParams[Name]>;
}

export const currentRoute = () => container.getCurrentRoute()!;

function openUnrecorded(name: string, params?: object): Promise<void> {
  return perform(() => {
    const count = openings.length;
    container.navigate(name, params);
    openings.length = count;
  });
}

/** Opens a route from the test; `openedScreens` leaves it out. */
export const navigate: <Name extends RouteName>(...args: RouteArgs<Name>) => Promise<void> = (...args: unknown[]) =>
  openUnrecorded(...(args as Route));

/** Opens another screen over the current one. `goBack` uncovers it. */
export const coverScreen = () => openUnrecorded('Cover');

export const goBack = () => perform(() => container.goBack());
