/*
 * Draws one pressable row per suggestion, and placeholder rows while an answer is awaited. A row
 * emphasises the part named by correction, then adds a second line with category, upper price and
 * result count as far as the suggestion has them. The category name comes from the store, as the
 * row reads only an id from the suggestion. A press hands back the whole suggestion, so its
 * category and price are not lost.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Text } from '@/components/DesignKit';
import { PlaceHolderLineItem } from '@/components/feedback/PlaceHolderLineItem';
import { PlaceHolderShine } from '@/components/feedback/PlaceHolderShine';
import type { SearchSuggestion } from '@/services/search/searchApis';
import { categoriesSelector } from '@/state/selectors';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { formatMoneyVND } from '@/utils/formatting';

import { rowStyle } from './rowStyle';

type OnPress = (suggestion: SearchSuggestion) => void;

const PLACEHOLDER_ROWS = 6;

/**
 * Draws no rows while listSuggest is missing, which it is until a first success.
 */
export const SuggestionList = ({
  listSuggest,
  onSearchSuggestPress,
}: {
  listSuggest?: SearchSuggestion[];
  onSearchSuggestPress: OnPress;
}) =>
  listSuggest?.map((item, index) => (
    <SuggestionRow key={index} item={item} onSearchSuggestPress={onSearchSuggestPress} />
  ));

/** Every second part is an occurrence of `correction`. */
const splitAt = (text: string, correction?: string) =>
  correction ? text.split(new RegExp(`(${correction.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')})`, 'i')) : [text];

/**
 * For 'giay dep' with the correction 'dep', splitAt gives ['giay ', 'dep', ''], so the part at odd
 * index 1 is emphasised. The match ignores case, but the text keeps its own.
 */
function SuggestionRow({ item, onSearchSuggestPress }: { item: SearchSuggestion; onSearchSuggestPress: OnPress }) {
  const { suggestion, correction, categoryId, toPrice, number } = item;
  const categories = useSelector(categoriesSelector.selector, categoriesSelector.equalityFn);
  // A missing or unknown id gives no name, and the details go without it.
  const categoryName = categories.find(({ id }) => id === categoryId)?.name;
  // An unset, zero or negative price gives '', so the details line stays away if the name and the
  // count are empty too.
  const price = toPrice && toPrice > 0 ? `< ${formatMoneyVND(toPrice)}` : '';
  const count = number && number > 0 ? ` • ${number} kết quả` : '';

  return (
    <TouchableDebounce onPress={() => onSearchSuggestPress(item)} style={rowStyle}>
      <Text style={styles.suggestion}>
        {splitAt(suggestion, correction).map((part, index) =>
          index % 2 ? (
            <Text key={index} style={[styles.suggestion, styles.emphasis]}>
              {part}
            </Text>
          ) : (
            part
          ),
        )}
      </Text>
      {!!(categoryName || price || count) && (
        <Text style={styles.details}>
          {!!categoryName && <Text style={styles.scope}>Trong {categoryName}</Text>}
          {!!price && <Text style={styles.scope}>{price}</Text>}
          {count}
        </Text>
      )}
    </TouchableDebounce>
  );
}

export const PlaceHoderSearchSuggest = () => (
  <PlaceHolderShine>
    {Array.from({ length: PLACEHOLDER_ROWS }, (_, index) => (
      <View key={index} style={rowStyle}>
        <PlaceHolderLineItem style={styles.shortBar} />
        <PlaceHolderLineItem style={styles.longBar} />
      </View>
    ))}
  </PlaceHolderShine>
);

/**
 * emphasis changes the colour only; size and weight come from suggestion, which is applied first.
 */
const styles = StyleSheet.create({
  suggestion: { color: AppTheme.colors.tertiary, fontSize: FSize.S16, fontWeight: '700' },
  emphasis: { color: AppTheme.colors.black },
  details: { color: AppTheme.colors.secondary, fontSize: FSize.S12 },
  scope: { color: AppColors.primary_green, fontSize: FSize.S12, fontWeight: '700' },
  shortBar: { width: 60 },
  longBar: { marginTop: AppSpaces.S8, width: 180 },
});
