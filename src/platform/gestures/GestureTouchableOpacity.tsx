/*
 * Gives a press handler the event that began the touch: `onTouchStart` stores it in a ref, and the
 * press takes it out and passes it on. `takePress` can then read a place and a time from it.
 */
import { type ComponentType, useRef } from 'react';
import type { GestureResponderEvent, TouchableOpacityProps } from 'react-native';
import { TouchableOpacity } from 'react-native-gesture-handler';

const Touchable = TouchableOpacity as ComponentType<TouchableOpacityProps & { extraButtonProps: object }>;

interface GestureTouchableOpacityProps extends Omit<TouchableOpacityProps, 'onPress'> {
  /** gesture-handler gives no event, so this gets the one that started the touch. A screen reader's press has none. */
  onPress: (touchStart?: GestureResponderEvent) => void;
}

export function GestureTouchableOpacity({ onPress, ...props }: GestureTouchableOpacityProps) {
  const touchStart = useRef<GestureResponderEvent>(undefined);
  const extraButtonProps = {
    rippleColor: 'transparent',
    exclusive: true,
    onTouchStart(event: GestureResponderEvent) {
      // The event is read only after this handler has returned, so it mustn't be recycled before
      // the press.
      event.persist();
      touchStart.current = event;
    },
  };
  const press = () => {
    const event = touchStart.current;
    // Cleared so that a later press without a touch passes undefined, not an old place and time.
    touchStart.current = undefined;
    onPress(event);
  };
  return <Touchable {...props} extraButtonProps={extraButtonProps} onPress={press} />;
}
