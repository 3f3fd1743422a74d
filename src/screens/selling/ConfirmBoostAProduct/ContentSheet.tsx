/*
 * Holds the content of the confirmation sheet: a note, the item to be boosted and, if another
 * boost is running, the item that loses it. The parent owns the sheet and does the work, so this
 * component only passes on the two presses. `contentHeight` lets the parent size the sheet before
 * its content is laid out, which means that the constants and the styles here have to agree.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { iconsPNG } from '@/assets/iconsPNG';
import { Button, Icon, Text } from '@/components/DesignKit';
import type { IconProps } from '@/components/media/Icon';
import { SheetTitleBar } from '@/components/sheets/SheetTitleBar';
import type { ProductForBoost } from '@/models/routes/selling';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { ProductInfo } from '../parts/ProductInfo';

interface ContentSheetProps {
  /**
   * Shown with the green card. The card is drawn even when this is undefined.
   */
  boostItem?: ProductForBoost;
  /** The item whose running boost the new one replaces. */
  cancelItem?: ProductForBoost;
  /**
   * Called on agreement without closing anything here; the parent closes the sheet and then sends.
   */
  onAgreePress: () => void;
  onClosePress: () => void;
}

/**
 * Covers everything apart from the cards, so a longer note or a taller button needs a larger
 * number.
 */
const NOTE_AND_BUTTON_HEIGHT_PX = 132;
/**
 * One card plus the gap after it. A change to the height of ProductInfo or to `gap` in the styles
 * must be carried over, or the button gets squeezed.
 */
const CARD_WITH_GAP_HEIGHT_PX = 94;

/** The height under the title bar. */
export const contentHeight = (cards: number) => NOTE_AND_BUTTON_HEIGHT_PX + cards * CARD_WITH_GAP_HEIGHT_PX;

export function ContentSheet({ boostItem, cancelItem, onAgreePress, onClosePress }: ContentSheetProps) {
  // Added to the bottom padding so the button clears the home indicator. `contentHeight` doesn't
  // include this inset.
  const { bottom } = useSafeAreaInsets();
  return (
    <>
      <SheetTitleBar title="Xác nhận đẩy tin" onPress={onClosePress} />
      <View style={[styles.content, { paddingBottom: AppSpaces.S16 + bottom }]}>
        <Text style={styles.note}>Đẩy tin Miễn phí chỉ áp dụng cho 1 sản phẩm tại 1 thời điểm.</Text>
        {cancelItem && (
          <ProductInfo product={cancelItem} style={[styles.card, styles.cancelCard]}>
            <Outcome icon={iconsPNG.boostCancel} label="Huỷ đẩy" color={AppColors.primary_pink} />
          </ProductInfo>
        )}
        <ProductInfo product={boostItem} style={[styles.card, styles.boostCard]}>
          <Outcome icon="boostUp" label="Đẩy tin" color={AppColors.primary_green} />
        </ProductInfo>
        <Button title="Tôi đồng ý" buttonStyle={styles.button} onPress={onAgreePress} />
      </View>
    </>
  );
}

/**
 * Sits at the right end of a card and tells what happens to that item. One colour is used for both
 * icon and label.
 */
const Outcome = ({ icon, label, color }: { icon: IconProps['icon']; label: string; color: string }) => (
  <View style={styles.outcome}>
    <Icon icon={icon} color={color} />
    <Text style={[styles.label, { color }]}>{label}</Text>
  </View>
);

/**
 * The cards drop their right padding so that the outcome column reaches the edge. `marginTop:
 * 'auto'` takes up spare height and holds the button at the bottom.
 */
const styles = StyleSheet.create({
  content: { flex: 1, gap: AppSpaces.S8, paddingHorizontal: AppSpaces.S16 },
  note: { marginBottom: AppSpaces.S4, marginHorizontal: AppSpaces.S32, textAlign: 'center' },
  card: { borderRadius: AppSpaces.S12, paddingLeft: AppSpaces.S8, paddingRight: 0 },
  cancelCard: { backgroundColor: AppColors.secondary_pink },
  boostCard: { backgroundColor: AppColors.secondary_green, borderColor: AppColors.primary_green, borderWidth: 1 },
  outcome: {
    alignItems: 'center',
    borderLeftColor: AppColors.tertiary_grey_2,
    borderLeftWidth: StyleSheet.hairlineWidth,
    width: AppSpaces.S72,
  },
  label: { fontSize: FSize.S12, fontWeight: '600' },
  button: { marginTop: 'auto' },
});
