import { StyleSheet, View } from 'react-native';

import { Text } from '@/components/text/Text';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

export interface CardAttributeTagsProps {
  attributes?: string[];
}

/** An item's attributes over the lower part of its picture. */
export function CardAttributeTags({ attributes }: CardAttributeTagsProps) {
  if (!attributes?.length) {
    return null;
  }
  return (
    <View style={styles.tags}>
      {attributes.map((attribute, index) => (
        <View key={index} style={styles.tag}>
          <Text style={styles.text} numberOfLines={1}>
            {attribute}
          </Text>
        </View>
      ))}
    </View>
  );
}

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
