/** From a screen reader or a keyboard it has no place. */
export interface PressEvent {
  nativeEvent: {
    pageX?: number;
    pageY?: number;
    /** Set on phones. */
    timestamp?: number;
    /** Set in the browser. */
    timeStamp?: number;
  };
}

const SECOND_TAP_MS = 500;
/** How far apart a finger lands that taps twice without aiming again. */
const SAME_PLACE_PX = 24;

let lastPress: { control?: object; x: number; y: number; time: number } | undefined;

/**
 * Every control asks this before it acts on a press. It returns false for the second tap of an impatient finger if the
 * first one was taken by another control, which has just closed or moved away. A control's own second tap is its choice.
 */
export function takePress(event: PressEvent | undefined, control?: object): boolean {
  const { pageX: x, pageY: y, timestamp, timeStamp } = event?.nativeEvent ?? {};
  // Not the current time, because a busy app gets its events late.
  const time = timestamp ?? timeStamp;
  if (!x || !y || !time) {
    return true;
  }
  if (
    lastPress &&
    (!control || control !== lastPress.control) &&
    time - lastPress.time < SECOND_TAP_MS &&
    Math.hypot(x - lastPress.x, y - lastPress.y) <= SAME_PLACE_PX
  ) {
    return false;
  }
  lastPress = { control, x, y, time };
  return true;
}
