import { showToastEx } from '@/utils/showToastEx';

import { openIfPossible } from './openIfPossible';

/** Drops everything that could add a recipient, a text or a service code to a link. */
export const toDialString = (phone: string) => String(phone).replace(/[^\d+]/g, '');

export async function dial(phone: string, failureText = 'Morvani không hỗ trợ số điện thoại này.'): Promise<void> {
  // Some devices pass the check and then reject the call to dial.
  if (!(await openIfPossible(`tel:${toDialString(phone)}`).catch(() => false))) {
    showToastEx(failureText);
  }
}

/** Opens the messaging app, by "smsto:" on a phone that doesn't take "sms:". */
export async function openMessagingApp(phone: string, query = ''): Promise<void> {
  const address = toDialString(phone) + query;
  if (!(await openIfPossible(`sms:${address}`).catch(() => false))) {
    await openIfPossible(`smsto:${address}`).catch(() => showToastEx('Xảy ra lỗi. Vui lòng thử lại'));
  }
}
