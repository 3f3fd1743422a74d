/*
 * Shows active neighbours as a strip of tiles that scrolls sideways and can also be dragged with a
 * mouse. The ref ties the two together: the list fills it and useMouseDrag works on the same list.
 * Only tiles near the visible part stay mounted, so a tile can unmount and mount again while the
 * user scrolls.
 */
import { useEffect, useRef } from 'react';
import { FlatList, type ListRenderItem, StyleSheet } from 'react-native';

import { refreshFollows } from '@/hooks/people/useFollow';
import { useMouseDrag } from '@/platform/mouseDrag/useMouseDrag';
import { Dimens } from '@/theme/scaling';
import { AppSpaces } from '@/theme/sizes';

import { Card, GreyHeading } from './cardParts';
import type { NeighborRecord } from './cardRecords';
import { NeighborTile, TILE_STEP_PX } from './NeighborTile';

/**
 * Defined once at module level, so the list gets the same function on every render.
 */
const renderTile: ListRenderItem<NeighborRecord> = ({ item }) => <NeighborTile neighbor={item} />;

export function ActiveNeighborsCard({ neighbors }: { neighbors: NeighborRecord[] }) {
  const strip = useRef<FlatList<NeighborRecord>>(null);
  useMouseDrag(strip);
  // Runs after the first render and again whenever the array is a different object, even if it
  // holds the same people.
  useEffect(refreshFollows, [neighbors]);

  return (
    <Card>
      <GreyHeading numberOfLines={1} style={styles.heading}>
        Hàng xóm tích cực
      </GreyHeading>
      <FlatList
        ref={strip}
        horizontal
        contentContainerStyle={styles.strip}
        data={neighbors}
        // Renders only the visible tiles at first, since the card may mount during a fast scroll.
        initialNumToRender={Math.ceil(Dimens.width / TILE_STEP_PX)}
        keyExtractor={({ id }) => String(id)}
        renderItem={renderTile}
        showsHorizontalScrollIndicator={false}
        windowSize={3}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  heading: { margin: AppSpaces.S16, marginBottom: AppSpaces.S8 },
  strip: { paddingBottom: AppSpaces.S16, paddingLeft: AppSpaces.S16 },
});
