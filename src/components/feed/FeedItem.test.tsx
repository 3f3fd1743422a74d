/*
 * Renders single tiles from partial data and checks which badge, place and texts appear. Each case
 * names only the fields it is about, so whatever else shows up comes from the helper's defaults.
 */
import { render, screen } from '@testing-library/react-native';

import type { ProductFeedData } from '@/models/FeedBlock';
import { PRODUCT_STATUS } from '@/models/ProductStatus';

import { FeedItem } from './FeedItem';

const renderItem = (data: Partial<ProductFeedData>, isVerifiedLocale?: boolean) =>
  render(<FeedItem item={{ data: { id: 1, priceDisplay: '330K', ...data } }} isVerifiedLocale={isVerifiedLocale} />);

test('shows the selling type badge, or the sold label once sold', () => {
  const { rerender } = renderItem({ sellingType: 'BIDDING' });
  expect(screen.getByLabelText('Đấu giá')).toBeOnTheScreen();

  // Replaces the whole data object, so neither the helper's price nor a field from the previous
  // step carries over.
  const show = (data: Partial<ProductFeedData>) => rerender(<FeedItem item={{ data: { id: 1, ...data } }} />);
  show({ sellingType: 'PRIVATE', discountText: '61%' });
  expect(screen.getByText('-61%')).toBeOnTheScreen();

  // Both statuses must hide the discount, although discountText is still set, and keep the price
  // text.
  for (const statusId of [PRODUCT_STATUS.DA_BAN, PRODUCT_STATUS.DA_BAN_VA_CHUA_CHON_NGUOI_MUA]) {
    show({ sellingType: 'PRIVATE', discountText: '61%', statusId, priceDisplay: 'Trả giá' });
    expect(screen.getByLabelText('Đã bán')).toBeOnTheScreen();
    expect(screen.getByText('Trả giá')).toBeOnTheScreen();
    expect(screen.queryByText('-61%')).toBeNull();
  }
});

test('shows the distance only in a verified district', () => {
  const place = { distanceDisplay: '< 3km', areaText: 'Quận 3' };
  renderItem(place, true);
  expect(screen.getByText(/< 3km/)).toBeOnTheScreen();
  expect(screen.queryByText(/Quận 3/)).toBeNull();

  // This second render is the one that screen now queries, and without the flag the same data
  // shows its area.
  renderItem(place);
  expect(screen.getByText(/Quận 3/)).toBeOnTheScreen();
});

test('omits missing fields', () => {
  renderItem({ views: 0, sellingType: 'PRIVATE' });
  // The pattern matches any text that is not empty, so the single match is the default price; zero
  // views must add no text of their own.
  expect(screen.getAllByText(/./)).toHaveLength(1);
});
