/*
 * Renders an icon, a line of text and a button in one row; pressing the button navigates to the
 * SaveKey screen. It takes no props and holds no state.
 */
import { StyleSheet, View } from 'react-native';

import { Button, Icon, Text } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';

import { BOTTOM_MARGIN } from '../bottomSpacing';

/** Offers a keyword alert at the end of the feed. */
export function SaveKeywordPrompt() {
  return (
    <View style={styles.box}>
      <Icon icon="campaign" />
      <Text style={styles.text}>{'Tạo từ khoá để nhận thông báo khi có mặt hàng phù hợp. '}</Text>
      <Button
        title="Tạo ngay"
        height="32"
        buttonColor={AppColors.black}
        titleStyle={styles.buttonTitle}
        onPress={() => NavigationServices.navigate('SaveKey')}
      />
    </View>
  );
}

/**
 * The text has flex 1, so it wraps within the width that the icon and the button leave. The bottom
 * margin is the shared BOTTOM_MARGIN, unlike the S16 of the other sides.
 */
const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    backgroundColor: AppColors.tertiary_grey_3,
    borderRadius: AppSpaces.S16,
    flexDirection: 'row',
    gap: AppSpaces.S8,
    marginBottom: BOTTOM_MARGIN,
    marginHorizontal: AppSpaces.S16,
    marginTop: AppSpaces.S16,
    padding: AppSpaces.S16,
  },
  text: { flex: 1, fontSize: FSize.S12 },
  buttonTitle: { color: AppColors.white },
});
