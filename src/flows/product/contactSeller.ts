import { logEvent } from '@/utils/analytics';
import { openIfPossible } from '@/utils/functional/openIfPossible';
import { dial, toDialString } from '@/utils/functional/phoneLinks';
import { showToastEx } from '@/utils/showToastEx';

export const logPhoneClick = () => logEvent({ name: 'pd_detail_phone_click' });

const FAILURE_TEXT = 'Xảy ra lỗi. Vui lòng thử lại';
const showFailure = () => showToastEx(FAILURE_TEXT);

const openNumber = (scheme: string, phoneNumber: string) => openIfPossible(`${scheme}:${toDialString(phoneNumber)}`);

export async function callSeller(phoneNumber: string): Promise<void> {
  logPhoneClick();
  await dial(phoneNumber, FAILURE_TEXT);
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
