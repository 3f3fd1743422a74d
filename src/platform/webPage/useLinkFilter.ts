import { useRef } from 'react';
import { Linking } from 'react-native';

import { alert } from '../alert/alert';

/** A page that asks again and again would otherwise leave no moment to close it. */
const PAUSE_MS = 2000;
/** A longer address could hold a text that persuades the user. */
const SHOWN_ADDRESS = /^\S{0,40}/;

/**
 * Returns whether a web page may follow a link itself. A link to another app, such as the dialler, or to a screen of
 * this one opens once the user has agreed.
 */
export function useLinkFilter(): (link: { url: string }) => boolean {
  const nextQuestionAt = useRef(0);

  const askToOpen = async (url: string) => {
    const canOpen = await Linking.canOpenURL(url).catch(() => false);
    if (!canOpen || Date.now() < nextQuestionAt.current) {
      return;
    }
    nextQuestionAt.current = Infinity;
    const answer = (isAllowed: boolean) => () => {
      nextQuestionAt.current = Date.now() + PAUSE_MS;
      if (isAllowed) {
        Linking.openURL(url).catch(() => undefined);
      }
    };
    alert('Mở liên kết?', `Trang web này muốn mở ${SHOWN_ADDRESS.exec(url)![0]}`, [
      { text: 'Không', style: 'cancel', onPress: answer(false) },
      { text: 'Mở', onPress: answer(true) },
    ]);
  };

  return ({ url }) => {
    // iOS also asks about the page's frames, which may hold a text of the page itself.
    const isWebLink = /^(https?:\/\/|about:(blank|srcdoc))/i.test(url);
    if (!isWebLink) {
      void askToOpen(url);
    }
    return isWebLink;
  };
}
