/*
 * Draws a group's cover across the whole window at a ratio of 7 to 4, so a width of 350 gives a
 * height of 200, and lets touches pass through it.
 */
import { useWindowDimensions, View } from 'react-native';

import { Thumbnail } from '@/components/DesignKit';

export function GroupCover({ img }: { img?: string }) {
  const { width } = useWindowDimensions();
  return (
    <View style={{ pointerEvents: 'none' }}>
      <Thumbnail borderRadius={0} height={(width * 4) / 7} source={{ uri: img }} width={width} />
    </View>
  );
}
