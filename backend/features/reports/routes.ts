/*
 * Serves the reasons for which an item or a user can be reported, and stores the reports. Each
 * report request looks up its target and its reason first, then refuses, and reaches the database
 * after both checks have passed. The reason ids in the two lists are separate: 7 asks for an
 * explanation about an item, 9 about a user.
 */
import { getReportProductTypesApi, reportProductApi } from '@/services/product/productApis';
import { getReportUserTypesApi, reportUserApi } from '@/services/profile/publicProfileApis';

import type { Routes } from '../../core/backend';
import { list, ok, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { itemOf } from '../products/routes';

const OTHER_REASON_ID = 7;
const OTHER_USER_REASON_ID = 9;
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

const userReasons = [
  { id: 1, name: 'Có dấu hiệu lừa đảo' },
  { id: 2, name: 'Giả mạo người khác' },
  { id: 3, name: 'Nhắn tin quấy rối hoặc xúc phạm' },
  { id: 4, name: 'Hẹn giao dịch nhưng không đến' },
  { id: 5, name: 'Bán hàng giả hoặc hàng cấm' },
  { id: 6, name: 'Ảnh đại diện hoặc tên không phù hợp' },
  { id: OTHER_USER_REASON_ID, name: 'Lý do khác' },
];

/**
 * An empty text passes here, since a message is optional for most reasons; the handlers demand one
 * for the "other" reason themselves.
 */
const isMessage = (message: unknown) => typeof message === 'string' && message.length <= MAX_MESSAGE_LENGTH;

export const reportRoutes: Routes = (app, backend) => {
  const { db } = backend;

  route(app, getReportProductTypesApi, () => list(reasons));

  // The default replaces a missing message but not null, which isMessage then refuses with a 400.
  route(app, reportProductApi, ({ body: { productId, reportTypeId, message = '' }, me }) => {
    const item = itemOf(backend, productId);
    // Compared without conversion, so a reason id sent as the text "3" finds nothing and is
    // refused.
    const reason = reasons.find(({ id }) => id === reportTypeId);
    if (item.sellerId === me.id) {
      throw new Refusal(403, 'Bạn không thể báo cáo mặt hàng của mình');
    }
    if (!reason || !isMessage(message) || (reason.id === OTHER_REASON_ID && !message)) {
      throw new Refusal(400, 'Nội dung báo cáo không hợp lệ');
    }
    db.itemReports.push({ itemId: item.id, personId: me.id, reportTypeId: reason.id, message, createdAt: new Date() });
    return ok();
  });
  // Describes the whole list as one last page, so that a client that loads by pages doesn't ask
  // for more.
  route(app, getReportUserTypesApi, () => list(userReasons, { limit: userReasons.length, offset: 0, last: true }));

  route(app, reportUserApi, ({ body: { reportUserId, reportTypeId, message = '' }, me }) => {
    const reported = db.people.find(({ id }) => id === Number(reportUserId));
    const reason = userReasons.find(({ id }) => id === reportTypeId);
    // Compares objects, not ids, so this relies on me being the very object that db.people holds.
    if (!reported || reported === me) {
      throw new Refusal(400, 'Bạn không thể báo cáo tài khoản này');
    }
    // The order matters: isMessage has proved that the message is a string before trim is called
    // on it. A message of blanks doesn't explain reason 9.
    if (!reason || !isMessage(message) || (reason.id === OTHER_USER_REASON_ID && !message.trim())) {
      throw new Refusal(400, 'Nội dung báo cáo không hợp lệ');
    }
    db.userReports.push({
      reportedId: reported.id,
      personId: me.id,
      reportTypeId: reason.id,
      message,
      createdAt: new Date(),
    });
    return ok();
  });
};
