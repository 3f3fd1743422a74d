import { useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ImagesPNG } from '@/assets/ImagesPNG';
import { CommonHeader, EmptyList } from '@/components/CommonComponents';
import { passSellerGate } from '@/flows/gates/passSellerGate';
import { AppColors } from '@/theme/colors';
import { InfoAlert } from '@/utils/functional/alerts';

const contents: Record<string, { header: string; title: string; message: string; image: number }> = {
  Community: {
    header: 'Cộng đồng',
    title: 'Cộng đồng sắp có',
    message: 'Nơi bạn hỏi đáp, chia sẻ và làm quen với hàng xóm.',
    image: ImagesPNG.empty_group,
  },
  InboxTab: {
    header: 'Tin nhắn',
    title: 'Tin nhắn sắp có',
    message: 'Nơi bạn trò chuyện với người mua và người bán.',
    image: ImagesPNG.emptyComment,
  },
  CarouselTab: {
    header: 'Quản lý',
    title: 'Quản lý mặt hàng sắp có',
    message: 'Nơi bạn theo dõi những món đồ mình đăng bán.',
    image: ImagesPNG.onboarding_nopost,
  },
};

const alertPostingComingSoon = () =>
  InfoAlert('Đăng bán sắp có', 'Chức năng đăng bán đang được hoàn thiện. Cảm ơn bạn đã chờ nhé!');

const post = () => passSellerGate(alertPostingComingSoon);

/** Placeholder for a tab that isn't implemented yet. */
export function ComingSoonTab() {
  const { top } = useSafeAreaInsets();
  const { name } = useRoute();
  const { header, title, message, image } = contents[name]!;
  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <CommonHeader isNoLeft isShadow title={header} />
      <EmptyList
        title={title}
        message={message}
        emptyImage={image}
        buttonText="Đăng bán"
        onPress={name === 'CarouselTab' ? post : undefined}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: AppColors.white } });
