/*
 * Draws a separator by stretching a dotted image to the full width at a height of 2, tinted with
 * `color`.
 */
import { Image, StyleSheet } from 'react-native';

import { iconsPNG } from '@/assets/iconsPNG';
import { AppColors } from '@/theme/colors';

export const DottedLine = ({ color = AppColors.tertiary_grey_2 }: { color?: string }) => (
  <Image source={iconsPNG.dotted_line} resizeMode="stretch" tintColor={color} style={styles.dots} />
);

const styles = StyleSheet.create({ dots: { height: 2, width: '100%' } });
