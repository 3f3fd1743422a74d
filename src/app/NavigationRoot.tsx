import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { Platform } from 'react-native';

import { startInteraction } from '@/platform/interactions/interactions';
import { Home } from '@/screens/home/Home/Home';
import { ImagesZoomViewer } from '@/screens/shell/ImagesZoomViewer/ImagesZoomViewer';
import { NavigationServices } from '@/utils/NavigationServices';

import { useNavigationCommands } from './navigationCommands';

const container = createNavigationContainerRef();
const Stack = createNativeStackNavigator();

// A screen's code loads when it first opens.
const getImagesZoomViewer = () => ImagesZoomViewer;

const LONGEST_TRANSITION = 1000;
let endTransition: (() => void) | undefined;

/** First loads wait until a screen has slid in over another; the browser shows it at once. */
function startTransition() {
  endTransition?.();
  endTransition = Platform.OS === 'web' ? undefined : startInteraction(LONGEST_TRANSITION);
}

export function NavigationRoot() {
  useNavigationCommands(container);
  return (
    <NavigationContainer ref={container} onReady={() => NavigationServices.setContainer(container)}>
      <Stack.Navigator
        screenOptions={{ headerShown: false }}
        screenListeners={{ blur: startTransition, transitionEnd: () => endTransition?.() }}
      >
        <Stack.Screen name="Home" component={Home} />
        <Stack.Screen name="ImagesZoomViewer" getComponent={getImagesZoomViewer} />
      </Stack.Navigator>
    </NavigationContainer>
  );
}
