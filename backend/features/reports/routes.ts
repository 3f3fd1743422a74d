import { getReportProductTypesApi, reportProductApi } from '@/services/product/productApis';

import type { Routes } from '../../core/backend';
import { list, ok, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { itemOf } from '../products/routes';

const OTHER_REASON_ID = 7;
const MAX_MESSAGE_LENGTH = 250;

const reasons = [
  { id: 1, name: 'Có dấu hiệu lừa đảo' },
  { id: 2, name: 'Hàng giả, hàng nhái' },
  { id: 3, name: 'Mặt hàng bị cấm mua bán' },
  { id: 4, name: 'Hình ảnh hoặc mô tả sai sự thật' },
  { id: 5, name: 'Tin đăng trùng lặp' },
  { id: 6, name: 'Mặt hàng đã bán hoặc không liên lạc được với người bán' },
  { id: OTHER_REASON_ID, name: 'Lý do khác' },
];

export const reportRoutes: Routes = (app, backend) => {
  const { db } = backend;

  route(app, getReportProductTypesApi, () => list(reasons));

  route(app, reportProductApi, ({ body: { productId, reportTypeId, message = '' }, me }) => {
    const item = itemOf(backend, productId);
    const reason = reasons.find(({ id }) => id === reportTypeId);
    if (item.sellerId === me.id) {
      throw new Refusal(403, 'Bạn không thể báo cáo mặt hàng của mình');
    }
    const isValidMessage = typeof message === 'string' && message.length <= MAX_MESSAGE_LENGTH;
    if (!reason || !isValidMessage || (reason.id === OTHER_REASON_ID && !message)) {
      throw new Refusal(400, 'Nội dung báo cáo không hợp lệ');
    }
    db.itemReports.push({ itemId: item.id, personId: me.id, reportTypeId: reason.id, message, createdAt: new Date() });
    return ok();
  });
};
