import { StyleSheet, View } from 'react-native';

import { Text } from '@/components/text/Text';
import { AppColors } from '@/theme/colors';
import { FSize } from '@/theme/sizes';

import { distances, type DistanceTrackProps, stopForDistance } from './distanceStops';
import { DistanceTrack } from './DistanceTrack';

export type DistanceSliderProps = Pick<DistanceTrackProps, 'distance' | 'onValueChange'>;

/** The distance slider with the chosen label in green. */
export default function DistanceSlider({ distance, onValueChange }: DistanceSliderProps) {
  const current = stopForDistance(distance) - 1;
  return (
    <View>
      <DistanceTrack distance={distance} onValueChange={onValueChange} tapToSeek />
      <View aria-hidden style={styles.labels}>
        {distances.map((km, index) => (
          <Text key={km} style={[styles.label, index === current && styles.current]}>
            {`< ${km}km`}
          </Text>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  labels: { flexDirection: 'row', justifyContent: 'space-between' },
  label: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
  current: { color: AppColors.primary_green },
});
