import { fakeNativeView } from '../harness/nativeViews';
import { reportProblem } from '../harness/problems';

const PATH_DATA = /^(M[\d\s.,eMLHVCSQTAZ-]*)?$/i;

// Android throws on path data that it can't read, such as "NaN" (PathParser.java).
fakeNativeView(({ type, props }) => {
  if (String(type) === 'RNSVGPath' && !PATH_DATA.test(props.d ?? '')) {
    reportProblem(`Unreadable SVG path: ${props.d}`);
  }
});
