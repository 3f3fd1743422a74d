import { screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { TextLink } from '@/components/text/TextLink';
import { TourGuideProvider, useIsTouring, useTourGuide } from '@/components/tour/TourGuide';
import { TourStep } from '@/components/tour/TourStep';
import { SetTourGuideAction } from '@/state/ToursGuide/actions';
import { clearDispatched, coverScreen, dispatched, press, pressBackButton, renderScreen, wait } from '@/testing';
import { logEvent } from '@/utils/analytics';

import { HomeTourTooltip } from './HomeTourTooltip';

jest.mock('@/utils/analytics', () => ({ logEvent: jest.fn() }));

const labels = { finish: 'Đã hiểu', next: 'Tiếp theo', previous: 'Quay lại', skip: 'Bỏ qua' };
const ON_SCREEN_PX = 100;
const OFF_SCREEN_PX = 2000;

const events: string[] = [];

beforeEach(() => {
  events.length = 0;
  // Each view measures at its style's `top`; the overlay fills the screen.
  jest.spyOn(View.prototype, 'measureInWindow').mockImplementation(function (this: View, callback) {
    const { top } = StyleSheet.flatten(this.props.style);
    callback(0, Number(top), 414, top === 0 ? 736 : 40);
  });
});

function Steps({ tops }: { tops: number[] }) {
  const { canStart, start } = useTourGuide();
  const isTouring = useIsTouring();
  useEffect(() => {
    if (isTouring) {
      events.push('start');
      return () => void events.push('stop');
    }
  }, [isTouring]);
  return (
    <>
      <TextLink onPress={() => canStart() && start()}>Bắt đầu</TextLink>
      {tops.map((top, index) => (
        <TourStep key={index} order={index + 1} text={`Bước ${index + 1}`} style={{ top }}>
          {null}
        </TourStep>
      ))}
    </>
  );
}

async function start() {
  await press(screen.getByText('Bắt đầu'), { waitMs: 300 });
}

async function showTour(tops: number[]) {
  await renderScreen(
    <TourGuideProvider labels={labels} renderTooltip={props => <HomeTourTooltip {...props} />}>
      <Steps tops={tops} />
    </TourGuideProvider>,
  );
  await start();
}

const buttons = () => screen.getAllByRole('button').map(button => button.props.accessibilityLabel ?? 'Bỏ qua');
const ended = () => [events.join(), dispatched(), jest.mocked(logEvent).mock.calls.flat()];
const endedBy = (name: string) => ['start,stop', [SetTourGuideAction('FINISHED')], [{ name }]];

test('goes forward and back through four steps, and finishes on the last', async () => {
  await showTour([ON_SCREEN_PX, ON_SCREEN_PX, ON_SCREEN_PX, ON_SCREEN_PX]);
  expect(buttons()).toEqual(['Bỏ qua', 'Tiếp theo']);

  await press('Tiếp theo');
  screen.getByText('Bước 2');
  screen.getByText('2/4');
  await press('Quay lại');
  screen.getByText('Bước 1');

  for (const text of ['Bước 2', 'Bước 3', 'Bước 4']) {
    await press('Tiếp theo');
    screen.getByText(text);
  }
  expect(buttons()).toEqual(['Bỏ qua', 'Quay lại', 'Đã hiểu']);
  expect(events).toEqual(['start']);

  await press('Đã hiểu');
  expect(screen.queryByText('Bước 4')).toBeNull();
  expect(ended()).toEqual(endedBy('home_tourguide_finished'));
});

test('can be skipped on any step; the back button goes back, and skips on the first step', async () => {
  await showTour([ON_SCREEN_PX, ON_SCREEN_PX]);
  await press('Tiếp theo');
  expect(await pressBackButton()).toBe(true);
  screen.getByText('Bước 1');
  expect(await pressBackButton()).toBe(true);
  expect(ended()).toEqual(endedBy('home_tourguide_skipped'));

  jest.clearAllMocks();
  clearDispatched();
  events.length = 0;
  await start();
  await press('Tiếp theo');
  await press('Bỏ qua');
  expect(ended()).toEqual(endedBy('home_tourguide_skipped'));
});

test('skips off-screen steps, and can be finished when the last one is off screen', async () => {
  await showTour([OFF_SCREEN_PX, ON_SCREEN_PX, OFF_SCREEN_PX, ON_SCREEN_PX, OFF_SCREEN_PX]);
  screen.getByText('Bước 2');
  expect(buttons()).toEqual(['Bỏ qua', 'Tiếp theo']);
  await press('Tiếp theo');
  screen.getByText('Bước 4');
  await press('Đã hiểu');
  expect(ended()).toEqual(endedBy('home_tourguide_finished'));
});

test('stops without being marked finished when every step is off screen', async () => {
  await showTour([OFF_SCREEN_PX]);
  expect(ended()).toEqual(['start,stop', [], []]);
});

test('stops when its screen loses focus', async () => {
  await showTour([ON_SCREEN_PX]);
  screen.getByText('Bước 1');
  await coverScreen();
  await wait(300);
  expect(ended()).toEqual(['start,stop', [], []]);
});
