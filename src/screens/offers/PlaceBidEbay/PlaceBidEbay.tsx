/*
 * Takes a maximum bid, checks it against the auction's limits and has it confirmed in a sheet
 * before sending it. The limits come from the route parameters until a failed bid causes the
 * product to be loaded again; the newer terms then take over. Success and closing both end in
 * finish, which removes the screen and reports the outcome to the opener's callback.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { ConfirmPlaceBidSheet, type ConfirmPlaceBidSheetRef } from '@/components/bidding/ConfirmPlaceBidSheet';
import { Button, Close, Header, KeyboardAvoidingContent, Text, Title } from '@/components/DesignKit';
import { Page } from '@/components/layout/Page';
import { useRemoveScreen } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import { useRequest } from '@/hooks/requests/useRequest';
import type { BiddingInfo } from '@/models/BiddingInfo';
import { checked } from '@/services/checked';
import { loadProduct } from '@/services/product/loadProduct';
import { biddingBidService } from '@/services/product/productServices';
import type { BidResponse } from '@/services/product/productTypes';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { formatMoneyVND } from '@/utils/formatting';
import { showToastEx } from '@/utils/showToastEx';

import { PriceInput } from '../parts/PriceInput';

/**
 * Time allowed for the screen to slide away before the opener's callback runs.
 */
const POP_ANIMATION_MS = 550;

/** Takes the highest price that the user will pay in an "EBAY" auction. */
export function PlaceBidEbay() {
  const params = useParams<'PlaceBidEbay'>();
  const { productId, productName, callback } = params;
  // Terms fetched after a failure, stamped with the product they belong to so that they are not
  // applied to another one.
  const [newTerms, setNewTerms] = useState<BiddingInfo>();
  const { currentPrice, stepPrice, buynowPrice } = newTerms?.productId === productId ? newTerms! : params;
  const removeScreen = useRemoveScreen();
  const sheet = useRef<ConfirmPlaceBidSheetRef>(null);
  const [bidPrice, setBidPrice] = useState(0);
  // A current price of 100,000 and a step of 10,000 give 110,000. If either is not a number the
  // result is 0, and the hint shows no figure.
  const lowestBid = typeof currentPrice === 'number' && typeof stepPrice === 'number' ? currentPrice + stepPrice : 0;

  // The timer is not tied to the component's life, so the callback still fires after the screen
  // has been removed. Closing reports false without data.
  const finish = (success: boolean, data?: BidResponse) => {
    setTimeout(() => callback?.(success, data), POP_ANIMATION_MS);
    removeScreen();
  };

  /** A refusal may name a higher price than the one shown. */
  const updateTerms = async () => {
    // A failed load is swallowed and the terms on screen stay as they were, since the bidder has
    // already been told of the refusal.
    const product = productId ? await loadProduct(productId).catch(() => undefined) : undefined;
    if (product?.biddingInfo) {
      setNewTerms({ ...product.biddingInfo, productId });
    }
  };

  // On failure the typed price is kept, so the bidder can correct it and try again while the terms
  // are being refreshed.
  const bid = useRequest(checked(biddingBidService), {
    name: 'Đấu giá',
    id: productId,
    // A bid is binding, so the bidder is told wherever he is.
    onSuccess({ data }) {
      showToastEx('Đấu giá thành công');
      finish(true, data);
    },
    onFailure: () => void updateTerms(),
    showFailure: ({ message }) => showToastEx(message || 'Thất bại. Vui lòng thử lại'),
  });

  // The upper limit is checked first and applies only when there is a buy-now price; a bid equal
  // to it passes. With a lowest bid of 110,000, a bid of 109,999 is refused with a toast. While a
  // request is under way a valid price opens nothing, which prevents a second bid.
  const confirm = () => {
    if (buynowPrice && bidPrice > buynowPrice) {
      showToastEx(`Giá đấu của bạn cần nhỏ hơn ${formatMoneyVND(buynowPrice)} (giá mua ngay)`);
    } else if (currentPrice && stepPrice && bidPrice < lowestBid) {
      showToastEx(`Giá đấu của bạn không được thấp hơn ${formatMoneyVND(lowestBid)}`);
    } else if (!bid.sending) {
      // The sheet is given the price before it opens, so that the bidder agrees to the current
      // amount.
      sheet.current?.setPrice(bidPrice);
      sheet.current?.open();
    }
  };

  // A bid of 0 is passed to the input as undefined, which lets the placeholder show. The sheet
  // hands back the amount agreed to, and that amount is what gets sent.
  return (
    <Page>
      <KeyboardAvoidingContent>
        <Header centerComponent={<Title>Đấu giá</Title>} rightComponent={<Close onPress={() => finish(false)} />} />
        <ScrollView contentContainerStyle={styles.body} keyboardShouldPersistTaps="handled">
          <Text>Nhập giá cao nhất bạn có thể trả cho</Text>
          <Text style={[styles.bold, styles.name]}>{productName}</Text>
          <PriceInput
            accessibilityLabel="Giá cao nhất"
            keyboardType="number-pad"
            placeholder="0,000  "
            placeholderTextColor={AppColors.primary_green}
            price={bidPrice || undefined}
            onChangePrice={price => setBidPrice(price ?? 0)}
          />
          <Text style={styles.hint}>
            Giá nhập thấp nhất là{' '}
            <Text style={[styles.hint, styles.bold]}>{!!lowestBid && formatMoneyVND(lowestBid)}</Text>
          </Text>
          <Text style={styles.hint}>
            Bước giá <Text style={[styles.hint, styles.bold]}>{formatMoneyVND(stepPrice ?? 0)}</Text>
          </Text>
        </ScrollView>
        <Button
          buttonColor={AppTheme.colors.secondary}
          buttonStyle={styles.button}
          disabled={!bidPrice}
          loading={bid.sending}
          title="Xác nhận"
          titleStyle={styles.buttonTitle}
          onPress={confirm}
        />
      </KeyboardAvoidingContent>
      <ConfirmPlaceBidSheet
        ref={sheet}
        onPressConfirmPlaceBid={agreed => productId && bid.send({ productId, bidPrice: agreed })}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  body: { alignItems: 'center', flexGrow: 1, gap: AppSpaces.S4, justifyContent: 'center', padding: AppSpaces.S16 },
  bold: { fontWeight: '700' },
  name: { fontSize: FSize.S16, textAlign: 'center' },
  hint: { fontSize: FSize.S12 },
  button: { margin: AppSpaces.S16 },
  buttonTitle: { color: AppColors.white },
});
