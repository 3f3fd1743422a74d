/*
 * Shows either the event banners or a card asking the user to confirm being in the current
 * district. Only an isVerified of exactly false brings up the card. Its button starts the
 * verification, and success shows a toast and requests the promotion; the card gives way to the
 * banners once the locale reads as verified.
 */
import { memo, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { ImagesPNG } from '@/assets/ImagesPNG';
import { Button, Text } from '@/components/DesignKit';
import { useMount } from '@/hooks/lifecycle/useMount';
import { useCurrentLocale } from '@/hooks/locale/useCurrentLocale';
import { useVerifyLocale } from '@/hooks/locale/useVerifyLocale';
import type { Locale } from '@/models/Locale';
import { invisible } from '@/platform/styles/hiding';
import { GetPromotionRequestAction } from '@/state/promotion/actions';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { logEvent } from '@/utils/analytics';
import { showToastEx } from '@/utils/showToastEx';

import { BannerHome } from './banners/BannerHome';

/** The event banners, or a verification prompt if the district is known to be unverified. */
export const LocaleVerifyHeader = memo(function LocaleVerifyHeader() {
  const locale = useCurrentLocale();
  // False only for the first render. A district that turns out unverified later therefore gets a
  // visible card at once.
  const [isMounted, setMounted] = useState(false);
  useMount(() => setMounted(true));

  // Both reserve their height immediately, so that the rows below don't jump.
  if (locale?.isVerified !== false) {
    // Also covers a missing locale and an undefined status, so the prompt doesn't flash up before
    // the status is known.
    return <BannerHome />;
  }
  // On the first render the card is hidden but already laid out, then revealed as soon as the
  // mount has set the flag.
  return (
    <View style={!isMounted && invisible}>
      <VerifyCard key={locale.id} locale={locale} />
    </View>
  );
});

function VerifyCard({ locale }: { locale: Locale }) {
  const dispatch = useDispatch();
  // The callback holds what follows a success; a failure triggers neither the toast nor the
  // promotion request.
  const { verify, verifying } = useVerifyLocale(locale, {
    onVerified() {
      showToastEx('Xác thực thành công');
      dispatch(GetPromotionRequestAction());
    },
  });

  return (
    <View style={styles.card}>
      <View style={styles.texts}>
        <Text accessibilityRole="header" style={styles.title}>
          Bạn đang ở {locale.shortName}?
        </Text>
        <Text style={styles.text}>Bạn cần ở {locale.shortName} để tham gia mua bán lân cận.</Text>
        <Button
          buttonColor={AppColors.black}
          buttonStyle={styles.button}
          height={AppSpaces.S40}
          loading={verifying}
          onPress={() => {
            // Logged for every press, before the outcome is known.
            logEvent({ name: 'home_verify_click' });
            verify();
          }}
          title="Tôi đang ở đây!"
          titleStyle={styles.buttonTitle}
        />
      </View>
      <Image resizeMode="contain" source={ImagesPNG.need_verify} style={styles.image} />
    </View>
  );
}

const IMAGE_WIDTH_PX = 120;

/**
 * The image keeps a 17:14 ratio: 120 wide gives about 98.8 high. It may shrink in a narrow card,
 * while the texts keep their minimum width.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    backgroundColor: AppColors.secondary_yellow,
    borderRadius: AppSpaces.S16,
    flexDirection: 'row',
    gap: AppSpaces.S8,
    marginHorizontal: AppSpaces.S8,
    marginTop: AppSpaces.S16,
    padding: AppSpaces.S16,
  },
  texts: { flex: 1, gap: AppSpaces.S4, minWidth: AppSpaces.S140 },
  title: { color: AppColors.primary_green, fontSize: FSize.S16, fontWeight: '700' },
  text: { fontSize: FSize.S12 },
  button: { marginTop: AppSpaces.S8, paddingHorizontal: AppSpaces.S8, width: AppSpaces.S140 },
  buttonTitle: { color: AppColors.white },
  image: { flexShrink: 1, height: (IMAGE_WIDTH_PX * 14) / 17, width: IMAGE_WIDTH_PX },
});
