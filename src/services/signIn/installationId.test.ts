import type * as InstallationId from './installationId';

const mockKept = new Map<string, string>();
const mockWrite = jest.fn(async (key: string, value: string) => void mockKept.set(key, value));

jest.mock('expo-crypto', () => ({ randomUUID: () => require('crypto').randomUUID() }));
jest.mock('@/platform/storage/storage', () => ({
  secureStorage: { getItem: async (key: string) => mockKept.get(key) ?? null, setItem: mockWrite },
}));

function startApp() {
  let module!: typeof InstallationId;
  jest.isolateModules(() => {
    module = require('./installationId');
  });
  return module.getInstallationId;
}

test('an installation makes one id of its own and keeps it', async () => {
  const getId = startApp();
  const [id, atOnce] = await Promise.all([getId(), getId()]);
  expect(atOnce).toBe(id);
  expect(await startApp()()).toBe(id);

  mockKept.clear();
  expect(await startApp()()).not.toBe(id);
});

test('an id that could not be kept is not given out, and the next call tries again', async () => {
  mockKept.clear();
  mockWrite.mockRejectedValueOnce(new Error('No space'));
  const getId = startApp();
  await expect(getId()).rejects.toThrow('No space');
  const id = await getId();
  expect([...mockKept.values()]).toEqual([id]);
});
