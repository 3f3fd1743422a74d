/*
 * Invites a new user to post, with two ways on that both end in SetGuidePostAction(true), the flag
 * that makes HomeFeedTabs show the feed instead. Viewing items sets it at once. Posting sets it
 * only after startPost has run its callback and a further delay has passed.
 */
import { Image, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { ImagesPNG } from '@/assets/ImagesPNG';
import { Button, Row, Text } from '@/components/DesignKit';
import { SIGN_IN_CLOSE_MS } from '@/flows/gates/passSellerGate';
import { startPost } from '@/flows/posting/startPost';
import { SetGuidePostAction } from '@/state/TooltipManagement/actions';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { HOME_HEADER_HEIGHT_PX } from '../FeedTabContext';

import { PostButton } from './PostButton';

/** Time for the posting form to cover the tab. */
const FORM_OPEN_MS = 2000;

/** Replaces the feed for a new user, with an invitation to post first. */
export function HomeEmptyState() {
  return (
    <View style={styles.page}>
      <Image resizeMode="contain" source={ImagesPNG.onboarding_nopost} style={styles.image} />
      <Text accessibilityRole="header" style={styles.title}>
        Ai cũng có đồ để bán
      </Text>
      <Text style={styles.text}>{'Hãy đăng bán món đồ bạn\nkhông dùng nào.'}</Text>
      <Row style={styles.buttons}>
        <EmptyHomePostButton />
        <ViewItemsButton />
      </Row>
    </View>
  );
}

function EmptyHomePostButton() {
  const dispatch = useDispatch();
  // Setting the flag at once would swap in the feed while the tab can still be seen. If the
  // callback runs at 0 ms, the feed appears at 2000 ms.
  const showFeedSoon = () => setTimeout(() => dispatch(SetGuidePostAction(true)), FORM_OPEN_MS);
  return <PostButton wait={SIGN_IN_CLOSE_MS} onAllowed={() => startPost(showFeedSoon)} />;
}

function ViewItemsButton() {
  const dispatch = useDispatch();
  return (
    <Button
      title="Xem mặt hàng"
      buttonColor={AppColors.tertiary_grey_3}
      onPress={() => dispatch(SetGuidePostAction(true))}
    />
  );
}

/**
 * The sliding view in HomeTab reaches below the tab by the header's height, so the page has the
 * same bottom padding to centre its content in the visible part.
 */
const styles = StyleSheet.create({
  page: { alignItems: 'center', flex: 1, justifyContent: 'center', paddingBottom: HOME_HEADER_HEIGHT_PX },
  image: { flexShrink: 1, height: 198, width: 270 },
  title: { fontSize: FSize.S18, fontWeight: 'bold', marginTop: AppSpaces.S16 },
  text: { color: AppColors.tertiary_grey, fontSize: FSize.S12, marginTop: AppSpaces.S8, textAlign: 'center' },
  buttons: { gap: AppSpaces.S12, marginVertical: AppSpaces.S24 },
});
