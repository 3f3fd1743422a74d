/*
 * Asks the seller to confirm a sale, sends it, and moves on to rating the buyer or back out of the
 * screen. The selected buyer goes through `send` to `markAsSold`, which answers with the buyer the
 * sale really has; that can be another person if an earlier attempt had already arrived. On
 * success the other screens are told to reload, then the sheet closes, and only then does the
 * navigation happen.
 */
import { type RefObject, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { RowMark } from '@/components/choices/RowMark';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Button, Checkbox, Text } from '@/components/DesignKit';
import { BottomSheet, type BottomSheetRef } from '@/components/sheets/BottomSheet';
import { SheetTitleBar } from '@/components/sheets/SheetTitleBar';
import { useSheetHeight } from '@/components/sheets/useSheetHeight';
import { refreshSellingLists } from '@/flows/product/refreshSellingLists';
import { useStackNavigation } from '@/hooks/navigation/useStackNavigation';
import { useWhenFocused } from '@/hooks/navigation/useWhenFocused';
import { useRequest } from '@/hooks/requests/useRequest';
import type { ListChatInProductDetailModel } from '@/models/products';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';
import { showToastEx } from '@/utils/showToastEx';

import { markAsSold } from './markAsSold';

interface MarkAsSoldConfirmSheetProps {
  ref: RefObject<BottomSheetRef | null>;
  mode: keyof typeof BODY_HEIGHTS_PX;
  productId: number;
  buyerSelected?: ListChatInProductDetailModel;
}

interface Sale {
  /** Absent for a sale outside the app. */
  buyer?: ListChatInProductDetailModel;
  /** The seller had confirmed it before, and has chosen another buyer since. */
  isEarlier: boolean;
}

/**
 * The keys also define the type of `mode`, so a new mode needs its height here.
 */
const BODY_HEIGHTS_PX = { IN_APP: 290, OUT_APP: 134 };

export function MarkAsSoldConfirmSheet({ ref, mode, productId, buyerSelected }: MarkAsSoldConfirmSheetProps) {
  const navigation = useStackNavigation();
  const whenFocused = useWhenFocused();
  const { bottom } = useSafeAreaInsets();
  const height = useSheetHeight(BODY_HEIGHTS_PX[mode], 0.8);
  // The ticks stay set after a failed attempt, and also when another buyer is chosen while this
  // component remains mounted.
  const [isDelivered, setDelivered] = useState(false);
  const [isPaid, setPaid] = useState(false);
  // An outside sale needs nothing more. An in-app sale needs a buyer with a positive user id and
  // both ticks: with user id 5 and only the delivery ticked, the button stays disabled.
  const canSend = mode === 'OUT_APP' || (!!buyerSelected && buyerSelected.userId > 0 && isDelivered && isPaid);

  // `replace` takes this screen off the stack, so going back from the rating can't return to an
  // item already sold. Without a buyer there is nobody to rate, and the screen just closes.
  function goOn({ buyer, isEarlier }: Sale) {
    if (buyer) {
      navigation.replace('SellerRatingBuyer', {
        infoBuyerSelected: buyer,
        productId,
        ratingType: 'SELLER_RATING_BUYER',
      });
    } else {
      navigation.goBack();
    }
    // Names the buyer of the stored sale, not the one chosen last. A new in-app sale shows no
    // toast, as the rating screen follows directly.
    if (isEarlier) {
      const place = buyer ? `cho ${buyer.fullname || 'Người dùng Morvani'}` : 'bên ngoài ứng dụng';
      showToastEx(`Mặt hàng đã được xác nhận bán ${place} trước đó.`, { duration: 'long' });
    } else if (!buyer) {
      showToastEx('Thành công!');
    }
  }

  // The buyer is passed as an argument, so `onSuccess` compares with the one that was sent, even
  // if the selection has changed meanwhile.
  const { send, sending } = useRequest((chosen: Sale['buyer']) => markAsSold(productId, chosen), {
    name: 'Xác nhận đã bán',
    id: productId,
    onSuccess(buyer, chosen) {
      emitter.emit(AppEvents.PRODUCT_DETAIL_RELOAD);
      refreshSellingLists();
      // If Lan (user id 4) was confirmed earlier and Minh (5) is chosen now, the ids differ and
      // the sale counts as earlier. For an outside sale both sides are undefined, which is equal,
      // so it counts as new.
      const sale = { buyer, isEarlier: buyer?.userId !== chosen?.userId };
      // Two waits in a row: first for the sheet to close, then for this screen to have focus. If
      // another screen covers it when the answer arrives, `goOn` runs once the seller is back.
      ref.current?.close(() => whenFocused(() => goOn(sale)));
    },
    // The sheet is left open, so the seller can try again at once.
    showFailure: ({ message }) => showToastEx(message || 'Xảy ra lỗi, vui lòng thử lại.', { position: 'bottom' }),
  });

  // An element rather than a string, so the accented words can sit inside the sentence of either
  // mode.
  const removal = <Text style={styles.accent}>bị gỡ khỏi Morvani</Text>;
  return (
    <BottomSheet ref={ref} height={height}>
      <SheetTitleBar title="Lưu ý khi xác nhận đã bán" onPress={() => ref.current?.close()} />
      <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.body}>
        {mode === 'IN_APP' ? (
          <>
            <Text>Mặt hàng sẽ {removal} khi xác nhận đã bán. Vui lòng xác nhận thông tin sau:</Text>
            <View>
              <TickRow text="Tôi đã giao hàng cho người mua." checked={isDelivered} onChange={setDelivered} />
              <TickRow text="Tôi đã nhận tiền từ người mua." checked={isPaid} onChange={setPaid} />
            </View>
            <Text>
              Tin nhắn của bạn và người mua <Text style={styles.accent}>sẽ bị khoá lại</Text>. Bạn có chắc chắn không?
            </Text>
          </>
        ) : (
          <Text style={styles.centered}>
            Mặt hàng sẽ {removal} khi xác nhận đã bán.{'\n'}Bạn có chắc chắn không?
          </Text>
        )}
      </ScrollView>
      <Button
        title="Tôi chắc chắn"
        disabled={!canSend}
        loading={sending}
        buttonStyle={[styles.confirm, { marginBottom: AppSpaces.S16 + bottom }]}
        onPress={() => send(buyerSelected)}
      />
    </BottomSheet>
  );
}

const TickRow = ({
  text,
  checked,
  onChange,
}: {
  text: string;
  checked: boolean;
  /**
   * Receives the new value, so a state setter can be passed as it is.
   */
  onChange: (checked: boolean) => void;
}) => (
  <TouchableDebounce
    noDebounce
    accessibilityRole="checkbox"
    aria-checked={checked}
    style={styles.tick}
    onPress={() => onChange(!checked)}
  >
    <RowMark>
      <Checkbox accessibilityLabel={text} checked={checked} />
    </RowMark>
    <Text style={styles.tickText}>{text}</Text>
  </TouchableDebounce>
);

const styles = StyleSheet.create({
  body: { gap: AppSpaces.S12, paddingHorizontal: AppSpaces.S16 },
  accent: { color: AppColors.primary_pink, fontWeight: '600' },
  centered: { textAlign: 'center' },
  tick: { alignItems: 'center', flexDirection: 'row', gap: AppSpaces.S12, minHeight: AppSpaces.S44 },
  tickText: { flex: 1, fontWeight: '600' },
  confirm: { marginHorizontal: AppSpaces.S16 },
});
