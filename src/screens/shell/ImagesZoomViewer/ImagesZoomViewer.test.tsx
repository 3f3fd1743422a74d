import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';

import { Text } from '@/components/DesignKit';
import { startInteraction } from '@/platform/interactions/interactions';

import { ImagesZoomViewer, type ImagesZoomViewerParams } from './ImagesZoomViewer';

const Stack = createNativeStackNavigator();
const Item = () => <Text>Sofa</Text>;
const imageUrls = ['1.jpg', '2.jpg', '3.jpg', '4.jpg', '5.jpg'];

const pass = (ms = 500) => act(() => jest.advanceTimersByTime(ms));

function open(params?: ImagesZoomViewerParams) {
  const routes = [{ name: 'Item' }, { name: 'ImagesZoomViewer', params }];
  render(
    <NavigationContainer initialState={{ routes }}>
      <Stack.Navigator>
        <Stack.Screen name="Item" component={Item} />
        <Stack.Screen name="ImagesZoomViewer" component={ImagesZoomViewer} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
}

const drag = (translationX: number, translationY: number, end: State = State.END) => {
  const velocity = { velocityX: translationX, velocityY: translationY };
  act(() =>
    fireGestureHandler(getByGestureTestId('pictures'), [
      { state: State.BEGAN, x: 0, y: 0 },
      { state: State.ACTIVE, x: translationX, y: translationY },
      { translationX, translationY, ...velocity },
      { state: end, translationX, translationY, ...velocity },
    ]),
  );
  pass();
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('opens at the asked picture once the transition is over, and follows each swipe', () => {
  const endTransition = startInteraction(1000);
  open({ imageUrls, activeIndex: 2, title: 'Sofa da thật' });
  pass();
  expect(screen.queryByText('Sofa da thật')).toBeNull();

  act(endTransition);
  pass();
  expect(screen.getByText('Sofa da thật')).toBeOnTheScreen();
  expect(screen.getByText('3/5')).toBeOnTheScreen();

  drag(-400, 0);
  expect(screen.getByText('4/5')).toBeOnTheScreen();
  drag(-400, 0);
  drag(-400, 0);
  expect(screen.getByText('5/5')).toBeOnTheScreen();
  drag(400, 0);
  expect(screen.getByText('4/5')).toBeOnTheScreen();
});

test('a screen reader says which picture is shown, and turns to the next', () => {
  open({ imageUrls, hideIndicator: true });
  pass();
  const ask = (actionName: string) => {
    fireEvent(screen.getByRole('adjustable', { name: 'Ảnh' }), 'accessibilityAction', { nativeEvent: { actionName } });
    pass();
  };

  ['increment', 'increment', 'decrement'].forEach(ask);
  expect(screen.getByRole('adjustable', { name: 'Ảnh', value: { text: '2/5' } })).toBeOnTheScreen();
});

test.each([
  ['the close button', () => fireEvent.press(screen.getByRole('button', { name: 'Đóng' }))],
  ['throwing the picture off the screen', () => drag(0, 400)],
])('%s goes back', (_, close) => {
  open({ imageUrls, hideIndicator: true });
  pass();
  expect(screen.queryByText('1/5')).toBeNull();

  close();
  pass();
  expect(screen.queryByRole('button', { name: 'Đóng' })).toBeNull();
  expect(screen.getByText('Sofa')).toBeOnTheScreen();
});

test('a drag that turns into a pinch neither closes nor turns the page', () => {
  open({ imageUrls });
  pass();
  drag(0, 400, State.CANCELLED);
  drag(-400, 0, State.CANCELLED);
  expect(screen.getByText('1/5')).toBeOnTheScreen();
});

test('opened without pictures it can still be closed', () => {
  open();
  pass();
  expect(screen.getByRole('button', { name: 'Đóng' })).toBeOnTheScreen();
});
