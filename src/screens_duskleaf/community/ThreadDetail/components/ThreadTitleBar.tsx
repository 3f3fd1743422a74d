/*
 * Builds the header of a thread: a back arrow, the author or place, and the tools for saving,
 * muting and the action sheet. Until the thread is loaded only the arrow is there, so the user can
 * leave at any time. The arrow may close several screens at once, while blocking or deleting goes
 * through `removeScreen`. The tools take their saved and muted states from the mark hooks and hand
 * the toggles to the button and the sheet.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { TouchableDebounce } from '@/components/CommonComponents';
import { PositionTag } from '@/components/community/PositionTag';
import { ThreadActionSheet } from '@/components/community/ThreadActionSheet';
import { Avatar, Back, Button, Header, Icon, Row, Text } from '@/components/DesignKit';
import type { ActionSheetRef } from '@/components/sheets/ActionSheet';
import { useThreadMute, useThreadSave } from '@/hooks/community/useThreadMarks';
import { useRemoveScreen } from '@/hooks/navigation/useLeave';
import { useStackNavigation } from '@/hooks/navigation/useStackNavigation';
import type { ForumThread } from '@/models/ForumThread';
import type { RouteParams } from '@/models/routes';
import { userProfileIdSelector } from '@/state/selectors';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { fromNow } from '@/utils/fromNow';
import { NavigationServices } from '@/utils/NavigationServices';
import { showToastEx } from '@/utils/showToastEx';

import { isSameId } from '../tree/commentRows';

/** Closes this thread, and with it those from which the user moved on to the next one. */
function useLeaveThreads() {
  const navigation = useStackNavigation();
  return () => {
    // Read at the press, not while rendering, because screens may have been added or removed
    // since.
    const { routes } = navigation.getState();
    // Only the next thread comes with a preview.
    const first = routes.findLastIndex(({ params }) => !(params as RouteParams['ThreadDetail'])?.previewInfo);
    // The count runs to the end of the stack, so it is right only while this screen is the top
    // one. A second press after the screen has lost focus does nothing.
    if (navigation.isFocused()) {
      // Take MainTabbar, Chat, a thread without a preview and a thread with one: `first` is 2, so
      // 4 - 2 = 2 screens go and Chat is left. If the top thread has no preview, `first` is 3 and
      // only that one closes.
      navigation.pop(routes.length - first);
    }
  };
}

/** The screen's header: who or where the thread comes from, and what can be done with it. */
export function ThreadTitleBar({ thread }: { thread?: ForumThread }) {
  const leave = useLeaveThreads();
  return (
    <Header
      isEven={false}
      leftComponent={<Back onPress={leave} />}
      leftComponentFlex="free"
      centerComponent={thread && (thread.isZrk ? <PositionTag {...thread} /> : <ThreadAuthorHeader {...thread} />)}
      centerCustomViewStyle={styles.center}
      rightComponent={thread && <ThreadTools thread={thread} />}
      rightComponentFlex="free"
    />
  );
}

function ThreadAuthorHeader({ avatar, fullname, createdAt, userId }: ForumThread) {
  // Without a `userId` the avatar stays visible but a press leads nowhere.
  const openProfile = () => userId && NavigationServices.navigate('PublicProfile', { userId });
  return (
    <Row style={styles.author}>
      <TouchableDebounce accessibilityLabel={`Trang cá nhân của ${fullname ?? ''}`} onPress={openProfile}>
        <Avatar source={{ uri: avatar }} />
      </TouchableDebounce>
      <View style={styles.names}>
        <Text numberOfLines={1} style={styles.name}>
          {fullname}
        </Text>
        <Text style={styles.time}>{createdAt && fromNow(createdAt)}</Text>
      </View>
    </Row>
  );
}

function ThreadTools({ thread }: { thread: ForumThread }) {
  const sheet = useRef<ActionSheetRef>(null);
  const removeScreen = useRemoveScreen();
  const viewerId = useSelector(userProfileIdSelector.selector, userProfileIdSelector.equalityFn);
  // Called for ordinary threads too, although only anonymous ones show the bookmark here, since
  // hooks must run in the same order on every render.
  const { isSaved, toggleSave } = useThreadSave(thread);
  const { isMute, toggleMute } = useThreadMute(thread);

  // The sheet treats the viewer as owner if the thread says so or the ids match. isSameId compares
  // them as strings, so 5 equals '5', and a missing thread author never matches a missing viewer.
  return (
    <Row>
      {thread.isZrk && (
        <Button
          accessibilityLabel={isSaved ? 'Bỏ lưu bài viết' : 'Lưu bài viết'}
          iconName={
            <Icon
              color={isSaved ? AppColors.primary_green : AppColors.black}
              icon={isSaved ? 'bookmark' : 'bookmark_border'}
            />
          }
          type="clear"
          onPress={toggleSave}
        />
      )}
      <Button
        accessibilityLabel="Tuỳ chọn"
        iconName="moreHorizontalIcon"
        type="clear"
        buttonStyle={styles.more}
        onPress={() => sheet.current?.open()}
      />
      <ThreadActionSheet
        ref={sheet}
        dynamicLink={thread.dynamicLink}
        isMute={isMute}
        isOwner={thread.isOwner || isSameId(thread.userId, viewerId)}
        isZRK={thread.isZrk}
        threadId={thread.id}
        onBlocked={() => {
          showToastEx('chặn thành công');
          // The thread's screen goes after a block just as after a deletion.
          removeScreen();
        }}
        onDeleted={removeScreen}
        onMutePress={toggleMute}
      />
    </Row>
  );
}

const styles = StyleSheet.create({
  center: { flex: 1 },
  author: { gap: AppSpaces.S16 },
  names: { flex: 1, gap: AppSpaces.S4 },
  name: { fontSize: FSize.S12, fontWeight: '700' },
  time: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
  more: { marginRight: AppSpaces.S8 },
});
