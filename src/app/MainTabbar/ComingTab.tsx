/*
 * Gives several tabs one shared placeholder, whose texts and picture depend on the route name it
 * is mounted under. On CarouselTab it also passes a press handler, which runs the account check
 * first and then announces that posting is still to come.
 */
import { useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ImagesPNG } from '@/assets/ImagesPNG';
import { EmptyList, Header } from '@/components/CommonComponents';
import { isNotGuestAccount } from '@/services/signIn/isNotGuestAccount';
import { AppColors } from '@/theme/colors';
import { InfoAlert } from '@/utils/functional/alerts';
import { NavigationServices } from '@/utils/NavigationServices';

/**
 * The keys are route names. A tab that uses ComingTab needs an entry here, because the lookup
 * below is destructured at once and would throw for an unknown name.
 */
const contents: Record<string, { header: string; title: string; message: string; picture: number }> = {
  Community: {
    header: 'Cộng đồng',
    title: 'Cộng đồng sắp có',
    message: 'Nơi bạn hỏi đáp, chia sẻ và làm quen với hàng xóm.',
    picture: ImagesPNG.empty_group,
  },
  InboxTab: {
    header: 'Tin nhắn',
    title: 'Tin nhắn sắp có',
    message: 'Nơi bạn trò chuyện với người mua và người bán.',
    picture: ImagesPNG.emptyComment,
  },
  CarouselTab: {
    header: 'Quản lý',
    title: 'Quản lý mặt hàng sắp có',
    message: 'Nơi bạn theo dõi những món đồ mình đăng bán.',
    picture: ImagesPNG.onboarding_nopost,
  },
};

/**
 * In milliseconds.
 */
const CLOSING = 350;

const tellPostingIsToCome = () =>
  InfoAlert('Đăng bán sắp có', 'Chức năng đăng bán đang được hoàn thiện. Cảm ơn bạn đã chờ nhé!');

/** As the real list will: who wants to sell is asked to sign in first, but may do without. */
const post = () =>
  isNotGuestAccount(
    (_, skipped) => {
      // Whoever skips is still on the sign-in screen, so that is left first and the alert follows
      // 350 ms later, when the way back is over. Otherwise there is nothing to close and the alert
      // comes at once.
      if (skipped) {
        NavigationServices.goBack();
        setTimeout(tellPostingIsToCome, CLOSING);
      } else {
        tellPostingIsToCome();
      }
    },
    false,
    true,
  );

/** Stands in for a tab whose screen is still to come. */
export function ComingTab() {
  const { top } = useSafeAreaInsets();
  const { name } = useRoute();
  const { header, title, message, picture } = contents[name]!;
  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <Header isNoLeft isShadow title={header} />
      <EmptyList
        title={title}
        message={message}
        emptyImage={picture}
        buttonText="Đăng bán"
        onPress={name === 'CarouselTab' ? post : undefined}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: AppColors.white } });
