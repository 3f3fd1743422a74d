/*
 * Collects a price for a product, then replaces itself with the receipt form. The offer is not
 * sent from here: confirm passes on a callback that runs sendOffer with the price typed, and the
 * form decides when to call it. sendOffer posts the offer, announces it to the rest of the app and
 * returns the conversation id.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { PickerPage } from '@/components/choices/PickerPage';
import { Back, Button, KeyboardAvoidingContent, Text } from '@/components/DesignKit';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import { useStackNavigation } from '@/hooks/navigation/useStackNavigation';
import { makeAnOfferService } from '@/services/product/productServices';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

import { PriceInput } from '../parts/PriceInput';

/**
 * An undefined argument becomes 0. The refresh event follows the awaited call, so a rejected
 * request emits nothing and the error reaches the caller.
 */
async function sendOffer(productId = 0, price = 0) {
  const { data } = await makeAnOfferService({ productId, amount: price });
  emitter.emit(AppEvents.REFRESH_DROP_PRICE_LIST, { productId, price });
  return data?.chatConversationId;
}

/** Asks for a price and gives way to the receipt form, which sends the offer once the receipt is accepted. */
export function MakeOffer() {
  const { productName, invoiceParams } = useParams<'MakeOffer'>();
  const navigation = useStackNavigation();
  const leave = useLeave();
  const [price, setPrice] = useState<number>();

  function confirm() {
    // The typed price is spread last, so it overrides a price already present in the route's
    // receipt info.
    const receiptInfo = { ...invoiceParams?.receiptInfo, price };
    navigation.replace('BiddingConfirmInformation', {
      receiptInfo,
      formStatusParam: 'EDIT',
      // The closure keeps the product id and price of this confirmation, so it still works after
      // replace has removed this screen.
      onFinishInvoiceForMakeOffer: () => sendOffer(receiptInfo.productId, price),
    });
  }

  // Undefined shows an empty field and 0 a zero. Focusing turns 0 into undefined so that typing
  // starts afresh, and blurring turns undefined back into 0. Both values keep the button disabled.
  return (
    <PickerPage title="Trả giá mặt hàng" leftComponent={<Back onPress={leave} />}>
      <KeyboardAvoidingContent>
        <ScrollView contentContainerStyle={styles.body} keyboardShouldPersistTaps="handled">
          <Text style={styles.prompt}>Nhập giá bạn muốn trả cho</Text>
          <Text style={styles.name}>{productName}</Text>
          <PriceInput
            autoFocus
            accessibilityLabel="Giá bạn muốn trả"
            maxLength={15}
            price={price}
            onChangePrice={typed => setPrice(typed ?? 0)}
            onFocus={() => setPrice(price || undefined)}
            onBlur={() => setPrice(price ?? 0)}
          />
        </ScrollView>
        <Button title="Xác nhận" disabled={!price} buttonStyle={styles.button} onPress={confirm} />
      </KeyboardAvoidingContent>
    </PickerPage>
  );
}

const styles = StyleSheet.create({
  body: { flexGrow: 1, justifyContent: 'center', padding: AppSpaces.S16 },
  prompt: { color: AppColors.tertiary_grey, textAlign: 'center' },
  name: { fontSize: FSize.S16, fontWeight: '700', textAlign: 'center' },
  button: { margin: AppSpaces.S16 },
});
