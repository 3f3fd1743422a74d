/*
 * Offers keywords to search for before enough text is typed: hot ones as wrapping chips, recent
 * ones as rows. Each panel disappears together with its title when its list is empty. A press
 * passes the bare keyword to the caller, which decides what to do with it.
 */
import { StyleSheet, View } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Text } from '@/components/DesignKit';
import { AppTheme } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

import { rowStyle } from './rowStyle';

type OnPress = (keyword: string) => void;

const PanelTitle = ({ title }: { title: string }) => (
  <Text accessibilityRole="header" style={styles.title}>
    {title}
  </Text>
);

/**
 * The keyword is the React key, so the list must hold no duplicates; useKeywordSuggestions removes
 * them before they get here.
 */
export function HotKeywordPanel({
  listHightSearch,
  onTouchHightSearch,
}: {
  listHightSearch: string[];
  onTouchHightSearch: OnPress;
}) {
  if (!listHightSearch.length) {
    return null;
  }
  return (
    <View>
      <PanelTitle title="Tìm kiếm nổi bật" />
      <View style={styles.chips}>
        {listHightSearch.map(item => (
          <HotKeywordChip key={item} item={item} onTouchHightSearch={onTouchHightSearch} />
        ))}
      </View>
    </View>
  );
}

/**
 * The panel above can use this const because it reads it only when it renders, after the whole
 * module has been evaluated.
 */
const HotKeywordChip = ({ item, onTouchHightSearch }: { item: string; onTouchHightSearch: OnPress }) => (
  <TouchableDebounce noDebounce onPress={() => onTouchHightSearch(item)} style={styles.chip}>
    <Text numberOfLines={1} style={styles.chipText}>
      {item}
    </Text>
  </TouchableDebounce>
);

export function KeywordHistoryPanel({
  listHistorySearchKey,
  onSuggestionPress,
}: {
  listHistorySearchKey: string[];
  onSuggestionPress: OnPress;
}) {
  if (!listHistorySearchKey.length) {
    return null;
  }
  return (
    <View>
      <PanelTitle title="Tìm kiếm gần đây" />
      {listHistorySearchKey.map(item => (
        <KeywordHistoryRow key={item} item={item} onSuggestionPress={onSuggestionPress} />
      ))}
    </View>
  );
}

const KeywordHistoryRow = ({ item, onSuggestionPress }: { item: string; onSuggestionPress: OnPress }) => (
  <TouchableDebounce onPress={() => onSuggestionPress(item)} style={rowStyle}>
    <Text>{item}</Text>
  </TouchableDebounce>
);

/**
 * maxWidth keeps a long hot keyword inside the panel, where numberOfLines holds it to one line.
 */
const styles = StyleSheet.create({
  title: { fontWeight: '700', marginTop: AppSpaces.S16 },
  chips: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: AppSpaces.S8,
    marginBottom: AppSpaces.S8,
    marginTop: AppSpaces.S12,
  },
  chip: {
    backgroundColor: AppTheme.colors.tertiary_light,
    borderRadius: AppSpaces.S16,
    height: AppSpaces.S32,
    justifyContent: 'center',
    maxWidth: '100%',
    paddingHorizontal: AppSpaces.S16,
  },
  chipText: { fontWeight: '600' },
});
