/*
 * Wraps a test's elements in the app's store, a fixed safe area and a tour guide whose tooltip
 * draws nothing.
 */
import type { PropsWithChildren } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import { TourGuideProvider } from '@/components/tour/TourGuide';
import { store } from '@/state/store';

export const INSETS = { top: 24, right: 0, bottom: 34, left: 0 };

/**
 * Given up front because SafeAreaProvider holds its children back until it knows the insets, which
 * the native side would otherwise have to measure.
 */
const metrics = { frame: { x: 0, y: 0, width: 414, height: 736 }, insets: INSETS };
const tourLabels = { finish: '', next: '', previous: '', skip: '' };

/** The app's providers without a navigator: the `wrapper` for `render` and `renderHook`. */
export const Providers = ({ children }: PropsWithChildren) => (
  <Provider store={store}>
    <SafeAreaProvider initialMetrics={metrics}>
      <TourGuideProvider labels={tourLabels} renderTooltip={() => null}>
        {children}
      </TourGuideProvider>
    </SafeAreaProvider>
  </Provider>
);
