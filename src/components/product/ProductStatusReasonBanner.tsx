/*
 * Draws a notice with an icon, a text and up to two controls, in one of two colour sets. The text
 * is the given reason or else a fixed sentence for the item's status. It keeps no state: closing
 * and the button's action are left to the parent.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Icon } from '@/components/media/Icon';
import { Text } from '@/components/text/Text';
import { PRODUCT_STATUS } from '@/models/ProductStatus';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

export interface ProductStatusReasonBannerProps {
  /** The item's status, which selects the text when there is no `reason`. */
  statusId?: number;
  /**
   * Takes precedence over the status text; an empty string counts as no reason.
   */
  reason?: string | null;
  /** "GREEN" for a friendly notice; pink otherwise. */
  colorTheme?: string;
  /**
   * The close control appears only when this is given.
   */
  onPressClose?: () => void;
  /**
   * The button appears only when this is given, whatever `txtBtn` holds.
   */
  onPressButton?: () => void;
  txtBtn?: string;
  /**
   * Applied last, so it can override the banner's margin and even its background.
   */
  style?: StyleProp<ViewStyle>;
}

/**
 * The key type admits `undefined` so that an optional status can be looked up without a check; it
 * simply finds no entry.
 */
const reasons = new Map<number | undefined, string>([
  [PRODUCT_STATUS.DANG_DUOC_KIEM_DUYET, 'Đang chờ kiểm duyệt'],
  [PRODUCT_STATUS.MISSING_PROOF, 'Thiếu ảnh thực tế mặt hàng. Chụp bổ sung ngay!'],
  [PRODUCT_STATUS.BI_TU_CHOI, 'Mặt hàng vi phạm chính sách của Morvani'],
]);

const green = {
  background: AppColors.secondary_green,
  icon: AppColors.primary_green,
  text: AppColors.primary_green,
};
const pink = { background: AppColors.secondary_pink, icon: AppColors.error, text: AppColors.primary_pink };

/** A coloured notice, such as why an item isn't on sale. The parent removes it on close. */
export function ProductStatusReasonBanner({
  statusId,
  reason,
  colorTheme,
  onPressClose,
  onPressButton,
  txtBtn,
  style,
}: ProductStatusReasonBannerProps) {
  // The match is exact, so a missing theme or any other spelling gives pink.
  const colors = colorTheme === 'GREEN' ? green : pink;
  // `||` lets an empty reason fall through to the status, while `??` only covers a status that
  // isn't in the map. Status 1 with reason '' shows 'Đang chờ kiểm duyệt'; status 3 shows an empty
  // text.
  return (
    <View style={[styles.banner, { backgroundColor: colors.background }, style]}>
      <Icon icon="info" color={colors.icon} />
      <Text style={[styles.text, { color: colors.text }]}>{reason || (reasons.get(statusId) ?? '')}</Text>
      {onPressClose && (
        <TouchableDebounce accessibilityLabel="Đóng" hitSlop={HitSlop} style={styles.close} onPress={onPressClose}>
          <Icon icon="ic_close" color={colors.icon} />
        </TouchableDebounce>
      )}
      {onPressButton && (
        <Button
          title={txtBtn ?? ''}
          height={40}
          buttonColor={AppColors.primary_green}
          titleStyle={styles.buttonTitle}
          buttonStyle={styles.button}
          onPress={onPressButton}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: AppSpaces.S40,
    marginTop: AppSpaces.S16,
    padding: AppSpaces.S8,
    borderRadius: AppSpaces.S8,
  },
  text: { flex: 1, fontSize: FSize.S12, paddingLeft: AppSpaces.S8 },
  close: { marginLeft: AppSpaces.S8 },
  button: { marginLeft: AppSpaces.S8 },
  buttonTitle: { color: AppColors.white },
});
