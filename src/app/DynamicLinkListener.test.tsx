import { render } from '@testing-library/react-native';

import { dynamicLinkHelper } from '@/flows/links/dynamicLinkHelper';
import * as links from '@/platform/links/links';
import { deferred, getState, perform, wait } from '@/testing';
import { NavigationServices } from '@/utils/NavigationServices';

import { DynamicLinkListener } from './DynamicLinkListener';
import { followKeptLink } from './MainTabbar/followKeptLink';

jest.mock('@/platform/links/links');
jest.mock('@/flows/links/dynamicLinkHelper');

const { getInitialLink, onLink, resolveShortLink } = jest.mocked(links);

const SOFA = 'https://morvani.example/product/sofa-7';
const SHORT = 'https://link.morvani.example/x7';
const HELP = 'morvani://app/gotoScreen?id=Help';

let root: string;
const followed = () => jest.mocked(dynamicLinkHelper).mock.calls.map(([link]) => link);
const kept = () => getState().DynamicLinkReducer.dataDynamicLink;

/** Starts the app, with a link or without, and hands over the links that come while it runs. */
async function start(initialLink: string | null = null) {
  let hear: (link: string) => void;
  onLink.mockImplementation(listener => {
    hear = listener;
    return () => undefined;
  });
  getInitialLink.mockResolvedValue(initialLink);
  render(<DynamicLinkListener />);
  await wait();
  return (link: string) => perform(() => hear(link));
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
  'while %s shows, the newest link is kept for the tabs',
  async first => {
    root = first;
    const open = await start(SOFA);
    expect(kept()).toBe(SOFA);
    await open(HELP);
    // The way back from a sign-in with another service.
    await open('fb123://authorize/#state=1');
    await wait(5000);
    expect(kept()).toBe(HELP);
    expect(followed()).toEqual([]);
  },
);

test('in the app links are followed within a second, each once', async () => {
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
  expect(kept()).toBeUndefined();
});

test('a link that the tabs have followed is not followed again', async () => {
  await start(SOFA);
  expect(kept()).toBe(SOFA);
  followKeptLink();
  await wait(5000);
  expect(followed()).toEqual([SOFA]);
});

test('a link whose second is cut short by a sign-out waits for the next sign-in', async () => {
  const open = await start();
  await open(SOFA);
  root = 'OnboardPermissions';
  await wait(5000);
  expect(followed()).toEqual([]);
  expect(kept()).toBe(SOFA);
});

test('a short link is followed once to where it leads, however long that takes to learn', async () => {
  const target = deferred<string>();
  resolveShortLink.mockReturnValue(target.promise);
  await start(SHORT);
  followKeptLink();
  await wait(5000);
  expect(kept()).toBe(SHORT);
  await target.resolve(SOFA);
  expect(followed()).toEqual([SOFA]);
  expect(kept()).toBeUndefined();
});
