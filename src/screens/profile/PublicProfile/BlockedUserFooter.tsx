/*
 * Fixes the text and spacing of the blocked banner for use at the foot of a profile, and leaves
 * the unblocking to the caller.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { BlockedBanner } from '@/components/people/BlockedBanner';
import { AppSpaces } from '@/theme/sizes';

interface BlockedUserFooterProps {
  isUnblocking: boolean;
  onUnblock: () => void;
}

/** Says why the buttons of a blocked user's profile are disabled. */
export function BlockedUserFooter({ isUnblocking, onUnblock }: BlockedUserFooterProps) {
  // The inset is added to the normal padding, so an inset of 0 still leaves `S12`.
  const { bottom } = useSafeAreaInsets();
  return (
    <BlockedBanner
      canUnblock
      isUnblocking={isUnblocking}
      style={{ paddingBottom: AppSpaces.S12 + bottom }}
      text="Để tương tác được với người dùng này, vui lòng bấm nút bỏ chặn."
      title="Bạn đã chặn người dùng này."
      onUnblock={onUnblock}
    />
  );
}
