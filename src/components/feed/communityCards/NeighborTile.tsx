/*
 * Renders one fixed-width neighbour tile: a pressable area with the person's picture, name, rating
 * and trade counts, and a follow button laid over its lower part. The personal details come from
 * the `neighbor` prop, while the follow state and its toggle come from `useFollow`, keyed by the
 * same id. The tile's width and right margin also make up the exported step, so layout and step
 * have to change together.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Avatar } from '@/components/people/Avatar';
import { UserRating } from '@/components/people/UserRating';
import { Text } from '@/components/text/Text';
import { useFollow } from '@/hooks/people/useFollow';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';

import { Note } from './cardParts';
import type { NeighborRecord } from './cardRecords';

const WIDTH_PX = AppSpaces.S140;
const GAP_PX = AppSpaces.S16;
/**
 * Distance between the left edges of two adjacent tiles. With a width of 140 and a gap of 16 it
 * would be 156; the border adds nothing because React Native counts it inside `width`.
 */
export const TILE_STEP_PX = WIDTH_PX + GAP_PX;

/**
 * `memo` compares `neighbor` by reference, so a record changed in place won't redraw the tile.
 */
export const NeighborTile = memo(function NeighborTile({ neighbor }: { neighbor: NeighborRecord }) {
  const { id: userId, fullname, avatar, rating, ratingNumber, sellNumber, buyNumber } = neighbor;
  const { followed, loading, toggle } = useFollow(userId);

  return (
    <View style={styles.tile}>
      <TouchableDebounce style={styles.person} onPress={() => NavigationServices.navigate('PublicProfile', { userId })}>
        <Avatar size="large" source={{ uri: avatar }} />
        <Text numberOfLines={1} style={styles.name}>
          {fullname}
        </Text>
        <UserRating rating={rating} numbersOfRate={ratingNumber} />
        <View style={styles.trades}>
          <Note>Bán {sellNumber ?? 0}</Note>
          <View style={styles.dot} />
          <Note>Mua {buyNumber ?? 0}</Note>
        </View>
      </TouchableDebounce>
      {/* A sibling of the tile's button because screen readers can't reach nested buttons. */}
      <Button
        height="32"
        title={followed ? 'Bỏ quan tâm' : 'Quan tâm'}
        type={followed ? 'outline' : 'solid'}
        loading={loading}
        buttonStyle={styles.follow}
        onPress={toggle}
      />
    </View>
  );
});

/**
 * `follow` is positioned absolutely and takes no room in the layout, so the bottom padding of
 * `person` reserves the space for it. Shrinking that padding could let the button cover the trade
 * counts.
 */
const styles = StyleSheet.create({
  tile: {
    borderColor: AppColors.tertiary_grey_3,
    borderRadius: AppSpaces.S16,
    borderWidth: 1,
    marginRight: GAP_PX,
    width: WIDTH_PX,
  },
  person: { alignItems: 'center', gap: AppSpaces.S2, padding: AppSpaces.S12, paddingBottom: AppSpaces.S54 },
  name: { fontSize: FSize.S12, fontWeight: '700', marginTop: AppSpaces.S6 },
  trades: { alignItems: 'center', flexDirection: 'row', gap: AppSpaces.S6, maxWidth: '100%' },
  dot: { backgroundColor: AppColors.tertiary_grey_2, borderRadius: 2, height: AppSpaces.S4, width: AppSpaces.S4 },
  follow: {
    bottom: AppSpaces.S12,
    left: AppSpaces.S12,
    paddingHorizontal: 0,
    position: 'absolute',
    right: AppSpaces.S12,
  },
});
