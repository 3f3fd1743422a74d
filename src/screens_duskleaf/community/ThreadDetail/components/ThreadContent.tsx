/*
 * Renders a thread's text, photos and reactions, and chooses between an anonymous and an ordinary
 * form by `isZrk`. The anonymous form has bold text, a QR hint and votes; the ordinary one has
 * likes, members and a group row. Counts that the user can change come from the mark hooks, the
 * rest straight from the thread. Because the component is memoized, a parent's render reaches it
 * only with a different thread object.
 */
import { memo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { ThreadGroupRow } from '@/components/community/ThreadGroupRow';
import { ThreadPhotoGrid } from '@/components/community/ThreadPhotoGrid';
import { ThreadReactionBar } from '@/components/community/ThreadReactionBar';
import { ThreadVoteBar } from '@/components/community/ThreadVoteBar';
import { SeparatorLine } from '@/components/DesignKit';
import { ParsedContentText } from '@/components/text/ParsedContentText';
import { useThreadLike, useThreadVote } from '@/hooks/community/useThreadMarks';
import type { ForumThread } from '@/models/ForumThread';
import { AppSpaces } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';

import { ThreadQrHint } from './ThreadQrHint';

/**
 * Replaces the mention handler in anonymous threads; undefined leaves mentions to
 * ParsedContentText itself.
 */
const doNothing = () => {};

/** The thread itself, above its comments. */
export const ThreadContent = memo(function ThreadContent({ thread }: { thread: ForumThread }) {
  const { description, isZrk, dynamicLink, imageNames } = thread;
  // Follows the window, so the photo grid gets a new width when the device is rotated.
  const { width } = useWindowDimensions();
  return (
    <View>
      {!!description && (
        <View style={styles.text}>
          <ParsedContentText
            content={description}
            textStyle={isZrk && styles.bold}
            // Nobody has a profile in an anonymous thread.
            onClickMention={isZrk ? doNothing : undefined}
          />
        </View>
      )}
      {isZrk && <ThreadQrHint link={dynamicLink} />}
      <ThreadPhotoGrid pressable imageNames={imageNames} widthContainer={width} />
      <View style={styles.reactions}>
        {isZrk ? <AnonymousReactions thread={thread} /> : <Reactions thread={thread} />}
      </View>
      <SeparatorLine />
    </View>
  );
});

/**
 * A component of its own, like Reactions, because hooks can't be called conditionally: this way
 * just the hook for the thread's kind runs.
 */
function AnonymousReactions({ thread }: { thread: ForumThread }) {
  // The vote and its total must both come from the hook, since `thread` is a prop that a press
  // here doesn't change.
  const { vote, votes, upVote, downVote } = useThreadVote(thread);
  return (
    <ThreadVoteBar
      comments={thread.comments}
      createdAt={thread.createdAt}
      vote={vote}
      votes={votes}
      onDownVote={downVote}
      onUpVote={upVote}
    />
  );
}

function Reactions({ thread }: { thread: ForumThread }) {
  // The group row is rendered even without a `groupId`; a press then does nothing.
  const { id, members, memberAvatars, comments, groupId, groupTitle, groupCover } = thread;
  const { isLiked, likes, toggleLike } = useThreadLike(thread);
  return (
    <>
      <ThreadReactionBar
        avatars={memberAvatars}
        comments={comments}
        isLiked={isLiked}
        lieInWait={members}
        likes={likes}
        onLikePress={toggleLike}
        onStackUpPress={() => NavigationServices.navigate('MembersOfThread', { threadId: id })}
      />
      <ThreadGroupRow
        name={groupTitle}
        thumbnail={groupCover}
        onPress={() => groupId && NavigationServices.navigate('GroupDetail', { groupId })}
      />
    </>
  );
}

const styles = StyleSheet.create({
  text: { padding: AppSpaces.S16 },
  bold: { fontWeight: '700' },
  reactions: { gap: AppSpaces.S8, paddingHorizontal: AppSpaces.S16, paddingVertical: AppSpaces.S12 },
});
