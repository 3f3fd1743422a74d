/*
 * Shows a row of tappable suggestions for the focused field and refreshes it as the text changes.
 * The field's type selects a title, a delay and a search function from one table. Each new text
 * restarts the delay, and an answer is used only if the text hasn't changed since. A tap hands the
 * suggestion to the parent and then empties the row, which hides the bar.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button, Text } from '@/components/DesignKit';
import { keepFocusProps } from '@/components/inputs/fieldParts';
import { ScrollRow } from '@/components/layout/ScrollRow';
import type { NameSuggestion } from '@/services/posting/postingApis';
import { getSuggestNameService } from '@/services/posting/postingServices';
import { getSuggestionHashtagService } from '@/services/product/productServices';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { getLastTextSpace } from './hashTags';

const MIN_PREFIX_LENGTH = 3;

/**
 * A prefix under three characters gives an empty list without a request, which clears names found
 * for a longer text.
 */
async function suggestNames(prefix: string) {
  return prefix.length < MIN_PREFIX_LENGTH ? [] : (await getSuggestNameService({ prefix })).dataArray;
}

async function suggestHashTags(text: string) {
  // Only the word being typed counts: `Còn mới #th` searches for `#th`, while `Còn mới` ends in a
  // word without `#` and sends nothing.
  const keyword = getLastTextSpace(text);
  if (!keyword.startsWith('#')) {
    return [];
  }
  const { dataArray } = await getSuggestionHashtagService({ keyword, limit: 20, offset: 0 });
  // Without a `dataArray` this is undefined, which the effect treats like a failed request.
  return dataArray?.map(({ hashTag }) => ({ name: hashTag }));
}

const sources = {
  NAME: { title: 'Gợi ý tên mặt hàng', debounceMs: 450, suggest: suggestNames },
  HASH_TAG: { title: 'Gợi ý hash tag', debounceMs: 100, suggest: suggestHashTags },
};

export type SuggestionType = keyof typeof sources;

interface SuggestionBarProps {
  typeFocus: SuggestionType;
  /** The focused field's text. */
  text?: string;
  onPressSuggest: (suggestion: NameSuggestion) => void;
}

/** Suggests item names or hashtags above the keyboard. Mount one per focused field. */
export function SuggestionBar({ typeFocus, text, onPressSuggest }: SuggestionBarProps) {
  const { title, debounceMs, suggest } = sources[typeFocus];
  const [suggestions, setSuggestions] = useState<NameSuggestion[]>([]);

  useEffect(() => {
    if (!text) {
      return;
    }
    // Clearing the timer can't stop a request that has already been sent, so the cleanup also sets
    // this flag. If the answer for `Ghế` arrives after the text became `Ghế g`, it is dropped.
    let isStale = false;
    const timer = setTimeout(async () => {
      // A failure becomes undefined and keeps the current row, unlike an empty list, which clears
      // it.
      const found = await suggest(text).catch(() => undefined);
      if (found && !isStale) {
        // Entries without a name would show as blank chips.
        setSuggestions(found.filter(({ name }) => name));
      }
    }, debounceMs);
    return () => {
      isStale = true;
      clearTimeout(timer);
    };
  }, [text, debounceMs, suggest]);

  const pick = (suggestion: NameSuggestion) => {
    onPressSuggest(suggestion);
    // Hides the bar until a later search finds something.
    setSuggestions([]);
  };

  return (
    suggestions.length > 0 && (
      <View style={styles.bar} {...keepFocusProps}>
        <Text style={styles.title}>{title}</Text>
        <ScrollRow contentContainerStyle={styles.chips} keyboardShouldPersistTaps="always">
          {suggestions.map((suggestion, index) => (
            <SuggestionChip key={index} txt={suggestion.name} onPress={() => pick(suggestion)} />
          ))}
        </ScrollRow>
      </View>
    )
  );
}

const SuggestionChip = ({ txt, onPress }: { txt: string; onPress: () => void }) => (
  <Button title={txt} height="32" buttonColor={AppColors.secondary_green} titleStyle={styles.chip} onPress={onPress} />
);

const styles = StyleSheet.create({
  bar: {
    backgroundColor: AppColors.white,
    borderTopColor: AppColors.tertiary_grey_3,
    borderTopWidth: 1,
    boxShadow: '0 -2px 8px rgba(0, 0, 0, 0.06)',
    gap: AppSpaces.S8,
    paddingBottom: AppSpaces.S12,
    paddingTop: AppSpaces.S8,
  },
  title: { color: AppColors.tertiary_grey, fontSize: FSize.S12, marginHorizontal: AppSpaces.S16 },
  chips: { gap: AppSpaces.S16, paddingHorizontal: AppSpaces.S16 },
  chip: { color: AppColors.primary_green },
});
