/*
 * Shows the configured auction banner above the list, and opens its thread when pressed. The space
 * is taken at once and the image follows after a delay, so the rows below don't jump. With no
 * banner configured, nothing is rendered.
 */
import { useEffect, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSelector } from 'react-redux';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Thumbnail } from '@/components/DesignKit';
import type { RootState } from '@/state/store';
import { NavigationServices } from '@/utils/NavigationServices';

const DELAY_MS = 700;
const FADE_MS = 350;

export function BiddingListingBanner() {
  const { banner, threadId } = useSelector((state: RootState) => state.AppConfigReducer.config.biddingList) ?? {};
  const { width } = useWindowDimensions();
  const [shown, setShown] = useState<string>();

  // A changed banner restarts the delay, and the previous image stays until the new one is due.
  useEffect(() => {
    const timer = setTimeout(() => setShown(banner), DELAY_MS);
    return () => clearTimeout(timer);
  }, [banner]);

  // The height follows the window: 400 wide gives 240 high, also after a rotation.
  const size = { width, height: width * 0.6 };
  return banner ? (
    <TouchableDebounce
      accessibilityLabel="Tìm hiểu về đấu giá"
      accessible={!!threadId}
      disabled={!threadId}
      style={size}
      onPress={() => NavigationServices.push('ThreadDetail', { id: threadId })}
    >
      {shown && <Thumbnail {...size} source={{ uri: shown }} borderRadius={0} transition={FADE_MS} />}
    </TouchableDebounce>
  ) : null;
}
