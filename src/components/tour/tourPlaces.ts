export interface Place {
  x: number;
  y: number;
  width: number;
  height: number;
}

const LIGHT_MARGIN = 6;
const GAP = 12;
const EDGE = 16;
const WIDEST_CARD = 382;

const clamp = (value: number, least: number, most: number) => Math.max(least, Math.min(value, most));

/** Whether the user sees at least the middle of it. */
export function isOnScreen({ x, y, width, height }: Place, screen: Place): boolean {
  const middle = { x: x + width / 2, y: y + height / 2 };
  return width > 0 && height > 0 && middle.x > 0 && middle.x < screen.width && middle.y > 0 && middle.y < screen.height;
}

/** What stays light around a step. */
export function lightOn({ x, y, width, height }: Place, isCircle?: boolean): Place {
  const side = Math.max(width, height);
  // Round buttons stand close together, and have room around their icons already.
  const [w, h] = isCircle ? [side, side] : [width + 2 * LIGHT_MARGIN, height + 2 * LIGHT_MARGIN];
  return { x: x + (width - w) / 2, y: y + (height - h) / 2, width: w, height: h };
}

/**
 * The tooltip's place: below the light, or above it where there is no room. Where neither side has room it covers some
 * of the step, as its buttons must stay on the screen.
 */
export function placeTooltip(
  light: Place,
  height: number,
  screen: { width: number; height: number },
  insets: { top: number; bottom: number; left: number; right: number },
  gap = GAP,
): Place {
  const left = insets.left + EDGE;
  const right = screen.width - insets.right - EDGE;
  const top = insets.top + EDGE;
  const bottom = screen.height - insets.bottom - EDGE;
  const width = Math.min(right - left, WIDEST_CARD);

  const below = light.y + light.height + gap;
  const above = light.y - gap - height;
  const fitsBelow = below + height <= bottom;
  const isMoreBelow = bottom - below >= light.y - gap - top;
  return {
    x: clamp(light.x + (light.width - width) / 2, left, right - width),
    y: clamp(fitsBelow || (above < top && isMoreBelow) ? below : above, top, Math.max(top, bottom - height)),
    width,
    height,
  };
}
