/*
 * Draws the layer of keyword offers over the search results. The length of the typed text decides
 * its content: hot and recent keywords while it is too short, then placeholders or suggestions
 * according to the request's status. The caller passes the suggestion state in and learns of a
 * press through one callback for plain keywords and another for whole suggestions.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, Platform, ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { KeyboardAvoidingContent } from '@/components/DesignKit';
import { keepFocusProps } from '@/components/inputs/fieldParts';
import type { SearchSuggestion } from '@/services/search/searchApis';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

import { HotKeywordPanel, KeywordHistoryPanel } from './keywordPanels';
import type { SuggestionState } from './keywordSuggestionReducer';
import { PlaceHoderSearchSuggest, SuggestionList } from './SuggestionList';
import { MIN_SUGGESTION_LENGTH } from './useKeywordSuggestions';

interface KeywordSuggestionPaneProps {
  isFocused: boolean;
  textSearch: string;
  stateSuggest: SuggestionState;
  /** For a hot or a recent keyword. */
  onSuggestionPress: (keyword: string) => void;
  onSearchSuggestPress: (suggestion: SearchSuggestion) => void;
}

const FADE_MS = 350;
const HEADER_HEIGHT_PX = AppSpaces.S56;

/** Covers the results while the user types. */
export function KeywordSuggestionPane(props: KeywordSuggestionPaneProps) {
  const { isFocused, textSearch, stateSuggest, onSuggestionPress, onSearchSuggestPress } = props;
  const { listHightSearchKey, listHistorySearchKey, listSuggest, statusSuggest } = stateSuggest;
  const insets = useSafeAreaInsets();
  // Serves both as the pane's upper edge and as the keyboard offset, so the two have to change
  // together.
  const top = insets.top + HEADER_HEIGHT_PX;
  // The state keeps one value for the life of the component; a new one in a later render would
  // start again at 0.
  const [opacity] = useState(() => new Animated.Value(0));

  // Runs once per mount, as opacity keeps its identity. It stands above the early return because
  // hooks must run in the same order in every render.
  useEffect(() => {
    // On the JS thread, because the view may come and go while the fade runs.
    const fade = Animated.timing(opacity, {
      toValue: 1,
      duration: FADE_MS,
      easing: Easing.ease,
      useNativeDriver: false,
    });
    fade.start();
    return () => fade.stop();
  }, [opacity]);

  if (!isFocused) {
    return null;
  }

  function renderOffers() {
    if (textSearch.length < MIN_SUGGESTION_LENGTH) {
      return (
        <>
          <HotKeywordPanel listHightSearch={listHightSearchKey} onTouchHightSearch={onSuggestionPress} />
          <KeywordHistoryPanel listHistorySearchKey={listHistorySearchKey} onSuggestionPress={onSuggestionPress} />
        </>
      );
    }
    // Any status but REQUEST, also the undefined one before the first request, shows the list as
    // it stands.
    return statusSuggest === 'REQUEST' ? (
      <PlaceHoderSearchSuggest />
    ) : (
      <SuggestionList listSuggest={listSuggest} onSearchSuggestPress={onSearchSuggestPress} />
    );
  }

  // top comes later in the style array and so replaces the 0 of absoluteFill.
  return (
    <Animated.View style={[styles.pane, { opacity, top }]} {...keepFocusProps}>
      <KeyboardAvoidingContent keyboardVerticalOffset={top}>
        <ScrollView
          contentContainerStyle={[styles.content, { paddingBottom: insets.bottom }]}
          keyboardShouldPersistTaps={Platform.OS === 'android' ? 'handled' : 'always'}
          showsVerticalScrollIndicator={false}
        >
          {renderOffers()}
        </ScrollView>
      </KeyboardAvoidingContent>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  pane: { ...StyleSheet.absoluteFill, backgroundColor: AppColors.white, zIndex: 1 },
  content: { paddingHorizontal: AppSpaces.S16 },
});
