import type { PushMessage } from '@/models/PushMessage';

/** A push's title and body; some messages carry them in `data`. */
export function getNotificationTexts({ notification, data }: PushMessage): { title: string; body: string } {
  const { title, body } = notification ?? data?.notification ?? {};
  return { title: title || 'Thông báo', body: body || '' };
}
