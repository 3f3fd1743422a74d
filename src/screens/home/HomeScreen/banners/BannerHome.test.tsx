import { fireEvent, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';

import { pass, showOnScreen } from '@/components/screenForTests';
import { handlePromotionPayload } from '@/flows/promotion/handlePromotionPayload';
import type { BannerEvent } from '@/models/Promotion';
import { getBannerHomeService } from '@/services/bannerHome/bannerHomeServices';
import { EventsForCategorySuccessAction } from '@/state/EventsReducer/actions';
import { RememberPlaceAction } from '@/state/HomePlaces/actions';
import { store } from '@/state/store';
import { logEvent } from '@/utils/analytics';

import { BannerHome } from './BannerHome';

jest.mock('@/services/bannerHome/bannerHomeServices');
jest.mock('@/flows/promotion/handlePromotionPayload');
jest.mock('@/utils/analytics');

const event = (id: number): BannerEvent => ({ id, cover: `https://cdn.test/${id}.png`, payload: { id } });
const atHome = (...events: BannerEvent[]) => [{ cateId: null, events }];
const answer = (dataArray: object[]) => async () => ({ responseCode: 200, dataArray }) as never;

let downloads: ((haveCome: boolean) => void)[];
const finish = (download: number, haveCome = true) => {
  downloads[download]!(haveCome);
  return pass(0);
};
const covers = () => screen.UNSAFE_queryAllByType(Image).map(({ props }) => props.source.uri);
const isHeld = () => !!screen.queryByRole('progressbar');
const tap = (index: number) => {
  fireEvent.press(screen.getAllByRole('button')[index]!);
  return pass(600);
};

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  downloads = [];
  jest.spyOn(Image, 'prefetch').mockImplementation(() => new Promise(resolve => downloads.push(resolve)));
  store.dispatch(EventsForCategorySuccessAction([]));
  store.dispatch(RememberPlaceAction({ name: 'events', height: 156 }));
});
afterEach(() => jest.useRealTimers());

test('events show once their pictures have come, and only those with a payload lead somewhere', async () => {
  jest.mocked(getBannerHomeService).mockImplementation(answer(atHome(event(1), { ...event(2), payload: undefined })));
  await showOnScreen(<BannerHome />);
  await pass(300);
  expect([covers(), isHeld()]).toEqual([[], true]);

  await finish(0);
  expect([covers(), isHeld()]).toEqual([[event(1).cover, event(2).cover], false]);
  await tap(1);
  await tap(0);
  expect(jest.mocked(handlePromotionPayload).mock.calls).toEqual([[{ id: 1 }, true]]);
  expect(jest.mocked(logEvent).mock.calls.flat()).toEqual([
    { name: 'banner_home_show' },
    { name: 'banner_home_click', params: { banner: '1' } },
  ]);
});

test.each([
  ['come', true, 2],
  ['fail', false, 1],
])('a tap opens what the eye sees while new pictures are on their way, and when they %s', async (_, haveCome, id) => {
  store.dispatch(EventsForCategorySuccessAction(atHome(event(1))));
  jest.mocked(getBannerHomeService).mockImplementation(answer(atHome(event(2))));
  await showOnScreen(<BannerHome />);
  await finish(0);
  await pass(300);
  await tap(0);
  expect(covers()).toEqual([event(1).cover]);
  expect(handlePromotionPayload).toHaveBeenLastCalledWith({ id: 1 }, true);

  await finish(1, haveCome);
  await tap(0);
  expect(covers()).toEqual([event(id).cover]);
  expect(handlePromotionPayload).toHaveBeenLastCalledWith({ id }, true);
});

test.each([
  ['a failure', () => Promise.reject(new Error('Lost')), 'FAILURE', 156],
  ['an empty answer', answer([]), 'REQUEST', 0],
])('%s takes the banner away and leaves the stored events to others', async (_, load, status, nextPlace) => {
  store.dispatch(EventsForCategorySuccessAction(atHome(event(1))));
  jest.mocked(getBannerHomeService).mockImplementation(load);
  await showOnScreen(<BannerHome />);
  await finish(0);
  await pass(300);
  expect([covers(), isHeld()]).toEqual([[], false]);
  expect(store.getState().EventsReducer).toEqual({ reponseEvents: atHome(event(1)), status });
  expect(store.getState().HomePlaces.events).toBe(nextPlace);
});

test('the place is given up when pictures fail or take too long', async () => {
  jest.mocked(getBannerHomeService).mockImplementation(answer(atHome(event(1))));
  await showOnScreen(<BannerHome />);
  await pass(300);
  await finish(0, false);
  expect([covers(), isHeld()]).toEqual([[], false]);
  screen.unmount();

  await showOnScreen(<BannerHome />);
  await pass(7000);
  expect(isHeld()).toBe(true);
  await pass(1000);
  expect(isHeld()).toBe(false);
  await finish(downloads.length - 1);
  expect(covers()).toHaveLength(1);
});
