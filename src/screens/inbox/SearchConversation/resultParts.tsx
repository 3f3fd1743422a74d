/*
 * Opens and draws what a search of conversations has found. Products and users share one helper,
 * which pushes the chat itself when there is a single conversation and otherwise navigates to a
 * list for that product or user. The user row ties this to a press on its card, while the product
 * opener is exported for a product list to call.
 */
import { StyleSheet, View } from 'react-native';

import { ImagesPNG } from '@/assets/ImagesPNG';
import { EmptyList } from '@/components/CommonComponents';
import { Text, UserNameCard } from '@/components/DesignKit';
import type {
  ConversationSearchProductItem,
  ConversationSearchUserItem,
  FoundConversations,
} from '@/models/chat/ConversationSearch';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';

/** Opens the only conversation, or else their list. */
function openFound({ conversationNumber, firstConversationId }: FoundConversations, openList: () => void): void {
  // Both conditions are needed: a count of 1 without an id falls through to the list, so the chat
  // is never pushed without an inboxId. A count of 0 or 2 goes to the list too.
  if (conversationNumber === 1 && firstConversationId) {
    NavigationServices.push('Chat', { inboxId: firstConversationId });
  } else {
    openList();
  }
}

export const openFoundProduct = (product: ConversationSearchProductItem) =>
  openFound(product, () => NavigationServices.navigate('ConversationsByProduct', { productId: product.id }));

const openFoundUser = (user: ConversationSearchUserItem) =>
  openFound(user, () => NavigationServices.navigate('ConversationsByUser', { userId: user.userId }));

/**
 * A missing or non-numeric rating becomes 0, because Number(undefined) is NaN and NaN || 0 gives
 * 0.
 */
export function SearchUserRow({ user }: { user: ConversationSearchUserItem }) {
  return (
    <View style={styles.user}>
      <UserNameCard
        avatar={user.avatar}
        name={user.fullname}
        subContent={{ rating: Number(user.rating) || 0, numberOfRate: Number(user.numberOfRating) || 0 }}
        onIdPress={() => openFoundUser(user)}
      />
    </View>
  );
}

/**
 * The searched words are a nested Text, so they turn bold inside the same sentence.
 */
export function NothingFound({ textSearch }: { textSearch?: string }) {
  return (
    <EmptyList
      emptyImage={ImagesPNG.empty_group}
      title="Không có kết quả bạn tìm kiếm"
      titleStyle={styles.emptyTitle}
      message={
        <Text style={styles.emptyMessage}>
          Không tìm thấy <Text style={styles.searched}>{textSearch}</Text> trong tin nhắn
        </Text>
      }
      containerStyle={styles.empty}
    />
  );
}

const styles = StyleSheet.create({
  user: {
    borderBottomColor: AppColors.tertiary_grey_3,
    borderBottomWidth: 1,
    height: AppSpaces.S72,
    justifyContent: 'center',
  },
  empty: { justifyContent: 'flex-start', margin: AppSpaces.S16 },
  emptyTitle: { fontWeight: '700', marginTop: AppSpaces.S20, textAlign: 'center' },
  emptyMessage: { fontSize: FSize.S12, marginTop: AppSpaces.S8, textAlign: 'center' },
  searched: { fontSize: FSize.S12, fontWeight: '700' },
});
