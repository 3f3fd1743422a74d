import { NavigationContext } from '@react-navigation/native';
import { type ReactNode, type RefObject, use, useEffect, useRef } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { useTour } from './TourGuide';

interface TourStepOptions {
  order: number;
  /** The tooltip's text. */
  text: string;
  /** Makes the spotlight a circle instead of a rounded rectangle. */
  isCircle?: boolean;
  /** The gap between the spotlight and the tooltip. */
  tooltipOffset?: number;
}

export interface RegisteredStep extends TourStepOptions {
  view: RefObject<View | null>;
  /** False while another screen covers the step's own. */
  isFocused: () => boolean;
}

interface TourStepProps extends TourStepOptions {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Registers its children as a tour step. */
export function TourStep({ order, text, isCircle, tooltipOffset, style, children }: TourStepProps) {
  const { steps } = useTour();
  const view = useRef<View>(null);
  const navigation = use(NavigationContext);

  useEffect(() => {
    const isFocused = () => navigation?.isFocused() ?? true;
    const step = { order, text, isCircle, tooltipOffset, view, isFocused };
    steps.add(step);
    return () => {
      steps.delete(step);
    };
  }, [steps, order, text, isCircle, tooltipOffset, navigation]);

  return (
    <View ref={view} collapsable={false} style={style}>
      {children}
    </View>
  );
}
