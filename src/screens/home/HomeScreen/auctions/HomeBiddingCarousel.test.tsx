import { fireEvent, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';

import { pass, showOnScreen } from '@/components/screenForTests';
import { apiRequest } from '@/services/restClient';
import * as formatting from '@/utils/formatting';
import { NavigationServices } from '@/utils/NavigationServices';

import { BIDDING_ITEM_WIDTH } from './biddingSizes';
import { HomeBiddingCarousel } from './HomeBiddingCarousel';

jest.mock('@/services/restClient', () => ({ ...jest.requireActual('@/services/restClient'), apiRequest: jest.fn() }));

const STEP = BIDDING_ITEM_WIDTH + 16;
const lamp = { id: 7, productName: 'Đèn', imageName: 'lamp.jpg', currentPrice: 120000, bidNumber: 3 };
const vase = { productName: 'Bình', currentPrice: 50000, bidNumber: 0, endAt: '2099-01-01T00:00:00Z' };

const serve = (dataArray: object[], data?: object) =>
  jest.mocked(apiRequest).mockResolvedValue({ data: { dataArray, data } } as never);
const loads = () => jest.mocked(apiRequest).mock.calls.length;
const tap = (name: RegExp) => {
  fireEvent.press(screen.getByRole('button', { name }));
  return pass(20);
};
/** One second after another, so that each timer starts when it would. */
async function wait(seconds: number) {
  for (let second = 0; second < seconds; second++) {
    await pass(1000);
  }
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  serve([lamp, vase], { biddingNumber: 21 });
});
afterEach(() => jest.useRealTimers());

test('a card opens its item unless it has no id, the tile opens all auctions, and a tick draws no card', async () => {
  const [push, navigate] = [jest.spyOn(NavigationServices, 'push'), jest.spyOn(NavigationServices, 'navigate')];
  await showOnScreen(<HomeBiddingCarousel />);
  expect(screen.getByRole('button', { name: /Đèn/ })).toHaveTextContent('3120,000đĐènĐang thắng');
  expect(screen.getByRole('button', { name: /Bình/ })).toHaveTextContent(/Chưa ai đấu giá\d+ : \d\d : \d\d$/);

  const drawPrice = jest.spyOn(formatting, 'formatMoneyVND');
  await wait(3);
  await tap(/Bình/);
  await tap(/Đèn/);
  await tap(/\+21/);
  const productLitleInfo = { id: 7, imageUrl: 'http://backend.test/pictures/md/lamp.jpg', productName: 'Đèn' };
  expect(push.mock.calls).toEqual([['ProductDetail', { productId: 7, productLitleInfo }]]);
  expect(navigate).toHaveBeenCalledWith('BiddingListing');
  expect(drawPrice).not.toHaveBeenCalled();
});

test('every 30 seconds the auctions come anew: a failure keeps the cards, an empty list takes them away', async () => {
  await showOnScreen(<HomeBiddingCarousel />);
  jest.mocked(apiRequest).mockRejectedValue(new Error('Lost'));
  await wait(29);
  expect(loads()).toBe(1);
  await wait(1);
  expect([loads(), screen.getAllByRole('button').length]).toEqual([2, 3]);

  serve([lamp], { biddingNumber: 0 });
  await wait(30);
  expect(screen.getByText('Xem\ntất\ncả')).toBeOnTheScreen();
  serve([]);
  await wait(30);
  expect(screen.queryByRole('button')).toBeNull();
});

test('a first load that fails leaves nothing standing, nor does the next one while it runs', async () => {
  jest
    .mocked(apiRequest)
    .mockRejectedValueOnce(new Error('Lost'))
    .mockReturnValueOnce(new Promise(() => {}));
  await showOnScreen(<HomeBiddingCarousel />);
  await wait(30);
  expect([loads(), screen.queryByRole('progressbar')]).toEqual([2, null]);
});

test('a covered screen loads nothing, and once when it is back', async () => {
  const { cover, uncover } = await showOnScreen(<HomeBiddingCarousel />);
  await cover();
  await wait(120);
  expect(loads()).toBe(1);
  await uncover();
  await wait(29);
  expect(loads()).toBe(2);
});

test.each([
  [20, 1],
  [90, 2],
])('after %d seconds in the background', async (seconds, loadsAtReturn) => {
  const { changeAppState } = await showOnScreen(<HomeBiddingCarousel />);
  await wait(15);
  await changeAppState('inactive');
  await changeAppState('background');
  await wait(seconds);
  expect(loads()).toBe(1);
  await changeAppState('active');
  expect(loads()).toBe(loadsAtReturn);
  await wait(29);
  expect(loads()).toBe(loadsAtReturn);
  await wait(1);
  expect(loads()).toBe(loadsAtReturn + 1);
});

test('the cards move on and back to the first, but not under a finger, unseen, or after a tap on the last', async () => {
  const { cover, uncover } = await showOnScreen(<HomeBiddingCarousel />);
  const scroller = screen.UNSAFE_getByType(ScrollView);
  const scrollTo = jest.mocked(scroller.instance.scrollTo as ScrollView['scrollTo']);
  const movesWithin = async (seconds: number) => {
    scrollTo.mockClear();
    await wait(seconds);
    const places = scrollTo.mock.calls.map(([to]) => (to as { x: number }).x);
    places.forEach(x => fireEvent.scroll(scroller, { nativeEvent: { contentOffset: { x } } }));
    return places;
  };
  expect([await movesWithin(4), await movesWithin(1), await movesWithin(5)]).toEqual([[], [STEP], [0]]);

  fireEvent(scroller, 'touchStart');
  expect(await movesWithin(6)).toEqual([]);
  fireEvent(scroller, 'touchEnd');
  await cover();
  expect(await movesWithin(6)).toEqual([]);
  await uncover();
  expect(await movesWithin(5)).toEqual([STEP]);

  await tap(/Bình/);
  expect(await movesWithin(6)).toEqual([]);
});
