/*
 * Shows the selling rules as full-width pages in a horizontal pager, with a row of numbered steps
 * and one button below. The scroll offset decides which page is current: the button, the steps and
 * a mouse drag only scroll the pager, and its scroll handler then updates the page state. That
 * state sets the button's title and action and the highlighted step. Both ways of closing go
 * through one function, which logs an event and leaves.
 */
import { useRef, useState } from 'react';
import { Image, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { iconsPNG } from '@/assets/iconsPNG';
import { Header as CommonHeader } from '@/components/CommonComponents';
import { Button, SeparatorLine, Text } from '@/components/DesignKit';
import { closeHeaderButton } from '@/components/headers/closeHeaderButton';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useMouseDrag } from '@/platform/mouseDrag/useMouseDrag';
import { AppColors, AppTheme } from '@/theme/colors';
import { scaleHeight } from '@/theme/scaling';
import { AppSpaces, FSize } from '@/theme/sizes';
import { logEvent } from '@/utils/analytics';

import { ORANGE, StepIndicator } from './StepIndicator';

/**
 * The array order is the page order, and its length sets the number of steps and the last page.
 * Each rule text also serves as the React key, so two pages must not share one. A page without a
 * caption renders none.
 */
const PAGES = [
  {
    picture: iconsPNG.rule_01,
    height: 320,
    rule: 'Không bán vũ khí, thuốc, thuốc lá, rượu bia',
    caption: 'Và các sản phẩm không được phép \n mua bán theo quy định của Nhà nước.',
  },
  { picture: iconsPNG.rule_02, height: 323, rule: 'Chụp ảnh thật của mặt hàng' },
  {
    picture: iconsPNG.rule_03,
    height: 323,
    rule: 'Trò chuyện với người mua',
    caption: 'Người mua sẽ liên hệ trực tiếp với bạn \nthông qua ứng dụng Morvani.',
  },
  { picture: iconsPNG.rule_04, height: 284, rule: 'Gặp nhau để giao hàng và nhận tiền' },
];

/** The rules for selling, page by page. Agreeing only closes the screen. */
export function PostRules() {
  // One width sizes the pages, computes scroll targets and turns offsets back into an index. If
  // these used different widths, the rounding could pick the wrong page.
  const { width } = useWindowDimensions();
  const leave = useLeave();
  const pager = useRef<ScrollView>(null);
  const [page, setPage] = useState(0);
  // With four pages the last index is 3. The comparison also holds for 4, which rounding can give
  // when the pager is pulled past its end.
  const isLast = page >= PAGES.length - 1;

  // Page 2 at a width of 390 scrolls to x = 780. The page state isn't set here, because the scroll
  // events of the animation do that.
  const show = (index: number) => pager.current?.scrollTo({ x: index * width, animated: true });
  // A released drag settles on the nearest page: an offset of 500 at a width of 390 rounds to page
  // 1.
  useMouseDrag(pager, { onHold() {}, onRelease: offset => show(Math.round(offset / width)) });

  const close = (event: string) => {
    logEvent({ name: event });
    leave();
  };
  const closeButton = closeHeaderButton(() => close('click_close_posting_rules'));

  // A step responds only up to one page ahead: on page 0, steps 0 and 1 scroll, while 2 and 3 do
  // nothing.
  return (
    <SafeAreaView style={styles.screen}>
      <CommonHeader isNoLeft right={[closeButton]} styleContainer={styles.header} />
      <Text accessibilityRole="header" style={styles.title}>
        Quy định đăng bán của Morvani.
      </Text>
      <SeparatorLine color="#e7e6e5" style={styles.line} />
      <ScrollView
        ref={pager}
        horizontal
        pagingEnabled
        scrollEventThrottle={32}
        showsHorizontalScrollIndicator={false}
        onScroll={({ nativeEvent }) => setPage(Math.round(nativeEvent.contentOffset.x / width))}
      >
        {PAGES.map(({ picture, height, rule, caption }) => (
          <View key={rule} style={[styles.page, { width }]}>
            <Text style={styles.rule}>{rule}</Text>
            <Image resizeMode="contain" source={picture} style={[styles.picture, { height: scaleHeight(height) }]} />
            {caption && <Text style={styles.caption}>{caption}</Text>}
          </View>
        ))}
      </ScrollView>
      <StepIndicator count={PAGES.length} current={page} onPress={step => step <= page + 1 && show(step)} />
      <Button
        title={isLast ? 'Tôi đã đọc và đồng ý' : 'Tiếp tục'}
        buttonColor={AppTheme.colors.secondary}
        buttonStyle={styles.button}
        height={AppSpaces.S40}
        titleStyle={styles.buttonTitle}
        onPress={() => (isLast ? close('click_agree_post_rules') : show(page + 1))}
      />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white, flex: 1 },
  header: { height: AppSpaces.S40 },
  title: { color: AppTheme.colors.black, fontSize: FSize.S32, fontWeight: '700', marginHorizontal: AppSpaces.S16 },
  line: { marginHorizontal: AppSpaces.S16, marginTop: AppSpaces.S16 },
  // The browser wraps each page, and would let it grow past the pager.
  page: { flexGrow: 1, gap: AppSpaces.S8, justifyContent: 'center', maxHeight: '100%', padding: AppSpaces.S16 },
  rule: { fontSize: FSize.S16, fontWeight: '700', textAlign: 'center' },
  picture: { flexShrink: 1, width: '100%' },
  caption: { color: ORANGE, fontSize: FSize.S12, fontWeight: '700', textAlign: 'center' },
  button: { margin: AppSpaces.S16, marginTop: AppSpaces.S24 },
  buttonTitle: { color: AppColors.white, fontWeight: '700' },
});
