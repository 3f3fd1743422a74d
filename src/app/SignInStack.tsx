import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { type SignInScreen, signInScreens } from './signInScreens';
import { transitionListeners } from './transitions';

const Stack = createNativeStackNavigator();

interface SignInStackProps {
  /** In their order; the first opens. */
  screens: readonly SignInScreen[];
  /** Parameters of the first screen. */
  initialParams?: object;
}

/** Some of the sign-in screens, one over the other. */
export function SignInStack({ screens, initialParams }: SignInStackProps) {
  return (
    <Stack.Navigator screenOptions={{ headerShown: false }} screenListeners={transitionListeners}>
      {screens.map((name, index) => (
        <Stack.Screen
          key={name}
          name={name}
          getComponent={signInScreens[name]}
          initialParams={index ? undefined : initialParams}
        />
      ))}
    </Stack.Navigator>
  );
}
