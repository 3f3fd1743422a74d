/*
 * Checks the exported settings against a mocked build: first parsing and defaults, then which
 * addresses count as the app's own pages.
 */
import { API_TIMEOUT, DYNAMIC_LINK_DOMAIN, isOwnWebPage } from './settings';

// `settings` reads the build while it is imported. Jest hoists this call above the imports, so the
// mock is there in time.
jest.mock('./buildSettings', () => ({
  buildSettings: { API_TIMEOUT: '20000 ms', MORVANI_WEB_DOMAIN: 'morvani.test', DYNAMIC_LINK_DOMAIN: '' },
}));

test('a build that leaves a setting empty gets the default', () => {
  // `parseInt` stops at the space, so "20000 ms" gives 20000.
  expect(API_TIMEOUT).toBe(20000);
  expect(DYNAMIC_LINK_DOMAIN).toMatch(/./);
});

test.each([
  ['https://morvani.test', true],
  ['HTTPS://Shop.Morvani.test:443/sofa?id=7', true],
  ['http://morvani.test/', false],
  ['https://elsewhere.test/?next=https://morvani.test/', false],
  ['https://notmorvani.test/', false],
  ['https://morvani.test.elsewhere.test/', false],
  ['https://morvani.test@elsewhere.test/', false],
  ['https://elsewhere.test\\.morvani.test/', false],
  ['https://elsewhere.test\uff0f.morvani.test/', false],
])('%s is trusted with the session: %s', (address, isOwn) => {
  expect(isOwnWebPage(address)).toBe(isOwn);
});
