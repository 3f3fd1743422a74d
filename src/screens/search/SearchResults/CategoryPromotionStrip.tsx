/*
 * Shows a category's promotion events as a horizontal row of picture tiles. The events come from
 * the store, are narrowed to the category by a hook, and a pressed tile hands its payload to the
 * promotion flow.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import { FadeInView, TouchableDebounce } from '@/components/CommonComponents';
import { Thumbnail } from '@/components/DesignKit';
import { ScrollRow } from '@/components/layout/ScrollRow';
import { handlePromotionPayload } from '@/flows/promotion/handlePromotionPayload';
import { useCategoryEvents } from '@/hooks/product/useCategoryEvents';
import { categoryEventsSelector } from '@/state/selectors';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

/**
 * The tiles have a fixed size; 'contain' fits the whole picture into it, and the white background
 * fills what is left over.
 */
const TILE_WIDTH_PX = 292;
const TILE_HEIGHT_PX = 96;

export const CategoryPromotionStrip = memo(function CategoryPromotionStrip({ cateId }: { cateId: number }) {
  const allEvents = useSelector(categoryEventsSelector.selector, categoryEventsSelector.equalityFn);
  const events = useCategoryEvents(allEvents, cateId);
  // Returning nothing, rather than an empty row, also leaves out the strip's top margin.
  if (!events.length) {
    return null;
  }
  // A tile without a payload is shown but disabled. Pictures have no text to read out, so the
  // label gives the position, counted from one: the second of three is 'Sự kiện 2 trên 3'.
  return (
    <ScrollRow style={styles.strip} contentContainerStyle={styles.tiles}>
      {events.map(({ id, cover, payload }, index) => (
        <TouchableDebounce
          key={id}
          accessibilityLabel={`Sự kiện ${index + 1} trên ${events.length}`}
          disabled={!payload}
          onPress={() => payload && handlePromotionPayload(payload)}
        >
          <FadeInView>
            <Thumbnail
              source={{ uri: cover }}
              width={TILE_WIDTH_PX}
              height={TILE_HEIGHT_PX}
              resizeMode="contain"
              style={styles.picture}
            />
          </FadeInView>
        </TouchableDebounce>
      ))}
    </ScrollRow>
  );
});

const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 0, marginTop: AppSpaces.S8 },
  tiles: { gap: AppSpaces.S8, paddingHorizontal: AppSpaces.S16 },
  picture: { backgroundColor: AppColors.white },
});
