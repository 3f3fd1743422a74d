/** @with-accounts */
import { Platform } from 'react-native';

import { shareLink } from '@/platform/facebookShare/facebookShare';
import { getRemoteText } from '@/platform/remoteConfig/remoteConfig';

import {
  backend,
  enterAsGuest,
  eventually,
  openSignIn,
  press,
  pressSocial,
  seeTab,
  socialServices,
  tap,
} from '../harness';
import { firebase } from '../native/firebase';
import { socialUser } from '../native/socialSignIn';
import { system } from '../native/system';

/**
 * Both messages built here carry the same action and differ only in their id. The action is what
 * leads to the Quản lý tab, whether the message is pressed in front or tapped in the background.
 */
const approval = (messageId: string) => ({
  messageId,
  notification: { title: 'Mặt hàng đã được duyệt', body: 'Ghế sofa của bạn đang được rao bán.' },
  data: { action: 'YOUR_PRODUCT_APPROVED' },
});

test('with accounts, push messages lead into the app and the social services are asked', async () => {
  await enterAsGuest();
  await eventually(() => expect([...backend.db.pushTokens.keys()]).toEqual([firebase.pushToken]));

  firebase.receiveInForeground(approval('in front'));
  await press(/Ghế sofa của bạn/);
  await seeTab('Quản lý');

  // Leaves the Quản lý tab first, or the next check would pass even if the tapped notification did
  // nothing.
  await tap('Mặt hàng');
  await seeTab('Mặt hàng');
  firebase.tapNotification(approval('in the background'));
  await seeTab('Quản lý');
  await eventually(() => expect(firebase.events).toContain('screen_view'));

  // The backend refuses a token that none of its consent pages gave out.
  await openSignIn();
  // Each attempt is expected to end in one more dialog, so the first service leaves 1 and the
  // second 2. Waiting for that count also keeps the next service from being pressed before the
  // last answer has arrived.
  for (const [index, service] of socialServices.entries()) {
    await pressSocial(service);
    await eventually(() => expect(system.dialogs).toHaveLength(index + 1));
    // The service name in lower case is part of the path. If no such request was sent, the body is
    // undefined and the match fails.
    expect(
      backend.requests.find(({ path }) => path === `/public/login/${service.toLowerCase()}-login`)?.body,
    ).toMatchObject({
      socialToken: socialUser.token,
      socialUserId: socialUser.id,
      deviceType: Platform.OS,
    });
  }
});

test('with accounts, remote values and sharing to Facebook work', async () => {
  firebase.remoteValues.known = 'remote';
  // Only the first key has a remote value; the second has none and must give its fallback.
  expect([await getRemoteText('known', 'fallback'), await getRemoteText('other', 'fallback')]).toEqual([
    'remote',
    'fallback',
  ]);
  expect(await shareLink('https://morvani.example', '#Morvani')).toBe(true);
});
