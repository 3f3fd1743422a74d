import { createNavigationContainerRef, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { useNavigationCommands } from '@/app/navigationCommands';
import { setReadyShowWhatNew } from '@/flows/whatNew/whatNew';
import { store } from '@/state/store';

import { WhatNew } from './WhatNew';

const container = createNavigationContainerRef<ParamListBase>();
const Stack = createNativeStackNavigator();
const Nothing = () => null;

function Root() {
  useNavigationCommands(container);
  return (
    <NavigationContainer ref={container}>
      <Stack.Navigator>
        <Stack.Screen name="Home" component={Nothing} />
        <Stack.Screen name="Chat" component={Nothing} />
        <Stack.Screen name="WhatNew" component={WhatNew} />
      </Stack.Navigator>
    </NavigationContainer>
  );
}

test('shows the news, and two quick presses go back one screen', () => {
  jest.useFakeTimers();
  render(
    <Provider store={store}>
      <Root />
    </Provider>,
  );
  act(() => container.navigate('Chat'));
  act(setReadyShowWhatNew);
  expect(screen.getByText('Cập nhật tính năng cộng đồng')).toBeOnTheScreen();

  const [close, goOn] = ['Đóng', 'Tiếp tục sử dụng'].map(name => screen.getByRole('button', { name }));
  fireEvent.press(close!);
  fireEvent.press(goOn!);
  act(() => jest.advanceTimersByTime(1000));
  expect(container.getCurrentRoute()).toHaveProperty('name', 'Chat');
  jest.useRealTimers();
});
