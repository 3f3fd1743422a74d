import { memo } from 'react';

import { handlePromotionPayload } from '@/flows/promotion/handlePromotionPayload';
import type { FeedBlock } from '@/models/FeedBlock';
import { NavigationServices } from '@/utils/NavigationServices';

import { ActiveNeighborsCard } from './ActiveNeighborsCard';
import { type EventRecord, type NeighborRecord, type ThreadRecord, toGroupPost, toThreadPost } from './cardRecords';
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

const openGroup = (groupId?: number) => groupId && NavigationServices.navigate('GroupDetail', { groupId });

const ofThread = (thread: ThreadRecord): ThreadCardProps => ({
  post: toThreadPost(thread),
  onPress: () => NavigationServices.push('ThreadDetail', { id: thread.id }),
  onAuthorTaggingPress: () => thread.userId && NavigationServices.navigate('PublicProfile', { userId: thread.userId }),
  onGroupNamePress: () => openGroup(thread.groupId),
});

/** News of the community between the rows of items: the card for the block's first entry. */
export const CommunityShortcuts = memo(function CommunityShortcuts({ block }: { block: FeedBlock }) {
  const [entry] = block.items;
  if (!entry?.data) {
    return null;
  }
  switch (entry.type) {
    case 'THREAD_LIKE':
      return <ThreadLikedCard {...ofThread(entry.data)} />;
    case 'THREAD_COMMENT':
      return <ThreadCommentedCard {...ofThread(entry.data)} />;
    case 'THREAD_CREATE':
      return <GroupThreadPostedCard {...ofThread(entry.data)} />;
    case 'THREAD_NEW':
      return <GroupNewThreadCard {...ofThread(entry.data)} />;
    case 'THREAD_ADMIN':
      return <FaqThreadCard {...ofThread(entry.data)} />;
    case 'THREAD_BEST':
      return <FeaturedThreadCard {...ofThread(entry.data)} />;
    case 'GROUP_BEST':
      return <SuggestedGroupCard post={toGroupPost(entry.data)} onPress={() => openGroup(entry.data.id)} />;
    case 'NEIGHBOR': {
      const neighbors = entry.data.neighbors as NeighborRecord[] | undefined;
      // The key keeps a reused row from showing another strip where the last one was scrolled to.
      return neighbors?.length ? <ActiveNeighborsCard key={entry.extractId} neighbors={neighbors} /> : null;
    }
    case 'EVENT': {
      const { cover, payload } = entry.data as EventRecord;
      return <OngoingEventCard post={{ thumbnail: cover }} onPress={() => handlePromotionPayload(payload ?? {})} />;
    }
    default:
      return null;
  }
});
