export interface Point {
  x: number;
  y: number;
}

const AXIS_STEPS = 4;

/** Evenly spaced, round whole numbers from 0 to at least the highest value. */
export function axisTicks(values: number[]): number[] {
  const leastStep = Math.max(AXIS_STEPS, ...values) / AXIS_STEPS;
  const magnitude = 10 ** Math.floor(Math.log10(leastStep));
  const step = Math.ceil(leastStep / magnitude) * magnitude;
  return Array.from({ length: AXIS_STEPS + 1 }, (_, index) => index * step);
}

/** An SVG path that is level at every point, so that it never swings below zero or above a peak. */
export const smoothPath = (points: Point[]): string =>
  points
    .map(({ x, y }, index) => {
      const previous = points[index - 1];
      if (!previous) {
        return `M${x} ${y}`;
      }
      const middle = (previous.x + x) / 2;
      return `C${middle} ${previous.y} ${middle} ${y} ${x} ${y}`;
    })
    .join('');
