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
import { showToastEx } from '@/utils/showToastEx';

interface WatchButtonProps {
  productId: number;
  isWatched: boolean;
  onUpdateBiddingInfo: (update: BiddingInfo) => void;
}

/** Tells the list of the user's auctions even if this screen has closed meanwhile. */
async function setWatched(productId: number, isWatched: boolean): Promise<void> {
  await (isWatched ? biddingWatchService : biddingUnWatchService)({ productId });
  emitter.emit(AppEvents.UPDATE_IS_WATCHED_STATUS, { id: productId, isWatched });
}

export function WatchButton({ productId, isWatched, onUpdateBiddingInfo }: WatchButtonProps) {
  const { send, sending } = useRequest(
    setWatched,
    (_, __, sent) => onUpdateBiddingInfo({ isWatched: sent }),
    ({ message }) => showToastEx(message),
  );
  const color = isWatched ? AppColors.primary_green : AppColors.tertiary_grey;
  return (
    <TouchableDebounce
      aria-busy={sending}
      hitSlop={HitSlop}
      style={styles.button}
      onPress={() => send(productId, !isWatched)}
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
