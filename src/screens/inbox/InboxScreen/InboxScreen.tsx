/*
 * Lays out the inbox: a header with a search button, three tabs of conversations and a toggle for
 * unread ones. The screen loads no conversations itself; it refreshes the unread counts on focus
 * and catches up when the app becomes active. The counts come back through the store, where the
 * tab bar reads them to mark tabs with unread messages.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon, Row, Text } from '@/components/DesignKit';
import { Page } from '@/components/layout/Page';
import { TopTabs } from '@/components/layout/TopTabs';
import { catchUpInbox } from '@/flows/inbox/catchUpInbox';
import { useAppStateChanged } from '@/hooks/lifecycle/useAppStateChanged';
import { GetNumberOfUnreadRequestAction } from '@/state/InboxReducer/actions';
import { buyingUnreadSelector, sellingUnreadSelector, totalUnreadSelector } from '@/state/selectors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';

import { AllConversations, BuyingConversations, SellingConversations } from './conversationTabs';
import { UnreadOnlyToggle } from './UnreadOnlyToggle';

export function InboxScreen() {
  const dispatch = useDispatch();

  // The stable callback stops the effect from running again on each render while the screen is
  // focused. The void operator drops the value returned by dispatch, since a focus effect may
  // return only a cleanup function or nothing.
  useFocusEffect(useCallback(() => void dispatch(GetNumberOfUnreadRequestAction()), [dispatch]));
  // Focus doesn't change when the app goes to the background and returns, so the effect above
  // wouldn't run then. Changes to any state other than active are ignored.
  useAppStateChanged(({ current }) => current === 'active' && catchUpInbox());

  return (
    <Page reachesBottom>
      <Row justifyContent="space-between" style={styles.header}>
        <Text accessibilityRole="header" style={styles.title}>
          Tin nhắn
        </Text>
        <TouchableDebounce
          accessibilityLabel="Tìm tin nhắn"
          hitSlop={HitSlop}
          onPress={() => NavigationServices.navigate('SearchConversation')}
        >
          <Icon icon="search" />
        </TouchableDebounce>
      </Row>
      <InboxTopTabs />
      <UnreadOnlyToggle />
    </Page>
  );
}

/**
 * Kept apart from the screen so that a changed count renders the tabs again and not the header or
 * the toggle. Each selector comes with its own equality function, which decides whether a store
 * change counts as a new value.
 */
function InboxTopTabs() {
  const total = useSelector(totalUnreadSelector.selector, totalUnreadSelector.equalityFn);
  const buying = useSelector(buyingUnreadSelector.selector, buyingUnreadSelector.equalityFn);
  const selling = useSelector(sellingUnreadSelector.selector, sellingUnreadSelector.equalityFn);
  // Tabs get only whether something is unread, so a count going from 2 to 3 leaves the mark as it
  // is, and 0 or a missing count removes it.
  return (
    <TopTabs.Navigator>
      <TopTabs.Screen
        name="AllConversations"
        component={AllConversations}
        options={{ title: 'Tất cả', hasUnread: !!total }}
      />
      <TopTabs.Screen
        name="BuyingConversations"
        component={BuyingConversations}
        options={{ title: 'Bạn mua', hasUnread: !!buying }}
      />
      <TopTabs.Screen
        name="SellingConversations"
        component={SellingConversations}
        options={{ title: 'Bạn bán', hasUnread: !!selling }}
      />
    </TopTabs.Navigator>
  );
}

const styles = StyleSheet.create({
  header: { height: AppSpaces.S56, paddingHorizontal: AppSpaces.S16 },
  title: { fontSize: FSize.S24, fontWeight: '700' },
});
