import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { Platform } from 'react-native';

import type { RouteParams } from '@/models/routes';

import { isSheet, screensOf } from '../routes/ScreenRegistry';
import type { firstRoutes, NavigatorName } from '../routes/types';

import { closeCoveredSheets } from './closeCoveredSheets';
import { screenLayout } from './screenLayout';
import { transitionListeners } from './transitions';

const Stack = createNativeStackNavigator();

interface AppStackProps<Name extends NavigatorName> {
  navigator: Name;
  /** Params for the stack's initial route. */
  initialParams?: RouteParams[(typeof firstRoutes)[Name]];
}

/** A stack of the screens that the registry assigns to `navigator`. */
export function AppStack<Name extends NavigatorName>({ navigator, initialParams }: AppStackProps<Name>) {
  return (
    <Stack.Navigator
      screenOptions={{ headerShown: false }}
      screenLayout={screenLayout}
      screenListeners={transitionListeners}
      UNSTABLE_router={Platform.OS === 'ios' ? router => closeCoveredSheets(router, isSheet) : undefined}
    >
      {screensOf(navigator).map((screen, index) => (
        <Stack.Screen
          key={screen.name}
          // Closes a screen that the next set of screens has too, or it would become the only one.
          navigationKey={navigator}
          {...screen}
          {...(index === 0 && initialParams && { initialParams })}
        />
      ))}
    </Stack.Navigator>
  );
}
