/*
 * Picks one card for a feed block from the type of its first entry and wires up what a press on it
 * does. Entry data arrives in backend shape, so threads and groups first pass through converters
 * that produce a card's post, while neighbours are handed on as they are. Thread, group and event
 * cards receive ready-made press callbacks, so they don't need to know about navigation.
 */
import { memo } from 'react';

import { openThread } from '@/components/community/openThread';
import { handlePromotionPayload } from '@/flows/promotion/handlePromotionPayload';
import type { FeedBlock } from '@/models/FeedBlock';
import type { ForumThread } from '@/models/ForumThread';
import { NavigationServices } from '@/utils/NavigationServices';

import { ActiveNeighborsCard } from './ActiveNeighborsCard';
import { type EventRecord, type NeighborRecord, toGroupPost, toThreadPost } from './cardRecords';
import { OngoingEventCard } from './OngoingEventCard';
import { SuggestedGroupCard } from './SuggestedGroupCard';
import {
  FaqThreadCard,
  FeaturedThreadCard,
  GroupNewThreadCard,
  GroupThreadPostedCard,
  type ThreadCardProps,
  ThreadCommentedCard,
  ThreadLikedCard,
} from './threadCards';

/**
 * Does nothing when the id is undefined or 0, so a thread without a group can still share the same
 * card props.
 */
const openGroup = (groupId?: number) => groupId && NavigationServices.navigate('GroupDetail', { groupId });

const threadCardProps = (thread: ForumThread): ThreadCardProps => ({
  post: toThreadPost(thread),
  // Passes the raw thread, not the converted post, because `toThreadPost` doesn't keep the user
  // and group ids.
  onPress: () => openThread(thread),
  onAuthorTaggingPress: () => thread.userId && NavigationServices.navigate('PublicProfile', { userId: thread.userId }),
  onGroupNamePress: () => openGroup(thread.groupId),
});

/** Renders the community card for the block's first entry. */
export const CommunityShortcuts = memo(function CommunityShortcuts({ block }: { block: FeedBlock }) {
  const [entry] = block.items;
  // An empty `items` leaves `entry` undefined, so this covers both a block with no entries and an
  // entry without data.
  if (!entry?.data) {
    return null;
  }
  switch (entry.type) {
    case 'THREAD_LIKE':
      return <ThreadLikedCard {...threadCardProps(entry.data)} />;
    case 'THREAD_COMMENT':
      return <ThreadCommentedCard {...threadCardProps(entry.data)} />;
    case 'THREAD_CREATE':
      return <GroupThreadPostedCard {...threadCardProps(entry.data)} />;
    case 'THREAD_NEW':
      return <GroupNewThreadCard {...threadCardProps(entry.data)} />;
    case 'THREAD_ADMIN':
      return <FaqThreadCard {...threadCardProps(entry.data)} />;
    case 'THREAD_BEST':
      return <FeaturedThreadCard {...threadCardProps(entry.data)} />;
    case 'GROUP_BEST':
      // The id is read from the raw data because the result of `toGroupPost` doesn't carry it.
      return <SuggestedGroupCard post={toGroupPost(entry.data)} onPress={() => openGroup(entry.data.id)} />;
    case 'NEIGHBOR': {
      const neighbors = entry.data.neighbors as NeighborRecord[] | undefined;
      // The key stops a recycled row from keeping the previous list's scroll position.
      return neighbors?.length ? <ActiveNeighborsCard key={entry.extractId} neighbors={neighbors} /> : null;
    }
    case 'EVENT': {
      // Without a payload the banner still shows, but pressing it does nothing.
      const { cover, payload } = entry.data as EventRecord;
      return (
        <OngoingEventCard post={{ thumbnail: cover }} onPress={() => payload && handlePromotionPayload(payload)} />
      );
    }
    default:
      return null;
  }
});
