import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';

import { ConfirmPlaceBidSheet, type ConfirmPlaceBidSheetRef } from '@/components/bidding/ConfirmPlaceBidSheet';
import { placeBid } from '@/flows/bidding/placeBid';
import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { useRequest } from '@/hooks/requests/useRequest';
import { useLater } from '@/hooks/timing/useLater';
import type { BiddingInfo } from '@/models/BiddingInfo';
import type { ContentProductDetailModel } from '@/models/products';
import { useLatestCallback } from '@/platform/react/useLatestCallback';
import { AppEvents } from '@/utils/AppEvents';
import { NavigationServices } from '@/utils/NavigationServices';

import { inviteToShare } from './inviteToShare';

export interface BiddingOptions {
  product: ContentProductDetailModel;
  onRefresh: () => void;
  onUpdateBiddingInfo: (fields: BiddingInfo) => void;
}

const AFTER_JOIN_MS = 700;

const wholeNumber = (amount?: number) => Math.trunc(Number(amount)) || 0;

/** Both ways of bidding, started by a press or by joining. The caller renders `bidSheet`. */
export function useBidding({ product, onRefresh, onUpdateBiddingInfo }: BiddingOptions) {
  const { id: productId, productName } = product;
  const { auctionType, isJoined, currentPrice, stepPrice, buynowPrice } = product.biddingInfo ?? {};
  const navigation = useNavigation();
  const sheet = useRef<ConfirmPlaceBidSheetRef>(null);
  const later = useLater();

  const quickBid = useRequest(
    (seenPrice: number) => placeBid({ productId, currentPrice: seenPrice }, 'Đặt giá thất bại'),
    data => data?.biddingInfo && onUpdateBiddingInfo(data.biddingInfo),
    () => onRefresh(),
  );

  // The user may have moved on during the delays between the steps.
  const offerSharing = () => navigation.isFocused() && inviteToShare(product);

  const startBid = useLatestCallback(() => {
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
      sheet.current?.setPrice(wholeNumber(currentPrice) + wholeNumber(stepPrice));
      sheet.current?.open();
    }
  });

  useAppEvent(AppEvents.BIDDING_SUBMIT_INVOICE_SUCCESS, joined => {
    if (String(joined?.productId) === String(productId)) {
      onUpdateBiddingInfo(joined);
      later(startBid, AFTER_JOIN_MS);
    }
  });

  const confirm = (agreedPrice: number) => {
    // Not the live price: if that moved while the sheet was open, the backend must refuse the bid.
    quickBid.send(agreedPrice - wholeNumber(stepPrice));
    offerSharing();
  };

  const bidSheet = isJoined === true && (
    <ConfirmPlaceBidSheet ref={sheet} onPressCancel={offerSharing} onPressConfirmPlaceBid={confirm} />
  );
  return { startBid, isBidding: quickBid.sending, bidSheet };
}
