/*
 * Renders one saved keyword with a button that deletes it on the server. The row stays until the
 * request succeeds, and only then is the parent told to drop it. Failures go to the parent as
 * well, which displays them.
 */
import { StyleSheet, View } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Row, Text } from '@/components/DesignKit';
import { useRequest } from '@/hooks/requests/useRequest';
import type { ApiError } from '@/models/ApiError';
import type { SavedKeyword } from '@/services/keywords/keywordApis';
import { deleteKeywordService } from '@/services/keywords/keywordServices';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { showToastEx } from '@/utils/showToastEx';

/**
 * The parent owns the list: this row never removes itself, it only reports the id or the error.
 */
interface KeywordSavedItemProps {
  saved: SavedKeyword;
  onRemoved: (id: number) => void;
  onFailure: (error: ApiError) => void;
}

export function KeywordSavedItem({ saved, onRemoved, onFailure }: KeywordSavedItemProps) {
  // The location is optional. Turning it into a boolean before rendering matters because an empty
  // string outside a Text element is an error in React Native.
  const { id, keyword, locationName } = saved;
  // While the request is under way, sending puts the button in its loading state, so progress
  // shows on this row alone.
  const { send, sending } = useRequest(deleteKeywordService, {
    name: 'Bỏ thông báo',
    id,
    // Runs on success only, so the confirmation can't appear for a keyword that the server refused
    // to delete.
    onSuccess() {
      onRemoved(id);
      showToastEx('Bỏ thông báo thành công.', { shadow: false });
    },
    showFailure: onFailure,
  });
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
        loading={sending}
        loadingProps={{ color: AppTheme.colors.primary }}
        style={styles.button}
        onPress={() => send(id)}
      >
        <Text style={styles.buttonTitle}>Bỏ thông báo</Text>
      </TouchableDebounce>
    </Row>
  );
}

/**
 * The button has a fixed width and the texts take the rest, so a long keyword is cut to one line
 * instead of squeezing the button.
 */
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
