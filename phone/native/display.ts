import { Dimensions } from 'react-native';

import { fakeNativeModules } from '../harness/nativeModules';

jest.mock('react-native-worklets', () => require('react-native-worklets/lib/module/mock'));
// On Android a list is the child of its refresh control, whose mock would drop it.
jest.unmock('react-native/Libraries/Components/ScrollView/ScrollView');
jest.unmock('react-native/Libraries/Components/RefreshControl/RefreshControl');

const window = { width: 390, height: 844, scale: 3, fontScale: 1 };
const insets = { top: 47, bottom: 34, left: 0, right: 0 };

Dimensions.set({ window, screen: window });

fakeNativeModules({
  RNCSafeAreaContext: { getConstants: () => ({ initialWindowMetrics: { frame: { x: 0, y: 0, ...window }, insets } }) },
  RNCWebViewModule: { shouldStartLoadWithLockIdentifier() {} },
});

// There is no layout engine: a dialog fills the window, and any other view has the size of a button.
require('@react-native/jest-preset/jest/MockNativeMethods').default.measureInWindow.mockImplementation(function (
  this: { props: { role?: string } },
  onMeasure: (...box: number[]) => void,
) {
  onMeasure(...(this.props.role === 'dialog' ? [0, 0, window.width, window.height] : [20, 100, 40, 40]));
});
