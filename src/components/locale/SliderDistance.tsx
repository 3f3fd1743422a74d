import { Platform, type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';

import { Text } from '@/components/text/Text';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { distances, type DistanceTrackProps, stopForDistance, TRACK_HEIGHT_PX } from './distanceStops';
import { DistanceTrack } from './DistanceTrack';

/** The diameter and the corner radius of the mark at a stop. */
const DEFAULT_WIDTH_SLIDE = 16;
const DEFAULT_WIDTH_SLIDE_RADIO = 8;

export interface SliderDistanceProps extends Omit<DistanceTrackProps, 'tapToSeek'> {
  containerStyle?: StyleProp<ViewStyle>;
}

/** The search radius slider. Its labels overflow 16 px below it, so leave space for them. */
export function SliderDistance({ distance, onValueChange, containerStyle, disabled }: SliderDistanceProps) {
  const width = useWindowDimensions().width - AppSpaces.S32;
  const current = stopForDistance(distance) - 1;
  return (
    <View style={[{ width }, containerStyle]}>
      <DistanceTrack disabled={disabled} distance={distance} onValueChange={onValueChange} />
      <View style={styles.marks}>
        {distances.map((km, index) => (
          <View key={km} style={[styles.mark, index === current && styles.current]} />
        ))}
      </View>
      <View aria-hidden style={styles.labels}>
        {distances.map(km => (
          <View key={km} style={styles.labelSlot}>
            <Text style={styles.label}>{`${km} km`}</Text>
          </View>
        ))}
      </View>
    </View>
  );
}

const MARK_PADDING_PX = AppSpaces.S2;
// Android's native track is inset.
const TRACK_INSET_PX = Platform.OS === 'android' ? AppSpaces.S10 : 0;

const styles = StyleSheet.create({
  marks: {
    alignItems: 'center',
    flexDirection: 'row',
    height: TRACK_HEIGHT_PX,
    justifyContent: 'space-between',
    left: TRACK_INSET_PX,
    paddingHorizontal: MARK_PADDING_PX,
    pointerEvents: 'none',
    position: 'absolute',
    right: TRACK_INSET_PX,
  },
  mark: {
    backgroundColor: AppColors.white,
    borderColor: AppColors.tertiary_grey_2,
    borderRadius: DEFAULT_WIDTH_SLIDE_RADIO,
    borderWidth: 1,
    height: DEFAULT_WIDTH_SLIDE,
    width: DEFAULT_WIDTH_SLIDE,
  },
  current: { borderWidth: 0, opacity: 0 },
  labels: {
    bottom: -AppSpaces.S16,
    flexDirection: 'row',
    justifyContent: 'space-between',
    left: TRACK_INSET_PX + MARK_PADDING_PX,
    pointerEvents: 'none',
    position: 'absolute',
    right: TRACK_INSET_PX + MARK_PADDING_PX,
  },
  // As wide as its mark, so that the label is centred under it.
  labelSlot: { alignItems: 'center', width: DEFAULT_WIDTH_SLIDE },
  label: { color: AppColors.tertiary_grey, fontSize: FSize.S12, textAlign: 'center', width: AppSpaces.S48 },
});
