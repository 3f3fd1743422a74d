/*
 * Takes a viewer's bid along one of two paths: an EBAY auction goes to the PlaceBidEbay screen,
 * and any other opens a confirmation sheet whose agreed price is sent through quickBid. Joining
 * the same product also starts a bid after a short delay. The caller hears back through
 * onUpdateBiddingInfo, or through onRefresh when quickBid fails or the EBAY screen calls back, and
 * both paths can end in an invitation to share.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';

import { ConfirmPlaceBidSheet, type ConfirmPlaceBidSheetRef } from '@/components/bidding/ConfirmPlaceBidSheet';
import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { useRequest } from '@/hooks/requests/useRequest';
import { useLater } from '@/hooks/timing/useLater';
import type { BiddingInfo } from '@/models/BiddingInfo';
import type { ContentProductDetailModel } from '@/models/products';
import { useLatestCallback } from '@/platform/react/useLatestCallback';
import { checked } from '@/services/checked';
import { biddingBidService } from '@/services/product/productServices';
import { AppEvents } from '@/utils/AppEvents';
import { NavigationServices } from '@/utils/NavigationServices';
import { showToastEx } from '@/utils/showToastEx';

import { inviteToShare } from './inviteToShare';

export interface BiddingOptions {
  product: ContentProductDetailModel;
  onRefresh: () => void;
  onUpdateBiddingInfo: (fields: BiddingInfo) => void;
}

const AFTER_JOIN_MS = 700;

/**
 * A missing or non-numeric amount becomes 0 and a fraction is cut off, so 1500.9 gives 1500.
 */
const wholeNumber = (amount?: number) => Math.trunc(Number(amount)) || 0;

/** Both ways of bidding, started by a press or by joining. The caller renders `bidSheet`. */
export function useBidding({ product, onRefresh, onUpdateBiddingInfo }: BiddingOptions) {
  const { id: productId, productName } = product;
  const { auctionType, isJoined, currentPrice, stepPrice, buynowPrice } = product.biddingInfo ?? {};
  const navigation = useNavigation();
  const sheet = useRef<ConfirmPlaceBidSheetRef>(null);
  const later = useLater();

  const quickBid = useRequest(checked(biddingBidService), {
    name: 'Đấu giá',
    id: productId,
    // A bid is binding, so the bidder is told wherever he is.
    onSuccess({ data }) {
      showToastEx('Đấu giá thành công');
      if (data?.biddingInfo) {
        onUpdateBiddingInfo(data.biddingInfo);
      }
    },
    onFailure: onRefresh,
    showFailure: ({ message }) => showToastEx(message || 'Đặt giá thất bại'),
  });

  // The user may have moved on during the delays between the steps.
  const offerSharing = () => navigation.isFocused() && inviteToShare(product);

  const startBid = useLatestCallback(() => {
    // Blocks a second bid while one is being sent, and drops a delayed start if the user has gone
    // to another screen since joining.
    if (quickBid.sending || !navigation.isFocused()) {
      return;
    }
    if (auctionType === 'EBAY') {
      const callback = () => {
        onRefresh();
        offerSharing();
      };
      const terms = { stepPrice, currentPrice, buynowPrice };
      NavigationServices.navigate('PlaceBidEbay', { productId, productName, ...terms, callback });
    } else {
      // With a current price of 100000 and a step of 5000 the sheet is set to 105000. When that
      // price is confirmed, the same step is taken off again, so the request carries the 100000
      // the bidder started from.
      sheet.current?.setPrice(wholeNumber(currentPrice) + wholeNumber(stepPrice));
      sheet.current?.open();
    }
  });

  useAppEvent(AppEvents.BIDDING_SUBMIT_INVOICE_SUCCESS, joined => {
    // The event may concern another product. The ids are compared as text, so 7 and '7' match.
    if (String(joined?.productId) === String(productId)) {
      onUpdateBiddingInfo(joined);
      later(startBid, AFTER_JOIN_MS);
    }
  });

  const confirm = (agreedPrice: number) => {
    // Not the live price: if that moved while the sheet was open, the backend must refuse the bid.
    quickBid.send({ productId, currentPrice: agreedPrice - wholeNumber(stepPrice) });
    // Runs right after sending, without waiting for the bid's result.
    offerSharing();
  };

  // Until isJoined is exactly true there is no sheet, its ref is null and the optional calls in
  // startBid do nothing. The join handler therefore updates the bidding info before it schedules
  // the bid.
  const bidSheet = isJoined === true && (
    <ConfirmPlaceBidSheet ref={sheet} onPressCancel={offerSharing} onPressConfirmPlaceBid={confirm} />
  );
  return { startBid, isBidding: quickBid.sending, bidSheet };
}
