import { useCallback, useLayoutEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch } from 'react-redux';

import { Back, Header, Text } from '@/components/DesignKit';
import { Page } from '@/components/layout/Page';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import type { ConversationFilter } from '@/services/inbox/inboxApis';
import { narrowedLists } from '@/state/ConversationLists/lists';
import type { RootState } from '@/state/store';
import { FSize } from '@/theme/sizes';

import { InboxConversationList } from '../parts/InboxConversationList';
import { openConversation } from '../parts/openConversation';
import { useConversationList } from '../parts/useConversationList';

export function ConversationsByUser() {
  const { userId } = useParams<'ConversationsByUser'>();
  return <NarrowedConversations slice="ConversationsByUser" field="chatUserId" id={Number(userId)} />;
}

export function ConversationsByProduct() {
  const { productId } = useParams<'ConversationsByProduct'>();
  return <NarrowedConversations slice="ConversationsByProduct" field="chatProductId" id={Number(productId)} />;
}

interface NarrowedConversationsProps {
  slice: keyof typeof narrowedLists;
  field: keyof ConversationFilter;
  id: number;
}

function NarrowedConversations({ slice, field, id }: NarrowedConversationsProps) {
  const { bottom } = useSafeAreaInsets();
  const dispatch = useDispatch();
  const leave = useLeave();
  const definition = narrowedLists[slice];
  const selectSlice = useCallback((state: RootState) => state[slice], [slice]);
  const { load, ...conversations } = useConversationList(definition, selectSlice);

  useLayoutEffect(() => {
    const reset = () => void dispatch(definition.ResetStateAction());
    // The app may have been stopped with this screen open for another id.
    reset();
    if (id) {
      load({ [field]: id });
    }
    return reset;
  }, [definition, dispatch, field, id, load]);

  return (
    <Page reachesBottom>
      <Header
        leftComponent={<Back onPress={leave} />}
        centerComponent={
          <Text accessibilityRole="header" style={styles.title}>
            Tin nhắn người dùng
          </Text>
        }
      />
      <InboxConversationList source={conversations} bottomInset={bottom} onInboxItemPressed={openConversation} />
    </Page>
  );
}

const styles = StyleSheet.create({
  title: { fontSize: FSize.S16, fontWeight: '700' },
});
