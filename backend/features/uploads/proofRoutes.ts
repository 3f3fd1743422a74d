/*
 * Lets sellers add uploaded photos to their own items as proof of ownership, which puts an item
 * that lacked proof on sale.
 */
import { PRODUCT_STATUS } from '@/models/ProductStatus';
import { addProofApi } from '@/services/imageUpload/imageUploadApis';

import type { Routes } from '../../core/backend';
import { ok, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { isUploadedPicture } from '../pictures/pictures';
import { itemOf } from '../products/routes';

export const proofRoutes: Routes = (app, backend) => {
  route(app, addProofApi, ({ body: { id, imageNames }, me }) => {
    const item = itemOf(backend, id);
    if (item.sellerId !== me.id) {
      throw new Refusal(403, 'Bạn chỉ có thể thêm ảnh cho mặt hàng của mình');
    }
    // One unknown name refuses the whole list, before the item is changed.
    if (!Array.isArray(imageNames) || !imageNames.length || !imageNames.every(isUploadedPicture)) {
      throw new Refusal(400, 'Không tìm thấy hình ảnh này');
    }
    item.pictures = [...item.pictures, ...imageNames.map(imageName => ({ imageName, takenByMorvani: true }))];
    // Items in any other status gain the photos but keep their status.
    if (item.statusId === PRODUCT_STATUS.MISSING_PROOF) {
      item.statusId = PRODUCT_STATUS.DANG_BAN;
    }
    return ok();
  });
};
