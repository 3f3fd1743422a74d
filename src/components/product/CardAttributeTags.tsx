/*
 * Lays out short white labels in wrapping rows along the bottom edge of whatever contains them.
 */
import { StyleSheet } from 'react-native';

import { RowText } from '@/components/text/Text';
import { StaticView } from '@/platform/styles/staticViews';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

export interface CardAttributeTagsProps {
  attributes?: string[];
}

/** An item's attribute tags, overlaid on the bottom of its image. */
export function CardAttributeTags({ attributes }: CardAttributeTagsProps) {
  // Covers both a missing and an empty list, so no empty overlay is mounted.
  if (!attributes?.length) {
    return null;
  }
  // The index serves as key because attributes are plain strings that may repeat, and the tags
  // hold no state that could end up on the wrong one.
  return (
    <StaticView style={styles.tags}>
      {attributes.map((attribute, index) => (
        <StaticView key={index} style={styles.tag}>
          <RowText style={styles.text} numberOfLines={1}>
            {attribute}
          </RowText>
        </StaticView>
      ))}
    </StaticView>
  );
}

/**
 * Anchored at the bottom, the block grows upwards as tags wrap. Each tag brings its own left and
 * top margin, and the container adds the right one; a tag too long for the row shrinks and its
 * text is cut to one line.
 */
const styles = StyleSheet.create({
  tags: {
    bottom: AppSpaces.S8,
    flexDirection: 'row',
    flexWrap: 'wrap',
    left: 0,
    paddingRight: AppSpaces.S8,
    position: 'absolute',
    right: 0,
  },
  tag: {
    backgroundColor: AppColors.white,
    borderRadius: AppSpaces.S12,
    flexShrink: 1,
    height: 24,
    justifyContent: 'center',
    marginLeft: AppSpaces.S8,
    marginTop: AppSpaces.S8,
    paddingHorizontal: AppSpaces.S8,
  },
  text: { color: AppTheme.colors.secondary, fontSize: FSize.S12, fontWeight: '600' },
});
