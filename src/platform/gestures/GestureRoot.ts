/** Gestures are recognised below it. */
export { GestureHandlerRootView as GestureRoot } from 'react-native-gesture-handler';
