// Browsers recognise gestures without a root view, which keeps the gesture library out of the first script.
export { View as GestureRoot } from 'react-native';
