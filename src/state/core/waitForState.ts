import { type RootState, store } from '@/state/store';

/** Resolves with the selector's first result that isn't `undefined`. */
export const waitForState = <Result>(select: (state: RootState) => Result | undefined): Promise<Result> =>
  new Promise(resolve => {
    const check = () => {
      const result = select(store.getState());
      if (result !== undefined) {
        unsubscribe();
        resolve(result);
      }
    };
    const unsubscribe = store.subscribe(check);
    check();
  });
