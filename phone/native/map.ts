import { Platform, UIManager } from 'react-native';

import { hasAccounts } from '../harness/host';
import { fakeNativeModules } from '../harness/nativeModules';
import { fakeNativeView, type NativeView } from '../harness/nativeViews';
import { reportProblem } from '../harness/problems';

const LOADING_MS = 1000;

export const maps = {
  /** Whether the last command to a marker has opened its callout. */
  get isCalloutOpen() {
    const { calls } = jest.mocked(UIManager.dispatchViewManagerCommand).mock;
    return calls.findLast(([, command]) => /^(show|hide)Callout$/.test(String(command)))?.[1] === 'showCallout';
  },
};

/** The padding of each map that isn't ready yet. */
const loading = new WeakMap<NativeView, string | undefined>();

fakeNativeModules({ RNMapsAirModule: {} });

// With a key, iOS shows Google's map. Its markers are older views, which take fewer commands than Apple's.
if (Platform.OS === 'ios' && hasAccounts) {
  const { hasViewManagerConfig } = UIManager;
  UIManager.hasViewManagerConfig = name => name === 'AIRGoogleMap' || hasViewManagerConfig(name);
}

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
    }, LOADING_MS);
  } else if (Platform.OS === 'android' && loading.has(view) && loading.get(view) !== padding) {
    reportProblem(`mapPadding changed before onMapReady, to ${padding}`);
  }
});
