import { Pressable, type TouchableOpacityProps } from 'react-native';

/** Dims while pressed. `TouchableOpacity` animates that, which makes it twice as slow to mount. */
export const Touchable = ({ activeOpacity = 0.2, delayPressIn, style, ...others }: TouchableOpacityProps) => (
  <Pressable
    unstable_pressDelay={delayPressIn}
    {...others}
    style={({ pressed }) => [style, pressed && { opacity: activeOpacity }]}
  />
);
