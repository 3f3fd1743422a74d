export interface Rect {
  x: number;
  y: number;
  width: number;
  height: number;
}

const SPOTLIGHT_PADDING_PX = 6;
const TOOLTIP_GAP_PX = 12;
const SCREEN_MARGIN_PX = 16;
const TOOLTIP_MAX_WIDTH_PX = 382;

const clamp = (value: number, min: number, max: number) => Math.max(min, Math.min(value, max));

/** Whether the rect's centre is on screen. */
export function isOnScreen({ x, y, width, height }: Rect, screen: Rect): boolean {
  const middle = { x: x + width / 2, y: y + height / 2 };
  return width > 0 && height > 0 && middle.x > 0 && middle.x < screen.width && middle.y > 0 && middle.y < screen.height;
}

/** The undimmed area around a step. */
export function getSpotlightRect({ x, y, width, height }: Rect, isCircle?: boolean): Rect {
  const side = Math.max(width, height);
  // Round buttons get no padding: they sit close together and already have space around their icons.
  const [w, h] = isCircle ? [side, side] : [width + 2 * SPOTLIGHT_PADDING_PX, height + 2 * SPOTLIGHT_PADDING_PX];
  return { x: x + (width - w) / 2, y: y + (height - h) / 2, width: w, height: h };
}

/**
 * Positions the tooltip below the spotlight, or above it if it doesn't fit. If neither side fits, it overlaps the step
 * so that its buttons stay on screen.
 */
export function getTooltipRect(
  spotlight: Rect,
  height: number,
  screen: { width: number; height: number },
  insets: { top: number; bottom: number; left: number; right: number },
  gap = TOOLTIP_GAP_PX,
): Rect {
  const left = insets.left + SCREEN_MARGIN_PX;
  const right = screen.width - insets.right - SCREEN_MARGIN_PX;
  const top = insets.top + SCREEN_MARGIN_PX;
  const bottom = screen.height - insets.bottom - SCREEN_MARGIN_PX;
  const width = Math.min(right - left, TOOLTIP_MAX_WIDTH_PX);

  const below = spotlight.y + spotlight.height + gap;
  const above = spotlight.y - gap - height;
  const fitsBelow = below + height <= bottom;
  const isMoreBelow = bottom - below >= spotlight.y - gap - top;
  return {
    x: clamp(spotlight.x + (spotlight.width - width) / 2, left, right - width),
    y: clamp(fitsBelow || (above < top && isMoreBelow) ? below : above, top, Math.max(top, bottom - height)),
    width,
    height,
  };
}
