/*
 * Opens the viewer as a route and works it by simulated gestures, screen reader actions and the
 * close button. What it shows is read from the counter or from the accessibility value, and
 * closing is read from the remaining routes. The waits of 500 ms let the opening and the slides
 * finish before a check.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';

import type { ImagesZoomViewerParams } from '@/models/routes/shell';
import { startInteraction } from '@/platform/interactions/interactions';
import { press, renderScreen, routeNames, wait } from '@/testing';

import { ImagesZoomViewer } from './ImagesZoomViewer';

const imageUrls = ['1.jpg', '2.jpg', '3.jpg', '4.jpg', '5.jpg'];

const open = async (params?: ImagesZoomViewerParams) =>
  await renderScreen(<ImagesZoomViewer />, { name: 'ImagesZoomViewer', params });

/**
 * Plays one whole pan, from touch to release. `end` tells how it finishes: END is a release,
 * CANCELLED a gesture that was broken off.
 */
const drag = async (translationX: number, translationY: number, end: State = State.END) => {
  // The speed equals the distance, so -400 px also moves at -400 px a second and both point the
  // same way.
  const velocity = { velocityX: translationX, velocityY: translationY };
  act(() =>
    fireGestureHandler(getByGestureTestId('pictures'), [
      { state: State.BEGAN, x: 0, y: 0 },
      { state: State.ACTIVE, x: translationX, y: translationY },
      { translationX, translationY, ...velocity },
      { state: end, translationX, translationY, ...velocity },
    ]),
  );
  await wait(500);
};

test('opens at the requested image after the transition, and pages on each swipe', async () => {
  // Holds an interaction open, as a running transition does. Until it ends, the viewer must show
  // nothing, not even the title.
  const endTransition = startInteraction(1000);
  await open({ imageUrls, activeIndex: 2, title: 'Sofa da thật' });
  await wait(500);
  expect(screen.queryByText('Sofa da thật')).toBeNull();

  act(endTransition);
  await wait(500);
  expect(screen.getByText('Sofa da thật')).toBeOnTheScreen();
  expect(screen.getByText('3/5')).toBeOnTheScreen();

  await drag(-400, 0);
  expect(screen.getByText('4/5')).toBeOnTheScreen();
  await drag(-400, 0);
  // This swipe goes beyond the last image. The single swipe back then has to give 4/5, so the
  // extra one wasn't counted.
  await drag(-400, 0);
  expect(screen.getByText('5/5')).toBeOnTheScreen();
  await drag(400, 0);
  expect(screen.getByText('4/5')).toBeOnTheScreen();
});

test('a screen reader can read and change the current image', async () => {
  await open({ imageUrls, hideIndicator: true });
  await wait(500);
  const performAction = async (actionName: string) => {
    fireEvent(screen.getByRole('adjustable', { name: 'Ảnh' }), 'accessibilityAction', { nativeEvent: { actionName } });
    await wait(500);
  };

  // From image 1 to 2, to 3 and back to 2. The counter is hidden, so the value has to carry the
  // position.
  for (const actionName of ['increment', 'increment', 'decrement']) {
    await performAction(actionName);
  }
  expect(screen.getByRole('adjustable', { name: 'Ảnh', value: { text: '2/5' } })).toBeOnTheScreen();
});

test.each([
  ['the close button', () => press('Đóng')],
  ['swiping the image off the screen', () => drag(0, 400)],
])('%s goes back', async (_, close) => {
  await open({ imageUrls, hideIndicator: true });
  await wait(500);
  expect(screen.queryByText('1/5')).toBeNull();

  await close();
  await wait(500);
  expect(screen.queryByRole('button', { name: 'Đóng' })).toBeNull();
  expect(routeNames()).toEqual(['MainTabbar']);
});

// The distances are those that close the viewer or turn the page elsewhere in these tests; only
// the cancelled end makes the difference.
test('a drag that turns into a pinch neither closes the viewer nor changes the image', async () => {
  await open({ imageUrls });
  await wait(500);
  await drag(0, 400, State.CANCELLED);
  await drag(-400, 0, State.CANCELLED);
  expect(screen.getByText('1/5')).toBeOnTheScreen();
});

test('can be closed when opened without images', async () => {
  // Without params the viewer falls back on its defaults, and must still offer a way out.
  await open();
  await wait(500);
  expect(screen.getByRole('button', { name: 'Đóng' })).toBeOnTheScreen();
});
