import { StyleSheet, View } from 'react-native';

import { PostDraftOffer } from '@/components/posting/PostDraftOffer';
import { useIsTouring } from '@/components/tour/TourGuide';

import { AppStack } from './AppStack';
import { useMainStackGate } from './useMainStackGate';

/** The signed-in app; the tabs open once the user has a district. */
export function MainStack() {
  const { gate, onSelectLocation } = useMainStackGate();
  const isTouring = useIsTouring();

  return (
    // Never flattened: toggling pointerEvents would re-parent the native stack, which detaches its screens.
    <View collapsable={false} style={[styles.stack, isTouring && styles.untouchable]}>
      <AppStack navigator={gate} initialParams={gate === 'detecting' ? { onSelectLocation } : undefined} />
      <PostDraftOffer />
    </View>
  );
}

const styles = StyleSheet.create({
  stack: { flex: 1 },
  untouchable: { pointerEvents: 'none' },
});
