import type { PushMessage } from '@/models/PushMessage';

/** What a notification says; some messages carry their texts in the data block. */
export function textsOf({ notification, data }: PushMessage): { title: string; body: string } {
  const { title, body } = notification ?? data?.notification ?? {};
  return { title: title || 'Thông báo', body: body || '' };
}
