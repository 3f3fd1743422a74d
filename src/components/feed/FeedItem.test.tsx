import { render, screen } from '@testing-library/react-native';

import type { ProductFeedData } from '@/models/FeedBlock';
import { PRODUCT_STATUS } from '@/models/ProductStatus';

import { FeedItem } from './FeedItem';

const draw = (data: Partial<ProductFeedData>, isVerifiedLocale?: boolean) =>
  render(<FeedItem item={{ data: { id: 1, priceDisplay: '330K', ...data } }} isVerifiedLocale={isVerifiedLocale} />);

test('the way a thing is sold shows in its corner, unless it is sold', () => {
  const { rerender } = draw({ sellingType: 'BIDDING' });
  expect(screen.getByLabelText('Đấu giá')).toBeOnTheScreen();

  const show = (data: Partial<ProductFeedData>) => rerender(<FeedItem item={{ data: { id: 1, ...data } }} />);
  show({ sellingType: 'PRIVATE', discountText: '61%' });
  expect(screen.getByText('-61%')).toBeOnTheScreen();

  for (const statusId of [PRODUCT_STATUS.DA_BAN, PRODUCT_STATUS.DA_BAN_VA_CHUA_CHON_NGUOI_MUA]) {
    show({ sellingType: 'PRIVATE', discountText: '61%', statusId, priceDisplay: 'Trả giá' });
    expect(screen.getByLabelText('Đã bán')).toBeOnTheScreen();
    expect(screen.getByText('Trả giá')).toBeOnTheScreen();
    expect(screen.queryByText('-61%')).toBeNull();
  }
});

test('only in a verified district does a card tell the distance', () => {
  const place = { distanceDisplay: '< 3km', areaText: 'Quận 3' };
  draw(place, true);
  expect(screen.getByText(/< 3km/)).toBeOnTheScreen();
  expect(screen.queryByText(/Quận 3/)).toBeNull();

  draw(place);
  expect(screen.getByText(/Quận 3/)).toBeOnTheScreen();
});

test('nothing is said of what is not known', () => {
  draw({ views: 0, sellingType: 'PRIVATE' });
  expect(screen.getAllByText(/./)).toHaveLength(1);
});
