/*
 * Shows event images as an autoplaying carousel with a row of dots, one for each event. The
 * carousel reports the slide it snapped to, and that index picks the highlighted dot. A tap runs
 * the event's promotion payload first and then tells the parent through onClick.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Text, Thumbnail } from '@/components/DesignKit';
import { Carousel } from '@/components/lists/Carousel';
import { handlePromotionPayload } from '@/flows/promotion/handlePromotionPayload';
import type { BannerEvent } from '@/models/Promotion';
import { AppColors } from '@/theme/colors';
import { Dimens } from '@/theme/scaling';
import { AppSpaces, FSize } from '@/theme/sizes';

interface HotEventsCarouselProps {
  hotEventItems: BannerEvent[];
  /** Hides the title and overlays the dots on the images. */
  onlyImage: boolean;
  /** Called after a tap on an event that has a payload. */
  onClick?: (event: BannerEvent) => void;
}

const EVENT_WIDTH_PX = Dimens.width - 2 * AppSpaces.S16;
/**
 * Keeps the proportions 382 by 140 at any screen width. A screen 390 wide with margins of 16 gives
 * an image width of 358 and a height of 131.2, rounded to 131.
 */
export const EVENT_HEIGHT_PX = Math.round((EVENT_WIDTH_PX * 140) / 382);
const AUTOPLAY_INTERVAL_MS = 4000;

export function HotEventsCarousel({ hotEventItems, onlyImage, onClick }: HotEventsCarouselProps) {
  const [snapped, setSnapped] = useState(0);
  // The list can shrink under a stored index: with 2 snapped and one event left, this gives 0, so
  // a dot stays highlighted. An empty list gives -1, which matches no dot.
  const active = Math.min(snapped, hotEventItems.length - 1);

  // Events without a payload are disabled as buttons as well, so neither the handler nor onClick
  // runs for them.
  const open = (event: BannerEvent) => {
    if (event.payload) {
      handlePromotionPayload(event.payload);
      onClick?.(event);
    }
  };

  // A step is the full screen width because each slide is the image plus S16 of padding on both
  // sides.
  return (
    <View>
      {!onlyImage && <HotEventsTitle title="Sự kiện nóng hổi hôm nay" />}
      <Carousel step={Dimens.width} interval={AUTOPLAY_INTERVAL_MS} onSnap={setSnapped}>
        {hotEventItems.map((event, index) => (
          <View key={event.id} style={styles.slide}>
            <TouchableDebounce
              accessibilityLabel={`Sự kiện ${index + 1} trên ${hotEventItems.length}`}
              activeOpacity={0.8}
              disabled={!event.payload}
              onPress={() => open(event)}
              style={styles.event}
            >
              <Thumbnail
                source={{ uri: event.cover }}
                width={EVENT_WIDTH_PX}
                height={EVENT_HEIGHT_PX}
                borderRadius={AppSpaces.S16}
                transition={150}
              />
            </TouchableDebounce>
          </View>
        ))}
      </Carousel>
      <View style={[styles.dots, onlyImage ? styles.dotsOver : styles.dotsUnder]}>
        {hotEventItems.map(({ id }, index) => (
          <View key={id} style={[styles.dot, index === active && styles.activeDot]} />
        ))}
      </View>
    </View>
  );
}

const HotEventsTitle = ({ title }: { title: string }) => (
  <Text accessibilityRole="header" style={styles.title}>
    {title}
  </Text>
);

/**
 * The dots ignore touches, so a tap on them in the overlay layout reaches the image beneath.
 * There, the right offset is twice S16: once for the slide's padding and once to sit inside the
 * image.
 */
const styles = StyleSheet.create({
  title: { fontSize: FSize.S14, fontWeight: 'bold', marginLeft: AppSpaces.S16, marginVertical: AppSpaces.S16 },
  slide: { paddingHorizontal: AppSpaces.S16 },
  event: { backgroundColor: AppColors.tertiary_grey_3, borderRadius: AppSpaces.S16 },
  dots: { flexDirection: 'row', pointerEvents: 'none' },
  dotsOver: { bottom: AppSpaces.S12, position: 'absolute', right: 2 * AppSpaces.S16 },
  dotsUnder: { alignSelf: 'center', marginTop: AppSpaces.S8 },
  dot: {
    backgroundColor: AppColors.black,
    borderRadius: AppSpaces.S2,
    height: AppSpaces.S4,
    marginHorizontal: AppSpaces.S4,
    width: AppSpaces.S4,
  },
  activeDot: { backgroundColor: AppColors.primary_green },
});
