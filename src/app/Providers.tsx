import { type ReactNode, useEffect, useState } from 'react';
import { StatusBar, StyleSheet } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import { ToastHost } from '@/components/feedback/ToastHost';
import { PhotoCropperHost } from '@/components/media/PhotoCropper/PhotoCropperHost';
import { TourGuideProvider } from '@/components/tour/TourGuide';
import { GestureRoot } from '@/platform/gestures/GestureRoot';
import { createAppStore } from '@/state/core/createAppStore';
import { AppColors } from '@/theme/colors';

import { loadFonts } from './fonts';
import { HomeTourTooltip } from './HomeTourTooltip';

loadFonts();
const { store, restored } = createAppStore();

const tourLabels = { finish: 'Đã hiểu', next: 'Tiếp theo', previous: 'Quay lại', skip: 'Bỏ qua' };

export function Providers({ children }: { children: ReactNode }) {
  const [isRestored, setRestored] = useState(false);
  useEffect(() => {
    void restored.finally(() => setRestored(true));
  }, []);

  return (
    <GestureRoot style={styles.root}>
      <Provider store={store}>
        <StatusBar barStyle="dark-content" />
        {isRestored && (
          <SafeAreaProvider initialMetrics={initialWindowMetrics}>
            <TourGuideProvider labels={tourLabels} renderTooltip={props => <HomeTourTooltip {...props} />}>
              {children}
            </TourGuideProvider>
            <PhotoCropperHost />
            <ToastHost />
          </SafeAreaProvider>
        )}
      </Provider>
    </GestureRoot>
  );
}

const styles = StyleSheet.create({
  // The status bar is drawn over this background.
  root: { backgroundColor: AppColors.white, flex: 1 },
});
