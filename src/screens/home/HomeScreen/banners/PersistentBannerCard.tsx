/*
 * Lays out a notice as a row of an optional icon, the texts and a button-like end, all inside one
 * touchable that runs clickAction. Parts whose prop is empty are left out. The caller's styles
 * come after the built-in ones, so they win where both set the same property.
 */
import { ActivityIndicator, type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { getImageFromAny } from '@/assets/getImageFromAny';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon, Text } from '@/components/DesignKit';
import type { IconName } from '@/components/media/Icon';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

interface PersistentBannerCardProps {
  clickAction: () => void;
  /**
   * Has to be a valid IconName: it is cast to one below, so the compiler doesn't check the value.
   */
  icon?: string;
  txtTitle?: string;
  txtDes?: string;
  iconBtn?: string;
  txtBtn?: string;
  iconBtnStyle?: StyleProp<ImageStyle>;
  btnStyle?: StyleProp<ViewStyle>;
  /**
   * Without it the card has no background, unless containStyle sets one.
   */
  backgroundColor?: string;
  /** Replaces the button's text with a spinner. */
  loading?: boolean;
  containStyle?: StyleProp<ViewStyle>;
}

/** The whole card is pressable; its right end only looks like a button. */
export function PersistentBannerCard({
  clickAction,
  icon,
  txtTitle,
  txtDes,
  iconBtn,
  txtBtn,
  iconBtnStyle,
  btnStyle,
  backgroundColor,
  loading,
  containStyle,
}: PersistentBannerCardProps) {
  // An icon alone gets the circle and a missing icon gets the pill, even without text. With both,
  // the result is false, which style arrays ignore, so the end has no background or fixed size.
  // The choice looks at txtBtn rather than loading, so the shape stays the same while the spinner
  // shows.
  const buttonShape = iconBtn ? !txtBtn && styles.circle : styles.pill;
  // The double negations turn an empty string into false, because React Native doesn't accept a
  // bare string outside a Text.
  return (
    <TouchableDebounce noDebounce onPress={clickAction} style={[styles.card, { backgroundColor }, containStyle]}>
      {!!icon && <Icon icon={icon as IconName} color={null} style={styles.icon} />}
      <View style={styles.texts}>
        {!!txtTitle && <Text style={styles.title}>{txtTitle}</Text>}
        {!!txtDes && <Text style={styles.description}>{txtDes}</Text>}
      </View>
      <View style={[styles.button, buttonShape, btnStyle]}>
        {!!iconBtn && <Icon icon={getImageFromAny(iconBtn)} color={null} style={iconBtnStyle} />}
        {loading ? (
          <ActivityIndicator color={AppColors.white} />
        ) : (
          !!txtBtn && <Text style={styles.buttonText}>{txtBtn}</Text>
        )}
      </View>
    </TouchableDebounce>
  );
}

/**
 * The texts take all the free width, which pushes the button to the right edge. The gap after the
 * icon is the icon's own margin, so it goes away with the icon.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    borderRadius: AppSpaces.S16,
    flexDirection: 'row',
    marginHorizontal: AppSpaces.S8,
    marginTop: AppSpaces.S16,
    padding: AppSpaces.S16,
  },
  icon: { marginRight: AppSpaces.S16 },
  texts: { flex: 1, gap: AppSpaces.S4 },
  title: { fontSize: FSize.S14, fontWeight: '600' },
  description: { fontSize: FSize.S12 },
  button: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: AppSpaces.S8,
    justifyContent: 'center',
    marginLeft: AppSpaces.S14,
  },
  circle: {
    backgroundColor: AppColors.tertiary_grey_3,
    borderRadius: AppSpaces.S20,
    height: AppSpaces.S40,
    width: AppSpaces.S40,
  },
  pill: {
    backgroundColor: AppColors.black,
    borderRadius: AppSpaces.S32,
    height: AppSpaces.S40,
    paddingHorizontal: AppSpaces.S14,
  },
  buttonText: { color: AppColors.white, fontSize: FSize.S12, fontWeight: '600' },
});
