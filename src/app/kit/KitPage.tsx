import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { lazy, Suspense } from 'react';
import { StyleSheet, View } from 'react-native';

import { ImagesZoomViewer } from '@/screens/shell/ImagesZoomViewer/ImagesZoomViewer';
import { AppColors } from '@/theme/colors';
import { NavigationServices } from '@/utils/NavigationServices';

import { useNavigationCommands } from '../navigationCommands';
import { Providers } from '../Providers';

const sections = {
  Text: lazy(() => import('./TextSection')),
  Buttons: lazy(() => import('./ButtonsSection')),
  People: lazy(() => import('./PeopleSection')),
  Inputs: lazy(() => import('./InputsSection')),
  Search: lazy(() => import('./SearchSection')),
  Layout: lazy(() => import('./LayoutSection')),
  States: lazy(() => import('./StatesSection')),
  Headers: lazy(() => import('./HeadersSection')),
  Sheets: lazy(() => import('./SheetsSection')),
  Content: lazy(() => import('./ContentSection')),
  Grid: lazy(() => import('./GridSection')),
};

const container = createNavigationContainerRef();
const Stack = createNativeStackNavigator();

/** The section that the address names: "?kit=Text". */
function Kit() {
  const name = new URLSearchParams(window.location.search).get('kit') as keyof typeof sections;
  const Section = sections[name] ?? sections.Text;
  return (
    <View style={styles.page}>
      <Suspense>
        <Section />
      </Suspense>
    </View>
  );
}

export default function KitPage() {
  useNavigationCommands(container);
  return (
    <Providers>
      <NavigationContainer ref={container} onReady={() => NavigationServices.setContainer(container)}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Kit" component={Kit} />
          <Stack.Screen name="ImagesZoomViewer" component={ImagesZoomViewer} />
        </Stack.Navigator>
      </NavigationContainer>
    </Providers>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: AppColors.white } });
