import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { UpdateApp } from '@/screens/shell/UpdateApp/UpdateApp';

const Stack = createNativeStackNavigator();

const getUpdateApp = () => UpdateApp;
const force = { force: true };

/** All that is left of a version that may no longer be used. */
export function ForceUpdateStack() {
  return (
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      <Stack.Screen name="ForceUpdateApp" getComponent={getUpdateApp} initialParams={force} />
    </Stack.Navigator>
  );
}
