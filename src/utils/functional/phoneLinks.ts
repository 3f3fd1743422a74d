import { showToastEx } from '@/utils/showToastEx';

import { openIfPossible } from './openIfPossible';

const FAILURE_TEXT = 'Xảy ra lỗi. Vui lòng thử lại';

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
    await openIfPossible(`smsto:${address}`).catch(() => showToastEx(FAILURE_TEXT));
  }
}

export const callNumber = (phone: string): Promise<void> => dial(phone, FAILURE_TEXT);

/** Unlike `openMessagingApp`, it also tells the user when the phone has no messaging app. */
export async function textNumber(phone: string): Promise<void> {
  const open = (scheme: string) => openIfPossible(`${scheme}:${toDialString(phone)}`);
  const isOpened = await open('sms')
    .catch(() => open('smsto'))
    .catch(() => false);
  if (!isOpened) {
    showToastEx(FAILURE_TEXT);
  }
}
