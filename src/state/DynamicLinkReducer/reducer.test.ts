import '@/testing/backend';

import { createAppStore } from '@/state/core/createAppStore';
import { disk } from '@/testing/storage';
import { wait } from '@/testing/time';

import { SignOutSuccessAction } from '../MyProfile/actions';
import { ClosePromotionRequestAction } from '../promotion/actions';
import { store } from '../store';

import { SavePromotionPopupAction, SetDataDynamicAction } from './actions';

jest.mock('@/platform/storage/storage', () => require('@/testing/storage'));

const RECORD = 'persist:DynamicLinkManagement';
const popup = { bgColor: 'white' };

test('pending data survives restarts, but the migration drops an old link and a sign-out the popup', async () => {
  const record = (version: number) =>
    JSON.stringify({
      dataDynamicLink: JSON.stringify('https://morvani.example/products/7'),
      promotionPopup: JSON.stringify(popup),
      _persist: JSON.stringify({ version, rehydrated: true }),
    });
  disk.set(RECORD, record(0));
  const { flush } = createAppStore();
  await wait(20);
  expect(store.getState().DynamicLinkReducer).toMatchObject({ dataDynamicLink: '', promotionPopup: popup });

  store.dispatch(SetDataDynamicAction('https://morvani.example/products/8'));
  store.dispatch(SignOutSuccessAction());
  await flush();
  expect(JSON.parse(disk.get(RECORD)!)).toHaveProperty('dataDynamicLink', '"https://morvani.example/products/8"');
  expect(JSON.parse(disk.get(RECORD)!)).not.toHaveProperty('promotionPopup');

  store.dispatch(SetDataDynamicAction());
  await flush();
  expect(JSON.parse(disk.get(RECORD)!)).not.toHaveProperty('dataDynamicLink');
});

test.each([true, false])('closing the popup clears it (accepted: %s)', accept => {
  store.dispatch(SavePromotionPopupAction(popup));
  store.dispatch(ClosePromotionRequestAction({ accept }));
  expect(store.getState().DynamicLinkReducer.promotionPopup).toBeUndefined();
});
