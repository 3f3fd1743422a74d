import { screen } from '@testing-library/react-native';
import { Dimensions, StyleSheet, type ViewStyle } from 'react-native';

import { reportProblem } from './problems';

export type NativeView = typeof screen.root;

/** Called for every mounted native view after each commit. */
type ViewFake = (view: NativeView, isNew: boolean) => void;

const DEFAULT_HEIGHT_PX = 400;
/** Views that lose their state when they get another native parent. */
const STATEFUL = /^(RNSScreenStack|TextInput)$/;

const fakes: ViewFake[] = [checkText, checkFlattening, layOut];
const seen = new WeakSet<NativeView>();
const wasFlat = new WeakMap<NativeView, boolean>();

export const fakeNativeView = (fake: ViewFake): void => void fakes.push(fake);

/** Does what native views do by themselves, and reports what they would not survive. */
export function updateNativeViews(): void {
  for (const view of screen.UNSAFE_root.findAll(({ type }: NativeView) => typeof type === 'string')) {
    const isNew = !seen.has(view);
    seen.add(view);
    fakes.forEach(fake => fake(view, isNew));
  }
}

const styleOf = (view: NativeView): ViewStyle => StyleSheet.flatten(view.props.style) ?? {};

/** The texts that a view holds directly, also through components that return a string. */
const textsOf = (view: NativeView): string[] =>
  view.children.flatMap((child: NativeView | string) => {
    if (typeof child === 'string') {
      return child;
    }
    const isNative = typeof child.type === 'string';
    return isNative ? [] : textsOf(child);
  });

function checkText(view: NativeView): void {
  if (!/Text/.test(String(view.type))) {
    textsOf(view).forEach(text => text && reportProblem(`Text outside <Text>: "${text}"`));
  }
}

/** React Native flattens plain views away, and re-parents their children when they stop being plain. */
function checkFlattening(view: NativeView): void {
  if (String(view.type) !== 'View') {
    return;
  }
  const { collapsable, nativeID, accessible, onStartShouldSetResponder, 'aria-hidden': isHidden } = view.props;
  const { opacity = 1, overflow = 'visible', transform, pointerEvents = view.props.pointerEvents } = styleOf(view);
  const isKept = collapsable === false || nativeID || accessible || onStartShouldSetResponder || overflow !== 'visible';
  const isFlat = !(isKept || isHidden || transform || opacity !== 1 || pointerEvents === 'none');
  if (wasFlat.get(view) === !isFlat) {
    const [inside] = view.findAll(({ type }: NativeView) => typeof type === 'string' && STATEFUL.test(type));
    if (inside) {
      reportProblem(`A view around ${inside.type} needs collapsable={false}: ${JSON.stringify(view.props.style)}`);
    }
  }
  wasFlat.set(view, isFlat);
}

/** There is no layout engine: every view is as wide as the window. */
function layOut(view: NativeView, isNew: boolean): void {
  if (isNew) {
    const { height } = styleOf(view);
    const { width } = Dimensions.get('window');
    const layout = { x: 0, y: 0, width, height: typeof height === 'number' ? height : DEFAULT_HEIGHT_PX };
    view.props.onLayout?.({ nativeEvent: { layout }, persist() {}, timeStamp: Date.now() });
    view.props.onShow?.();
  }
}
