/*
 * Opens the ShareFacebook screen for an auction and reports to the backend whether the share went
 * through, with a toast for the outcome. Ids found in the store's colon-separated string get no
 * invitation, and the id is dispatched to the store once the screen has been asked for.
 */
import type { ContentProductDetailModel } from '@/models/products';
import { checked } from '@/services/checked';
import { submitShareFacebookService } from '@/services/product/productServices';
import { SetDataProductShareFacebookAction } from '@/state/ProductShareFacebookReducer/actions';
import { store } from '@/state/store';
import { NavigationServices } from '@/utils/NavigationServices';
import { showToastEx } from '@/utils/showToastEx';

const BIDDING_SHARE_FB_TYPE = 'BIDDING_SHARE_FB';
const SHARE_FAILED = 'Chia sẻ thất bại';

/**
 * An unsuccessful share is reported too, with result false, and toasted as a failure although the
 * request succeeded. A rejected request shows its own message if it has one.
 */
const reportShare = (productId: number, result: boolean) =>
  checked(submitShareFacebookService)({ productId, promoName: BIDDING_SHARE_FB_TYPE, result }).then(
    () => showToastEx(result ? 'Chia sẻ thành công' : SHARE_FAILED),
    ({ message }) => showToastEx(message || SHARE_FAILED),
  );

/** Invites a bidder to share the auction, once per item and only while a campaign runs. */
export function inviteToShare({ id, dynamicLink }: ContentProductDetailModel): void {
  const { AppConfigReducer, ProductShareFacebookReducer } = store.getState();
  const promo = AppConfigReducer.config.biddingPromo;
  // Splitting before comparing keeps id 12 from matching inside 123.
  if (!promo?.background || ProductShareFacebookReducer.productShareFacebook.split(':').includes(String(id))) {
    return;
  }
  NavigationServices.navigate('ShareFacebook', {
    txtButton: 'Chia sẻ',
    image: promo.background,
    shareLinkContent: {
      contentType: 'link',
      contentUrl: promo.sharingUrl || dynamicLink || '',
      commonParameters: { hashtag: promo.hashtag || '#Pellino' },
      quote: promo.quote || '',
    },
    onCallBack: shared => reportShare(id, shared),
  });
  // Doesn't wait for onCallBack, so the id is dispatched whatever the user does on the screen.
  store.dispatch(SetDataProductShareFacebookAction(String(id)));
}
