/** Browsers recognise gestures anywhere, and needn't load what does it before the first one is used. */
export { View as GestureRoot } from 'react-native';
