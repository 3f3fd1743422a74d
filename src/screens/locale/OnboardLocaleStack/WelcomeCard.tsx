import { Image, StyleSheet, View } from 'react-native';

import { ImagesPNG } from '@/assets/ImagesPNG';
import { FadeInView } from '@/components/CommonComponents';
import { Button, Text } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

interface WelcomeCardProps {
  onLocate: () => void;
  onShowList: () => void;
}

export const WelcomeCard = ({ onLocate, onShowList }: WelcomeCardProps) => (
  <View style={styles.screen}>
    <FadeInView style={styles.card}>
      <Image resizeMode="contain" source={ImagesPNG.onboard_location} style={styles.image} />
      <Text accessibilityRole="header" style={styles.title}>
        Bạn ở quận/huyện nào?
      </Text>
      <Text style={styles.text}>Bạn cần chọn quận/huyện của mình để tham gia mua bán lân cận.</Text>
      <Button buttonStyle={styles.button} onPress={onLocate} title="Lấy vị trí hiện tại" />
      <Button buttonStyle={styles.button} onPress={onShowList} title="Xem danh sách quận/huyện" type="clear" />
    </FadeInView>
  </View>
);

const styles = StyleSheet.create({
  screen: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    padding: AppSpaces.S16,
    pointerEvents: 'box-none',
  },
  card: {
    alignItems: 'center',
    backgroundColor: AppColors.white,
    borderRadius: AppSpaces.S24,
    boxShadow: '0 8px 32px rgba(0, 0, 0, 0.16)',
    maxWidth: AppSpaces.S360,
    padding: AppSpaces.S24,
    paddingBottom: AppSpaces.S12,
    width: '100%',
  },
  image: { height: 160, width: 220 },
  title: { fontSize: FSize.S18, fontWeight: '700', marginTop: AppSpaces.S16, textAlign: 'center' },
  text: { marginBottom: AppSpaces.S24, marginTop: AppSpaces.S8, textAlign: 'center' },
  button: { alignSelf: 'stretch', paddingHorizontal: 0 },
});
