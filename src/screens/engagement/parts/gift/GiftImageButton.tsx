import { StyleSheet, View } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Back, Button } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

import { FittedPicture, useFittedSize } from './FittedPicture';

type GiftButtonType = 'SHARE' | 'BACK' | 'HELP';

interface GiftImageButtonProps {
  type: GiftButtonType;
  /** Without a picture, the kit's own button shows. */
  img?: string;
  label: string;
  loading?: boolean;
  onPress: () => void;
}

const square = (side: number) => ({ width: side, height: side });

export const giftButtonBoxes = { SHARE: square(130), BACK: square(40), HELP: square(40) };

export function GiftImageButton({ type, img, label, loading, onPress }: GiftImageButtonProps) {
  const size = useFittedSize(img, giftButtonBoxes[type]);
  if (size) {
    return (
      <TouchableDebounce accessibilityLabel={label} accessibilityRole="button" loading={loading} onPress={onPress}>
        <FittedPicture uri={img} box={giftButtonBoxes[type]} />
      </TouchableDebounce>
    );
  }
  if (size === undefined) {
    return <View style={giftButtonBoxes[type]} />;
  }
  if (type === 'BACK') {
    return <Back onPress={onPress} />;
  }
  return type === 'SHARE' ? (
    <Button height={AppSpaces.S40} loading={loading} title={label} onPress={onPress} />
  ) : (
    <Button
      accessibilityLabel={label}
      buttonStyle={styles.help}
      iconName="info_outined"
      iconStyle={styles.helpIcon}
      type="clear"
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({
  help: { paddingHorizontal: AppSpaces.S16 },
  helpIcon: { tintColor: AppColors.black },
});
