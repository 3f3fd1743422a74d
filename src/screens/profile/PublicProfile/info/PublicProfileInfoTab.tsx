/*
 * Fills the first tab with sections in one vertical scroll view: trading places, verifications,
 * badges and trade statistics. Its data comes from the tab bar context, where the verification
 * items have already been derived from the profile. Verifications and badges share a horizontally
 * scrolling shelf.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Row, Text } from '@/components/DesignKit';
import { ScrollRow } from '@/components/layout/ScrollRow';
import { AppColors } from '@/theme/colors';
import { isNarrow } from '@/theme/scaling';
import { AppSpaces, FSize } from '@/theme/sizes';

import { usePublicProfileTabbar, useTabIndex } from '../PublicProfileContext';

import { ProfileBadgeItem } from './ProfileBadgeItem';
import { ProfileVerificationItem } from './ProfileVerificationItem';
import { SectionTitle } from './SectionTitle';
import { TradingLocaleSection } from './TradingLocaleSection';

/** Where a user trades, what they have verified, their badges and their sales. */
export function PublicProfileInfoTab() {
  // Index 0 is the one value that opens the facts above the tabs, so returning to this tab unfolds
  // them.
  useTabIndex(0);
  const { bottom } = useSafeAreaInsets();
  const { profileDetail, verificationItems } = usePublicProfileTabbar();
  // Missing or empty badges leave out their whole section, title included. The double negation
  // there matters: a bare length of 0 would be rendered as text outside a Text, which React Native
  // does not allow.
  const { badges, numberOfSold, numberOfBuy } = profileDetail;
  return (
    <ScrollView
      contentContainerStyle={[styles.content, { paddingBottom: AppSpaces.S24 + bottom }]}
      showsVerticalScrollIndicator={false}
      style={styles.page}
    >
      <TradingLocaleSection profileDetail={profileDetail} />
      <SectionTitle>Thông tin đã xác minh</SectionTitle>
      <Shelf gap={isNarrow ? AppSpaces.S2 : AppSpaces.S12}>
        {verificationItems.map(item => (
          <ProfileVerificationItem key={item.id} item={item} />
        ))}
      </Shelf>
      {!!badges?.length && (
        <>
          <SectionTitle>Danh hiệu đạt được</SectionTitle>
          <Shelf gap={AppSpaces.S16}>
            {badges.map((badge, index) => (
              <ProfileBadgeItem key={index} badge={badge} />
            ))}
          </Shelf>
        </>
      )}
      <SectionTitle>Thống kê giao dịch</SectionTitle>
      <Row alignItems="stretch" style={styles.statistics}>
        <Statistic count={numberOfSold} text="Mặt hàng đã bán" />
        <Statistic count={numberOfBuy} text="Mặt hàng đã mua" />
      </Row>
    </ScrollView>
  );
}

/**
 * The outer box clips its content, so items that scroll sideways are cut at the rounded corners.
 * The padding belongs to the scrolled content and moves with it.
 */
const Shelf = ({ gap, children }: { gap: number; children: ReactNode }) => (
  <View style={styles.box}>
    <ScrollRow contentContainerStyle={[styles.shelf, { gap }]}>{children}</ScrollRow>
  </View>
);

/** 1000 is still shown in full. */
const toShortCount = (count = 0) => (count > 1000 ? `${(count / 1000).toFixed(1)}k` : String(count || 0));

/**
 * A count of 1000 shows as "1000", 1001 as "1.0k" and 1540 as "1.5k"; a missing count shows as
 * "0".
 */
const Statistic = ({ count, text }: { count?: number; text: string }) => (
  <View style={[styles.box, styles.statistic]}>
    <Text style={styles.count}>{toShortCount(count)}</Text>
    <Text style={styles.label}>{text}</Text>
  </View>
);

/**
 * Both the shelves and the statistics build on box, so a change to it alters all these cards.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: AppColors.tertiary_grey_3, flex: 1 },
  content: { paddingHorizontal: AppSpaces.S16 },
  box: { backgroundColor: AppColors.white, borderRadius: AppSpaces.S16, overflow: 'hidden' },
  shelf: { flexGrow: 1, padding: AppSpaces.S16 },
  statistics: { gap: AppSpaces.S8 },
  statistic: { alignItems: 'center', flex: 1, paddingHorizontal: AppSpaces.S8, paddingVertical: AppSpaces.S16 },
  count: { fontSize: FSize.S32, fontWeight: '700' },
  label: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
});
