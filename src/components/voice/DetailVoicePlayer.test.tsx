/*
 * Drives the player through real navigation with simulated sounds, checking what is loaded, what
 * is audible and what is sent to the backend. The waits are chosen around the player's 700 ms load
 * delay: 800 ms passes it, 100 ms does not.
 */
import { useIsFocused } from '@react-navigation/native';
import { screen } from '@testing-library/react-native';

import { submitVoiceApi } from '@/services/sound/soundApis';
import { backend, coverScreen, getState, goBack, navigate, press, renderScreen, wait } from '@/testing';
import { audible, loadedSounds } from '@/testing/sound';

import { DetailVoicePlayer } from './DetailVoicePlayer';

/**
 * Takes its focus from navigation, so covering the screen or going back reaches the player as in
 * the app.
 */
const Page = ({ url }: { url?: string }) => (
  <DetailVoicePlayer id="product_detail" url={url} productId={7} isFocused={useIsFocused()} />
);
const sounding = () => audible().map(([url]) => url);

test('starts by itself, and a pause turns that off for the next item', async () => {
  await renderScreen(<Page url="a" />, { screens: { FavoriteList: <Page url="b" /> } });
  expect(screen.queryByRole('button')).toBeNull();
  await wait(800);
  expect(sounding()).toEqual(['a']);

  await press('Tạm dừng giọng rao');
  await navigate('FavoriteList');
  await wait(800);
  // The second pitch is loaded but silent, because the pause switched off automatic playback.
  expect([loadedSounds(), sounding()]).toEqual([['b'], []]);

  await press('Nghe giọng rao');
  expect(sounding()).toEqual(['b']);
  // Pressing play stores the preference again, not just the playback.
  expect(getState().AppAudioConfig.detailAutoPlay).toBe(true);
});

test('is silent while covered, also if that happens before it has started, and plays again afterwards', async () => {
  await renderScreen(<Page url="a" />);
  await coverScreen();
  await wait(2000);
  expect(loadedSounds()).toEqual([]);

  await goBack();
  await wait(100);
  await coverScreen();
  expect(loadedSounds()).toEqual([]);

  await goBack();
  await wait(100);
  // This label exists only while nothing plays, so the return alone has not started the pitch.
  await press('Nghe giọng rao');
  expect(sounding()).toEqual(['a']);
});

// Of 3750 ms, 700 go to the load delay, which leaves about 3 s heard. In 25,000 ms the pitch has
// begun to repeat, yet the furthest position is still reported.
test.each([
  ['a part', 'a', 3750, 3, false],
  ['the whole', 'a', 25_000, 20.2, true],
  ['nothing', 'a', 100, 0, false],
  ['a pitch that fails to load', 'broken', 2000, 0, false],
])('leaving after hearing %s logs that and frees the player', async (_name, url, stayMs, duration, isWhole) => {
  await renderScreen(<Page url={url} />);
  await wait(stayMs);
  await goBack();
  // A precision of 0 accepts a difference below half a second, which absorbs the progress polling.
  expect(backend.calls(submitVoiceApi).map(({ body }) => body)).toEqual([
    { productId: 7, audioUrl: url, duration: expect.closeTo(duration, 0), isWhole },
  ]);
  expect(loadedSounds()).toEqual([]);
});

test('an item without a pitch shows and logs nothing', async () => {
  await renderScreen(<Page />);
  await wait(1000);
  expect(screen.queryByRole('button')).toBeNull();
  await goBack();
  // Without a URL even leaving the screen sends no request.
  expect(backend.calls()).toEqual([]);
});
