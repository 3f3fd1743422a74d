/*
 * Shows the places a user trades in, each with the number of times it was verified. A single place
 * gets one centred card across the full width; several become half-width cards in a row that
 * scrolls sideways. Without any places the section and its title are left out.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Icon, Row, Text } from '@/components/DesignKit';
import { ScrollRow } from '@/components/layout/ScrollRow';
import type { PublicProfile, TradingLocale } from '@/models/PublicProfile';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { SectionTitle } from './SectionTitle';

/**
 * A missing count defaults to 0 and so reads as not verified.
 */
const verificationText = ({ verifications = 0 }: TradingLocale) =>
  verifications > 0 ? `Đã xác thực ${verifications} lần` : 'Chưa xác thực';

/** The districts that a user trades in. */
export function TradingLocaleSection({ profileDetail: { locales } }: { profileDetail: PublicProfile }) {
  if (!locales?.length) {
    return null;
  }
  // The check above guarantees a first element, which the non-null assertion below relies on.
  return (
    <>
      <SectionTitle>Vị trí giao dịch</SectionTitle>
      {locales.length === 1 ? (
        <SingleTradingLocaleCard locale={locales[0]!} />
      ) : (
        <ScrollRow style={styles.cards}>
          {locales.map((locale, index) => (
            <TradingLocaleCard key={index} index={index} locale={locale} />
          ))}
        </ScrollRow>
      )}
    </>
  );
}

function SingleTradingLocaleCard({ locale }: { locale: TradingLocale }) {
  // The joining word "ở" fits only after a count, so it is left out when the place is not
  // verified.
  const isVerified = Number(locale.verifications) > 0;
  return (
    <Row justifyContent="center" style={[styles.card, styles.single]}>
      <Text style={styles.line}>
        {verificationText(locale)}
        {isVerified && ' ở'}
      </Text>
      <Icon icon="add_location_black" />
      <Text numberOfLines={1} style={[styles.line, styles.name]}>
        {locale.shortName}
      </Text>
    </Row>
  );
}

function TradingLocaleCard({ locale, index }: { locale: TradingLocale; index: number }) {
  // Two cards and the gap between them fill the window less the tab's side padding. If S16 and S8
  // are 16 and 8, a window 390 wide gives (390 - 32 - 8) / 2 = 175; a third card is reached by
  // scrolling.
  const width = (useWindowDimensions().width - 2 * AppSpaces.S16 - AppSpaces.S8) / 2;
  return (
    <View style={[styles.card, { width }, index > 0 && styles.next]}>
      <Row>
        <Icon icon="add_location_black" />
        <Text numberOfLines={1} style={styles.name}>
          {locale.shortName}
        </Text>
      </Row>
      <Text numberOfLines={1} style={styles.verification}>
        {verificationText(locale)}
      </Text>
    </View>
  );
}

/**
 * The gap is a left margin on each card after the first, and its S8 must match the one subtracted
 * in the width.
 */
const styles = StyleSheet.create({
  cards: { flexGrow: 0 },
  card: { backgroundColor: AppColors.white, borderRadius: AppSpaces.S16, padding: AppSpaces.S12 },
  next: { marginLeft: AppSpaces.S8 },
  single: { gap: AppSpaces.S4, minHeight: AppSpaces.S56 },
  line: { flexShrink: 1 },
  name: { flexShrink: 1, fontWeight: '700' },
  verification: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
});
