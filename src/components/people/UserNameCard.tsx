import { memo } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Text } from '@/components/text/Text';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { Avatar } from './Avatar';
import { UserRating } from './UserRating';

export interface UserNameCardProps {
  avatar?: string | null;
  name?: string | null;
  /** The line under the name: a string or the user's rating. */
  subContent?: string | { rating?: number; numberOfRate?: number } | null;
  size?: keyof typeof fontSizes;
  /** Called when the avatar or the name is pressed. */
  onIdPress?: () => void;
  nameStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

const fontSizes = { small: FSize.S10, normal: FSize.S12, large: FSize.S14 };

export const UserNameCard = memo(function UserNameCard({
  avatar,
  name,
  subContent,
  size = 'normal',
  onIdPress,
  nameStyle,
  containerStyle,
}: UserNameCardProps) {
  const fontSize = fontSizes[size];
  const press = { disabled: !onIdPress, accessible: !!onIdPress, hitSlop: HitSlop, onPress: onIdPress };
  return (
    <View style={[styles.card, containerStyle]}>
      <TouchableDebounce {...press} accessibilityLabel={onIdPress && 'Ảnh đại diện'}>
        <Avatar source={{ uri: avatar ?? undefined }} size={size} />
      </TouchableDebounce>
      <View style={styles.column}>
        {!!name && (
          <TouchableDebounce {...press} style={styles.line}>
            <Text numberOfLines={1} style={[styles.name, nameStyle, { fontSize }]}>
              {name}
            </Text>
          </TouchableDebounce>
        )}
        {typeof subContent === 'string'
          ? !!subContent && (
              <Text numberOfLines={1} style={[styles.line, styles.subContent, { fontSize }]}>
                {subContent}
              </Text>
            )
          : subContent && (
              <UserRating
                rating={subContent.rating}
                numbersOfRate={subContent.numberOfRate}
                numOfRateStyle={nameStyle}
              />
            )}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  card: { alignItems: 'center', flexDirection: 'row', flexShrink: 1, gap: AppSpaces.S8 },
  column: { flexShrink: 1 },
  line: { alignSelf: 'flex-start', maxWidth: '100%' },
  name: { fontWeight: '700' },
  subContent: { color: AppColors.tertiary_grey },
});
