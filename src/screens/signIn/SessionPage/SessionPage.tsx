/*
 * Covers the app when the session can't go on and picks the content by reason. An expired member
 * gets SignInAgain first, a guest whose account can't be found gets a message whose button calls
 * accept, and the rest get SessionExpired. Closing the layer calls postpone in both branches.
 */
import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';

import { ShowError } from '@/components/CommonComponents';
import { Close, Header } from '@/components/DesignKit';
import { SessionExpired } from '@/components/feedback/SessionExpired';
import { FullScreenLayer } from '@/components/layout/FullScreenLayer';
import { Page } from '@/components/layout/Page';
import type { SessionPrompt } from '@/flows/session/renewSession';

import { SignInAgain } from './SignInAgain';

/** Asks the user how to go on without a valid session, above whatever he has open. */
export function SessionPage({ reason, postpone, accept }: SessionPrompt) {
  // Set when the member chooses to log out in SignInAgain. The reason is still 'memberExpired'
  // then, but the first branch no longer matches, so the same page goes on to SessionExpired.
  const [isLeaving, setLeaving] = useState(false);
  // The page can appear while the user is typing below, so the keyboard is closed once on mount.
  useEffect(() => Keyboard.dismiss(), []);

  if (reason === 'memberExpired' && !isLeaving) {
    return (
      <FullScreenLayer onClose={postpone}>
        <SignInAgain onClose={postpone} onLeave={() => setLeaving(true)} />
      </FullScreenLayer>
    );
  }
  return (
    <FullScreenLayer onClose={postpone}>
      <Page>
        <Header hideBottomSeparator rightComponent={<Close onPress={postpone} />} />
        {reason === 'otherGuest' ? (
          <ShowError
            containerStyle={styles.content}
            error={{ status: 400 }}
            title="Không tìm lại được tài khoản khách của bạn."
            message="Tin đăng và tin nhắn của tài khoản đó sẽ không còn trên máy này."
            buttonText="Tiếp tục với tài khoản mới"
            onPress={accept}
          />
        ) : (
          <SessionExpired />
        )}
      </Page>
    </FullScreenLayer>
  );
}

const styles = StyleSheet.create({ content: { flex: 1 } });
