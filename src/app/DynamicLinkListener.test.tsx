import { act, render } from '@testing-library/react-native';

import { dynamicLinkHelper } from '@/flows/links/dynamicLinkHelper';
import * as links from '@/platform/links/links';
import { SetDataDynamicAction } from '@/state/DynamicLinkReducer/actions';
import { store } from '@/state/store';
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
const kept = () => store.getState().DynamicLinkReducer.dataDynamicLink;

/** Starts the app, with a link or without, and hands over the links that come while it runs. */
async function start(initialLink: string | null = null) {
  let hear: (link: string) => void;
  onLink.mockImplementation(listener => {
    hear = listener;
    return () => undefined;
  });
  getInitialLink.mockResolvedValue(initialLink);
  render(<DynamicLinkListener />);
  await act(async () => undefined);
  return (link: string) => act(async () => hear(link));
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.resetAllMocks();
  store.dispatch(SetDataDynamicAction());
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
    jest.runAllTimers();
    expect(kept()).toBe(HELP);
    expect(followed()).toEqual([]);
  },
);

test('in the app links are followed within a second, each once', async () => {
  const open = await start(SOFA);
  await open(SOFA);
  jest.advanceTimersByTime(999);
  expect(followed()).toEqual([]);
  await open(HELP);
  expect(followed()).toEqual([SOFA]);
  jest.runAllTimers();
  expect(followed()).toEqual([SOFA, HELP]);

  await open(SOFA);
  jest.runAllTimers();
  expect(followed()).toEqual([SOFA, HELP, SOFA]);
  expect(kept()).toBeUndefined();
});

test('a link that the tabs have followed is not followed again', async () => {
  await start(SOFA);
  expect(kept()).toBe(SOFA);
  followKeptLink();
  jest.runAllTimers();
  expect(followed()).toEqual([SOFA]);
});

test('a link whose second is cut short by a sign-out waits for the next sign-in', async () => {
  const open = await start();
  await open(SOFA);
  root = 'OnboardPermissions';
  jest.runAllTimers();
  expect(followed()).toEqual([]);
  expect(kept()).toBe(SOFA);
});

test('a short link is followed once to where it leads, however long that takes to learn', async () => {
  let answer: (link: string) => void;
  resolveShortLink.mockReturnValue(
    new Promise(resolve => {
      answer = resolve;
    }),
  );
  await start(SHORT);
  followKeptLink();
  jest.runAllTimers();
  expect(kept()).toBe(SHORT);
  await act(async () => answer(SOFA));
  expect(followed()).toEqual([SOFA]);
  expect(kept()).toBeUndefined();
});
