import dayjs, { type ConfigType } from 'dayjs';

/** Empty for a missing date and for one that can't be read: phones read fewer forms than browsers do. */
export function formatDate(time: ConfigType, template: string): string {
  const date = dayjs(time || null);
  return date.isValid() ? date.format(template) : '';
}
