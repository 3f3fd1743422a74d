import { StyleSheet } from 'react-native';

import { Button } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

interface LocateButtonProps {
  /** Shows only the icon. */
  isSmall: boolean;
  isLocating: boolean;
  onPress: () => void;
}

export const LocateButton = ({ isSmall, isLocating, onPress }: LocateButtonProps) => (
  <Button
    accessibilityLabel="Lấy vị trí hiện tại"
    buttonColor={AppColors.black}
    buttonStyle={isSmall ? styles.small : styles.large}
    iconName="ic_get_location"
    iconStyle={styles.icon}
    loading={isLocating}
    onPress={onPress}
    title={isSmall ? undefined : 'Lấy vị trí hiện tại'}
    titleStyle={styles.title}
  />
);

const styles = StyleSheet.create({
  large: { alignSelf: 'center', marginTop: AppSpaces.S8 },
  small: { alignSelf: 'flex-end', marginRight: AppSpaces.S16, marginTop: AppSpaces.S8, width: AppSpaces.S48 },
  icon: { tintColor: AppColors.white },
  title: { color: AppColors.white },
});
