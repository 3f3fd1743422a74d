/*
 * Shows a static notice in place of a board: a large picture and, below it, a green bar with a
 * message and a button. It keeps no state and loads nothing. The bar and the button share the
 * handler openStoreTOLVO, so a tap beside the button has the same effect as one on it.
 */
import { Image, ScrollView, StyleSheet, View } from 'react-native';

import { ImagesPNG } from '@/assets/ImagesPNG';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Button, Icon, Text } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { openStoreTOLVO } from '@/utils/functional/externalApps';

/** Tells that anonymous posting has moved to the sister app. */
export const BulletinBoard = () => (
  <ScrollView style={styles.page}>
    <View style={styles.picture}>
      <Image resizeMode="contain" source={ImagesPNG.force_update} style={styles.image} />
    </View>
    {/* Not accessible itself, because screen readers can't reach a button inside a button. */}
    <TouchableDebounce accessibilityRole={undefined} accessible={false} style={styles.bar} onPress={openStoreTOLVO}>
      <Icon color={AppColors.white} icon="info" />
      <Text style={styles.text}>Chức năng đăng tin ẩn danh đã chuyển sang ứng dụng Tolvo.</Text>
      <Button
        buttonColor={AppColors.white}
        height={40}
        title="Tải ngay"
        titleStyle={styles.buttonTitle}
        onPress={openStoreTOLVO}
      />
    </TouchableDebounce>
  </ScrollView>
);

/**
 * The picture keeps its height of S360 on a narrow screen while maxWidth limits its width; the
 * contain mode then scales it without cropping. In the bar, flex lets the message wrap between the
 * icon and the button, and minHeight lets the bar grow with it.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: AppColors.tertiary_grey_3 },
  picture: { alignItems: 'center', height: AppSpaces.S360, justifyContent: 'center' },
  image: { height: AppSpaces.S360, maxWidth: '100%', width: AppSpaces.S360 },
  bar: {
    alignItems: 'center',
    backgroundColor: AppColors.primary_green,
    borderRadius: AppSpaces.S8,
    flexDirection: 'row',
    gap: AppSpaces.S16,
    margin: AppSpaces.S16,
    minHeight: AppSpaces.S40,
    padding: AppSpaces.S8,
  },
  text: { color: AppColors.white, flex: 1 },
  buttonTitle: { color: AppColors.primary_green },
});
