import { act } from '@testing-library/react-native';

// Every test starts with a fresh fake clock, so no timer outlives the test that set it.
beforeEach(() => {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask'] });
});

/** Runs `action` and lets React and pending promises catch up. The clock doesn't advance. */
export async function perform(action: () => unknown): Promise<void> {
  await act(async () => void action());
}

/** Lets `ms` pass on the fake clock, timer by timer, so that a render can start the next timer when it really would. */
export async function wait(ms = 0): Promise<void> {
  await perform(() => undefined);
  let isOver = false;
  setTimeout(() => (isOver = true), ms);
  while (!isOver) {
    await perform(() => jest.advanceTimersToNextTimer());
  }
}

/** A promise that resolves with `value` after `ms` on the fake clock. */
export const delayed = <Value>(ms: number, value: Value) =>
  new Promise<Value>(resolve => setTimeout(resolve, ms, value));

/** A promise that the test settles when it chooses to. */
export function deferred<Value>() {
  let resolve: (value: Value) => void;
  let reject: (error: unknown) => void;
  const promise = new Promise<Value>((...settlers) => ([resolve, reject] = settlers));
  return {
    promise,
    resolve: (value: Value) => perform(() => resolve(value)),
    reject: (error: unknown) => perform(() => reject(error)),
  };
}
