import { legacy_createStore as createStore, type Store, type UnknownAction } from 'redux';

import { SignOutSuccessAction } from '@/state/MyProfile/actions';
import { crashFlag } from '@/state/recovery/crashFlag';
import { deviceStorage, disk } from '@/testing/storage';
import { deferred, delayed, wait } from '@/testing/time';

import { createRootReducer, persist } from './persist';
import { slice } from './slice';

jest.mock('@/platform/storage/storage', () => require('@/testing/storage'));

type Fields = Record<string, unknown>;

const ignore = () => undefined;

/** A reducer whose fields a test can set directly. */
const testReducer =
  (name: string, initial: Fields) =>
  (state = initial, action: UnknownAction) =>
    action.type === 'SET' && action[name] ? { ...state, ...(action[name] as Fields) } : state;

const set = (slices: Record<string, Fields>) => ({ type: 'SET', ...slices });

async function launch(beforeRestore: (store: Store) => void = ignore) {
  const slices = {
    Login: slice(testReducer('Login', {}), { trim: state => ({ ...state, session: undefined }) }),
    Inbox: slice(testReducer('Inbox', { rows: [], refreshing: false, title: 'Tất cả' })),
    Tips: slice(testReducer('Tips', { guidePost: false, ignored: [] }), {
      record: 'Tips',
      only: ['guidePost'],
      migrate: stored => ({ ...stored, guidePost: false }),
      staysAfterSignOut: true,
    }),
    Outbox: slice(testReducer('Outbox', { queue: [] }), { record: 'Outbox', except: ['sending'], cached: ['replies'] }),
  };
  const store = createStore(createRootReducer(slices));
  const { restored, flush } = persist(store, slices);
  beforeRestore(store);
  await restored;
  const read = (name: 'Login' | 'Inbox' | 'Tips' | 'Outbox') => store.getState()[name];
  return { store, flush, read };
}

const stored = (fields: Fields) =>
  JSON.stringify(Object.fromEntries(Object.entries(fields).map(([name, value]) => [name, JSON.stringify(value)])));

beforeEach(() => {
  disk.clear();
  jest.spyOn(console, 'error').mockImplementation(() => {});
});

test('a restart restores the state, except in-flight request flags and what is trimmed', async () => {
  const first = await launch();
  first.store.dispatch(
    set({
      Login: { session: { token: 'secret' }, loginStatus: 'REQUEST_GOOGLE', loginType: 'phoneNumber' },
      Inbox: { rows: [{ id: 1, deleting: true, kind: 'REQUEST_UNLOCK' }], refreshing: true, getListStatus: 'SUCCESS' },
      Tips: { guidePost: true, ignored: [1] },
      Outbox: { queue: ['hello'], sending: 'hello' },
    }),
  );
  await first.flush();
  expect(disk.get('persist:root')).not.toMatch(/secret|hello/);

  const { read } = await launch();
  expect(read('Login')).toEqual({ loginType: 'phoneNumber' });
  expect(read('Inbox')).toEqual({
    rows: [{ id: 1, kind: 'REQUEST_UNLOCK' }],
    refreshing: false,
    title: 'Tất cả',
    getListStatus: 'SUCCESS',
  });
  expect(read('Tips')).toEqual({ guidePost: true, ignored: [] });
  expect(read('Outbox')).toEqual({ queue: ['hello'] });
});

test.each([
  ['getListStatus', 'REQUEST'],
  ...['loading', 'firstLoading', 'refreshing', 'isRefreshing', 'deleting', 'toggleMuting', 'isRating'].map(name => [
    name,
    true,
  ]),
])('a restart drops the flag %s, wherever it is', async (name, value) => {
  disk.set('persist:Outbox', stored({ queue: [{ id: 1, [name as string]: value }], [name as string]: value }));
  expect((await launch()).read('Outbox')).toEqual({ queue: [{ id: 1 }] });
});

test.each([
  ['no JSON', '{"queue":', []],
  ['a list', '["1","2"]', []],
  ['null', 'null', []],
  ['a field that is no JSON', '{"queue":"[1"}', []],
  ['a field of the wrong type', stored({ queue: { length: 1 } }), []],
  ['a field that is null', stored({ queue: null }), []],
  ['a valid record', stored({ queue: [1] }), [1]],
])('starts with %s as the stored record', async (_, record, queue) => {
  disk.set('persist:Outbox', record);
  disk.set('persist:root', record);
  const { read } = await launch();
  expect(read('Outbox')).toEqual({ queue });
  expect(read('Inbox').rows).toEqual([]);
});

test('starts without a storage that fails or hangs, and leaves its records alone', async () => {
  disk.set('persist:root', stored({ Inbox: { title: 'Lan' } }));
  disk.set('persist:Outbox', stored({ queue: ['hello'] }));
  const getItem = jest.spyOn(deviceStorage, 'getItem');
  getItem.mockImplementation(key => (key.endsWith('root') ? Promise.reject(new Error('Locked')) : new Promise(ignore)));
  let isReady = false;
  const changeTips = (store: Store) => store.dispatch(set({ Tips: { guidePost: true } }));
  const launched = launch(changeTips).finally(() => (isReady = true));
  await wait(9000);
  expect(isReady).toBe(false);
  await wait(1000);
  const { store, read } = await launched;
  store.dispatch(set({ Outbox: { queue: ['new'] }, Tips: { ignored: [1] } }));
  await wait();
  expect(read('Outbox').queue).toEqual(['new']);
  getItem.mockRestore();
  const next = await launch();
  expect(next.read('Inbox').title).toBe('Lan');
  expect(next.read('Outbox').queue).toEqual(['hello']);
});

test.each([false, true])(
  'a record that arrives too late outlives a change of its cached fields (after a crash: %p)',
  async hasCrashed => {
    disk.set('persist:Outbox', stored({ queue: ['hello'] }));
    if (hasCrashed) {
      await crashFlag.set();
    }
    const getItem = jest.spyOn(deviceStorage, 'getItem');
    getItem.mockImplementation(async key => {
      const value = disk.get(key) ?? null;
      return key.endsWith('Outbox') ? delayed(12_000, value) : value;
    });
    const launched = launch();
    await wait(10_000);
    const { store } = await launched;
    store.dispatch(set({ Outbox: { replies: [2] } }));
    await wait(3000);
    getItem.mockRestore();
    expect((await launch()).read('Outbox')).toEqual({ queue: ['hello'] });

    store.dispatch(set({ Outbox: { queue: ['new'] } }));
    await wait();
    expect((await launch()).read('Outbox')).toEqual({ queue: ['new'], replies: [2] });
  },
);

test('a write waits for the one before it, and one that fails is repeated with the next change', async () => {
  const { store } = await launch();
  const setItem = jest.spyOn(deviceStorage, 'setItem');
  const slow = deferred<void>();
  setItem.mockReturnValueOnce(slow.promise);
  store.dispatch(set({ Outbox: { queue: ['first'] } }));
  await wait();
  store.dispatch(set({ Outbox: { queue: ['first', 'second'] } }));
  await wait();
  expect(setItem).toHaveBeenCalledTimes(1);
  setItem.mockRejectedValueOnce(new Error('Full'));
  await slow.resolve();
  expect(setItem).toHaveBeenCalledTimes(2);
  expect(disk.has('persist:Outbox')).toBe(false);

  store.dispatch(set({ Tips: { guidePost: true } }));
  await wait();
  expect((await launch()).read('Outbox').queue).toEqual(['first', 'second']);
});

test('what an action changes during the restore stays, and is stored', async () => {
  disk.set('persist:Outbox', stored({ queue: ['hello'], replies: [2] }));
  const restoring = launch(store => store.dispatch(set({ Outbox: { replies: [3] } })));
  const { read } = await restoring;
  await wait();
  expect(read('Outbox')).toEqual({ queue: ['hello'], replies: [3] });
  expect((await launch()).read('Outbox')).toEqual({ queue: ['hello'], replies: [3] });
});

test('migrates a record without a version, but not a current one', async () => {
  disk.set('persist:Tips', stored({ guidePost: true }));
  expect((await launch()).read('Tips').guidePost).toBe(false);
  disk.set('persist:Tips', stored({ guidePost: true, _persist: { version: 1, rehydrated: true } }));
  expect((await launch()).read('Tips').guidePost).toBe(true);
});

test('sign-out resets all slices except `staysAfterSignOut` ones, and persistence continues', async () => {
  const { store, flush, read } = await launch();
  store.dispatch(set({ Inbox: { title: 'Lan' }, Outbox: { queue: ['Lan'] }, Tips: { guidePost: true } }));
  await flush();
  store.dispatch(SignOutSuccessAction());
  await flush();
  expect(read('Inbox')).toEqual({ rows: [], refreshing: false, title: 'Tất cả' });
  expect(read('Tips').guidePost).toBe(true);
  expect([...disk.values()].join()).not.toContain('Lan');

  store.dispatch(set({ Outbox: { queue: ['Minh'] } }));
  await flush();
  expect((await launch()).read('Outbox')).toEqual({ queue: ['Minh'] });
});

test('sign-out also clears a record that could not be read', async () => {
  disk.set('persist:Outbox', 'Lan');
  const { store, flush } = await launch();
  store.dispatch(SignOutSuccessAction());
  await flush();
  expect([...disk.values()].join()).not.toContain('Lan');
});

test('drops null entries and non-array values, from actions and from storage', async () => {
  const rows = [null, { id: 1, tags: ['new', null], cateId: null }];
  const sanitized = [{ id: 1, tags: ['new'], cateId: null }];
  disk.set('persist:root', stored({ Inbox: { rows } }));
  disk.set('persist:Outbox', stored({ queue: rows }));
  const { store, read } = await launch();
  expect([read('Inbox').rows, read('Outbox').queue]).toEqual([sanitized, sanitized]);

  const untouched = { id: 2, tags: [] };
  store.dispatch(set({ Inbox: { rows: [...rows, untouched] } }));
  for (const invalid of [null, 'rows', { length: 1 }]) {
    store.dispatch(set({ Inbox: { rows: invalid } }));
  }
  expect(read('Inbox').rows).toEqual([...sanitized, untouched]);
  expect((read('Inbox').rows as object[])[1]).toBe(untouched);
});

test("the launch after a crash restores the user's own data but no cached responses", async () => {
  const { store, flush } = await launch();
  store.dispatch(set({ Inbox: { rows: [1] }, Outbox: { queue: ['hello'], replies: [2] }, Tips: { guidePost: true } }));
  await flush();
  await crashFlag.set();

  const setItem = jest.spyOn(deviceStorage, 'setItem').mockRejectedValue(new Error('Full'));
  await launch();
  await wait();
  setItem.mockRestore();
  const { read } = await launch();
  expect(read('Inbox').rows).toEqual([]);
  expect(read('Outbox')).toEqual({ queue: ['hello'] });
  expect(read('Tips').guidePost).toBe(true);
});
