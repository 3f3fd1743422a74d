import type { Ref } from 'react';
import { StyleSheet, type TextInput, useWindowDimensions, View } from 'react-native';

import { Button, Icon, InputRounded, Row } from '@/components/DesignKit';
import { useBackButton } from '@/hooks/navigation/useBackButton';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

interface LocaleSearchBarProps {
  ref: Ref<TextInput>;
  value: string;
  onChangeText: (text: string) => void;
  isSearching: boolean;
  onSearch: () => void;
  onLeave: () => void;
}

export function LocaleSearchBar({ ref, value, onChangeText, isSearching, onSearch, onLeave }: LocaleSearchBarProps) {
  // On a small phone the full placeholder doesn't fit beside the button.
  const isNarrow = useWindowDimensions().width < 360;
  return (
    <Row style={styles.bar}>
      <View style={[styles.field, !isSearching && styles.floating]}>
        <InputRounded
          autoCorrect={false}
          onChangeText={onChangeText}
          onFocus={onSearch}
          placeholder="Hãy chọn quận/huyện bạn ở?"
          ref={ref}
          returnKeyType="search"
          style={[styles.input, isNarrow && isSearching && styles.narrow]}
          value={value}
        />
        <View style={styles.icon}>
          <Icon color={AppColors.primary_green} icon="place" />
        </View>
      </View>
      {isSearching && <LeaveButton onLeave={onLeave} />}
    </Row>
  );
}

function LeaveButton({ onLeave }: Pick<LocaleSearchBarProps, 'onLeave'>) {
  useBackButton(onLeave);
  return <Button buttonStyle={styles.leave} onPress={onLeave} title="Thoát" type="clear" />;
}

const styles = StyleSheet.create({
  bar: { paddingHorizontal: AppSpaces.S16, paddingVertical: AppSpaces.S8 },
  field: { borderRadius: AppSpaces.S24, flex: 1 },
  floating: { boxShadow: '0 4px 16px rgba(0, 0, 0, 0.16)' },
  input: { backgroundColor: AppColors.white, borderColor: AppColors.tertiary_grey_3, paddingLeft: AppSpaces.S48 },
  narrow: { fontSize: FSize.S12, paddingLeft: AppSpaces.S40, paddingRight: 0 },
  icon: {
    bottom: 0,
    justifyContent: 'center',
    left: AppSpaces.S14,
    pointerEvents: 'none',
    position: 'absolute',
    top: 0,
  },
  leave: { marginRight: -AppSpaces.S16 },
});
