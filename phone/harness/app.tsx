import { render, screen } from '@testing-library/react-native';
import { Profiler } from 'react';
import { AppRegistry } from 'react-native';

import { updateNativeViews } from './nativeViews';

// Loaded here, outside every time limit: with a cold cache, compiling the app takes minutes.
const register = jest.spyOn(AppRegistry, 'registerComponent');
require('../../index');
['expo-location', 'expo-notifications', 'socket.io-client', 'lottie-react-native'].forEach(name => require(name));

const FRAME_MS = 30;

let isRunning = false;

/** Starts what index.ts has registered. The app's modules keep their state, so later calls do nothing. */
export function launch(): void {
  if (isRunning) {
    return;
  }
  isRunning = true;
  const Root = register.mock.lastCall![1]();
  let nextFrame: NodeJS.Timeout | undefined;
  const onCommit = () => {
    nextFrame ??= setTimeout(() => {
      nextFrame = undefined;
      if (!screen.isDetached) {
        updateNativeViews();
      }
    }, FRAME_MS);
  };
  render(
    <Profiler id="app" onRender={onCommit}>
      <Root />
    </Profiler>,
  );
}
