/*
 * Puts an ordinary thread into ThreadCardFrame, with its author on top, a shortened description
 * and photos in the middle, and reactions below. Likes come from useThreadLike, while the other
 * values are read straight from the thread. Each area has its own target: the card opens the
 * thread, the stack of avatars its members, and the group row its group.
 */
import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { SeparatorLine } from '@/components/layout/SeparatorLine';
import { ViewMoreText } from '@/components/text/ViewMoreText';
import { alertMarkFailure, useThreadLike } from '@/hooks/community/useThreadMarks';
import type { ForumThread } from '@/models/ForumThread';

import { openThread, openThreadGroup, openThreadMembers } from './openThread';
import { ThreadCardFrame } from './ThreadCardFrame';
import { ThreadCardHeader } from './ThreadCardHeader';
import { ThreadGroupRow } from './ThreadGroupRow';
import { ThreadReactionBar } from './ThreadReactionBar';

interface ThreadCardProps {
  data: ForumThread;
  /** Shows the group at the bottom. */
  isShowInfoGroup?: boolean;
  /** The menu of the viewer's own thread. */
  onPressMore?: (thread: ForumThread) => void;
  style?: StyleProp<ViewStyle>;
}

/** An ordinary thread in a list. */
export const ThreadCard = memo(function ThreadCard({ data, isShowInfoGroup, onPressMore, style }: ThreadCardProps) {
  const { description, imageNames, members, memberAvatars, comments, groupTitle, groupCover } = data;
  // The hook supplies both the state and the count shown in the reaction bar, and alertMarkFailure
  // is handed to it for a like that fails.
  const { isLiked, likes, toggleLike } = useThreadLike(data, alertMarkFailure);

  return (
    <ThreadCardFrame
      header={<ThreadCardHeader thread={data} onPressMore={onPressMore} />}
      text={!!description && <ViewMoreText content={description} numberOfLines={3} />}
      imageNames={imageNames}
      noPhotos={<SeparatorLine />}
      footer={
        <>
          <ThreadReactionBar
            avatars={memberAvatars}
            comments={comments}
            isLiked={isLiked}
            lieInWait={members}
            likes={likes}
            onLikePress={toggleLike}
            onStackUpPress={() => openThreadMembers(data)}
          />
          {isShowInfoGroup && (
            <ThreadGroupRow name={groupTitle} thumbnail={groupCover} onPress={() => openThreadGroup(data)} />
          )}
        </>
      }
      style={style}
      onPress={() => openThread(data)}
    />
  );
});
