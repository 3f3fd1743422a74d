import { twoDigits } from './functional/texts';

/** The percentage of an auction's time that is left: 100 before it starts, 0 after it ends or with invalid dates. */
export function caculatorPercentFromTime(startAt?: string, endAt?: string): number {
  if (!startAt || !endAt) {
    return 0;
  }
  const end = new Date(endAt).getTime();
  const left = end - Date.now();
  const span = end - new Date(startAt).getTime();
  return left > 0 && span ? Math.min(100, Math.trunc((left / span) * 100)) : 0;
}

/** A missing or unreadable end counts as passed. */
export const isEndBidding = (endAt?: string) => !(new Date(endAt ?? NaN).getTime() > Date.now());

/** Whether at most a fifth of the auction's time is left. */
export const isSoonBidding = (startAt?: string, endAt?: string) => caculatorPercentFromTime(startAt, endAt) <= 20;

export type BiddingTimeState = 'IN_PROGRESS' | 'IN_1HOUR_REMAINING' | 'ENDED';

const HOUR_S = 3600;
const DAY_S = 24 * HOUR_S;

/** An auction's countdown: "2 ngày 5 : 07 : 09", "59 : 05" in the last hour, then "Kết thúc". */
export function getBiddingTimeRemaining(endAt?: string): { state: BiddingTimeState; result: string } {
  const leftMs = new Date(endAt ?? NaN).getTime() - Date.now();
  if (!(leftMs > 0)) {
    return { state: 'ENDED', result: 'Kết thúc' };
  }
  const seconds = Math.floor(leftMs / 1000);
  const clock = `${twoDigits(Math.floor(seconds / 60) % 60)} : ${twoDigits(seconds % 60)}`;
  if (seconds < HOUR_S) {
    return { state: 'IN_1HOUR_REMAINING', result: clock };
  }
  const days = Math.floor(seconds / DAY_S);
  const hours = Math.floor((seconds % DAY_S) / HOUR_S);
  return { state: 'IN_PROGRESS', result: `${days ? `${days} ngày ` : ''}${hours} : ${clock}` };
}
