import { StyleSheet, View } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Row, Text } from '@/components/DesignKit';
import { useSubmit } from '@/hooks/requests/useSubmit';
import type { SavedKeyword } from '@/services/keywords/keywordApis';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

interface KeywordSavedItemProps {
  saved: SavedKeyword;
  onRemove: (id: number) => Promise<void>;
}

export function KeywordSavedItem({ saved: { id, keyword, locationName }, onRemove }: KeywordSavedItemProps) {
  const { submit, submitting } = useSubmit(onRemove);
  return (
    <Row style={styles.row}>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.keyword}>
          {keyword}
        </Text>
        {!!locationName && <Text style={styles.place}>{locationName}</Text>}
      </View>
      <TouchableDebounce
        accessibilityLabel={`Bỏ thông báo ${keyword}`}
        loading={submitting}
        loadingProps={{ color: AppTheme.colors.primary }}
        style={styles.button}
        onPress={() => submit(id)}
      >
        <Text style={styles.buttonTitle}>Bỏ thông báo</Text>
      </TouchableDebounce>
    </Row>
  );
}

const styles = StyleSheet.create({
  row: { borderTopColor: AppColors.tertiary_grey_3, borderTopWidth: 1, gap: AppSpaces.S16, padding: AppSpaces.S16 },
  texts: { flex: 1 },
  keyword: { fontWeight: '700' },
  place: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
  button: {
    alignItems: 'center',
    backgroundColor: AppColors.tertiary_grey_3,
    borderRadius: AppSpaces.S16,
    height: AppSpaces.S32,
    justifyContent: 'center',
    width: 116,
  },
  buttonTitle: { fontSize: FSize.S12, fontWeight: '600' },
});
