import { useMemo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { ImagesAsset } from '@/assets/ImagesAsset';
import { ImagesPNG } from '@/assets/ImagesPNG';
import { EmptyList, ShowError } from '@/components/CommonComponents';
import { Avatar, Back, Header, Row, Spinner, Text } from '@/components/DesignKit';
import { hasHiddenReason } from '@/components/feedback/hasHiddenReason';
import { Page } from '@/components/layout/Page';
import { PagedList, type PagedSource } from '@/components/lists/PagedList';
import type { MessageProps } from '@/components/messages/messageRules';
import { Popup } from '@/components/Popup/Popup';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import type { ChatMessage } from '@/models/chat/ChatMessage';
import type { RouteParams } from '@/models/routes';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { NoReplyMessageRow } from './NoReplyMessageRow';
import { NoReplyProductInfo } from './NoReplyProductInfo';
import { useNoReplyConversation } from './useNoReplyConversation';

/** A read-only conversation in which the marketplace writes about an item. */
export function NoReplyConversation() {
  const params = useParams<'NoReplyConversation'>();
  // A tapped push message may replace the parameters while the screen is open.
  return <Conversation key={params.conversationId} {...params} />;
}

function Conversation(params: RouteParams['NoReplyConversation']) {
  const { history, productInfo, error, dismissError, hasFailed, retry } = useNoReplyConversation(params);
  return (
    <View style={styles.screen}>
      <Page>
        <NoReplyHeader />
        {productInfo && <NoReplyProductInfo {...productInfo} />}
        {hasFailed ? (
          <ShowError error={history.error} buttonText="Tải lại" onPress={retry} />
        ) : (
          <Messages history={history} />
        )}
      </Page>
      {!!error?.message && (!hasFailed || hasHiddenReason(error)) && (
        <Popup title="Đã xảy ra lỗi" messenger={error.message} typeMessenger="ERROR" onCancel={dismissError} />
      )}
    </View>
  );
}

function NoReplyHeader() {
  const leave = useLeave();
  return (
    <Header
      leftComponent={<Back onPress={leave} />}
      centerComponent={
        <Row style={styles.brand}>
          <Avatar size={32} source={ImagesPNG.logo} />
          <Text accessibilityRole="header" style={styles.brandName}>
            Morvani
          </Text>
        </Row>
      }
    />
  );
}

const keyOf = ({ message }: MessageProps) => String(message.id);
const renderRow = (row: MessageProps) => <NoReplyMessageRow {...row} />;

function Messages({ history }: { history: PagedSource<ChatMessage> }) {
  const { list, status, firstLoading } = history;
  const imageSide = useWindowDimensions().width - 80;
  const rows = useMemo(() => list.map((message, index) => ({ message, previousMessage: list[index + 1] })), [list]);
  const spinner = <Spinner accessibilityLabel="Đang tải" color={AppTheme.colors.primary} />;

  if (firstLoading || !status) {
    return <View style={styles.loading}>{spinner}</View>;
  }
  if (!rows.length) {
    return (
      <EmptyList
        emptyImage={ImagesAsset.empty_review}
        imageStyle={{ height: imageSide, width: imageSide }}
        title="KHÔNG CÓ TIN NHẮN NÀO"
        titleStyle={styles.emptyTitle}
        message="Morvani luôn dành cho bạn những phương pháp bán hàng tuyệt vời nhất."
      />
    );
  }
  return (
    <PagedList
      inverted
      source={{ ...history, list: rows, keyOf }}
      renderRow={renderRow}
      refreshControlProps={null}
      // Of constant height: otherwise a failed page would make the list report its end again, and retry endlessly.
      ListFooterComponent={<View style={styles.olderPage}>{status === 'REQUEST' && spinner}</View>}
      contentContainerStyle={styles.messages}
      onEndReached={history.retry}
      // A short history can't leave its end and come back.
      onScrollBeginDrag={status === 'FAILURE' ? history.retry : undefined}
    />
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white, flex: 1 },
  brand: { gap: AppSpaces.S8 },
  brandName: { fontSize: FSize.S16, fontWeight: '700' },
  loading: { backgroundColor: AppTheme.colors.greyBackGround, flex: 1, justifyContent: 'center' },
  emptyTitle: { fontWeight: '700' },
  messages: { paddingHorizontal: AppSpaces.S16 },
  olderPage: { height: AppSpaces.S32, justifyContent: 'center' },
});
