/*
 * Shows the fee lines of a payment in a bottom sheet that its owner opens and closes through the
 * ref it passes in. The title bar, the button and a downward drag all close that sheet, and no
 * open state is kept here. The height is set for a fixed number of rows, however many lines come
 * in.
 */
import type { RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Button } from '@/components/DesignKit';
import { BottomSheet, type BottomSheetRef } from '@/components/sheets/BottomSheet';
import { SheetTitleBar } from '@/components/sheets/SheetTitleBar';
import { useSheetHeight } from '@/components/sheets/useSheetHeight';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

import { AmountRow, type FeeLine } from './AmountRow';

/**
 * feeLinesOf yields at most five rows: price, shipping, guarantee, total and, for a deposit, the
 * deposit. Another row there needs a higher number here.
 */
const MAX_LINES = 5;

/**
 * Each line's name is its React key, so no two lines may share a name.
 */
export function PaymentDetailSheet({ ref, lines }: { ref: RefObject<BottomSheetRef | null>; lines: FeeLine[] }) {
  const { bottom } = useSafeAreaInsets();
  // A shorter list leaves free space, which the automatic top margin of the button takes up, so
  // the button stays at the bottom.
  const height = useSheetHeight(MAX_LINES * AppSpaces.S44 + AppSpaces.S80);
  const close = () => ref.current?.close();
  return (
    <BottomSheet ref={ref} height={height} openDuration={250} closeDuration={250} closeOnDragDown>
      <SheetTitleBar title="Chi tiết thanh toán" onPress={close} />
      <View style={[styles.content, { paddingBottom: bottom + AppSpaces.S16 }]}>
        {lines.map(line => (
          <AmountRow key={line.name} {...line} style={styles.line} />
        ))}
        <Button
          title="Đóng"
          buttonColor={AppColors.black}
          buttonStyle={styles.button}
          titleStyle={styles.buttonTitle}
          onPress={close}
        />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, paddingHorizontal: AppSpaces.S16 },
  line: { borderBottomColor: AppColors.tertiary_grey_2, borderBottomWidth: StyleSheet.hairlineWidth },
  button: { marginTop: 'auto' },
  buttonTitle: { color: AppColors.white },
});
