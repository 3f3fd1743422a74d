/*
 * Checks which text the banner shows for each pair of status and reason.
 */
import { render, screen } from '@testing-library/react-native';

import { ProductStatusReasonBanner, type ProductStatusReasonBannerProps } from './ProductStatusReasonBanner';

// An empty reason falls back to the status text, and a status without a text leaves the notice
// empty.
test.each<[ProductStatusReasonBannerProps, string]>([
  [{ statusId: 0 }, 'Thiếu ảnh thực tế mặt hàng. Chụp bổ sung ngay!'],
  [{ statusId: 1, reason: '' }, 'Đang chờ kiểm duyệt'],
  [{ statusId: 2 }, 'Mặt hàng vi phạm chính sách của Morvani'],
  [{ statusId: 2, reason: 'Ảnh mờ' }, 'Ảnh mờ'],
  [{ statusId: 3 }, ''],
])('%j says "%s"', (props, text) => {
  render(<ProductStatusReasonBanner {...props} />);
  expect(screen.getByText(text)).toBeOnTheScreen();
});
