/*
 * Toggles whether the viewer watches an auction. The button keeps no watched state of its own: a
 * press sends the request, success goes to the parent and to the rest of the app, and the new
 * label appears when the parent passes the changed isWatched back.
 */
import { StyleSheet } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon, Text } from '@/components/DesignKit';
import { useRequest } from '@/hooks/requests/useRequest';
import type { BiddingInfo } from '@/models/BiddingInfo';
import { biddingUnWatchService, biddingWatchService } from '@/services/product/productServices';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

interface WatchButtonProps {
  productId: number;
  isWatched: boolean;
  onUpdateBiddingInfo: (update: BiddingInfo) => void;
}

export function WatchButton({ productId, isWatched, onUpdateBiddingInfo }: WatchButtonProps) {
  // The current state selects both the service and the request's name, so one press handler serves
  // both directions.
  const { send, sending } = useRequest(isWatched ? biddingUnWatchService : biddingWatchService, {
    name: isWatched ? 'Bỏ theo dõi' : 'Theo dõi',
    id: productId,
    // Runs only after the server has accepted, so a refused request leaves button and list
    // unchanged. The update needs no product id, as it goes straight to the callback and not
    // through the room's filter.
    onSuccess() {
      onUpdateBiddingInfo({ isWatched: !isWatched });
      emitter.emit(AppEvents.UPDATE_IS_WATCHED_STATUS, { id: productId, isWatched: !isWatched });
    },
  });
  const color = isWatched ? AppColors.primary_green : AppColors.tertiary_grey;
  return (
    <TouchableDebounce
      loading={sending}
      loadingProps={{ color }}
      hitSlop={HitSlop}
      style={styles.button}
      onPress={() => send({ productId })}
    >
      <Icon color={color} icon="eye_watch" size="small" />
      <Text style={[styles.label, { color }]}>{isWatched ? 'Đang theo dõi' : 'Theo dõi'}</Text>
    </TouchableDebounce>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', flexDirection: 'row', gap: AppSpaces.S4 },
  label: { fontSize: FSize.S12, fontWeight: '600' },
});
