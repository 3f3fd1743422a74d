/*
 * Asks the user to agree to a price, in a bottom sheet that the parent drives through a ref. The
 * parent sets the price and then opens the sheet; the price is kept in state here, shown in the
 * text, and handed back when the user agrees. The title bar and the cancel button share one way
 * out, while agreeing closes the sheet through `closeThen`.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { BottomSheet } from '@/components/sheets/BottomSheet';
import { SheetTitleBar } from '@/components/sheets/SheetTitleBar';
import { useSheetHeight } from '@/components/sheets/useSheetHeight';
import { useSheetThen } from '@/components/sheets/useSheetThen';
import { Text } from '@/components/text/Text';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { formatMoneyVND } from '@/utils/formatting';

export interface ConfirmPlaceBidSheetRef {
  open: () => void;
  close: () => void;
  /**
   * Call it before `open`. The price starts at 0 and the last one set stays while the component is
   * mounted, so without a new call the sheet would show, and confirm, the earlier amount.
   */
  setPrice: (amount: number) => void;
}

interface ConfirmPlaceBidSheetProps {
  ref: Ref<ConfirmPlaceBidSheetRef>;
  /** Receives the price that the user agreed to. */
  onPressConfirmPlaceBid: (price: number) => void;
  /** Not called when the sheet is dragged down. */
  onPressCancel?: () => void;
}

const CONFIRM_DELAY_MS = 400;
/**
 * Used for both the content's style and the sheet's height, so that the two change together.
 */
const CONTENT_HEIGHT_PX = 196;

/** Asks for the binding agreement to a bid. */
export function ConfirmPlaceBidSheet({ ref, onPressConfirmPlaceBid, onPressCancel }: ConfirmPlaceBidSheetProps) {
  const { sheet, closeThen } = useSheetThen(CONFIRM_DELAY_MS);
  const [price, setPrice] = useState(0);
  useImperativeHandle(ref, () => ({
    open: () => sheet.current?.open(),
    close: () => sheet.current?.close(),
    setPrice,
  }));
  // Hands the sheet a callback for `onPressCancel`. The `close` on the ref passes none, so a
  // parent that closes the sheet itself gets no cancel call from here.
  const cancel = () => sheet.current?.close(() => onPressCancel?.());

  return (
    <BottomSheet ref={sheet} height={useSheetHeight(CONTENT_HEIGHT_PX)}>
      <SheetTitleBar title="Đặt giá" onPress={cancel} />
      <View style={styles.content}>
        <Text>Bạn có đồng ý mua với mức giá</Text>
        <Text style={styles.price}>{formatMoneyVND(price)}</Text>
        <Text style={styles.note}>
          Khi bấm đồng ý, bạn có trách nhiệm mua với giá đề ra khi đấu giá thắng mặt hàng.
        </Text>
        <View style={styles.buttons}>
          <Button buttonColor={AppColors.tertiary_grey_3} buttonStyle={styles.button} title="Huỷ" onPress={cancel} />
          <Button
            buttonColor={AppTheme.colors.secondary}
            buttonStyle={styles.button}
            title="Tôi đồng ý"
            titleStyle={styles.agree}
            onPress={() => closeThen(() => onPressConfirmPlaceBid(price))}
          />
        </View>
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: {
    alignItems: 'center',
    height: CONTENT_HEIGHT_PX,
    justifyContent: 'space-between',
    paddingBottom: AppSpaces.S16,
    paddingHorizontal: AppSpaces.S16,
  },
  price: { color: AppColors.primary_green, fontSize: FSize.S32, fontWeight: '700' },
  note: { color: AppColors.tertiary_grey, fontSize: FSize.S12, textAlign: 'center' },
  buttons: { alignSelf: 'stretch', flexDirection: 'row', gap: AppSpaces.S12, marginTop: AppSpaces.S8 },
  button: { flex: 1 },
  agree: { color: AppColors.white },
});
