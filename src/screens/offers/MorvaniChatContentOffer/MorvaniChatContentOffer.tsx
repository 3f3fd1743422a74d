/*
 * Collects a price and gives it to a callback from the route parameters, without sending a request
 * itself. The price lives in local state, and the button stays disabled until it is neither
 * undefined nor 0. Confirming leaves the screen and then calls the callback.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button, KeyboardAvoidingContent, SeparatorLine, Text } from '@/components/DesignKit';
import { Page } from '@/components/layout/Page';
import { SheetTitleBar } from '@/components/sheets/SheetTitleBar';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { PriceInput } from '../parts/PriceInput';

/** Asks for a price and hands it back to the chat. */
export function MorvaniChatContentOffer() {
  const { productName, onOfferPress } = useParams<'MorvaniChatContentOffer'>();
  const leave = useLeave();
  const [price, setPrice] = useState<number>();

  // Leaving is requested before the callback runs, so whatever the callback does comes after that
  // navigation call. The callback is optional. The fallback to 0 satisfies the type, since the
  // disabled button keeps an empty price from getting here.
  function confirm() {
    leave();
    onOfferPress?.(price ?? 0);
  }

  // A cleared field is stored as undefined here, because setPrice receives the input's value
  // unchanged. Focusing also turns a 0 into undefined, which empties the field.
  return (
    <Page>
      <SheetTitleBar title="Trả giá mặt hàng" containerStyle={styles.titleBar} onPress={leave} />
      <SeparatorLine />
      <KeyboardAvoidingContent>
        <View style={styles.body}>
          <Text numberOfLines={3} style={styles.prompt}>
            {'Nhập giá bạn muốn trả cho\n'}
            <Text style={styles.name}>{productName}</Text>
          </Text>
          <PriceInput
            autoFocus
            accessibilityLabel="Giá bạn muốn trả"
            maxLength={15}
            price={price}
            onChangePrice={setPrice}
            onFocus={() => setPrice(price || undefined)}
          />
        </View>
        <Button title="Xác Nhận" disabled={!price} buttonStyle={styles.button} onPress={confirm} />
      </KeyboardAvoidingContent>
    </Page>
  );
}

const styles = StyleSheet.create({
  titleBar: { height: AppSpaces.S40 },
  body: { flex: 1, justifyContent: 'center', padding: AppSpaces.S16 },
  prompt: { color: AppColors.tertiary_grey, textAlign: 'center' },
  name: { fontSize: FSize.S16, fontWeight: '700' },
  button: { margin: AppSpaces.S16 },
});
