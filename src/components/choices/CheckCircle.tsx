/*
 * Draws a checked or unchecked state as a picture, without state or a press handler.
 */
import { type ColorValue, StyleSheet, View } from 'react-native';

import { Icon } from '@/components/media/Icon';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

/** A green tick, or an empty ring. The parent handles presses. */
export const CheckCircle = ({ isChecked, ringColor }: { isChecked: boolean; ringColor?: ColorValue }) =>
  isChecked ? (
    <Icon icon="check_circle" size={AppSpaces.S22} color={AppColors.primary_green} />
  ) : (
    <View style={[styles.ring, ringColor && { borderColor: ringColor }]} />
  );

/**
 * The ring's S20 size plus an S1 margin on both sides, 20 + 2 = 22, matches the S22 tick, so
 * toggling does not move the neighbours.
 */
const styles = StyleSheet.create({
  ring: {
    borderColor: AppColors.black,
    borderRadius: AppSpaces.S10,
    borderWidth: 2,
    height: AppSpaces.S20,
    margin: AppSpaces.S1,
    width: AppSpaces.S20,
  },
});
