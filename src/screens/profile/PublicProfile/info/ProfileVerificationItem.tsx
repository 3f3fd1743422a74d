/*
 * Draws one verification as an icon in a circle with a title below. The status is reduced to two
 * flags, verified and processing, and these choose the circle's style, the icon's colour and the
 * wording.
 */
import { StyleSheet, View } from 'react-native';

import { Icon, Text } from '@/components/DesignKit';
import type { VerificationItem } from '@/components/people/getBooleanListVerifications';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

export function ProfileVerificationItem({ item }: { item: VerificationItem }) {
  const { img, status, verifiedTitle, notVerifyTitle } = item;
  // The status may be a boolean or a string, so true and 'VERIFIED' mean the same here.
  const isVerified = status === true || status === 'VERIFIED';
  const isProcessing = status === 'PROCESSING';
  // An item in processing already takes verifiedTitle. A rejected one takes notVerifyTitle in the
  // muted style, like an item never begun, and differs from it by the error mark.
  const hasBegun = isVerified || isProcessing;
  return (
    <View style={styles.cell}>
      <View style={[styles.circle, isProcessing && styles.processing, isVerified && styles.verified]}>
        {!!img && <Icon color={isVerified ? AppColors.white : AppColors.black} icon={img} />}
        {status === 'REJECTED' && <Icon color={AppColors.error} icon="info" size="small" style={styles.mark} />}
      </View>
      <Text style={[styles.title, !hasBegun && styles.missing]}>{hasBegun ? verifiedTitle : notVerifyTitle}</Text>
    </View>
  );
}

/**
 * The mark sits 4 points outside the circle's corner, so clipping the circle's overflow would cut
 * it.
 */
const styles = StyleSheet.create({
  cell: { alignItems: 'center', gap: AppSpaces.S8, width: 62 },
  circle: {
    alignItems: 'center',
    backgroundColor: AppColors.tertiary_grey_3,
    borderColor: AppColors.tertiary_grey_2,
    borderRadius: AppSpaces.S20,
    borderWidth: 1,
    height: AppSpaces.S40,
    justifyContent: 'center',
    width: AppSpaces.S40,
  },
  processing: { borderColor: AppColors.primary_yellow },
  verified: { backgroundColor: AppColors.black, borderWidth: 0 },
  mark: { bottom: -4, position: 'absolute', right: -4 },
  title: { fontSize: FSize.S12, fontWeight: '600', maxWidth: AppSpaces.S80, textAlign: 'center' },
  missing: { color: AppColors.tertiary_grey, fontWeight: '500' },
});
