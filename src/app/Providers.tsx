import type { ReactNode } from 'react';
import { StatusBar, StyleSheet } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { PersistGate } from 'redux-persist/integration/react';

import { ToastHost } from '@/components/feedback/ToastHost';
import { PhotoCropperHost } from '@/components/media/PhotoCropper/PhotoCropperHost';
import { TourGuideProvider } from '@/components/tour/TourGuide';
import { GestureRoot } from '@/platform/gestures/GestureRoot';
import { createAppStore } from '@/state/core/createAppStore';
import { AppColors } from '@/theme/colors';

import { loadFonts } from './fonts';
import { HomeTourTooltip } from './HomeTourTooltip';

loadFonts();
const { store, persistor } = createAppStore();

const tourLabels = { finish: 'Đã hiểu', next: 'Tiếp theo', previous: 'Quay lại', skip: 'Bỏ qua' };

export function Providers({ children }: { children: ReactNode }) {
  return (
    <GestureRoot style={styles.root}>
      <Provider store={store}>
        <StatusBar barStyle="dark-content" />
        <PersistGate persistor={persistor}>
          <SafeAreaProvider initialMetrics={initialWindowMetrics}>
            <TourGuideProvider labels={tourLabels} renderTooltip={props => <HomeTourTooltip {...props} />}>
              {children}
            </TourGuideProvider>
            <PhotoCropperHost />
            <ToastHost />
          </SafeAreaProvider>
        </PersistGate>
      </Provider>
    </GestureRoot>
  );
}

const styles = StyleSheet.create({
  // The status bar is drawn over this background.
  root: { backgroundColor: AppColors.white, flex: 1 },
});
