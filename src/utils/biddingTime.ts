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

/** Whether at most a fifth of the auction's time is left. */
export const isSoonBidding = (startAt?: string, endAt?: string) => caculatorPercentFromTime(startAt, endAt) <= 20;
