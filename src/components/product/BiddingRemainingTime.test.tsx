/*
 * Checks the countdown's text and colour around its limits, then that it stops rendering when
 * nobody can see it or nothing is left to count.
 */
import { screen } from '@testing-library/react-native';
import { Profiler } from 'react';

import { coverScreen, goBack, renderScreen, setAppState, wait } from '@/testing';
import { AppColors } from '@/theme/colors';

import { BiddingRemainingTime } from './BiddingRemainingTime';

const HOUR = 3600;
const { primary_green: green, error: red } = AppColors;
/**
 * Offsets are relative to now, negative for the past; undefined passes through to stand for a
 * missing date.
 */
const inSeconds = (seconds?: number) =>
  seconds === undefined ? undefined : new Date(Date.now() + seconds * 1000).toISOString();

// The rows from 'just over a fifth' to 'the very end' pin the colour limit: with 79 seconds gone
// and 21 left of 100 the text is green, and at 20 left it turns red.
test.each([
  ['more than two days', -HOUR, 49 * HOUR + 309, '49 : 05 : 09', green],
  ['before the start', HOUR, 2 * HOUR, '2 : 00 : 00', green],
  ['just over a fifth', -79, 21, '0 : 00 : 21', green],
  ['the last fifth', -80, 20, '0 : 00 : 20', red],
  ['the very end', -80, 0, '0 : 00 : 00', red],
  ['after the end', -80, -1, 'Kết thúc', red],
  ['no start', undefined, 60, '0 : 01 : 00', red],
  ['no end', -80, undefined, '0', red],
])('%s', async (_, start, end, text, color) => {
  await renderScreen(<BiddingRemainingTime startAt={inSeconds(start)} expiredAt={inSeconds(end)} />);
  expect(screen.getByText(text)).toHaveStyle({ color });
});

test('the countdown pauses while hidden and after the end, and catches up when visible again', async () => {
  const onRender = jest.fn();
  await renderScreen(
    <Profiler id="clock" onRender={onRender}>
      <BiddingRemainingTime startAt={inSeconds(0)} expiredAt={inSeconds(30)} />
    </Profiler>,
  );
  // Clears the calls made so far, so only renders within the next ten seconds count.
  const expectNoRenders = async () => {
    onRender.mockClear();
    await wait(10_000);
    expect(onRender).not.toHaveBeenCalled();
  };
  await wait(1000);
  expect(screen.getByText('0 : 00 : 29')).toBeOnTheScreen();

  await coverScreen();
  await expectNoRenders();
  await goBack();
  expect(screen.getByText('0 : 00 : 19')).toBeOnTheScreen();

  await setAppState('background');
  await expectNoRenders();
  await setAppState('active');
  // 19 seconds were left when the app went to the background, and ten passed there; these ten go
  // past the remaining 9 and end the auction.
  await wait(10_000);
  expect(screen.getByText('Kết thúc')).toBeOnTheScreen();
  await expectNoRenders();
});
