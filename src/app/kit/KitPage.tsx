/*
 * Serves the component kit in a browser, choosing what to render from the "kit" query parameter.
 * Without a section name it draws a wall of iframes, and each frame loads this same page again
 * with a name filled in. With a name it mounts the app's providers and a small navigation stack
 * around that one section. The stack also registers the image viewer, so a section can push it
 * through NavigationServices as it would in the app.
 */
import { createNavigationContainerRef, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { ScrollView, StyleSheet, View } from 'react-native';

import { deferredComponent } from '@/components/deferred/deferredComponent';
import { ImagesZoomViewer } from '@/screens/shell/ImagesZoomViewer/ImagesZoomViewer';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';

import { useNavigationCommands } from '../navigation/navigationCommands';
import { Providers } from '../Providers';

/**
 * The keys are used as query values, frame titles and React keys, and their order is the order of
 * the frames. A new section needs just an entry here, with a default export in its module.
 */
const sections = {
  Text: deferredComponent(() => import('./TextSection'), 'default'),
  Buttons: deferredComponent(() => import('./ButtonsSection'), 'default'),
  People: deferredComponent(() => import('./PeopleSection'), 'default'),
  Inputs: deferredComponent(() => import('./InputsSection'), 'default'),
  Search: deferredComponent(() => import('./SearchSection'), 'default'),
  Layout: deferredComponent(() => import('./LayoutSection'), 'default'),
  States: deferredComponent(() => import('./StatesSection'), 'default'),
  Headers: deferredComponent(() => import('./HeadersSection'), 'default'),
  Sheets: deferredComponent(() => import('./SheetsSection'), 'default'),
  Content: deferredComponent(() => import('./ContentSection'), 'default'),
  Cards: deferredComponent(() => import('./CardsSection'), 'default'),
  Grid: deferredComponent(() => import('./GridSection'), 'default'),
  Tour: deferredComponent(() => import('./TourSection'), 'default'),
};

/**
 * Created once at module level, so the commands hook, the NavigationContainer and
 * NavigationServices all hold the same reference.
 */
const container = createNavigationContainerRef<ParamListBase>();
const Stack = createNativeStackNavigator();

/**
 * Read once when the module loads. It is null when the parameter is absent and an empty string for
 * a bare "?kit"; both count as no section.
 */
const requestedSection = new URLSearchParams(window.location.search).get('kit');

function Kit() {
  // A name that finds nothing in sections falls back to Text; matching is case-sensitive, so
  // "buttons" does not find Buttons.
  const Section = sections[requestedSection as keyof typeof sections] ?? sections.Text;
  return (
    <View style={styles.page}>
      <Section />
    </View>
  );
}

/** Every section in its own phone-sized frame. */
function AllSections() {
  // The src holds only a query, so it resolves against the current path. Frames have separate
  // windows, which gives a section its own viewport size and module state. Lazy loading lets the
  // browser put off frames that are far from view.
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
  // Must stay above the early return, since hooks have to run in the same order on every render.
  useNavigationCommands(container);
  if (!requestedSection) {
    return <AllSections />;
  }
  // The container is handed over in onReady, once navigation can take commands. The screen name
  // ImagesZoomViewer has to match the one the grid section pushes.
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
