import { logEvent } from '@/utils/analytics';
import { openIfPossible } from '@/utils/functional/openIfPossible';
import { showToastEx } from '@/utils/showToastEx';

export const logPhoneClick = () => logEvent({ name: 'pd_detail_phone_click' });

const showFailure = () => showToastEx('Xảy ra lỗi. Vui lòng thử lại');

/** Keeps only the digits, since the seller's text could carry a dialler code or a message body. */
const openNumber = (scheme: string, phoneNumber: string) =>
  openIfPossible(`${scheme}:${String(phoneNumber).replace(/[^\d+]/g, '')}`);

export async function callSeller(phoneNumber: string): Promise<void> {
  logPhoneClick();
  if (!(await openNumber('tel', phoneNumber).catch(() => false))) {
    showFailure();
  }
}

export async function textSeller(phoneNumber: string): Promise<void> {
  logPhoneClick();
  try {
    if (!(await openNumber('sms', phoneNumber))) {
      showFailure();
    }
  } catch {
    await openNumber('smsto', phoneNumber).catch(showFailure);
  }
}
