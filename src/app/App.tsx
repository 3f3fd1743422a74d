import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { PersistGate } from 'redux-persist/integration/react';

import { ToastHost } from '@/components/ToastHost';
import { createAppStore } from '@/state/createAppStore';

import { loadFonts } from './fonts';
import { NavigationRoot } from './NavigationRoot';

loadFonts();
const { store, persistor } = createAppStore();

export function App() {
  return (
    <Provider store={store}>
      <PersistGate persistor={persistor}>
        <SafeAreaProvider initialMetrics={initialWindowMetrics}>
          <NavigationRoot />
          <ToastHost />
        </SafeAreaProvider>
      </PersistGate>
    </Provider>
  );
}
