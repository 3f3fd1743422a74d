import {
  createNavigatorFactory,
  type DefaultNavigatorOptions,
  type NavigationProp,
  type ParamListBase,
  type TabActionHelpers,
  type TabNavigationState,
  TabRouter,
  type TabRouterOptions,
  type TypedNavigator,
  useNavigationBuilder,
} from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ErrorBoundary } from '@/components/feedback/ErrorBoundary';
import { invisible } from '@/platform/styles/hiding';

import { TopTabBar, type TopTabOptions as Options } from './TopTabBar';

type State = TabNavigationState<ParamListBase>;
type Events = Record<never, never>;
type Navigation = NavigationProp<ParamListBase>;
type Props = DefaultNavigatorOptions<ParamListBase, string | undefined, State, Options, Events, Navigation> &
  TabRouterOptions;

function TopTabsNavigator(props: Props) {
  const { state, descriptors, navigation, render } = useNavigationBuilder<
    State,
    TabRouterOptions,
    TabActionHelpers<ParamListBase>,
    Options,
    Events
  >(TabRouter, props);
  const activeKey = state.routes[state.index]!.key;
  const [visited, setVisited] = useState([activeKey]);
  if (!visited.includes(activeKey)) {
    setVisited([...visited, activeKey]);
  }

  return render(
    <View style={styles.fill}>
      <TopTabBar
        active={state.index}
        tabs={state.routes.map(({ key }) => descriptors[key]!.options)}
        onSelect={index => navigation.navigate(state.routes[index]!.name)}
      />
      <View style={styles.fill}>
        {state.routes
          .filter(({ key }) => visited.includes(key))
          .map(({ key }) => (
            <View
              key={key}
              aria-hidden={key !== activeKey}
              collapsable={false}
              style={[StyleSheet.absoluteFill, key !== activeKey && invisible]}
            >
              <ErrorBoundary>{descriptors[key]!.render()}</ErrorBoundary>
            </View>
          ))}
      </View>
    </View>,
  );
}

/** A top tab navigator. Each tab mounts on its first visit and then stays mounted. */
export const TopTabs: TypedNavigator<{
  ParamList: ParamListBase;
  NavigatorID: string | undefined;
  State: State;
  ScreenOptions: Options;
  EventMap: Events;
  NavigationList: Record<string, Navigation>;
  Navigator: typeof TopTabsNavigator;
}> = createNavigatorFactory(TopTabsNavigator)();

const styles = StyleSheet.create({ fill: { flex: 1 } });
