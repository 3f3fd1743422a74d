/*
 * Checks the hook through a real render and the shared emitter: one component swaps its listener
 * between renders, then the event goes out once before unmount and once after it.
 */
import { render } from '@testing-library/react-native';
import { memo } from 'react';

import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

import { useAppEvent } from './useAppEvent';

const Listener = memo(function Listener({ onEvent }: { onEvent: () => void }) {
  useAppEvent(AppEvents.HOME_START_SCROLL, onEvent);
  return null;
});

test('calls the latest listener, also inside memo, and unsubscribes on unmount', () => {
  const [first, latest] = [jest.fn(), jest.fn()];
  const { rerender, unmount } = render(<Listener onEvent={first} />);
  rerender(<Listener onEvent={latest} />);
  emitter.emit(AppEvents.HOME_START_SCROLL);
  unmount();
  emitter.emit(AppEvents.HOME_START_SCROLL);

  expect(first).not.toHaveBeenCalled();
  // A count of 2 would mean that the handler was still subscribed after unmount.
  expect(latest).toHaveBeenCalledTimes(1);
});
