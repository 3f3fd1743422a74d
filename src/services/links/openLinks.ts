/*
 * Opens web links inside the app or through the system, and alerts the user when a link is
 * unusable. Both ways go through `withToken`, which adds a token to the app's own pages before the
 * address is opened.
 */
import { Linking } from 'react-native';

import { isInAppBrowserAvailable, openInAppBrowser } from '@/platform/inAppBrowser/inAppBrowser';
import { InfoAlert } from '@/utils/functional/alerts';
import { isOwnWebPage } from '@/utils/settings';

import { getTokenOutAppService } from './outAppToken';

/** People write addresses without their beginning, which no browser takes. */
export const toWebAddress = (link: string) => (/^www\./i.test(link) ? `http://${link}` : link);

export async function openLinkInappBrowser(link = ''): Promise<void> {
  if (!link) {
    return alertBadLink(link);
  }
  const address = toWebAddress(link).replace(/^http/i, 'http');
  if (!/^https?:\/\//i.test(address)) {
    return InfoAlert('Không đúng định dạng trang web');
  }

  const page = await withToken(address);
  try {
    const open = (await isInAppBrowserAvailable()) ? openInAppBrowser : openIfPossible;
    // Not awaited, so the `catch` below sees a failed availability check but not a rejected
    // opening, which is ignored.
    open(page).catch(ignore);
  } catch (error) {
    InfoAlert((error as Error).message);
  }
}

export async function openLinkOutappBrowser(link = ''): Promise<void> {
  if (!link.startsWith('http')) {
    return alertBadLink(link);
  }
  Linking.openURL(await withToken(link)).catch(ignore);
}

const alertBadLink = (link: string) => InfoAlert(`Có lỗi xảy ra vui lòng thử lại: ${link}`);

/** Without a token the page still opens, as for a visitor. */
async function withToken(address: string): Promise<string> {
  // A failed token request becomes `undefined`, the same as for a foreign page.
  const answer = isOwnWebPage(address) ? await getTokenOutAppService().catch(ignore) : undefined;
  const token = answer?.data?.token;
  // An address that already has a query gets `&token=`, any other `?token=`.
  return token ? `${address}${address.includes('?') ? '&' : '?'}token=${token}` : address;
}

async function openIfPossible(address: string): Promise<void> {
  if (await Linking.canOpenURL(address)) {
    await Linking.openURL(address);
  }
}

const ignore = () => undefined;
