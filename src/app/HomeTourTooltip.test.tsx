import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ReactNode, useEffect } from 'react';
import { BackHandler, StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import { Text } from '@/components/DesignKit';
import { TourGuideProvider, useIsTouring, useTourGuide } from '@/components/tour/TourGuide';
import { TourStep } from '@/components/tour/TourStep';
import { store } from '@/state/store';
import { SetTourGuideAction } from '@/state/ToursGuide/actions';
import { logEvent } from '@/utils/analytics';

import { HomeTourTooltip } from './HomeTourTooltip';

jest.mock('@/utils/analytics', () => ({ logEvent: jest.fn() }));

const labels = { finish: 'Đã hiểu', next: 'Tiếp theo', previous: 'Quay lại', skip: 'Bỏ qua' };
const initialMetrics = {
  frame: { x: 0, y: 0, width: 414, height: 736 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};
const SEEN = 100;
const SCROLLED_AWAY = 2000;

const events: string[] = [];
let pressBack: () => boolean | null | undefined;
const dispatch = jest.spyOn(store, 'dispatch');

beforeEach(() => {
  jest.useFakeTimers();
  events.length = 0;
  jest.clearAllMocks();
  jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_, handler) => {
    pressBack = handler;
    return { remove: () => {} };
  });
  // A view lies where its style says; the overlay fills the screen.
  jest.spyOn(View.prototype, 'measureInWindow').mockImplementation(function (this: View, answer) {
    const { top } = StyleSheet.flatten(this.props.style);
    answer(0, Number(top), 414, top === 0 ? 736 : 40);
  });
});
afterEach(() => jest.useRealTimers());

async function pass(ms: number) {
  await act(() => jest.advanceTimersByTimeAsync(ms));
}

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
      <Text onPress={() => canStart() && start()}>Bắt đầu</Text>
      {tops.map((top, index) => (
        <TourStep key={index} order={index + 1} text={`Bước ${index + 1}`} style={{ top }}>
          {null}
        </TourStep>
      ))}
    </>
  );
}

async function start() {
  fireEvent.press(screen.getByText('Bắt đầu'));
  await pass(300);
}

async function showTour(tops: number[], Screen = ({ children }: { children: ReactNode }) => children) {
  render(
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={initialMetrics}>
        <TourGuideProvider labels={labels} renderTooltip={props => <HomeTourTooltip {...props} />}>
          <Screen>
            <Steps tops={tops} />
          </Screen>
        </TourGuideProvider>
      </SafeAreaProvider>
    </Provider>,
  );
  await start();
}

async function press(name: string) {
  fireEvent.press(screen.getByRole('button', { name }));
  await pass(600);
}

const buttons = () => screen.getAllByRole('button').map(button => button.props.accessibilityLabel ?? 'Bỏ qua');
const ended = () => [events.join(), dispatch.mock.calls.flat(), jest.mocked(logEvent).mock.calls.flat()];
const endedBy = (name: string) => ['start,stop', [SetTourGuideAction('FINISHED')], [{ name }]];

test('leads through four steps and back, and is finished on the last', async () => {
  await showTour([SEEN, SEEN, SEEN, SEEN]);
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

test('can be skipped on any step, and the back button goes back until it skips', async () => {
  await showTour([SEEN, SEEN]);
  await press('Tiếp theo');
  act(() => void expect(pressBack()).toBe(true));
  screen.getByText('Bước 1');
  act(() => void expect(pressBack()).toBe(true));
  expect(ended()).toEqual(endedBy('home_tourguide_skipped'));

  jest.clearAllMocks();
  events.length = 0;
  await start();
  await press('Tiếp theo');
  await press('Bỏ qua');
  expect(ended()).toEqual(endedBy('home_tourguide_skipped'));
});

test('passes over steps that are not to be seen, and can be finished without the last', async () => {
  await showTour([SCROLLED_AWAY, SEEN, SCROLLED_AWAY, SEEN, SCROLLED_AWAY]);
  screen.getByText('Bước 2');
  expect(buttons()).toEqual(['Bỏ qua', 'Tiếp theo']);
  await press('Tiếp theo');
  screen.getByText('Bước 4');
  await press('Đã hiểu');
  expect(ended()).toEqual(endedBy('home_tourguide_finished'));
});

test('ends by itself, to be started again, when nothing of it is to be seen', async () => {
  await showTour([SCROLLED_AWAY]);
  expect(ended()).toEqual(['start,stop', [], []]);
});

test('ends by itself when another screen covers its own', async () => {
  const navigation = { isFocused: jest.fn(() => true) };
  await showTour([SEEN], ({ children }) => (
    <NavigationContext.Provider value={navigation as never}>{children}</NavigationContext.Provider>
  ));
  screen.getByText('Bước 1');
  navigation.isFocused.mockReturnValue(false);
  await pass(300);
  expect(ended()).toEqual(['start,stop', [], []]);
});
