/*
 * Draws a scrolling row of badges that can be ticked on and off, four to the width of the window.
 * The selection belongs to the parent: a tap only reports the badge, and the new look arrives with
 * the next list of ids. The one piece of state kept here tells whether a picture has finished
 * loading, which decides when the placeholders go.
 */
import { useState } from 'react';
import { Image, type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';

import { iconsPNG } from '@/assets/iconsPNG';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Text, Thumbnail } from '@/components/DesignKit';
import { ScrollRow } from '@/components/layout/ScrollRow';
import type { ListBadgeSellerRatingBuyerModel } from '@/models/products';
import { AppTheme } from '@/theme/colors';
import { scaleWidth } from '@/theme/scaling';
import { AppSpaces, FSize } from '@/theme/sizes';

interface BadgeRatingListProps {
  listBadge: ListBadgeSellerRatingBuyerModel[];
  listIdBadgeRatingSelected: number[];
  /**
   * `isChosen` is the state before the tap, so true asks the parent to remove the badge and false
   * to add it.
   */
  onSelectedBadgeRating: (badge: ListBadgeSellerRatingBuyerModel, isChosen: boolean) => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * Shared with the loading skeleton, so that its circles match the real badges.
 */
export const BADGE_SIZE_PX = scaleWidth(64);

export function BadgeRatingList({
  listBadge,
  listIdBadgeRatingSelected,
  onSelectedBadgeRating,
  style,
}: BadgeRatingListProps) {
  // Read from the hook so that the cells follow a change of the window's size; a width of 360
  // gives cells of 90.
  const { width } = useWindowDimensions();
  // One flag for the whole row: the first picture to report its end removes the placeholder from
  // every badge. It is never reset, so the placeholder doesn't come back when a tap swaps the
  // normal picture for the selected one.
  const [hasPicture, setHasPicture] = useState(false);

  return (
    <ScrollRow keyboardShouldPersistTaps="always" style={style}>
      {listBadge.map((badge, index) => {
        const isChosen = listIdBadgeRatingSelected.includes(badge.id);
        return (
          <TouchableDebounce
            key={index}
            accessibilityRole="checkbox"
            aria-checked={isChosen}
            style={[styles.cell, { width: width / 4 }]}
            onPress={() => onSelectedBadgeRating(badge, isChosen)}
          >
            <View>
              <Thumbnail
                source={{ uri: isChosen ? badge.imgSelected : badge.imgNormal }}
                style={styles.picture}
                onLoadEnd={() => setHasPicture(true)}
              />
              {!hasPicture && <Image source={iconsPNG.morvaniPlaceHolder} style={[styles.picture, styles.cover]} />}
            </View>
            <Text numberOfLines={2} style={[styles.name, isChosen && styles.chosenName]}>
              {badge.name}
            </Text>
          </TouchableDebounce>
        );
      })}
    </ScrollRow>
  );
}

/**
 * The cover is positioned absolutely so that it lies over the picture instead of adding to the
 * cell's height.
 */
const styles = StyleSheet.create({
  cell: { alignItems: 'center', gap: AppSpaces.S4, paddingHorizontal: AppSpaces.S4, paddingTop: AppSpaces.S8 },
  picture: { borderRadius: BADGE_SIZE_PX / 2, height: BADGE_SIZE_PX, width: BADGE_SIZE_PX },
  cover: { position: 'absolute' },
  name: { color: AppTheme.colors.tertiary, fontSize: FSize.S12, textAlign: 'center' },
  chosenName: { color: AppTheme.colors.secondary },
});
