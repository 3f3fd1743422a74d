/*
 * Runs the layout functions on a 414 by 736 screen with insets of 44 above and 34 below. The
 * tooltip cases chain the spotlight into the placement, as the overlay does, and check the limits
 * rather than exact positions.
 */
import { getSpotlightRect, getTooltipRect, isOnScreen } from './tourLayout';

const phone = { x: 0, y: 0, width: 414, height: 736 };
const insets = { top: 44, bottom: 34, left: 0, right: 0 };

test.each([
  ['in the header', { x: 16, y: 50, width: 120, height: 32 }],
  ['in a corner', { x: 374, y: 50, width: 24, height: 24 }],
  ['as wide as the screen', { x: 0, y: 330, width: 414, height: 48 }],
  ['half as high as the screen', { x: 16, y: 44, width: 382, height: 368 }],
  ['above the bottom edge', { x: 140, y: 660, width: 134, height: 48 }],
])('the tooltip of a step %s stays on the screen and beside the step', (_, step) => {
  // Square steps are also tried as a circle; for others both passes use the padded rectangle.
  for (const isCircle of [false, step.width === step.height]) {
    const spotlight = getSpotlightRect(step, isCircle);
    const tooltip = getTooltipRect(spotlight, 160, phone, insets);
    expect(tooltip.x).toBeGreaterThan(0);
    expect(tooltip.x + tooltip.width).toBeLessThan(414);
    expect(tooltip.y).toBeGreaterThan(44);
    expect(tooltip.y + 160).toBeLessThan(736 - 34);
    // Strictly beside the spotlight, not just touching it: either wholly below or wholly above.
    expect(tooltip.y > spotlight.y + spotlight.height || tooltip.y + 160 < spotlight.y).toBe(true);
  }
});

test('the tooltip stays on screen when it fits on neither side', () => {
  const step = { x: 0, y: 60, width: 414, height: 600 };
  // The spotlight spans 54 to 666, so below would start at 678 and above at -118. Below has more
  // room, and clamping pulls it up to 526.
  expect(getTooltipRect(getSpotlightRect(step), 160, phone, insets).y).toBe(736 - 34 - 16 - 160);
});

// The centre decides: at y 700 it is 730, within 736, but at y 720 it is 750. An empty rect is
// hidden wherever it is.
test.each([
  [{ x: 16, y: 700, width: 100, height: 60 }, true],
  [{ x: 16, y: 720, width: 100, height: 60 }, false],
  [{ x: 16, y: -50, width: 100, height: 60 }, false],
  [{ x: 430, y: 50, width: 100, height: 60 }, false],
  [{ x: 50, y: 50, width: 0, height: 0 }, false],
])('a step at %p is visible: %p', (rect, isVisible) => {
  expect(isOnScreen(rect, phone)).toBe(isVisible);
});
