/*
 * Drives the banner through a mocked remote config and mocked device checks, and reads the result
 * from the single card on screen. Each entry's title is its own type, so the card's text tells
 * which entry was chosen. App events sent through the emitter stand for a feed refresh and for a
 * permission result.
 */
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
/**
 * The config arrives as a JSON string, hence the stringify. The short wait lets the asynchronous
 * checks settle before the card is read.
 */
async function show(entries: unknown[]) {
  serve(JSON.stringify(entries));
  await renderScreen(<PersistentBanner />);
  await wait(10);
}
const card = () => screen.queryByRole('button');
const emit = (name: AppEvent) => perform(() => emitter.emit(name));
const refresh = () => emit(AppEvents.HOMESCREEN_ON_NEWSFEED_REFRESH);

// By default the news, the update and the notification warning all apply, so the order of the
// entries decides. A test switches off the ones it wants skipped.
beforeEach(() => {
  jest.mocked(getPublishedVersion).mockResolvedValue('2.0.0');
  jest.mocked(checkAndShowWhatNew).mockReturnValue(true);
  jest.mocked(versionChecker).mockResolvedValue('suggest_update');
  jest.mocked(isNotificationTurnOff).mockResolvedValue(true);
});

// The null and the locale entry are passed over, the news is refused and the version matches,
// which leaves the last entry.
test('shows the first entry that applies to this device', async () => {
  jest.mocked(checkAndShowWhatNew).mockReturnValue(false);
  jest.mocked(versionChecker).mockResolvedValue('match');
  await show([null, locale, news, update, off]);
  expect(card()).toHaveTextContent('OFF_NOTIFICATION');
  expect(checkAndShowWhatNew).toHaveBeenCalledWith(true);
});

test.each([
  [update, 'offered, installed'],
  [news, 'installed, installed'],
])('picks the texts of %j by the installed and the published version', async (entry, text) => {
  // The update notice takes its title from 2.0.0, and its description from 1.0.0 because 2.0.0 has
  // none. The news takes both from 1.0.0.
  const versions = { '1.0.0': { txtTitle: 'installed, ', txtDes: 'installed' }, '2.0.0': { txtTitle: 'offered, ' } };
  await show([{ ...entry, ...versions }]);
  expect(card()).toHaveTextContent(text);
});

test('a tap dismisses an update notice or a warning until the next refresh', async () => {
  // The warning is listed twice to show that a dismissal covers its type: one tap on it leaves no
  // card, although a second such entry remains.
  await show([update, off, off]);
  await press(card()!);
  expect(openStore).toHaveBeenCalledTimes(1);
  await press(card()!);
  expect(openedScreens()).toEqual([['NotificationRequestPermission']]);
  await goBack();
  expect(card()).toBeNull();

  await refresh();
  // The refresh forgets the dismissals, so the update notice is shown and logged again.
  expect(jest.mocked(logEvent).mock.calls.map(([{ name, params }]) => [name, params?.type])).toEqual([
    ['persistant_banner_show', 'NEED_UPDATE'],
    ['home_update_app_click', undefined],
    ['persistant_banner_click', 'NEED_UPDATE'],
    ['persistant_banner_show', 'OFF_NOTIFICATION'],
    ['persistant_banner_click', 'OFF_NOTIFICATION'],
    ['persistant_banner_show', 'NEED_UPDATE'],
  ]);
});

// The warning still applies here, yet it does not take the place of the opened notes, even after a
// refresh.
test('the banner stays hidden once the release notes have been opened', async () => {
  await show([news, off]);
  await press(card()!);
  expect(setReadyShowWhatNew).toHaveBeenCalled();
  await refresh();
  expect(card()).toBeNull();
});

test.each<[string, () => unknown]>([
  ['a network error', () => jest.mocked(getAppRemoteConfigService).mockRejectedValue(new Error('Lost'))],
  ['a missing config', () => serve(undefined)],
  ['invalid JSON', () => serve('[{')],
  ['a config that is not a list', () => serve({ type: 'WHAT_NEWS' })],
  ['an unreachable app store', () => jest.mocked(getPublishedVersion).mockRejectedValue(new Error('Down'))],
  ['a failed version check', () => jest.mocked(versionChecker).mockRejectedValue(new Error('Down'))],
])('%s leaves the card unchanged', async (_, arrange) => {
  await show([off]);
  // Either of these entries would replace the card if the refresh succeeded. The failure is
  // arranged afterwards so that it overrides this response where both use the same mock.
  serve([update, news]);
  arrange();
  await refresh();
  expect(card()).toHaveTextContent('OFF_NOTIFICATION');
});

test('on iOS the entry is re-evaluated on the first notification permission result only', async () => {
  await show([off]);
  jest.mocked(isNotificationTurnOff).mockResolvedValue(false);
  await emit(AppEvents.UPDATE_NOTIFICATION_PERMISSION_STATUS);
  expect(card()).toBeNull();

  // The warning would apply again now, so the missing card shows that the second result was
  // ignored.
  jest.mocked(isNotificationTurnOff).mockResolvedValue(true);
  await emit(AppEvents.UPDATE_NOTIFICATION_PERMISSION_STATUS);
  expect(card()).toBeNull();
});
