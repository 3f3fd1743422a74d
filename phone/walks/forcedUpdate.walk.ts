/** @with-accounts */
import { Platform } from 'react-native';

import { eventually, passOnboarding, press, see } from '../harness';
import { firebase } from '../native/firebase';
import { internet } from '../native/network';
import { system } from '../native/system';

test("an unsupported version leads to the platform's store", async () => {
  // Both stores are given version 99.1.0, so the same walk runs on either platform. The answers
  // are set before onboarding starts, so they are ready whenever the app asks.
  internet.set('itunes.apple.com', { text: '{"results":[{"version":"99.1.0"}]}' });
  internet.set('play.google.com', { text: 'null,[[["99.1.0"]],[[[34]]]' });
  // The store's 99.1.0 meets this minimum of 99.0.0, so an update from the store would help.
  firebase.remoteValues.minimun_supported_version = JSON.stringify({ production: '99.0.0' });
  await passOnboarding();
  await see('Có bản cập nhật mới');
  await press('Cập nhật');
  await eventually(() =>
    expect(system.opened).toEqual([expect.stringMatching(Platform.OS === 'ios' ? /^itms-apps:/ : /^market:/)]),
  );
});
