/*
 * Plays through the voice pitch block by the labels of its buttons: recording, keeping, replacing,
 * dropping and playing a pitch. A small form around the block holds the address, so that a kept
 * recording comes back as a prop and gets loaded like a stored one. The checks then compare what
 * reached `onChange` with the state of the microphone and the sounds in the player. Permissions
 * are mocked, and granted before each test unless the test blocks them.
 */
import { useIsFocused } from '@react-navigation/native';
import { screen } from '@testing-library/react-native';
import { useState } from 'react';

import { checkPermission, requestPermission } from '@/platform/permissions/permissions';
import { coverScreen, goBack, press, renderScreen, routeNames, setAppState, toasts, wait } from '@/testing';
import { isMicrophoneOn } from '@/testing/recorder';
import { audible, loadedSounds } from '@/testing/sound';

import { RecordPermission } from '../../RecordPermission/RecordPermission';

import { AudioRecordBlock } from './AudioRecordBlock';

jest.mock('@/platform/permissions/permissions');

const onChange = jest.fn();

/**
 * The mock records the calls and also sets the state. Without the setter the block would never
 * receive the new address and would stay on its prompt after a recording.
 */
function Form({ initial }: { initial?: string }) {
  const [url, setUrl] = useState(initial);
  onChange.mockImplementation(setUrl);
  return <AudioRecordBlock url={url} isFocused={useIsFocused()} onAwaitsRecording={jest.fn()} onChange={onChange} />;
}

/**
 * Sets the check and the request alike, so a test doesn't depend on which of them is asked. It may
 * be called again halfway, as if the user had changed the setting.
 */
function setMicrophone(result: 'granted' | 'blocked') {
  jest.mocked(checkPermission).mockResolvedValue(result);
  jest.mocked(requestPermission).mockResolvedValue(result);
}

/**
 * The wait outlasts the block's load delay of 1000 ms, so a stored pitch is in the player when
 * this returns.
 */
async function show(initial?: string) {
  await renderScreen(<Form initial={initial} />, { screens: { RecordPermission: <RecordPermission /> } });
  await wait(1100);
}

async function record(ms: number) {
  await press('Bắt đầu thu âm');
  await wait(ms);
}

/**
 * Covers the sheet's hand-over delay of 450 ms and the block's load delay of 1000 ms, 1450 ms
 * together.
 */
async function finish() {
  await press('Hoàn tất thu âm');
  await wait(1500);
}

/**
 * The sheet shows the time with two decimals and a unit, as in 2.00s; parseFloat ignores the unit.
 */
const recordedSeconds = () => parseFloat(screen.getByText(/^\d+\.\d\ds$/).props.children);

beforeEach(() => setMicrophone('granted'));

test('a recording pauses, resumes and is kept; a new one replaces it in the player', async () => {
  await show();
  await press('Thu âm giọng rao');
  await record(2000);
  await press('Tạm dừng thu âm');
  const paused = recordedSeconds();
  await wait(5000);
  await press('Thu tiếp');
  await press('Tạm dừng thu âm');
  // With 0 digits a difference below 0.5 passes, so about 0.1 to 1.1 s is accepted. Counting the 5
  // s spent in pause would fail.
  expect(recordedSeconds() - paused).toBeCloseTo(0.6, 0);

  await finish();
  expect(onChange.mock.calls).toEqual([[expect.stringMatching(/^kept:.*\.m4a$/)]]);
  expect(isMicrophoneOn()).toBe(false);
  await press('Nghe giọng rao');
  const [first] = loadedSounds();

  await press('Thu âm lại');
  // Opening the recorder pauses the player, or the old pitch would sound into the new recording.
  expect(audible()).toEqual([]);
  await record(1000);
  await press('Tạm dừng thu âm');
  await finish();
  // Exactly one sound, not matching the first address: the new pitch has replaced the old one
  // instead of joining it.
  expect(loadedSounds()).toEqual([expect.not.stringMatching(first!)]);
});

test('a recording that ends before anything was heard is refused', async () => {
  await show();
  await press('Thu âm giọng rao');
  await record(0);
  await press('Tạm dừng thu âm');
  await finish();
  expect([onChange.mock.calls, toasts()]).toEqual([[], ['Có lỗi xảy ra, vui lòng thử lại.']]);
});

test('stops growing at a minute, and can start over', async () => {
  await show();
  await press('Thu âm giọng rao');
  // Five seconds past the limit, so a clock that went on would read 65.
  await record(65_000);
  expect(recordedSeconds()).toBe(60);
  expect(screen.getByRole('button', { name: 'Bắt đầu thu âm' })).toBeDisabled();

  await press('Thu lại từ đầu');
  expect(recordedSeconds()).toBeLessThan(1);
  expect(isMicrophoneOn()).toBe(true);
  expect(onChange).not.toHaveBeenCalled();
});

test.each([
  ['closing the sheet', () => press('Đóng')],
  ['covering the form', coverScreen],
  ['leaving the form', goBack],
])('%s drops the recording and frees the microphone', async (_name, leave) => {
  await show();
  await press('Thu âm giọng rao');
  await record(1000);
  await leave();
  // Longer than the 1450 ms that a finished recording takes to arrive and load, so a late
  // `onChange` would still be noticed.
  await wait(2000);
  expect(isMicrophoneOn()).toBe(false);
  expect(onChange).not.toHaveBeenCalled();
});

test('a blocked microphone leads to the permission screen, which closes once it is granted', async () => {
  setMicrophone('blocked');
  await show();
  await press('Thu âm giọng rao');
  await record(1000);
  expect(toasts()).toEqual(['Bạn chưa cấp quyền']);

  // Returning to the app while the microphone is still blocked leaves the permission screen open.
  // Only the return after the grant closes it.
  await setAppState('background', 'active');
  expect(routeNames()).toContain('RecordPermission');
  setMicrophone('granted');
  await setAppState('inactive', 'active');
  expect(routeNames()).toEqual(['MainTabbar', 'Screen']);
});

test('a stored pitch jumps within its length, waits while covered, and can be deleted', async () => {
  await show('https://pitch');
  await press('Tới 5 giây');
  expect(audible()).toEqual([]);
  expect(screen.getByText('00:05')).toBeOnTheScreen();

  await press('Nghe giọng rao');
  await coverScreen();
  expect(audible()).toEqual([]);
  await goBack();
  await wait(100);
  // Uncovering the form doesn't resume the pitch, but its position is kept.
  expect([audible(), screen.getByText('00:05')]).toEqual([[], expect.anything()]);

  await press('Nghe giọng rao');
  await wait(20_000);
  await press('Tạm dừng giọng rao');
  await press('Nghe giọng rao');
  await press('Lùi 5 giây');
  expect(audible()).toEqual([['https://pitch', expect.closeTo(0.6, 1)]]);

  // Deleting passes undefined on, which clears the form's address; that unloads the player and
  // brings the prompt back.
  await press('Xoá giọng rao');
  expect([onChange.mock.calls, loadedSounds()]).toEqual([[[undefined]], []]);
  expect(screen.getByText('Thu âm giọng rao')).toBeOnTheScreen();
});
