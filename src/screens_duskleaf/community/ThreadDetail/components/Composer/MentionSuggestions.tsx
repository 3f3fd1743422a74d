/*
 * Lists people whose names match the keyword and reports the chosen one to the parent. A defined
 * keyword starts a debounced request, whose reply replaces the stored entries, and the drawn list
 * is those entries filtered again by the current keyword. The list therefore narrows at once while
 * a reply is awaited, and a late reply to an older keyword shows just the names that still match.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Avatar, Text } from '@/components/DesignKit';
import { keepFocusProps } from '@/components/inputs/fieldParts';
import { useDebouncedCallback } from '@/hooks/timing/useDebouncedCallback';
import type { MentionSuggestion } from '@/models/ForumComment';
import { getMentionSuggestionService } from '@/services/forum/commentServices';
import { AppSpaces, FSize } from '@/theme/sizes';

interface MentionEntry {
  id: string;
  name: string;
  avatar: string;
}

interface MentionSuggestionsProps {
  /** What has been typed of a name; nothing shows without it. */
  keyword?: string;
  onChoose: (mention: MentionEntry) => void;
}

/**
 * Typing "l", "la" and "lan" with shorter pauses than this leads to one request, for "lan".
 */
const REQUEST_DELAY_MS = 300;

/**
 * Turns the numeric or missing fields of a reply into plain strings, so that filtering by name
 * never meets an undefined one.
 */
const toEntry = ({ userId, fullname, avatar }: MentionSuggestion): MentionEntry => ({
  id: String(userId),
  name: fullname || '',
  avatar: avatar || '',
});

/** The neighbours whose names match what follows an "@". */
export function MentionSuggestions({ keyword, onChoose }: MentionSuggestionsProps) {
  const [entries, setEntries] = useState<MentionEntry[]>([]);

  const request = useDebouncedCallback((prefix: string) => {
    // A failed request or a reply without data keeps the previous entries, and the user sees no
    // error.
    getMentionSuggestionService(prefix).then(
      ({ data }) => data && setEntries(data.map(toEntry)),
      () => undefined,
    );
  }, REQUEST_DELAY_MS);
  useEffect(() => {
    // An empty string still counts as a keyword and is requested; undefined alone means that no
    // name is being typed.
    if (keyword !== undefined) {
      request(keyword);
    }
  }, [keyword, request]);

  // Entries stay in state after the keyword is gone, so undefined has to give an empty list here.
  // The match ignores case and position: "la" keeps both "Lan" and "Hoa Lam".
  const matches =
    keyword === undefined ? [] : entries.filter(({ name }) => name.toLowerCase().includes(keyword.toLowerCase()));
  // The list persists taps so that the first tap on a name chooses it instead of just closing the
  // keyboard.
  return matches.length ? (
    <ScrollView keyboardShouldPersistTaps="always" style={styles.list}>
      {matches.map(mention => (
        <MentionSuggestionItem key={mention.id} mention={mention} onClickMention={onChoose} />
      ))}
    </ScrollView>
  ) : null;
}

interface MentionSuggestionItemProps {
  mention: MentionEntry;
  onClickMention: (mention: MentionEntry) => void;
}

const MentionSuggestionItem = ({ mention, onClickMention }: MentionSuggestionItemProps) => (
  <TouchableDebounce style={styles.item} onPress={() => onClickMention(mention)} {...keepFocusProps}>
    <Avatar size={AppSpaces.S32} source={{ uri: mention.avatar }} />
    <Text numberOfLines={1} style={styles.name}>
      {mention.name}
    </Text>
  </TouchableDebounce>
);

const styles = StyleSheet.create({
  list: { flexGrow: 0, marginBottom: AppSpaces.S8, maxHeight: 180 },
  item: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: AppSpaces.S8,
    height: AppSpaces.S32,
    marginBottom: AppSpaces.S8,
  },
  name: { flex: 1, fontSize: FSize.S12, fontWeight: '600' },
});
