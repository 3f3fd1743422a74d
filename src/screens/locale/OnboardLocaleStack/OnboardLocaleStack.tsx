import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { AddingLocale } from '../AddingLocale/AddingLocale';
import { OnBoardingLocationPermission2 } from '../OnBoardingLocationPermission2/OnBoardingLocationPermission2';

import { SelectHomeLocale } from './SelectHomeLocale';

const Stack = createNativeStackNavigator();

const getAddingLocale = () => AddingLocale;
const getPermissionScreen = () => OnBoardingLocationPermission2;

/** All that a user sees until he has a district. */
export function OnboardLocaleStack() {
  return (
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      <Stack.Screen name="SelectHomeLocale" component={SelectHomeLocale} />
      <Stack.Screen name="OnboardPickLocale" getComponent={getAddingLocale} />
      <Stack.Screen name="OnBoardingLocationPermission2" getComponent={getPermissionScreen} />
    </Stack.Navigator>
  );
}
