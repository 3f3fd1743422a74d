import { type ReactNode, useEffect, useRef, useState } from 'react';
import { AccessibilityInfo, Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useInterval } from '@/hooks/timing/useInterval';

import { GLIDE, Gliding } from './Gliding';
import { isOnScreen, lightOn, type Place, placeTooltip } from './tourPlaces';
import type { MarkedStep } from './TourStep';

export interface TourLabels {
  finish: string;
  next: string;
  previous: string;
  skip: string;
}

export interface TourTooltipProps {
  currentStep: { order: number; text: string };
  isFirstStep: boolean;
  isLastStep: boolean;
  labels: TourLabels;
  handleNext: () => void;
  handlePrev: () => void;
  handleStop: () => void;
}

export interface TourOverlayProps {
  steps: Iterable<MarkedStep>;
  labels: TourLabels;
  renderTooltip: (props: TourTooltipProps) => ReactNode;
  onStop: () => void;
}

interface SeenStep extends MarkedStep {
  place: Place;
}

/** A view that has gone gives no answer. */
const measure = (view: View | null) =>
  new Promise<Place>(resolve => view?.measureInWindow((x, y, width, height) => resolve({ x, y, width, height })));

/** The steps that can be shown now, in their order, with their places on the screen. */
async function findSteps(screen: Place, steps: Iterable<MarkedStep>): Promise<SeenStep[]> {
  const found = await Promise.all(
    [...steps].map(async step => {
      const place = await measure(step.view.current);
      return { ...step, place: { ...place, x: place.x - screen.x, y: place.y - screen.y } };
    }),
  );
  return found
    .filter(({ place, isFocused }) => isFocused() && isOnScreen(place, screen))
    .sort((a, b) => a.order - b.order);
}

/** A frame around the light, so thick that even a round one reaches every corner of the screen. */
function Darkness({ screen, corner }: { screen: Place; corner: number }) {
  const thick = screen.width + screen.height;
  const reach = { bottom: -thick, left: -thick, right: -thick, top: -thick };
  return <View style={[styles.dark, reach, { borderRadius: thick + corner, borderWidth: thick }]} />;
}

/** Apart from its provider, so that it loads when a tour starts. */
export function TourOverlay({ steps, labels, renderTooltip, onStop }: TourOverlayProps) {
  const layer = useRef<View>(null);
  const insets = useSafeAreaInsets();
  const [seen, setSeen] = useState<{ screen: Place; steps: SeenStep[] }>();
  const [order, setOrder] = useState(-Infinity);
  const [tooltipHeight, setTooltipHeight] = useState(0);

  const look = async () => {
    const screen = await measure(layer.current);
    const found = await findSteps(screen, steps);
    if (found.length) {
      setSeen({ screen, steps: found });
    } else {
      onStop();
    }
  };
  // What lies behind goes on living: lists load, pictures come in, the window turns.
  useInterval(look, GLIDE);

  const current = seen?.steps.find(step => step.order >= order) ?? seen?.steps.at(-1);
  const text = current?.text;

  useEffect(() => layer.current?.focus(), []);
  useEffect(() => {
    if (text) {
      AccessibilityInfo.announceForAccessibility(text);
    }
  }, [text]);

  const [opacity] = useState(() => new Animated.Value(0));
  const isPlaced = tooltipHeight > 0;
  useEffect(() => {
    if (isPlaced) {
      Animated.timing(opacity, { toValue: 1, duration: GLIDE, useNativeDriver: false }).start();
    }
  }, [isPlaced, opacity]);

  const showTour = () => {
    if (!seen || !current) {
      return null;
    }
    const light = lightOn(current.place, current.isCircle);
    const index = seen.steps.indexOf(current);
    const go = (by: number) => () => setOrder(seen.steps[index + by]?.order ?? current.order);
    return (
      <Animated.View style={[StyleSheet.absoluteFill, { opacity }]}>
        <Gliding place={light}>
          <Darkness
            screen={seen.screen}
            corner={current.isCircle ? light.width / 2 : Math.min(light.height / 2, CORNER)}
          />
        </Gliding>
        <Gliding place={placeTooltip(light, tooltipHeight, seen.screen, insets, current.tooltipOffset)}>
          <View onLayout={({ nativeEvent }) => setTooltipHeight(nativeEvent.layout.height)}>
            {renderTooltip({
              currentStep: current,
              isFirstStep: index === 0,
              isLastStep: index === seen.steps.length - 1,
              labels,
              handleNext: go(1),
              handlePrev: go(-1),
              handleStop: onStop,
            })}
          </View>
        </Gliding>
      </Animated.View>
    );
  };

  return (
    <View ref={layer} aria-label={text} aria-modal role="dialog" style={styles.layer} tabIndex={-1} onLayout={look}>
      {showTour()}
    </View>
  );
}

/** Follows the outline of a button. */
const CORNER = 30;

const styles = StyleSheet.create({
  // Browsers frame what has the focus.
  layer: { ...StyleSheet.absoluteFill, outlineStyle: 'solid', outlineWidth: 0, overflow: 'hidden' },
  dark: { borderColor: 'rgba(0, 0, 0, 0.6)', position: 'absolute' },
});
