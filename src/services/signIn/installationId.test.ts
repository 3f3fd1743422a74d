/*
 * Checks that the installation id outlives a restart but not a loss of storage, and that a failed
 * write isn't remembered. Each `startApp` loads a fresh module without a cached id, while
 * `mockStored` lives on like the device's storage. The import is of types only, so the module
 * first loads when the mocks are ready.
 */
import type * as InstallationId from './installationId';

/**
 * Jest moves `jest.mock` above these lines and lets its factories use outer variables only if
 * their names start with `mock`.
 */
const mockStored = new Map<string, string>();
const mockWrite = jest.fn(async (key: string, value: string) => void mockStored.set(key, value));

jest.mock('expo-crypto', () => ({ randomUUID: () => require('crypto').randomUUID() }));
jest.mock('@/platform/storage/storage', () => ({
  secureStorage: { getItem: async (key: string) => mockStored.get(key) ?? null, setItem: mockWrite },
}));

function startApp() {
  let module!: typeof InstallationId;
  jest.isolateModules(() => {
    module = require('./installationId');
  });
  return module.getInstallationId;
}

test('generates one id per installation and persists it', async () => {
  const getId = startApp();
  // Both calls start before an id is stored, so they agree only by sharing one promise.
  const [id, concurrentId] = await Promise.all([getId(), getId()]);
  expect(concurrentId).toBe(id);
  expect(await startApp()()).toBe(id);

  // Emptying the storage plays a new installation.
  mockStored.clear();
  expect(await startApp()()).not.toBe(id);
});

test("rejects if the id can't be persisted, and retries on the next call", async () => {
  mockStored.clear();
  mockWrite.mockRejectedValueOnce(new Error('No space'));
  const getId = startApp();
  await expect(getId()).rejects.toThrow('No space');
  const id = await getId();
  // Just one id is stored, the one returned by the retry.
  expect([...mockStored.values()]).toEqual([id]);
});
