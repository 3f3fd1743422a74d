import { screen } from '@testing-library/react-native';

import { checkAndShowWhatNew, setReadyShowWhatNew } from '@/flows/whatNew/whatNew';
import { getPublishedVersion } from '@/platform/appStore/appStore';
import { getAppRemoteConfigService } from '@/services/remoteConfig/remoteConfig';
import { goBack, openedScreens, perform, press, renderScreen, wait } from '@/testing';
import { logEvent } from '@/utils/analytics';
import { type AppEvent, AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';
import { openStore } from '@/utils/functional/externalApps';
import { isNotificationTurnOff } from '@/utils/functional/notifications';
import { versionChecker } from '@/utils/functional/versions';

import { PersistentBanner } from './PersistentBanner';

jest.mock('@/platform/appStore/appStore');
jest.mock('@/platform/device/device', () => ({
  ...jest.requireActual('@/platform/device/device'),
  appVersion: '1.0.0',
}));
jest.mock('@/services/remoteConfig/remoteConfig');
jest.mock('@/flows/whatNew/whatNew');
jest.mock('@/utils/analytics');
jest.mock('@/utils/functional/notifications');
jest.mock('@/utils/functional/externalApps');
jest.mock('@/utils/functional/versions');

const [news, update, off, locale] = ['WHAT_NEWS', 'NEED_UPDATE', 'OFF_NOTIFICATION', 'LOCALE_SUB'].map(type => ({
  type,
  txtTitle: type,
}));

const serve = (data: unknown) => jest.mocked(getAppRemoteConfigService).mockResolvedValue({ data } as never);
async function show(entries: unknown[]) {
  serve(JSON.stringify(entries));
  await renderScreen(<PersistentBanner />);
  await wait(10);
}
const card = () => screen.queryByRole('button');
const emit = (name: AppEvent) => perform(() => emitter.emit(name));
const refresh = () => emit(AppEvents.HOMESCREEN_ON_NEWSFEED_REFRESH);

beforeEach(() => {
  jest.mocked(getPublishedVersion).mockResolvedValue('2.0.0');
  jest.mocked(checkAndShowWhatNew).mockReturnValue(true);
  jest.mocked(versionChecker).mockResolvedValue('suggest_update');
  jest.mocked(isNotificationTurnOff).mockResolvedValue(true);
});

test('the first entry that is true of this phone shows', async () => {
  jest.mocked(checkAndShowWhatNew).mockReturnValue(false);
  jest.mocked(versionChecker).mockResolvedValue('match');
  await show([null, locale, news, update, off]);
  expect(card()).toHaveTextContent('OFF_NOTIFICATION');
  expect(checkAndShowWhatNew).toHaveBeenCalledWith(true);
});

test.each([
  [update, 'offered, installed'],
  [news, 'installed, installed'],
])('the texts of %j for the installed version and the one on offer', async (entry, text) => {
  const versions = { '1.0.0': { txtTitle: 'installed, ', txtDes: 'installed' }, '2.0.0': { txtTitle: 'offered, ' } };
  await show([{ ...entry, ...versions }]);
  expect(card()).toHaveTextContent(text);
});

test('a tap puts an update or a warning aside until the next refresh', async () => {
  await show([update, off, off]);
  await press(card()!);
  expect(openStore).toHaveBeenCalledTimes(1);
  await press(card()!);
  expect(openedScreens()).toEqual([['NotificationRequestPermission']]);
  await goBack();
  expect(card()).toBeNull();

  await refresh();
  expect(jest.mocked(logEvent).mock.calls.map(([{ name, params }]) => [name, params?.type])).toEqual([
    ['persistant_banner_show', 'NEED_UPDATE'],
    ['home_update_app_click', undefined],
    ['persistant_banner_click', 'NEED_UPDATE'],
    ['persistant_banner_show', 'OFF_NOTIFICATION'],
    ['persistant_banner_click', 'OFF_NOTIFICATION'],
    ['persistant_banner_show', 'NEED_UPDATE'],
  ]);
});

test('after the news nothing shows any more', async () => {
  await show([news, off]);
  await press(card()!);
  expect(setReadyShowWhatNew).toHaveBeenCalled();
  await refresh();
  expect(card()).toBeNull();
});

test.each<[string, () => unknown]>([
  ['a lost network', () => jest.mocked(getAppRemoteConfigService).mockRejectedValue(new Error('Lost'))],
  ['no block', () => serve(undefined)],
  ['a text that is no JSON', () => serve('[{')],
  ['a block that is no list', () => serve({ type: 'WHAT_NEWS' })],
  ['a store that is down', () => jest.mocked(getPublishedVersion).mockRejectedValue(new Error('Down'))],
  ['a failed check of the version', () => jest.mocked(versionChecker).mockRejectedValue(new Error('Down'))],
])('%s leaves the card as it was', async (_, arrange) => {
  await show([off]);
  serve([update, news]);
  arrange();
  await refresh();
  expect(card()).toHaveTextContent('OFF_NOTIFICATION');
});

test('on iOS the warning goes with the first answer about notifications, and later ones choose nothing', async () => {
  await show([off]);
  jest.mocked(isNotificationTurnOff).mockResolvedValue(false);
  await emit(AppEvents.UPDATE_NOTIFICATION_PERMISSION_STATUS);
  expect(card()).toBeNull();

  jest.mocked(isNotificationTurnOff).mockResolvedValue(true);
  await emit(AppEvents.UPDATE_NOTIFICATION_PERMISSION_STATUS);
  expect(card()).toBeNull();
});
