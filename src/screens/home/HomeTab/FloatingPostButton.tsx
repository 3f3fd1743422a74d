/*
 * Places the post button over the feed and gives the caller its handle through `ref`, which the
 * feed's scroll handlers use to hide and show it. It is also step 4 of the home tour, so it stays
 * pinned for as long as a tour runs.
 */
import type { Ref } from 'react';
import { StyleSheet } from 'react-native';

import { FloatingButton, type FloatingButtonHandle } from '@/components/buttons/FloatingButton';
import { useIsTouring } from '@/components/tour/TourGuide';
import { TourStep } from '@/components/tour/TourStep';
import { startPost } from '@/flows/posting/startPost';
import { AppSpaces } from '@/theme/sizes';

import { MARGIN_BOTTOM_POST_BUTTON } from '../FeedTabContext';

import { PostButton } from './PostButton';

/** The post button, which fades out while the feed scrolls. */
export function FloatingPostButton({ ref }: { ref: Ref<FloatingButtonHandle> }) {
  // The tour may reach the button before it has faded in.
  const isTouring = useIsTouring();

  // The arrow calls startPost without arguments, so nothing that PostButton might pass is taken
  // for the callback that HomeEmptyState hands over there.
  return (
    <FloatingButton
      ref={ref}
      bottom={MARGIN_BOTTOM_POST_BUTTON}
      isPinned={isTouring}
      sinksBy={MARGIN_BOTTOM_POST_BUTTON}
    >
      <TourStep
        order={4}
        text="Bấm để đăng bán các mặt hàng bạn không còn sử dụng."
        tooltipOffset={AppSpaces.S32}
        style={styles.shadow}
      >
        <PostButton onAllowed={() => startPost()} />
      </TourStep>
    </FloatingButton>
  );
}

const styles = StyleSheet.create({
  shadow: { borderRadius: AppSpaces.S24, boxShadow: '0 4px 12px rgba(0, 0, 0, 0.2)' },
});
