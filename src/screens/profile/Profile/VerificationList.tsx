/*
 * Renders a scrollable row of tiles, one for each verification, under a heading. An item's status
 * decides its title, colours and badge, and whether it can be pressed. Nothing is kept or started
 * here: a press hands the item to `onVerify`, and the caller chooses what follows.
 */
import { StyleSheet, View } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon, Text } from '@/components/DesignKit';
import { ScrollRow } from '@/components/layout/ScrollRow';
import type { VerificationItem as Item } from '@/components/people/getBooleanListVerifications';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

interface VerificationItemProps {
  /**
   * Gets items that are still in progress or rejected as well as untouched ones, so the caller has
   * to tell them apart by `status`. Verified tiles are disabled and do not call it.
   */
  item: Item;
  onVerify: (item: Item) => void;
}

function VerificationItem({ item, onVerify }: VerificationItemProps) {
  const { status, img } = item;
  // The status is either a boolean or a string. The strict `=== true` matters, because a plain
  // truth test would also take 'REJECTED' and 'PROCESSING' for verified.
  const isVerified = status === true || status === 'VERIFIED';
  // 'PROCESSING' gets the verified title and the bolder text, but neither the check badge nor the
  // disabled state.
  const isStarted = isVerified || status === 'PROCESSING';
  // A rejected item falls back to the title of an unverified one; the info badge is what sets it
  // apart.
  const title = isStarted ? item.verifiedTitle : item.notVerifyTitle;
  // The label turns the title's first line break into a blank for screen readers, and says in
  // words what the check badge shows.
  return (
    <TouchableDebounce
      accessibilityLabel={`${title.replace('\n', ' ')}${isVerified ? ', đã xác minh' : ''}`}
      disabled={isVerified}
      onPress={() => onVerify(item)}
      style={[styles.tile, isVerified ? styles.verifiedTile : styles.openTile]}
    >
      <View
        style={[
          styles.circle,
          status === 'PROCESSING' && { borderColor: AppColors.primary_yellow },
          isVerified && styles.verifiedCircle,
        ]}
      >
        <Icon icon={img} color={isVerified ? AppColors.white : DARK} />
        {isVerified && (
          <View style={[styles.badge, { backgroundColor: AppColors.primary_green }]}>
            <Icon icon="check_outline" color={AppColors.white} size={12} />
          </View>
        )}
        {status === 'REJECTED' && (
          <View style={[styles.badge, { backgroundColor: AppColors.white }]}>
            <Icon icon="info" color={REJECTED_COLOR} size="small" />
          </View>
        )}
      </View>
      <Text style={[styles.title, isStarted && styles.startedTitle, isVerified && { color: DARK }]}>{title}</Text>
    </TouchableDebounce>
  );
}

interface VerificationListProps {
  /**
   * Shown in the given order. The ids must be unique, since they serve as React keys.
   */
  verificationItems: Item[];
  onVerify: (item: Item) => void;
}

/** What the user has verified and can still verify. */
export const VerificationList = ({ verificationItems, onVerify }: VerificationListProps) => (
  <View style={styles.section}>
    <Text accessibilityRole="header" style={styles.heading}>
      Xác minh độ tin cậy
    </Text>
    <ScrollRow contentContainerStyle={styles.row}>
      {verificationItems.map(item => (
        <VerificationItem key={item.id} item={item} onVerify={onVerify} />
      ))}
    </ScrollRow>
  </View>
);

/**
 * Has to stand above `styles`, which reads it while the module loads. The components further up
 * read it only when they render.
 */
const DARK = AppTheme.colors.secondary;
const REJECTED_COLOR = '#e2444c';

/**
 * `circle` and `badge` look round only while the radius is at least half the side, so change the
 * two together. The badge's negative offsets push it over the circle's upper right edge.
 */
const styles = StyleSheet.create({
  section: { paddingTop: AppSpaces.S24 },
  heading: { color: AppColors.primary_green, fontSize: FSize.S14, fontWeight: '700', marginLeft: AppSpaces.S16 },
  // The padding leaves room for the tiles' shadows.
  row: { gap: AppSpaces.S16, paddingHorizontal: AppSpaces.S16, paddingVertical: AppSpaces.S12 },
  tile: {
    alignItems: 'center',
    borderRadius: AppSpaces.S8,
    gap: AppSpaces.S8,
    paddingVertical: AppSpaces.S8,
    width: 73,
  },
  verifiedTile: { backgroundColor: AppTheme.colors.tertiary_light },
  openTile: { backgroundColor: AppColors.white, boxShadow: '0 2px 8px rgba(0, 0, 0, 0.12)' },
  circle: {
    alignItems: 'center',
    backgroundColor: AppTheme.colors.tertiary_light,
    borderColor: AppTheme.colors.tertiary_light,
    borderRadius: AppSpaces.S20,
    borderWidth: 1,
    height: AppSpaces.S40,
    justifyContent: 'center',
    width: AppSpaces.S40,
  },
  verifiedCircle: { backgroundColor: DARK, borderColor: DARK },
  badge: {
    alignItems: 'center',
    borderRadius: AppSpaces.S8,
    height: AppSpaces.S16,
    justifyContent: 'center',
    position: 'absolute',
    right: -AppSpaces.S4,
    top: -AppSpaces.S4,
    width: AppSpaces.S16,
  },
  title: { color: AppColors.tertiary_grey, fontSize: FSize.S10, fontWeight: '500', textAlign: 'center' },
  startedTitle: { fontWeight: '600' },
});
