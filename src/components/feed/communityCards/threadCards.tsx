/*
 * Builds the six thread cards, which differ only in their heading. `threadCard` takes a function
 * that draws the heading and returns a component that puts it above the shared preview, inside a
 * card that is pressable as a whole. Headings that mention a person or a group reuse `author` and
 * `group`, whose links call their own callbacks from the props.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { Text } from '@/components/text/Text';
import { TextLink } from '@/components/text/TextLink';

import { Card, GreyHeading } from './cardParts';
import type { ThreadPost } from './cardRecords';
import { ThreadPreviewBox } from './ThreadPreviewBox';

export interface ThreadCardProps {
  post: ThreadPost;
  onPress: () => void;
  onAuthorTaggingPress: () => void;
  onGroupNamePress: () => void;
}

/**
 * Call this at module level only. Each call creates a new component type, so calling it during a
 * render would make React remount the card every time.
 */
const threadCard = (heading: (card: ThreadCardProps) => ReactNode) =>
  function ThreadCard(card: ThreadCardProps) {
    return (
      <Card onPress={card.onPress}>
        {heading(card)}
        <ThreadPreviewBox {...card.post} />
      </Card>
    );
  };

const author = ({ post, onAuthorTaggingPress }: ThreadCardProps) => (
  <TextLink style={styles.name} onPress={onAuthorTaggingPress}>
    {post.name}
  </TextLink>
);

const group = ({ post, onGroupNamePress }: ThreadCardProps) => (
  <TextLink style={styles.name} onPress={onGroupNamePress}>
    {post.groupName}
  </TextLink>
);

export const ThreadLikedCard = threadCard(card => <Text numberOfLines={2}>{author(card)} thích bài viết này</Text>);

export const ThreadCommentedCard = threadCard(card => (
  <Text numberOfLines={2}>{author(card)} bình luận trong bài viết</Text>
));

export const GroupThreadPostedCard = threadCard(card => (
  <Text numberOfLines={2}>
    {author(card)} đăng bài trong {group(card)}
  </Text>
));

export const GroupNewThreadCard = threadCard(card => <Text numberOfLines={2}>{group(card)} có bài viết mới</Text>);

export const FaqThreadCard = threadCard(() => <GreyHeading numberOfLines={1}>Câu hỏi thường gặp</GreyHeading>);

export const FeaturedThreadCard = threadCard(() => <GreyHeading numberOfLines={1}>Bài viết nổi bật</GreyHeading>);

/**
 * Can stand below the code that uses it because headings run only when a card renders, after the
 * module has loaded.
 */
const styles = StyleSheet.create({ name: { fontWeight: '700' } });
