import { Platform } from 'react-native';

import { fakeNativeView } from '../harness/nativeViews';

// iOS loads a JSON source before the view has its event emitter, and drops the event (LottieAnimationViewComponentView).
fakeNativeView(({ props }, isNew) => {
  if (isNew && props.sourceJson && Platform.OS === 'android') {
    props.onAnimationLoaded({ nativeEvent: {} });
  }
});
