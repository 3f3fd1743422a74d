/*
 * Checks how the banner moves from stored events to fetched ones, with every image download under
 * the test's control. Each prefetch call parks its resolver in downloads, and finish settles one
 * by its position, so a test can look at the screen between the response and its images. The store
 * is real enough to be filled beforehand and read afterwards.
 */
import { screen } from '@testing-library/react-native';
import { Image } from 'expo-image';

import { handlePromotionPayload } from '@/flows/promotion/handlePromotionPayload';
import type { BannerEvent } from '@/models/Promotion';
import { getBannerHomeService } from '@/services/bannerHome/bannerHomeServices';
import { EventsForCategorySuccessAction } from '@/state/EventsReducer/actions';
import { SaveBlockHeightAction } from '@/state/HomePlaces/actions';
import { dispatch, getState, press, renderScreen, wait } from '@/testing';
import { logEvent } from '@/utils/analytics';

import { BannerHome } from './BannerHome';

jest.mock('@/services/bannerHome/bannerHomeServices');
jest.mock('@/flows/promotion/handlePromotionPayload');
jest.mock('@/utils/analytics');

const event = (id: number): BannerEvent => ({ id, cover: `https://cdn.test/${id}.png`, payload: { id } });
/**
 * Wraps the events in the group whose cateId is null, the shape used for both the response and the
 * stored events.
 */
const atHome = (...events: BannerEvent[]) => [{ cateId: null, events }];
const respondWith = (dataArray: object[]) => async () => ({ responseCode: 200, dataArray }) as never;

let downloads: ((didLoad: boolean) => void)[];
const finish = (download: number, didLoad = true) => {
  downloads[download]!(didLoad);
  return wait();
};
const covers = () => screen.UNSAFE_queryAllByType(Image).map(({ props }) => props.source.uri);
const banner = (index: number) => screen.getAllByRole('button')[index]!;
/**
 * The placeholder is the element with the progressbar role.
 */
const isReserved = () => !!screen.queryByRole('progressbar');

beforeEach(() => {
  downloads = [];
  jest.spyOn(Image, 'prefetch').mockImplementation(() => new Promise(resolve => downloads.push(resolve)));
  // A known height lets the later cases tell an untouched value, 156, from a saved 0.
  dispatch(SaveBlockHeightAction({ name: 'events', height: 156 }));
});

// Event 3 has no cover, so it is neither prefetched nor shown. Event 2 has a cover but no payload:
// it is shown, yet pressing it calls no handler and logs no click.
test('shows events once their images have loaded; only those with a payload are pressable', async () => {
  jest
    .mocked(getBannerHomeService)
    .mockImplementation(respondWith(atHome(event(1), { ...event(2), payload: undefined }, { id: 3 } as BannerEvent)));
  await renderScreen(<BannerHome />);
  await wait(300);
  expect([covers(), isReserved()]).toEqual([[], true]);
  expect(Image.prefetch).toHaveBeenCalledWith([event(1).cover, event(2).cover]);

  await finish(0);
  expect([covers(), isReserved()]).toEqual([[event(1).cover, event(2).cover], false]);
  await press(banner(1));
  await press(banner(0));
  expect(jest.mocked(handlePromotionPayload).mock.calls).toEqual([[{ id: 1 }]]);
  expect(jest.mocked(logEvent).mock.calls.flat()).toEqual([
    { name: 'banner_home_show' },
    { name: 'banner_home_click', params: { banner: '1' } },
  ]);
});

// Download 0 is the stored event's image and download 1 the fetched one's. Until download 1
// succeeds, event 1 stays both visible and pressable; a failed download leaves it in place.
test.each([
  ['load', true, 2],
  ['fail', false, 1],
])('a tap opens the visible event while new images load, and after they %s', async (_, didLoad, id) => {
  dispatch(EventsForCategorySuccessAction(atHome(event(1))));
  jest.mocked(getBannerHomeService).mockImplementation(respondWith(atHome(event(2))));
  await renderScreen(<BannerHome />);
  await finish(0);
  await wait(300);
  await press(banner(0));
  expect(covers()).toEqual([event(1).cover]);
  expect(handlePromotionPayload).toHaveBeenLastCalledWith({ id: 1 });

  await finish(1, didLoad);
  await press(banner(0));
  expect(covers()).toEqual([event(id).cover]);
  expect(handlePromotionPayload).toHaveBeenLastCalledWith({ id });
});

// Both cases hide the banner but leave the stored events as they were. Only the empty response
// counts as an answer about the height, so it saves 0, while the failure keeps 156.
test.each([
  ['a failure', () => Promise.reject(new Error('Lost')), 'FAILURE', 156],
  ['an empty response', respondWith([]), 'REQUEST', 0],
])('%s hides the banner and keeps the stored events for other screens', async (_, load, status, nextHeight) => {
  dispatch(EventsForCategorySuccessAction(atHome(event(1))));
  jest.mocked(getBannerHomeService).mockImplementation(load);
  await renderScreen(<BannerHome />);
  await finish(0);
  await wait(300);
  expect([covers(), isReserved()]).toEqual([[], false]);
  expect(getState().EventsReducer).toEqual({ reponseEvents: atHome(event(1)), status });
  expect(getState().HomePlaces.events).toBe(nextHeight);
});

test('the placeholder collapses when images fail or take too long', async () => {
  jest.mocked(getBannerHomeService).mockImplementation(respondWith(atHome(event(1))));
  await renderScreen(<BannerHome />);
  await wait(300);
  await finish(0, false);
  expect([covers(), isReserved()]).toEqual([[], false]);
  screen.unmount();

  // The second mount gets 8 seconds: the placeholder is still there after 7 and gone after one
  // more.
  await renderScreen(<BannerHome />);
  await wait(7000);
  expect(isReserved()).toBe(true);
  await wait(1000);
  expect(isReserved()).toBe(false);
  // Settles the newest prefetch, whatever number the two mounts started. Images that arrive after
  // the collapse are still shown.
  await finish(downloads.length - 1);
  expect(covers()).toHaveLength(1);
});
