import { type ReactNode, useEffect, useRef, useState } from 'react';
import { AccessibilityInfo, Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useInterval } from '@/hooks/timing/useInterval';
import { clipped } from '@/platform/styles/hiding';

import { AnimatedRect, TOUR_ANIMATION_MS } from './AnimatedRect';
import { getSpotlightRect, getTooltipRect, isOnScreen, type Rect } from './tourLayout';
import type { RegisteredStep } from './TourStep';

interface TourLabels {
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
  steps: Iterable<RegisteredStep>;
  labels: TourLabels;
  renderTooltip: (props: TourTooltipProps) => ReactNode;
  onStop: () => void;
}

interface MeasuredStep extends RegisteredStep {
  rect: Rect;
}

/** Never resolves for an unmounted view. */
const measure = (view: View | null) =>
  new Promise<Rect>(resolve => view?.measureInWindow((x, y, width, height) => resolve({ x, y, width, height })));

/** Returns the visible steps in order, with their measured rects. */
async function findSteps(screen: Rect, steps: Iterable<RegisteredStep>): Promise<MeasuredStep[]> {
  const found = await Promise.all(
    [...steps].map(async step => {
      const rect = await measure(step.view.current);
      return { ...step, rect: { ...rect, x: rect.x - screen.x, y: rect.y - screen.y } };
    }),
  );
  return found
    .filter(({ rect, isFocused }) => isFocused() && isOnScreen(rect, screen))
    .sort((a, b) => a.order - b.order);
}

/** A border around the spotlight, thick enough to cover the screen's corners even when it is round. */
function Backdrop({ screen, corner }: { screen: Rect; corner: number }) {
  const thickness = screen.width + screen.height;
  const outset = { bottom: -thickness, left: -thickness, right: -thickness, top: -thickness };
  return <View style={[styles.backdrop, outset, { borderRadius: thickness + corner, borderWidth: thickness }]} />;
}

/** The opacity of what fades in once it `isReady`. */
function useFadeIn(isReady: boolean): Animated.Value {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (isReady) {
      Animated.timing(opacity, { toValue: 1, duration: TOUR_ANIMATION_MS, useNativeDriver: false }).start();
    }
  }, [isReady, opacity]);
  return opacity;
}

/** Separate from the provider, so that it loads only when a tour starts. */
export function TourOverlay({ steps, labels, renderTooltip, onStop }: TourOverlayProps) {
  const layer = useRef<View>(null);
  const insets = useSafeAreaInsets();
  const [layout, setLayout] = useState<{ screen: Rect; steps: MeasuredStep[] }>();
  // The steps' orders may have gaps, and a step can disappear, so this is where the tour is, not which step it shows.
  const [order, setOrder] = useState(-Infinity);
  const [tooltipHeight, setTooltipHeight] = useState(0);

  const measureSteps = async () => {
    const screen = await measure(layer.current);
    const found = await findSteps(screen, steps);
    if (found.length) {
      setLayout({ screen, steps: found });
    } else {
      onStop();
    }
  };
  // Polls because the layout behind can change: lists and images load, the device rotates.
  useInterval(measureSteps, TOUR_ANIMATION_MS);

  const current = layout?.steps.find(step => step.order >= order) ?? layout?.steps.at(-1);
  const text = current?.text;

  useEffect(() => layer.current?.focus(), []);
  useEffect(() => {
    if (text) {
      AccessibilityInfo.announceForAccessibility(text);
    }
  }, [text]);

  // The tooltip can't be placed before its height is known.
  const opacity = useFadeIn(tooltipHeight > 0);

  const renderTour = () => {
    if (!layout || !current) {
      return null;
    }
    const spotlight = getSpotlightRect(current.rect, current.isCircle);
    const index = layout.steps.indexOf(current);
    const go = (by: number) => () => setOrder(layout.steps[index + by]?.order ?? current.order);
    return (
      <Animated.View style={[StyleSheet.absoluteFill, { opacity }]}>
        <AnimatedRect rect={spotlight}>
          <Backdrop
            screen={layout.screen}
            corner={current.isCircle ? spotlight.width / 2 : Math.min(spotlight.height / 2, SPOTLIGHT_RADIUS_PX)}
          />
        </AnimatedRect>
        <AnimatedRect rect={getTooltipRect(spotlight, tooltipHeight, layout.screen, insets, current.tooltipOffset)}>
          <View onLayout={({ nativeEvent }) => setTooltipHeight(nativeEvent.layout.height)}>
            {renderTooltip({
              currentStep: current,
              isFirstStep: index === 0,
              isLastStep: index === layout.steps.length - 1,
              labels,
              handleNext: go(1),
              handlePrev: go(-1),
              handleStop: onStop,
            })}
          </View>
        </AnimatedRect>
      </Animated.View>
    );
  };

  return (
    <View
      ref={layer}
      aria-label={text}
      aria-modal
      role="dialog"
      style={styles.layer}
      tabIndex={-1}
      onLayout={measureSteps}
    >
      {renderTour()}
    </View>
  );
}

/** Matches the corner radius of a button. */
const SPOTLIGHT_RADIUS_PX = 30;

const styles = StyleSheet.create({
  // Hides the browser's focus ring.
  layer: { ...StyleSheet.absoluteFill, ...clipped, outlineStyle: 'solid', outlineWidth: 0 },
  backdrop: { borderColor: 'rgba(0, 0, 0, 0.6)', position: 'absolute' },
});
