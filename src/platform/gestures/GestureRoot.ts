export {
  GestureHandlerRootView as GestureRoot,
  TouchableOpacity as GestureTouchableOpacity,
} from 'react-native-gesture-handler';
