import { createNavigationContainerRef, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { lazy, Suspense } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { ImagesZoomViewer } from '@/screens/shell/ImagesZoomViewer/ImagesZoomViewer';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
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
  Cards: lazy(() => import('./CardsSection')),
  Grid: lazy(() => import('./GridSection')),
  Tour: lazy(() => import('./TourSection')),
};

const container = createNavigationContainerRef<ParamListBase>();
const Stack = createNativeStackNavigator();

const asked = new URLSearchParams(window.location.search).get('kit');

function Kit() {
  const Section = sections[asked as keyof typeof sections] ?? sections.Text;
  return (
    <View style={styles.page}>
      <Suspense>
        <Section />
      </Suspense>
    </View>
  );
}

/** Every section on a phone's screen of its own. */
function AllSections() {
  return (
    <ScrollView contentContainerStyle={styles.all}>
      {Object.keys(sections).map(name => (
        <iframe key={name} src={`?kit=${name}`} title={name} width={414} height={736} loading="lazy" />
      ))}
    </ScrollView>
  );
}

/** One section at "?kit=Buttons", all of them at "?kit". */
export default function KitPage() {
  useNavigationCommands(container);
  if (!asked) {
    return <AllSections />;
  }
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

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: AppColors.white },
  all: { flexDirection: 'row', flexWrap: 'wrap', gap: AppSpaces.S16, padding: AppSpaces.S16 },
});
