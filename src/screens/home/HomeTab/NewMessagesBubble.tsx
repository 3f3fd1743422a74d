import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Text } from '@/components/DesignKit';
import { useIsTouring } from '@/components/tour/TourGuide';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { totalUnreadSelector } from '@/state/selectors';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';

import { MARGIN_BOTTOM_POST_BUTTON } from '../FeedTabContext';

const VISIBLE_MS = 5000;

/** Shows the bubble at most once per mount. */
export function NewMessagesNotice() {
  const [isDue, setDue] = useState(true);
  return isDue && <NewMessagesBubble onHide={() => setDue(false)} />;
}

/** Briefly points at the inbox tab when there are unread messages. */
function NewMessagesBubble({ onHide }: { onHide: () => void }) {
  const total = useSelector(totalUnreadSelector.selector, totalUnreadSelector.equalityFn);
  // The bubble would cover the tour's last step.
  const isTouring = useIsTouring();
  const hide = useEffectEvent(onHide);
  const isInitialCount = useRef(true);

  useEffect(() => {
    // A 0 persisted from the last launch may be stale, so wait for a fresh count.
    const timer = setTimeout(() => hide(), total === 0 && !isInitialCount.current ? 0 : VISIBLE_MS);
    isInitialCount.current = false;
    return () => clearTimeout(timer);
  }, [total]);

  const openInbox = () => {
    NavigationServices.navigate('MainTabbar', { screen: 'InboxTab' });
    onHide();
  };

  return total && !isTouring ? (
    <TouchableDebounce activeOpacity={1} style={styles.bubble} onPress={openInbox}>
      <View style={styles.pointer} />
      <Text style={styles.text}>
        Bạn có <Text style={[styles.text, styles.count]}>{total} tin</Text> mới
      </Text>
    </TouchableDebounce>
  ) : null;
}

const styles = StyleSheet.create({
  // Sits over the post button, and is large enough to cover it.
  bubble: {
    alignSelf: 'center',
    backgroundColor: AppColors.black,
    borderRadius: AppSpaces.S16,
    bottom: MARGIN_BOTTOM_POST_BUTTON,
    height: AppSpaces.S48,
    justifyContent: 'center',
    paddingHorizontal: AppSpaces.S24,
    position: 'absolute',
  },
  pointer: {
    alignSelf: 'center',
    backgroundColor: AppColors.black,
    borderRadius: 2,
    bottom: -6,
    height: 14,
    position: 'absolute',
    transform: [{ rotate: '45deg' }],
    width: 14,
  },
  text: { color: AppColors.white },
  count: { fontWeight: 'bold' },
});
