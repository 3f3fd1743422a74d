/*
 * Logs one and the same event for a call and for a text, then returns the phone helper's promise
 * to the caller.
 */
import { logEvent } from '@/utils/analytics';
import { callNumber, textNumber } from '@/utils/functional/phoneLinks';

export const logPhoneClick = () => logEvent({ name: 'pd_detail_phone_click' });

export function callSeller(phoneNumber: string): Promise<void> {
  logPhoneClick();
  return callNumber(phoneNumber);
}

export function textSeller(phoneNumber: string): Promise<void> {
  logPhoneClick();
  return textNumber(phoneNumber);
}
