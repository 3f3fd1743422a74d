import { useRef } from 'react';
import { Linking } from 'react-native';

import { useLater } from '@/hooks/timing/useLater';
import { alert } from '@/platform/alert/alert';

/** A page that asks again and again would otherwise leave no moment to close it. */
const PAUSE_MS = 2000;
/** A longer address could hold a text that persuades the user. */
const SHOWN_ADDRESS = /^\S{0,40}/;

/** Returns a function that opens a web page's link to another app, such as the dialler, once the user has agreed. */
export function useLinksToApps(): (url: string) => Promise<void> {
  const isAsking = useRef(false);
  const later = useLater();

  return async url => {
    const canOpen = await Linking.canOpenURL(url).catch(() => false);
    if (!canOpen || isAsking.current) {
      return;
    }
    isAsking.current = true;
    const end = () => later(() => (isAsking.current = false), PAUSE_MS);
    const open = () => {
      end();
      Linking.openURL(url).catch(() => undefined);
    };
    alert('Mở liên kết?', `Trang web này muốn mở ${SHOWN_ADDRESS.exec(url)![0]}`, [
      { text: 'Không', style: 'cancel', onPress: end },
      { text: 'Mở', onPress: open },
    ]);
  };
}
