import { Linking } from 'react-native';

import { isOwnWebPage, isShortLink } from '@/platform/buildSettings/settings';
import { isInAppBrowserAvailable, openInAppBrowser } from '@/platform/inAppBrowser/inAppBrowser';
import { resolveShortLink } from '@/platform/links/links';
import { getTokenOutAppService } from '@/services/profile/outAppToken';
import { InfoAlert } from '@/utils/functional/alerts';
import { openIfPossible } from '@/utils/functional/openIfPossible';

import { dynamicLinkHelper } from './dynamicLinkHelper';

/** People write addresses without their beginning, or in capitals, which Android opens with nothing. */
export const toWebAddress = (link: string) =>
  /^www\./i.test(link) ? `http://${link}` : link.replace(/^https?:/i, scheme => scheme.toLowerCase());

export async function openLinkInappBrowser(link = ''): Promise<void> {
  if (!link) {
    return alertBadLink(link);
  }
  const address = toWebAddress(link);
  if (!isWebAddress(address)) {
    return InfoAlert('Không đúng định dạng trang web');
  }

  if (isShortLink(address)) {
    return openShortLink(address);
  }

  const page = await withToken(address);
  try {
    const open = (await isInAppBrowserAvailable()) ? openInAppBrowser : openIfPossible;
    open(page).catch(ignore);
  } catch (error) {
    InfoAlert((error as Error).message);
  }
}

export async function openLinkOutappBrowser(link = ''): Promise<void> {
  if (!isWebAddress(link)) {
    return alertBadLink(link);
  }
  Linking.openURL(await withToken(link)).catch(ignore);
}

async function openShortLink(address: string): Promise<void> {
  try {
    dynamicLinkHelper(await resolveShortLink(address));
  } catch {
    openIfPossible(address).catch(ignore);
  }
}

/** Other schemes reach into the phone and its apps. */
const isWebAddress = (link: string) => /^https?:\/\//.test(link);

const alertBadLink = (link: string) => InfoAlert(`Có lỗi xảy ra vui lòng thử lại: ${link}`);

/** Without a token the page still opens, as for a visitor. */
async function withToken(address: string): Promise<string> {
  const answer = isOwnWebPage(address) ? await getTokenOutAppService().catch(ignore) : undefined;
  const token = answer?.data?.token;
  if (!token) {
    return address;
  }
  // What follows a "#" never reaches the server.
  const [page, ...anchor] = address.split(/(?=#)/);
  return `${page}${page!.includes('?') ? '&' : '?'}token=${token}${anchor.join('')}`;
}

const ignore = () => undefined;
