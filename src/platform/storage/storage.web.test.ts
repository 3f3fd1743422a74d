import type * as Storage from './storage.web';

const entries = new Map<string, string>();

function openWindow(search: string): typeof Storage {
  Object.assign(globalThis.window, {
    location: { search },
    localStorage: {
      getItem: (key: string) => entries.get(key) ?? null,
      setItem: (key: string, value: string) => entries.set(key, value),
      removeItem: (key: string) => entries.delete(key),
    },
  });
  jest.resetModules();
  return require('./storage.web');
}

test('each phone id has separate storage', async () => {
  const first = openWindow('').deviceStorage;
  const second = openWindow('?phone=2').deviceStorage;
  await first.setItem('persist:MyProfile', 'Lan');
  await second.setItem('persist:MyProfile', 'Minh');
  expect(await first.getItem('persist:MyProfile')).toBe('Lan');
  await second.removeItem('persist:MyProfile');
  expect(await second.getItem('persist:MyProfile')).toBeNull();
  expect(await first.getItem('persist:MyProfile')).toBe('Lan');
});
