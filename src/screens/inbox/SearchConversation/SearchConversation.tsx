import { memo, useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, type TextInput } from 'react-native';
import { useDispatch } from 'react-redux';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/CommonComponents';
import { InputRounded, Row, Text } from '@/components/DesignKit';
import { KeyboardPage } from '@/components/layout/KeyboardPage';
import { TopTabs } from '@/components/layout/TopTabs';
import { useIsSettled } from '@/hooks/lifecycle/useIsSettled';
import { useFocusLater } from '@/hooks/navigation/useFocusLater';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useDebouncedCallback } from '@/hooks/timing/useDebouncedCallback';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { ResetStateAction, SearchRequestAction } from '@/state/ConversationSearch/actions';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

import { SearchAllOfChat, SearchProductOfChat, SearchUserOfChat } from './resultTabs';
import { SearchKeywordContext } from './SearchKeywordContext';

const SEARCH_DEBOUNCE_MS = 500;
const FOCUS_DELAY_MS = 600;
const MIN_SEARCH_LENGTH = 3;
const PLACEHOLDER = 'Tìm tin nhắn, người dùng, mặt hàng';

/** Finds conversations by the other person's name or by their item. */
export function SearchConversation() {
  const dispatch = useDispatch();
  const leave = useLeave();
  const field = useRef<TextInput>(null);
  const focusLater = useFocusLater(field);
  const showContent = useIsSettled();
  const [searchText, setSearchText] = useState('');
  const keyword = useMemo(() => ({ searchText }), [searchText]);

  const focusField = useEffectEvent(() => focusLater(FOCUS_DELAY_MS));
  useEffect(() => {
    if (showContent) {
      focusField();
    }
  }, [showContent]);

  // Also on mount, since the app may have been stopped with results on the screen.
  useLayoutEffect(() => {
    const reset = () => void dispatch(ResetStateAction());
    reset();
    return reset;
  }, [dispatch]);

  const searchLater = useDebouncedCallback((search: string) => {
    if (search.length >= MIN_SEARCH_LENGTH) {
      dispatch(SearchRequestAction({ search }));
    }
  }, SEARCH_DEBOUNCE_MS);

  function onTextChangeHandle(text: string) {
    setSearchText(text);
    searchLater(text);
  }

  return (
    <KeyboardPage>
      <Row style={styles.header}>
        <InputRounded
          ref={field}
          type="search"
          accessibilityLabel={PLACEHOLDER}
          placeholder={PLACEHOLDER}
          numberOfLines={1}
          returnKeyType="search"
          value={searchText}
          containerStyle={styles.fieldBox}
          style={styles.field}
          onChangeText={onTextChangeHandle}
        />
        <TouchableDebounce hitSlop={HitSlop} onPress={leave}>
          <Text style={styles.close}>Thoát</Text>
        </TouchableDebounce>
      </Row>
      {showContent && (
        <SearchKeywordContext value={keyword}>
          <ResultTabs />
        </SearchKeywordContext>
      )}
    </KeyboardPage>
  );
}

const ResultTabs = memo(function ResultTabs() {
  return (
    <TopTabs.Navigator backBehavior="none">
      <TopTabs.Screen name="SearchAllOfChat" component={SearchAllOfChat} options={{ title: 'Tất cả' }} />
      <TopTabs.Screen name="SearchUserOfChat" component={SearchUserOfChat} options={{ title: 'Người dùng' }} />
      <TopTabs.Screen name="SearchProductOfChat" component={SearchProductOfChat} options={{ title: 'Mặt hàng' }} />
    </TopTabs.Navigator>
  );
});

const styles = StyleSheet.create({
  header: { gap: AppSpaces.S12, height: AppSpaces.S56, paddingHorizontal: AppSpaces.S16 },
  fieldBox: { flex: 1 },
  field: { height: AppSpaces.S40 },
  close: { color: AppColors.primary_pink, fontWeight: '600' },
});
