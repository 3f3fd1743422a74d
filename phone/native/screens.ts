import { Platform } from 'react-native';

import { fakeNativeView } from '../harness/nativeViews';
import { reportProblem } from '../harness/problems';

// No route asks for this presentation: the library gives it to screens above a modal one.
fakeNativeView(({ props }, isNew) => {
  if (isNew && Platform.OS === 'ios' && props.stackPresentation === 'modal') {
    reportProblem('A screen opened as a sheet, which a swipe dismisses');
  }
});
