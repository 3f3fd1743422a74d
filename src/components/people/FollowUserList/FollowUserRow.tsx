import { memo } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Icon } from '@/components/media/Icon';
import { Avatar } from '@/components/people/Avatar';
import { Text } from '@/components/text/Text';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

interface FollowUserRowProps<Row> {
  row: Row;
  buttonText: string;
  buttonStyle: StyleProp<ViewStyle>;
  textColor: ColorValue;
  loading?: boolean;
  onButtonPress: (row: Row) => void;
  onPress?: (row: Row) => void;
  onMorePress?: (row: Row) => void;
}

interface Person {
  fullname?: string;
  avatar?: string;
  areaText?: string;
}

function Row<Item extends Person>({
  row,
  buttonText,
  buttonStyle,
  textColor,
  loading,
  onButtonPress,
  onPress,
  onMorePress,
}: FollowUserRowProps<Item>) {
  const { fullname = '', avatar, areaText } = row;
  return (
    <View style={styles.row}>
      <TouchableDebounce activeOpacity={1} style={styles.person} onPress={onPress && (() => onPress(row))}>
        <Avatar source={{ uri: avatar }} size="large" />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={styles.name}>
            {fullname}
          </Text>
          {!!areaText && (
            <Text numberOfLines={2} style={styles.area}>
              {areaText}
            </Text>
          )}
        </View>
      </TouchableDebounce>
      <TouchableDebounce
        accessibilityLabel={`${buttonText} ${fullname}`}
        hitSlop={HitSlop}
        loading={loading}
        loadingProps={spinner}
        style={[styles.button, buttonStyle]}
        onPress={() => onButtonPress(row)}
      >
        <Text style={[styles.buttonText, { color: textColor }]}>{buttonText}</Text>
      </TouchableDebounce>
      {onMorePress && (
        <TouchableDebounce
          accessibilityLabel={`Hành động với ${fullname}`}
          hitSlop={HitSlop}
          style={styles.more}
          onPress={() => onMorePress(row)}
        >
          <Icon icon="moreHorizontalIcon" color={AppTheme.colors.secondary} />
        </TouchableDebounce>
      )}
    </View>
  );
}

export const FollowUserRow = memo(Row) as typeof Row;

const spinner = { color: AppTheme.colors.secondary };

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row' },
  person: { alignItems: 'center', flex: 1, flexDirection: 'row', gap: AppSpaces.S12, paddingVertical: AppSpaces.S8 },
  texts: { flex: 1, gap: AppSpaces.S2, paddingRight: AppSpaces.S8 },
  name: { fontSize: FSize.S14, fontWeight: '700' },
  area: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
  button: {
    alignItems: 'center',
    borderRadius: AppSpaces.S16,
    height: AppSpaces.S32,
    justifyContent: 'center',
    paddingHorizontal: AppSpaces.S16,
  },
  buttonText: { fontSize: FSize.S12, fontWeight: '600' },
  more: { marginLeft: AppSpaces.S10 },
});
