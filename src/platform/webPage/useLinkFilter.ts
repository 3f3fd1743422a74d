import { useRef } from 'react';
import { Linking } from 'react-native';

import { alert } from '../alert/alert';

/** A page that asks again and again would otherwise leave no moment to close it. */
const PAUSE_MS = 2000;
/** A longer address could hold a text that persuades the user. */
const SHOWN_ADDRESS = /^\S{0,40}/;
const WEB_LINK = /^(https?:\/\/|about:(blank|srcdoc))/i;
/** These lead to the page's own content or to the phone's files, not to an app. */
const INNER_LINK = /^(about|blob|content|data|file|filesystem|javascript):/i;

const INTENT_MARK = '#Intent;';

/** Android's browsers put a link to an app into an "intent:" address, which `openURL` can't read. */
function appLinkOf(url: string): string {
  const end = url.lastIndexOf(INTENT_MARK);
  const scheme = /^intent:/i.test(url) && end > 0 && /;scheme=([a-z][a-z\d+.-]*);/i.exec(url.slice(end))?.[1];
  return scheme ? `${scheme}:${url.slice('intent:'.length, end)}` : url;
}

/**
 * Returns whether a web page may follow a link itself. A link to another app, such as the dialler, or to a screen of
 * this one opens once the user has agreed.
 */
export function useLinkFilter(): (link: { url: string }) => boolean {
  const nextQuestionAt = useRef(0);
  const pause = () => {
    nextQuestionAt.current = Date.now() + PAUSE_MS;
  };

  // `canOpenURL` knows only the schemes that the build declares, and a bank's isn't among them.
  const open = (url: string) =>
    Linking.openURL(url).then(pause, () =>
      alert('Không mở được liên kết', 'Hãy kiểm tra xem ứng dụng đã được cài trên máy chưa.', [
        { text: 'Đóng', onPress: pause },
      ]),
    );

  function askToOpen(url: string): void {
    if (INNER_LINK.test(url) || Date.now() < nextQuestionAt.current) {
      return;
    }
    nextQuestionAt.current = Infinity;
    alert('Mở liên kết?', `Trang web này muốn mở ${SHOWN_ADDRESS.exec(url)![0]}`, [
      { text: 'Không', style: 'cancel', onPress: pause },
      { text: 'Mở', onPress: () => void open(url) },
    ]);
  }

  return ({ url }) => {
    // iOS also asks about the page's frames, which may hold a text of the page itself.
    const isWebLink = WEB_LINK.test(url);
    if (!isWebLink) {
      askToOpen(appLinkOf(url));
    }
    return isWebLink;
  };
}
