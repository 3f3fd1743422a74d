import { Platform } from 'react-native';

import { fakeNativeModules } from '../harness/nativeModules';
import { fakeNativeView, type NativeView } from '../harness/nativeViews';
import { reportProblem } from '../harness/problems';

const LOADING_MS = 1000;

export const maps = { readyCount: 0 };

/** The padding of each map that isn't ready yet. */
const loading = new WeakMap<NativeView, string | undefined>();

fakeNativeModules({ RNMapsAirModule: {} });

// A map is laid out before it is ready. On Android a new padding in between crashes (MapView.applyBaseMapPadding).
fakeNativeView((view, isNew) => {
  const { onMapReady, mapPadding, userInterfaceStyle } = view.props;
  if (!onMapReady) {
    return;
  }
  if (userInterfaceStyle !== 'light') {
    reportProblem(`The map turns dark with the system: ${userInterfaceStyle}`);
  }
  const padding = JSON.stringify(mapPadding);
  if (isNew) {
    loading.set(view, padding);
    setTimeout(() => {
      loading.delete(view);
      onMapReady({ nativeEvent: {} });
      maps.readyCount++;
    }, LOADING_MS);
  } else if (Platform.OS === 'android' && loading.has(view) && loading.get(view) !== padding) {
    reportProblem(`mapPadding changed before onMapReady, to ${padding}`);
  }
});
