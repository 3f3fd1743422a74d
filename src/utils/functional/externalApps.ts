import { Platform } from 'react-native';

import { alert } from '@/platform/alert/alert';
import {
  ANDROID_MARKET_URL,
  IOS_MARKET_URL,
  TOLVO_ANDROID_MARKET_URL,
  TOLVO_IOS_MARKET_URL,
} from '@/platform/buildSettings/settings';
import { shareLink } from '@/platform/facebookShare/facebookShare';
import { showToastEx } from '@/utils/showToastEx';

import { openIfPossible } from './openIfPossible';

async function openStorePage(links: { android?: string; ios?: string }): Promise<boolean> {
  const link = Platform.select(links);
  try {
    if (!link) {
      throw new Error('This platform has no store');
    }
    await openIfPossible(link);
    return true;
  } catch {
    showToastEx('Xảy ra lỗi khi truy cập bản cập nhật. Vui lòng thử lại sau!');
    return false;
  }
}

/** Opens the app's page in the platform's store; false when that failed. */
export const openStore = () => openStorePage({ android: ANDROID_MARKET_URL, ios: IOS_MARKET_URL });

/** Opens the sister app's page in the platform's store. */
export const openStoreTOLVO = () => openStorePage({ android: TOLVO_ANDROID_MARKET_URL, ios: TOLVO_IOS_MARKET_URL });

/** For features that need a newer version of the app. */
export const alertSuggestAppUpgrade = (): void =>
  alert('Gợi ý', 'Tính năng này có trên phiên bản mới.\nHãy nâng cấp ngay để sử dụng!', [
    { text: 'Để sau', style: 'cancel' },
    { text: 'Đồng ý', onPress: openStore },
  ]);

/** @unused No screen writes a message for the user. */
export function sendSms(phone: string, body: string): true {
  const url = `sms:${phone}${Platform.OS === 'ios' ? '&' : '?'}body=${encodeURIComponent(body)}`;
  openIfPossible(url)
    .catch(() => openIfPossible(url))
    .catch(() => showToastEx('Xảy ra lỗi. Vui lòng thử lại'));
  return true;
}

/**
 * Resolves with true if the device has no mail app.
 * @unused No screen writes a mail.
 */
export async function sendEmail(to: string, subject: string, body: string): Promise<boolean> {
  const url = `mailto:${to}?subject=${encodeURIComponent(subject)}&body=${encodeURIComponent(body)}`;
  return !(await openIfPossible(url));
}

/** @unused Items are shared by the `ShareFacebook` screen. */
export async function shareLinkToFacebook(url = ''): Promise<void> {
  if (await shareLink(url, '#Pellino')) {
    showToastEx('Chia sẻ mặt hàng thành công!');
  }
}
