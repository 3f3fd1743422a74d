/*
 * Renders the carousel against a mocked remote config service and checks two things: which slide
 * list is shown for each kind of response, and how long a page stays before the next one.
 * Scrolling has no effect of its own here, so the second test fires the scroll events that move
 * the carousel on.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { Dimensions, ScrollView } from 'react-native';

import { getAppRemoteConfigPublishService } from '@/services/remoteConfig/remoteConfig';
import { GetIntroSuccessAction, type IntroSlide } from '@/state/AuthPersistent/actions';
import { delayed, dispatch, renderScreen, wait } from '@/testing';

import { entries } from './entries';
import { Intro } from './Intro';

jest.mock('@/services/remoteConfig/remoteConfig');

const service = jest.mocked(getAppRemoteConfigPublishService);
const { width } = Dimensions.get('window');

const listOf = (...names: string[]): IntroSlide[] => names.map(des => ({ des }));
/**
 * The returned function ignores its arguments, so it serves both as a service implementation and
 * as a then callback.
 */
const respondWith = (data?: unknown) => async () => ({ responseCode: 200, data }) as never;

async function open() {
  await renderScreen(<Intro />);
  await wait(50);
}

beforeEach(() => {
  // The slides' animations are loaded with fetch. Each one fails here and logs a message, which
  // the next line silences.
  jest.spyOn(globalThis, 'fetch').mockRejectedValue(new Error('Network Error'));
  jest.spyOn(console, 'log').mockImplementation();
});

const builtIn = entries[0]!.des;

// A response that can be read but holds no usable slides leads to the built-in four. One that is
// empty or fails leads to the stored three. A single slide has no dots, hence the 0.
test.each([
  ['a JSON string', respondWith(JSON.stringify(listOf('new', 'newer'))), 'new', 2],
  ['a list', respondWith(listOf('new')), 'new', 0],
  ['an empty list', respondWith('[]'), builtIn, 4],
  ['not a list', respondWith({ a: 1 }), builtIn, 4],
  ['a list of something else', respondWith([null]), builtIn, 4],
  ['invalid JSON', respondWith('<html>'), 'stored', 3],
  ['empty', respondWith(), 'stored', 3],
  ['a network error', () => Promise.reject(new Error('Network Error')), 'stored', 3],
])('shows the right slides when the response is %s', async (_, respond, shown, dots) => {
  dispatch(GetIntroSuccessAction(listOf('stored', 'two', 'three')));
  // The answer takes 1000 ms and open waits only 50, so the stored slide is still showing at the
  // first check.
  service.mockImplementation(() => delayed(1000, undefined).then(respond));
  await open();
  expect(screen.getByText('stored')).toBeVisible();

  await wait(1000);
  expect(screen.getByText(shown)).toBeVisible();
  expect(screen.queryAllByRole('tab')).toHaveLength(dots);
});

test("each slide shows for its own delay, or else for the previous slide's", async () => {
  service.mockImplementation(respondWith([{ des: 'one' }, { des: 'two', delayTime: 3000 }, { des: 'three' }]));
  await open();
  const scroller = screen.UNSAFE_getAllByType(ScrollView)[0]!;
  const scrollTo = jest.mocked(scroller.instance.scrollTo);

  // Page 0 has no delay and uses the initial 5000. Page 1 brings 3000, which page 2 keeps, and so
  // does page 3, where the first slide comes round again. The loop ends on page 4, and 4 % 3 = 1
  // is the slide 'two'.
  for (const [page, delayMs] of [5000, 3000, 3000, 3000].entries()) {
    scrollTo.mockClear();
    await wait(delayMs - 100);
    expect(scrollTo).not.toHaveBeenCalled();
    await wait(100);
    expect(scrollTo).toHaveBeenCalledWith({ x: (page + 1) * width, animated: true });
    fireEvent.scroll(scroller, { nativeEvent: { contentOffset: { x: (page + 1) * width } } });
  }
  expect(screen.getByText('two')).toBeVisible();

  scrollTo.mockClear();
  fireEvent(scroller, 'touchStart');
  await wait(20000);
  expect(scrollTo).not.toHaveBeenCalled();
});
