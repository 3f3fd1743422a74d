import { Linking } from 'react-native';

import { isOwnWebPage, isShortLink } from '@/platform/buildSettings/settings';
import { isInAppBrowserAvailable, openInAppBrowser } from '@/platform/inAppBrowser/inAppBrowser';
import { resolveShortLink } from '@/platform/links/links';
import { getTokenOutAppService } from '@/services/profile/outAppToken';
import { InfoAlert } from '@/utils/functional/alerts';
import { openIfPossible } from '@/utils/functional/openIfPossible';
import { hideToast, showToastEx } from '@/utils/showToastEx';

import { dynamicLinkHelper } from './dynamicLinkHelper';

/** Adds a missing scheme and lower-cases it, since Android can't open the URL otherwise. */
export const toWebAddress = (link: string) =>
  /^www\./i.test(link) ? `http://${link}` : link.replace(/^https?:/i, scheme => scheme.toLowerCase());

export async function openLinkInappBrowser(link = ''): Promise<void> {
  if (!link) {
    return alertBadLink(link);
  }
  const url = toWebAddress(link);
  if (!isWebAddress(url)) {
    return InfoAlert('Không đúng định dạng trang web');
  }

  return openOnce(url, async () => {
    if (isShortLink(url)) {
      return openShortLink(url);
    }
    const page = await withToken(url);
    try {
      const open = (await isInAppBrowserAvailable()) ? openInAppBrowser : openIfPossible;
      open(page).catch(ignore);
    } catch (error) {
      InfoAlert((error as Error).message);
    }
  });
}

export async function openLinkOutappBrowser(link = ''): Promise<void> {
  if (!isWebAddress(link)) {
    return alertBadLink(link);
  }
  return openOnce(link, async () => void Linking.openURL(await withToken(link)).catch(ignore));
}

const OPENING_TEXT = 'Đang mở trang...';
const SHOW_OPENING_AFTER_MS = 300;
const opening = new Set<string>();

/** Says that a page is opening if it takes a while, and ignores further presses until then. */
async function openOnce(link: string, open: () => Promise<void>): Promise<void> {
  if (opening.has(link)) {
    return;
  }
  opening.add(link);
  const timer = setTimeout(() => showToastEx(OPENING_TEXT, { duration: 'untilHidden' }), SHOW_OPENING_AFTER_MS);
  try {
    await open();
  } finally {
    clearTimeout(timer);
    hideToast(OPENING_TEXT);
    opening.delete(link);
  }
}

async function openShortLink(url: string): Promise<void> {
  try {
    dynamicLinkHelper(await resolveShortLink(url));
  } catch {
    openIfPossible(url).catch(ignore);
  }
}

/** Other schemes could open local files or other apps. */
const isWebAddress = (link: string) => /^https?:\/\//.test(link);

const alertBadLink = (link: string) => InfoAlert(`Có lỗi xảy ra vui lòng thử lại: ${link}`);

/** Adds the sign-on token for our own pages. Without a token the page opens signed out. */
async function withToken(url: string): Promise<string> {
  const response = isOwnWebPage(url) ? await getTokenOutAppService().catch(ignore) : undefined;
  const token = response?.data?.token;
  if (!token) {
    return url;
  }
  // The token must precede the fragment, which is never sent to the server.
  const [page, ...anchor] = url.split(/(?=#)/);
  return `${page}${page!.includes('?') ? '&' : '?'}token=${token}${anchor.join('')}`;
}

const ignore = () => undefined;
