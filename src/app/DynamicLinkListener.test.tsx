import { act, render } from '@testing-library/react-native';

import * as links from '@/platform/links/links';
import { dynamicLinkHelper } from '@/services/links/dynamicLinkHelper';
import { SetDataDynamicAction } from '@/state/DynamicLinkReducer/actions';
import { store } from '@/state/store';
import { NavigationServices } from '@/utils/NavigationServices';

import { DynamicLinkListener } from './DynamicLinkListener';

jest.mock('@/platform/links/links');
jest.mock('@/services/links/dynamicLinkHelper');

const { getInitialLink, onLink, resolveShortLink } = jest.mocked(links);

const SOFA = 'https://morvani.example/product/sofa-7';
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

test('in the app links are followed after a second, each once', async () => {
  const open = await start(SOFA);
  await open(SOFA);
  await open(HELP);
  jest.advanceTimersByTime(999);
  expect(followed()).toEqual([]);
  jest.advanceTimersByTime(1);
  expect(followed()).toEqual([SOFA, HELP]);

  await open(SOFA);
  jest.runAllTimers();
  expect(followed()).toEqual([SOFA, HELP, SOFA]);
  expect(kept()).toBeUndefined();
});

test('a link that the tabs are about to follow is not followed beside them', async () => {
  root = 'Blank';
  const open = await start(SOFA);
  root = 'MainTabbar';
  await open(SOFA);
  jest.runAllTimers();
  expect(followed()).toEqual([]);
});

test('a link whose second is cut short by a sign-out waits for the next sign-in', async () => {
  const open = await start();
  await open(SOFA);
  root = 'OnboardPermissions';
  jest.runAllTimers();
  expect(followed()).toEqual([]);
  expect(kept()).toBe(SOFA);
});

test('a short link is followed to where it leads', async () => {
  resolveShortLink.mockResolvedValue(SOFA);
  await start('https://link.morvani.example/x7');
  jest.runAllTimers();
  expect(followed()).toEqual([SOFA]);
});
