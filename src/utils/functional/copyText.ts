/*
 * Copies a value as text and shows the confirmation only after the clipboard reports success.
 */
import { setStringAsync } from 'expo-clipboard';

import { showToastEx } from '@/utils/showToastEx';

/** Does nothing without a value. */
export async function copyText(value: string | number | undefined, confirmation: string): Promise<void> {
  // A rejected write counts as false; 0 is skipped like an empty string.
  if (value && (await setStringAsync(String(value)).catch(() => false))) {
    showToastEx(confirmation);
  }
}
