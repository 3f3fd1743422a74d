/*
 * Holds the search field, its suggestions and the button beside it. Focusing the field starts
 * typing and blurring it ends it, while a chosen suggestion or a submitted text leads to a new
 * search through `onSearch`. Closing the keyboard blurs the field as well, so a flag separates
 * leaving for a search from giving up typing. The parent owns `isTyping`; the text itself is
 * local.
 */
import { useNavigation } from '@react-navigation/native';
import { type ReactElement, useRef, useState } from 'react';
import { Keyboard, StyleSheet, type TextInput } from 'react-native';

import { Back, Button, Header, InputRounded } from '@/components/DesignKit';
import { keepFocusProps } from '@/components/inputs/fieldParts';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useDebouncedCallback } from '@/hooks/timing/useDebouncedCallback';
import type { SearchResultsParams } from '@/models/routes/search';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { logEvent } from '@/utils/analytics';

import { KeywordSuggestionPane } from './suggestions/KeywordSuggestionPane';
import { useKeywordSuggestions } from './suggestions/useKeywordSuggestions';
import { useBlurWithKeyboard, useOpeningFocus } from './useTypingFocus';

interface SearchHeaderProps {
  /** Nothing shows until the screen's opening transition has finished. */
  isReady: boolean;
  opensForTyping: boolean;
  isTyping: boolean;
  keyword?: string;
  placeholder: string;
  filterButton: ReactElement;
  onStartTyping: () => void;
  onEndTyping: () => void;
  onSearch: (search: SearchResultsParams) => void;
}

const MAX_KEYWORD_LENGTH = 70;
/**
 * How long a submitted search waits, so that the keyboard can close before the screen changes.
 */
const KEYBOARD_CLOSING_MS = 400;

/** The search field and its suggestions. The typed text stays in here, so that a keystroke never re-renders the results. */
export function SearchHeader(props: SearchHeaderProps) {
  const {
    isReady,
    opensForTyping,
    isTyping,
    keyword,
    placeholder,
    filterButton,
    onStartTyping,
    onEndTyping,
    onSearch,
  } = props;
  const navigation = useNavigation();
  const leave = useLeave();
  const field = useRef<TextInput>(null);
  // Takes `keyword` on the first render only; a later change of the prop doesn't touch what is in
  // the field.
  const [text, setText] = useState(keyword ?? '');
  // Outside typing the hook gets an empty text, so the keyword standing in the field asks for no
  // suggestions.
  const { stateSuggest, loadHistory } = useKeywordSuggestions(isTyping ? text : '');

  useOpeningFocus(field, { isReady, opensForTyping, onOpen: loadHistory });
  useBlurWithKeyboard(field, isTyping);

  // Until the new search replaces this screen, the pane keeps the old results covered.
  const isLeaving = useRef(false);
  // The flag must be set before the keyboard is dismissed: the blur that follows runs `endTyping`,
  // which would otherwise clear the text and uncover the old results.
  const closeKeyboardToLeave = () => {
    isLeaving.current = true;
    Keyboard.dismiss();
  };

  // Reached from the field's blur, from `exit` and from a search that was overtaken by another
  // screen.
  const endTyping = () => {
    if (!isLeaving.current) {
      setText('');
      onEndTyping();
    }
  };

  // A search is carried out only while this screen is in front. Otherwise the flag is lowered
  // first, as `endTyping` does nothing while it is up, and the header returns to its resting
  // state.
  const search = (newSearch: SearchResultsParams) => {
    if (navigation.isFocused()) {
      closeKeyboardToLeave();
      onSearch(newSearch);
    } else {
      // Another screen has opened while the keyboard was closing.
      isLeaving.current = false;
      endTyping();
    }
  };

  // Debounced, so submitting twice within 400 ms starts one search. The text survives until then
  // because the blur in between is ignored.
  const searchTyped = useDebouncedCallback(() => {
    logEvent({ name: 'retrieve_search_product_by_keyword', params: { from: 'HomeScreen', keyword: text } });
    search({ keySearch: text });
  }, KEYBOARD_CLOSING_MS);

  const submit = () => {
    closeKeyboardToLeave();
    searchTyped();
  };

  // A screen that was opened for typing is left altogether. Elsewhere typing ends and the results
  // come back; `endTyping` is called directly too, so this doesn't depend on a blur event.
  const exit = () => {
    if (opensForTyping) {
      closeKeyboardToLeave();
      leave();
    } else {
      field.current?.blur();
      endTyping();
    }
  };

  // Stands below the hooks because React needs them to run in the same order on each render.
  if (!isReady) {
    return null;
  }
  // While typing, the back button disappears and 'Thoát' takes the place of the filter button. A
  // suggestion searches at once, without the delay of a submitted text, and may bring its own
  // category and highest price.
  return (
    <>
      <Header
        hideBottomSeparator
        leftComponent={!isTyping && <Back onPress={leave} />}
        leftCustomViewStyle={styles.side}
        centerComponent={
          <InputRounded
            ref={field}
            autoCapitalize="none"
            autoCorrect={false}
            maxLength={MAX_KEYWORD_LENGTH}
            onBlur={endTyping}
            onChangeText={setText}
            onFocus={onStartTyping}
            onSubmitEditing={submit}
            placeholder={placeholder}
            returnKeyType="search"
            style={styles.input}
            value={text}
          />
        }
        centerCustomViewStyle={styles.center}
        rightComponent={
          isTyping ? (
            <Button
              type="clear"
              title="Thoát"
              height={40}
              titleStyle={styles.exit}
              onPress={exit}
              {...keepFocusProps}
            />
          ) : (
            filterButton
          )
        }
        rightCustomViewStyle={styles.side}
      />
      <KeywordSuggestionPane
        isFocused={isTyping}
        textSearch={text}
        stateSuggest={stateSuggest}
        onSuggestionPress={keySearch => search({ keySearch })}
        onSearchSuggestPress={({ suggestion, toPrice, categoryId }) =>
          // A price of 0 means that the suggestion has none.
          search({ keySearch: suggestion, toPrice: toPrice || undefined, categoryId })
        }
      />
    </>
  );
}

const styles = StyleSheet.create({
  side: { minWidth: AppSpaces.S16 },
  center: { flex: 1 },
  input: { height: AppSpaces.S40 },
  exit: { color: AppColors.primary_pink },
});
