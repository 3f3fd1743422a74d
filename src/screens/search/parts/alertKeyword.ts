export const MAX_ALERT_LENGTH = 32;

/** What a searched keyword becomes as an alert, which takes less text: as many whole words as fit. */
export function toAlertKeyword(searched: string): string {
  if (searched.length <= MAX_ALERT_LENGTH) {
    return searched;
  }
  const trimmed = searched.trim();
  const end = trimmed.length > MAX_ALERT_LENGTH ? trimmed.lastIndexOf(' ', MAX_ALERT_LENGTH) : -1;
  return trimmed.slice(0, end > 0 ? end : MAX_ALERT_LENGTH).trimEnd();
}
