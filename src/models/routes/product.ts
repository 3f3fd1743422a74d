import type { ProductDetailModel } from '../products';

import type { RouteId } from './RouteId';

export type ProductRoutes = {
  /** `forProduct` is the item's id. */
  AddProofByCamera: { forProduct: RouteId };
  /** `data` is missing only when a link names the route. */
  AudioDetailContent: { data?: ProductDetailModel };
  AudioExperience: undefined;
  ProductDetail: {
    /** The item's id, or the slug of its link. */
    productId: RouteId;
    /** Shown until the item has loaded. */
    productLitleInfo?: { id?: RouteId; imageUrl?: string; productName?: string };
    /** A buyer requested actual photos, so the gallery starts with those. */
    getRequestAddProof?: boolean;
  };
  ReportProduct: { productId: RouteId };
  ViewComments: { productId: RouteId; sellerId?: RouteId };
};
