/*
 * Shows the results of a conversation search in three views: a digest of users and products
 * together, and a longer list of each. The digest reads one stored result, while the two lists
 * take their rows, their empty flag and their paging from useStoredList. The text in the field
 * comes from the context and only decides whether a further page may load. Empty messages use the
 * text stored with the results, so they name what was really searched for.
 */
import { useNavigation } from '@react-navigation/native';
import { use } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Button, Text } from '@/components/DesignKit';
import { PagedList } from '@/components/lists/PagedList';
import { ProductList } from '@/components/product/ProductList';
import { useStoredList } from '@/hooks/requests/useStoredList';
import type { ConversationSearchUserItem } from '@/models/chat/ConversationSearch';
import { foundProducts, foundUsers } from '@/state/ConversationSearch/reducer';
import type { RootState } from '@/state/store';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

import { NothingFound, openFoundProduct, SearchUserRow } from './resultParts';
import { SearchKeywordContext } from './SearchKeywordContext';

const DIGEST_USERS = 3;
/**
 * Compared with >=, so 3 found users show all three rows and the button as well, while 2 show no
 * button.
 */
const VIEW_ALL_FROM = 3;

/**
 * With 'handled', a tap on a row works at once while the keyboard is open, instead of only closing
 * it.
 */
const scrollProps = {
  keyboardShouldPersistTaps: 'handled',
  showsVerticalScrollIndicator: false,
  onScrollBeginDrag: Keyboard.dismiss,
} as const;

const selectAll = (state: RootState) => state.ConversationSearchAllOfChat;
const selectUsers = (state: RootState) => state.ConversationSearchUserOfChat;
const selectProducts = (state: RootState) => state.ConversationSearchProductOfChat;

const renderUser = (user: ConversationSearchUserItem) => <SearchUserRow key={user.userId} user={user} />;

export function SearchAllOfChat() {
  const { searchResult } = useSelector(selectAll);
  // No result is different from an empty one: nothing is drawn here, and the empty message waits
  // for a result without rows.
  if (!searchResult) {
    return null;
  }
  const users = searchResult.users.dataArray;
  const products = searchResult.products.dataArray;
  if (!users.length && !products.length) {
    return <NothingFound textSearch={searchResult.textSearch} />;
  }

  // The users sit in the header of the product list so that both scroll as one. It also holds the
  // heading of the products that follow it.
  const header = (
    <View style={styles.section}>
      {users.length > 0 && <Heading>Tin nhắn từ người dùng</Heading>}
      {users.slice(0, DIGEST_USERS).map(renderUser)}
      {users.length >= VIEW_ALL_FROM && <ViewAll tab="SearchUserOfChat" />}
      {products.length > 0 && <Heading>Tin nhắn từ mặt hàng</Heading>}
    </View>
  );
  const footer = (
    <View style={styles.section}>{products.length >= VIEW_ALL_FROM && <ViewAll tab="SearchProductOfChat" />}</View>
  );
  return (
    <ProductList
      images={products}
      imageOnPress={openFoundProduct}
      flatListProps={{ ...scrollProps, ListHeaderComponent: header, ListFooterComponent: footer }}
    />
  );
}

export function SearchUserOfChat() {
  const { searchText } = use(SearchKeywordContext);
  const users = useStoredList(foundUsers, selectUsers);
  // An empty list alone doesn't prove that nothing was found, so the message also needs emptyData.
  if (!users.list.length) {
    return users.emptyData && <NothingFound textSearch={users.params?.search} />;
  }
  // The key is the searched text, so another search mounts a new list that starts at the top. Once
  // the field is cleared, reaching the end loads nothing more.
  return (
    <PagedList
      key={users.params?.search}
      {...scrollProps}
      source={users}
      renderRow={renderUser}
      loadingMoreView={null}
      loadMoreErrorView={null}
      refreshControlProps={null}
      contentContainerStyle={styles.users}
      onEndReached={() => searchText && users.loadMore()}
    />
  );
}

export function SearchProductOfChat() {
  const { searchText } = use(SearchKeywordContext);
  const { list, emptyData, params, loadMore } = useStoredList(foundProducts, selectProducts);
  if (!list.length) {
    return emptyData && <NothingFound textSearch={params?.search} />;
  }
  // Keyed by the search like the user list. A threshold of 2 asks for the next page while the end
  // is still two visible lengths away.
  return (
    <ProductList
      key={params?.search}
      images={list}
      imageOnPress={openFoundProduct}
      flatListProps={{ ...scrollProps, onEndReachedThreshold: 2, onEndReached: () => searchText && loadMore() }}
    />
  );
}

const Heading = ({ children }: { children: string }) => (
  <Text accessibilityRole="header" style={styles.heading}>
    {children}
  </Text>
);

function ViewAll({ tab }: { tab: 'SearchUserOfChat' | 'SearchProductOfChat' }) {
  const navigation = useNavigation();
  return (
    <Button
      title="Xem tất cả"
      buttonColor={AppColors.tertiary_grey_3}
      buttonStyle={styles.viewAll}
      onPress={() => navigation.navigate(tab)}
    />
  );
}

const styles = StyleSheet.create({
  // The grid's own margin makes up the rest of the inset.
  section: { paddingHorizontal: AppSpaces.S8 },
  heading: { fontWeight: '700', marginBottom: AppSpaces.S4, marginTop: AppSpaces.S12 },
  viewAll: { marginVertical: AppSpaces.S16 },
  users: { paddingHorizontal: AppSpaces.S16, paddingTop: AppSpaces.S8 },
});
