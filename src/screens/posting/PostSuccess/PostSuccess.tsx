/*
 * Confirms a finished post and offers to close, post another item or see the seller's own items.
 * Each way out first pops the stack to its bottom screen, and the last two navigate on after a
 * pause. Mounting the screen also schedules the rating prompt.
 */
import { useEffect } from 'react';
import { Image, StyleSheet, Text as Span, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ImagesAsset } from '@/assets/ImagesAsset';
import { Header as CommonHeader } from '@/components/CommonComponents';
import { Button, Text } from '@/components/DesignKit';
import { closeHeaderButton } from '@/components/headers/closeHeaderButton';
import { promptForRating } from '@/flows/posting/promptForRating';
import { startPost } from '@/flows/posting/startPost';
import { useBackButton } from '@/hooks/navigation/useBackButton';
import { useStackNavigation } from '@/hooks/navigation/useStackNavigation';
import { AppColors, AppTheme } from '@/theme/colors';
import { scaleWidth } from '@/theme/scaling';
import { AppSpaces, FSize } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';

const RATING_DELAY_MS = 150;
const POP_ANIMATION_MS = 300;

const { secondary } = AppTheme.colors;

/**
 * Goes through NavigationServices instead of the screen's navigation object, since it runs after
 * the screen has been popped. The nested params pick the tab first and the list inside it second.
 */
const showOwnItems = () =>
  NavigationServices.navigate('MainTabbar', { screen: 'CarouselTab', params: { screen: 'MySellingList' } });

export function PostSuccess() {
  const navigation = useStackNavigation();
  const { top, bottom } = useSafeAreaInsets();
  const close = () => navigation.popToTop();
  // The post form can still lie beneath this screen, so going back a single step would return to a
  // form whose item is already posted.
  useBackButton(close);
  // The arrow function passes the result of promptForRating to React as the effect's cleanup, so
  // that result has to be a function or undefined.
  useEffect(() => promptForRating(RATING_DELAY_MS), []);

  // The timer isn't tied to this screen and still fires once the pop has removed it. The callback
  // therefore must not rely on this component's state; both callers pass module-level functions.
  const closeThen = (next: () => void) => {
    close();
    setTimeout(next, POP_ANIMATION_MS);
  };

  return (
    <View style={[styles.screen, { paddingTop: top + AppSpaces.S8, paddingBottom: bottom + AppSpaces.S16 }]}>
      <CommonHeader isNoLeft right={[closeHeaderButton(close)]} styleContainer={styles.header} />
      <Text accessibilityRole="header" style={styles.title}>
        {'Chúc mừng bạn\nĐăng bài thành công!'}
      </Text>
      <View style={styles.pictureArea}>
        <Image resizeMode="contain" source={ImagesAsset.group_237} style={styles.picture} />
      </View>
      <View style={styles.footer}>
        <Text style={styles.text}>
          Bài đăng của bạn <Span style={styles.bold}>sẽ lên trong vòng 1 phút</Span>. Nếu bài đăng vi phạm điều luật
          đăng bán, Morvani sẽ gỡ xuống bất cứ lúc nào.
        </Text>
        <Button
          buttonColor={secondary}
          title="Đăng mặt hàng khác"
          titleStyle={styles.postTitle}
          onPress={() => closeThen(startPost)}
        />
        <Button
          buttonColor={AppColors.white}
          title="Xem mặt hàng của bạn"
          titleStyle={styles.showTitle}
          onPress={() => closeThen(showOwnItems)}
        />
      </View>
    </View>
  );
}

/**
 * The title's font size and line height go through the same scaling, which keeps their ratio. The
 * picture area takes the height left by the title and footer, so the picture gives way on short
 * screens.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white, flex: 1 },
  header: { height: AppSpaces.S32 },
  title: {
    fontSize: scaleWidth(FSize.S32),
    fontWeight: '700',
    lineHeight: scaleWidth(AppSpaces.S44),
    marginTop: AppSpaces.S8,
    textAlign: 'center',
  },
  pictureArea: { flex: 1, marginVertical: AppSpaces.S16 },
  picture: { height: '100%', width: '100%' },
  footer: { gap: AppSpaces.S8, marginHorizontal: AppSpaces.S24 },
  text: { marginBottom: AppSpaces.S16, textAlign: 'center' },
  bold: { fontWeight: '700' },
  postTitle: { color: AppColors.white },
  showTitle: { color: AppColors.primary_green, fontWeight: '700' },
});
