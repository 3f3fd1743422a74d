/** @with-accounts */

import { passOnboarding, seeTab } from '../harness';
import { firebase } from '../native/firebase';

test('the message that started the app is followed once the tabs are open', async () => {
  // Set before the app gets past onboarding, so the message is waiting when the tabs open. Nothing
  // is tapped in this walk, so only the message can lead to the management tab.
  firebase.openingMessage = { messageId: 'opening', data: { action: 'YOUR_PRODUCT_APPROVED' } };
  await passOnboarding();
  await seeTab('Quản lý');
});
