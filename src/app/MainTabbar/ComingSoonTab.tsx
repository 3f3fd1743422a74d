import { useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ImagesPNG } from '@/assets/ImagesPNG';
import { CommonHeader, EmptyList } from '@/components/CommonComponents';
import type { EmptyListProps } from '@/components/feedback/EmptyList';
import { usePostGate } from '@/components/posting/usePostGate';
import { useStartPost } from '@/components/posting/useStartPost';
import { AppColors } from '@/theme/colors';

const contents: Record<string, { header: string; title: string; message: string; emptyImage: number }> = {
  Community: {
    header: 'Cộng đồng',
    title: 'Cộng đồng sắp có',
    message: 'Nơi bạn hỏi đáp, chia sẻ và làm quen với hàng xóm.',
    emptyImage: ImagesPNG.empty_group,
  },
  CarouselTab: {
    header: 'Quản lý',
    title: 'Quản lý mặt hàng sắp có',
    message: 'Nơi bạn theo dõi những món đồ mình đăng bán.',
    emptyImage: ImagesPNG.onboarding_nopost,
  },
};

/** Placeholder for a tab that isn't implemented yet. */
export function ComingSoonTab() {
  const { top } = useSafeAreaInsets();
  const { name } = useRoute();
  const { header, ...notice } = contents[name]!;
  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <CommonHeader isNoLeft isShadow title={header} />
      {name === 'CarouselTab' ? <InvitationToPost {...notice} /> : <EmptyList {...notice} />}
    </View>
  );
}

function InvitationToPost(notice: EmptyListProps) {
  const { startPost, draftSheet } = useStartPost();
  const { press, verificationSheet } = usePostGate(startPost);
  return (
    <>
      <EmptyList {...notice} buttonText="Đăng bán" onPress={press} />
      {verificationSheet}
      {draftSheet}
    </>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: AppColors.white } });
