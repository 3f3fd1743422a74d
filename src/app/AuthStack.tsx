import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { OnboardPermissions } from '@/screens/signIn/OnboardPermissions/OnboardPermissions';

import { transitionListeners } from './transitions';

const Stack = createNativeStackNavigator();

const getOnboardPermissions = () => OnboardPermissions;

/** What there is without a session: the way to a guest's. */
export function AuthStack() {
  return (
    <Stack.Navigator screenOptions={{ headerShown: false }} screenListeners={transitionListeners}>
      <Stack.Screen name="OnboardPermissions" getComponent={getOnboardPermissions} />
    </Stack.Navigator>
  );
}
