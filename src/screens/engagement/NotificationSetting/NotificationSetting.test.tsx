/*
 * Runs the settings screen with the real store and watchers against a fake backend. The tests flip
 * switches by their labels, then compare what was sent, what is shown and which toasts appeared.
 * Replies are held back or made to fail, to check whose values win: the user's choice or the
 * backend's record.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import { checkPermission } from '@/platform/permissions/permissions';
import { getNotificationSettingsApi, updateNotificationSettingsApi } from '@/services/notifications/notificationApis';
import { backend, openedScreens, perform, press, renderScreen, setAppState, startWatchers, toasts } from '@/testing';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

import { NotificationSetting } from './NotificationSetting';

jest.mock('@/platform/permissions/permissions');

const MESSAGES = 'Tin nhắn';
const FOLLOWERS = 'Người quan tâm';
const WARNING = 'Chức năng thông báo đã tắt';

/**
 * Fires the event on the element that carries the label, with the new value, as a native switch
 * would.
 */
const change = (name: string, isOn: boolean) =>
  perform(() => fireEvent(screen.getByLabelText(name), 'valueChange', isOn));
/**
 * Reads both switches in a fixed order, messages before followers, so `[true, false]` means only
 * messages are on.
 */
const values = () => [MESSAGES, FOLLOWERS].map(name => screen.getByLabelText(name).props.value);
const saved = () => backend.calls(updateNotificationSettingsApi).map(({ body }) => body);

/**
 * Permission is granted at first, so the warning depends on the settings alone until a test
 * changes that. The watchers start before rendering because the screen asks for its settings as it
 * mounts. `stored` is what the state holds before that answer, and each answer is a new copy of
 * `data`.
 */
async function open(data: object, stored?: object) {
  jest.mocked(checkPermission).mockResolvedValue('granted');
  startWatchers();
  backend.on(getNotificationSettingsApi, () => ({ data: { ...data } }));
  await renderScreen(<NotificationSetting />, {
    name: 'NotificationSetting',
    state: { NotificationSettings: { settings: stored } },
  });
}

test('a switch saves the whole record, and a failure or a refusal puts it back', async () => {
  // The stored record has followers on and the fetched one lacks that field. The result is off, so
  // the fetched record replaces the stored one and isn't merged into it.
  await open({ settingAskMessageNotification: true, theme: 'dark' }, { settingFollowNotification: true });
  expect(values()).toEqual([true, false]);

  await change(FOLLOWERS, true);
  // `theme` has no switch on the screen, yet it must be sent along, or saving would drop it.
  expect(saved()).toEqual([{ settingAskMessageNotification: true, settingFollowNotification: true, theme: 'dark' }]);
  await backend.lastCall(updateNotificationSettingsApi).reply({ responseCode: 400, responseText: 'Không lưu được' });
  expect(toasts()).toEqual(['Lưu cài đặt thông báo thất bại. Không lưu được']);
  expect(values()).toEqual([true, false]);

  // The first outcome no longer matters once the switch has changed again.
  await change(FOLLOWERS, true);
  const first = backend.lastCall(updateNotificationSettingsApi);
  await change(MESSAGES, false);
  // The first write fails while the second is still pending, so the switches must keep the newer
  // choice, `[false, true]`.
  await first.reply(new ApiError(601));
  expect(values()).toEqual([false, true]);
  await backend.lastCall(updateNotificationSettingsApi).reply();
  expect(values()).toEqual([false, true]);
});

test('a stored switch stays when the connection is lost after it', async () => {
  await open({ settingAskMessageNotification: false, settingFollowNotification: true });
  // From here on reading fails as well, so after the failed write nothing can tell the screen what
  // is stored, and it keeps `[true, false]`.
  backend.on(getNotificationSettingsApi, new ApiError(601, 'Mất mạng'));
  backend.on(updateNotificationSettingsApi, {});
  await change(MESSAGES, true);
  backend.on(updateNotificationSettingsApi, new ApiError(601, 'Mất mạng'));
  await change(FOLLOWERS, false);
  expect(toasts()).toEqual(['Lưu cài đặt thông báo: Mất mạng']);
  expect(values()).toEqual([true, false]);

  // The backend now holds a different record from the one shown, so the change to `[true, true]`
  // can only come from the new fetch.
  backend.on(getNotificationSettingsApi, {
    data: { settingAskMessageNotification: true, settingFollowNotification: true },
  });
  await perform(() => emitter.emit(AppEvents.CONNECTION_RETURNED));
  expect(values()).toEqual([true, true]);
});

test('the warning shows while nothing can arrive, and leads back', async () => {
  await open({ settingAskMessageNotification: false });
  backend.on(updateNotificationSettingsApi, {});
  await press('Mở thông báo');
  expect(saved()).toEqual([{ settingAskMessageNotification: true, settingFollowNotification: true }]);
  expect(screen.queryByText(WARNING)).toBeNull();

  // Both settings are on by now, and the blocked permission alone brings the warning back. The
  // button then opens the permission screen without saving a second time.
  jest.mocked(checkPermission).mockResolvedValue('blocked');
  await setAppState('background', 'active');
  await press('Mở thông báo');
  expect(saved()).toHaveLength(1);
  expect(openedScreens()).toEqual([['NotificationRequestPermission']]);
});
