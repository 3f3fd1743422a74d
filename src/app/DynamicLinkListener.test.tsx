import { render } from '@testing-library/react-native';

import { dynamicLinkHelper } from '@/flows/links/dynamicLinkHelper';
import * as links from '@/platform/links/links';
import { deferred, getState, perform, wait } from '@/testing';
import { NavigationServices } from '@/utils/NavigationServices';

import { DynamicLinkListener } from './DynamicLinkListener';
import { followPendingLink } from './MainTabbar/followPendingLink';

jest.mock('@/platform/links/links');
jest.mock('@/flows/links/dynamicLinkHelper');

const { getInitialLink, onLink, resolveShortLink } = jest.mocked(links);

const SOFA = 'https://morvani.example/product/sofa-7';
const SHORT = 'https://link.morvani.example/x7';
const HELP = 'morvani://app/gotoScreen?id=Help';

let root: string;
const followed = () => jest.mocked(dynamicLinkHelper).mock.calls.map(([link]) => link);
const storedLink = () => getState().DynamicLinkReducer.dataDynamicLink;

/** Mounts the listener with an optional launch link. Returns a function that delivers further links. */
async function start(initialLink: string | null = null) {
  let emitLink: (link: string) => void;
  onLink.mockImplementation(listener => {
    emitLink = listener;
    return () => undefined;
  });
  getInitialLink.mockResolvedValue(initialLink);
  render(<DynamicLinkListener />);
  await wait();
  return (link: string) => perform(() => emitLink(link));
}

beforeEach(() => {
  jest.resetAllMocks();
  root = 'MainTabbar';
  NavigationServices.setContainer({
    getCurrentRoute: () => undefined,
    getRootState: () => ({ routes: [{ name: root }] }),
  });
});

test.each(['OnboardPermissions', 'Blank', 'InitializingStack'])(
  'while %s is shown, the newest link is stored for the tabs',
  async first => {
    root = first;
    const open = await start(SOFA);
    expect(storedLink()).toBe(SOFA);
    await open(HELP);
    // A social sign-in callback, which must be ignored.
    await open('fb123://authorize/#state=1');
    await wait(5000);
    expect(storedLink()).toBe(HELP);
    expect(followed()).toEqual([]);
  },
);

test('with the tabs open, each link is followed once within a second', async () => {
  const open = await start(SOFA);
  await open(SOFA);
  await wait(999);
  expect(followed()).toEqual([]);
  await open(HELP);
  expect(followed()).toEqual([SOFA]);
  await wait(5000);
  expect(followed()).toEqual([SOFA, HELP]);

  await open(SOFA);
  await wait(5000);
  expect(followed()).toEqual([SOFA, HELP, SOFA]);
  expect(storedLink()).toBeUndefined();
});

test('a link that the tabs already followed is not followed again', async () => {
  await start(SOFA);
  expect(storedLink()).toBe(SOFA);
  followPendingLink();
  await wait(5000);
  expect(followed()).toEqual([SOFA]);
});

test('a link stays pending if the user signs out during the delay', async () => {
  const open = await start();
  await open(SOFA);
  root = 'OnboardPermissions';
  await wait(5000);
  expect(followed()).toEqual([]);
  expect(storedLink()).toBe(SOFA);
});

test('a short link is followed once, however long it takes to resolve', async () => {
  const target = deferred<string>();
  resolveShortLink.mockReturnValue(target.promise);
  await start(SHORT);
  followPendingLink();
  await wait(5000);
  expect(storedLink()).toBe(SHORT);
  await target.resolve(SOFA);
  expect(followed()).toEqual([SOFA]);
  expect(storedLink()).toBeUndefined();
});
