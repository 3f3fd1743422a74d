import { StyleSheet, View, type ViewProps } from 'react-native';

import { Icon } from '@/components/media/Icon';

import { distances, THUMB_SIZE_PX, TRACK_HEIGHT_PX } from './distanceStops';

/** The slider's thumb, over the track that fills its parent. */
export const DistanceThumb = ({ stop, style }: Pick<ViewProps, 'style'> & { stop: number }) => (
  <View style={styles.track}>
    <View style={[styles.thumb, { left: `${(100 * (stop - 1)) / (distances.length - 1)}%` }, style]}>
      <Icon color={null} icon="oval" size={THUMB_SIZE_PX} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  track: {
    left: THUMB_SIZE_PX / 2,
    pointerEvents: 'none',
    position: 'absolute',
    right: THUMB_SIZE_PX / 2,
    top: (TRACK_HEIGHT_PX - THUMB_SIZE_PX) / 2,
  },
  thumb: {
    borderRadius: THUMB_SIZE_PX / 2,
    height: THUMB_SIZE_PX,
    marginLeft: -THUMB_SIZE_PX / 2,
    width: THUMB_SIZE_PX,
  },
});
