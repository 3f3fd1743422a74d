/*
 * Draws the carousel in the upper part of the screen and, in a panel below, the active slide's
 * texts, the dots and the start button. The slide list comes from useIntroSlides, and useCarousel
 * turns scrolling into a page number that grows without limit. Page modulo list length gives the
 * active slide, which picks the texts, the dot and the animation that plays. A press on a dot goes
 * back through showPage, so the scroll position remains the one source of the page.
 */
import { useEffect, useState } from 'react';
import { Animated, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Button, Text } from '@/components/DesignKit';
import { SlateViewer } from '@/components/text/SlateViewer';
import { runAfterInteractions } from '@/platform/interactions/interactions';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';

import { IntroPagination } from './IntroPagination';
import { IntroSlideItem } from './IntroSlideItem';
import { useCarousel } from './useCarousel';
import { useIntroSlides } from './useIntroSlides';

const next = () => NavigationServices.navigate('OnboardPermissions');

/** The intro carousel, the first screen for a new user. */
export function Intro() {
  const slides = useIntroSlides();
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const [interval, changeInterval] = useState(5000);
  // A single slide gets no interval, so it doesn't advance.
  const { page, opacity, showPage, scrollProps } = useCarousel(width, slides.length > 1 ? interval : undefined);
  const hasSettled = useHasSettled();

  // With 4 slides, page 5 shows slide 1. The page is kept when a fetched list replaces the stored
  // one, and the modulo keeps the index within the new length. The list must not be empty, which
  // useIntroSlides ensures.
  const activeSlide = page % slides.length;
  const { title, des, delayTime } = slides[activeSlide]!;
  // A slide without its own delay keeps the previous one.
  if (typeof delayTime === 'number' && delayTime > 0 && delayTime !== interval) {
    // Setting state during render makes React render again at once with the new value. The
    // comparison with interval in the condition is what ends this, as the second pass finds both
    // equal.
    changeInterval(delayTime);
  }

  // The larger value clears Android's bar with three buttons.
  const bottomRoom = bottom && Math.max(AppSpaces.S24, bottom - AppSpaces.S12);
  const panelHeight = AppSpaces.S240 + bottomRoom;
  // Keeps the square image within both the screen's width and the height left above the panel.
  const imageSize = Math.min(width, height - top - panelHeight);
  // The slides repeat without end. The pages before and after the current one reach as far as a press on a dot can go.
  const firstPage = Math.max(0, page - slides.length + 1);
  // With 4 slides, page 0 gives pages 0 to 3, and page 5 gives 2 to 8. The content's left padding
  // of firstPage * width stands in for the pages left out before these, so page n still starts at
  // n * width, as useCarousel expects.
  const pages = Array.from({ length: page + slides.length - firstPage }, (_, offset) => firstPage + offset);

  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <Animated.ScrollView
        {...scrollProps}
        contentContainerStyle={[styles.pages, { paddingLeft: firstPage * width }]}
        style={styles.carousel}
      >
        {pages.map(index => {
          const item = slides[index % slides.length]!;
          // Other pages are rendered as empty views of full width, which holds their place in the
          // row without loading an image or animation.
          const isNear = index === page || (hasSettled && Math.abs(index - page) === 1);
          return (
            <View key={index} style={[styles.page, { width }]}>
              {isNear && (
                <IntroSlideItem
                  key={item.imageJson}
                  info={{ item, index }}
                  listDataLength={slides.length}
                  indexActive={activeSlide}
                  imageWidth={imageSize}
                  imageHeight={imageSize}
                />
              )}
            </View>
          );
        })}
      </Animated.ScrollView>
      <View style={[styles.panel, { height: panelHeight, paddingBottom: AppSpaces.S16 + bottomRoom }]}>
        <Animated.View style={[styles.texts, { opacity }]}>
          <ScrollView key={activeSlide} alwaysBounceVertical={false}>
            {!!title && <SlateViewer document={title} />}
            <Text style={styles.description}>{des}</Text>
          </ScrollView>
        </Animated.View>
        <View style={styles.footer}>
          <IntroPagination
            introList={slides}
            activeSlide={activeSlide}
            onPress={slide => showPage(page - activeSlide + slide)}
          />
          <Button
            title="Bắt đầu sử dụng"
            iconName="arrow_forward"
            iconIsRight
            titleStyle={styles.startTitle}
            onPress={next}
          />
        </View>
      </View>
    </View>
  );
}

/** Defers the neighbouring slides, since only the first is needed at launch. */
function useHasSettled(): boolean {
  const [hasSettled, setSettled] = useState(false);
  // The effect returns the cancel function, so leaving the screen early doesn't set state
  // afterwards.
  useEffect(() => runAfterInteractions(() => setSettled(true)), []);
  return hasSettled;
}

/**
 * The pages form a row, so alignItems centres them vertically in the carousel, whereas on a single
 * page it centres the image horizontally.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.secondary_yellow },
  carousel: { flex: 1 },
  pages: { alignItems: 'center' },
  page: { alignItems: 'center' },
  startTitle: { marginLeft: 0, marginRight: AppSpaces.S8 },
  panel: {
    backgroundColor: AppColors.white,
    borderTopRightRadius: AppSpaces.S70,
    padding: AppSpaces.S16,
  },
  texts: { flex: 1 },
  description: { color: AppColors.tertiary_grey, fontSize: FSize.S12, marginTop: AppSpaces.S8 },
  footer: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between', paddingTop: AppSpaces.S8 },
});
