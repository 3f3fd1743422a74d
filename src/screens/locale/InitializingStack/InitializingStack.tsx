/*
 * Shows the launch screen on which a district is found in one of two ways that can run side by
 * side: automatic detection or a press on a saved district. Both end in the route's
 * `onSelectLocation`, tagged with the mode that produced the district. The two hooks don't call
 * each other; they meet in the store, where a successful save sets the 'SAVED_LOCALE' mode that
 * makes a detection still under way discard its result.
 */
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';

import { ImagesPNG } from '@/assets/ImagesPNG';
import { Button, Row, Spinner, Text } from '@/components/DesignKit';
import { useParams } from '@/hooks/navigation/useParams';
import { useSubmit } from '@/hooks/requests/useSubmit';
import type { ApiError } from '@/models/ApiError';
import type { Locale } from '@/models/Locale';
import type { SelectLocation } from '@/models/routes/locale';
import { useLocaleService as saveLocale } from '@/services/duskleaf/locale/localeServices';
import { ProfileStatusSuccessAction, SetUsingLocaleModeAction } from '@/state/MyProfile/actions';
import { userLocalesSelector } from '@/state/selectors';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { failureAlert } from '@/utils/functional/explainFailure';

import { useDetection } from './useDetection';

/** Detects the current district before the app opens; the user can pick a saved one instead. */
export function InitializingStack() {
  const { onSelectLocation } = useParams<'InitializingStack'>();
  const { top, bottom } = useSafeAreaInsets();
  const saved = useSelector(userLocalesSelector.selector, userLocalesSelector.equalityFn);
  // The callback adds the mode, so the detection hook needs to know nothing about the route.
  const { permission, isDetecting, allow, retry } = useDetection(locale => onSelectLocation(locale, 'CURRENT_LOCALE'));
  const { choose, isChoosing } = useSavedLocale(onSelectLocation);
  const isBlocked = permission === 'blocked';
  // Leaves 'granted' and 'denied' with no detection running. While the permission is still unknown
  // the hook reports detecting, so the button doesn't flash up at launch. Blocked access gets its
  // own button instead.
  const canRetry = !isDetecting && !isBlocked && permission !== 'unavailable';

  // Saved districts stay pressable during detection and are disabled only while one is being
  // saved. An empty alias falls back to the short name, and no buttons appear when there is no
  // saved list.
  return (
    <View style={[styles.screen, { paddingTop: top + AppSpaces.S16, paddingBottom: bottom + AppSpaces.S16 }]}>
      <View style={styles.middle}>
        <Image source={ImagesPNG.onboard_location} resizeMode="contain" style={styles.image} />
        <View accessibilityLiveRegion="polite" style={styles.texts}>
          {isBlocked && (
            <>
              <Text style={styles.title}>Không thể xác định vị trí của bạn</Text>
              <Text style={styles.grey}>Hãy cho Morvani quyền truy cập địa điểm hiện tại của bạn.</Text>
            </>
          )}
          {(isDetecting || isChoosing) && (
            <Row style={styles.progress}>
              <Spinner />
              <Text style={styles.title}>Đang xác định vị trí...</Text>
            </Row>
          )}
        </View>
      </View>
      {isBlocked && (
        <>
          <Button title="Cho quyền truy cập" onPress={allow} />
          <Text style={[styles.grey, styles.small]}>{'Hoặc chọn địa điểm đã lưu dưới đây '}</Text>
        </>
      )}
      {canRetry && <Button title="Thử lại" onPress={retry} />}
      <Row style={styles.saved}>
        {saved?.map(locale => (
          <Button
            key={locale.id}
            type="outline"
            title={locale.aliasName || locale.shortName}
            numberOfLines={1}
            disabled={isChoosing}
            onPress={() => choose(locale)}
            buttonStyle={styles.choice}
          />
        ))}
      </Row>
    </View>
  );
}

/**
 * Saves the pressed district as the one in use, and passes it on only if the response contains a
 * district.
 */
function useSavedLocale(onSelectLocation: SelectLocation) {
  const dispatch = useDispatch();

  const { submit, submitting } = useSubmit(async ({ id, aliasName, radius }: Locale) => {
    // Both outcomes are turned into the same shape, so a rejected call and a response without data
    // share the failure branch below. `error` is set only for a rejection.
    const { locales, error } = await saveLocale({ localeId: id!, aliasName, radius }).then(
      response => ({ locales: response?.data?.locales, error: undefined }),
      (failure: ApiError) => ({ locales: undefined, error: failure }),
    );
    // Prefers the district marked as current and falls back to the first. With `home` unmarked and
    // `work` marked it yields `work`; an empty or missing list yields undefined.
    const current = locales?.find(locale => locale.isCurrent) ?? locales?.[0];
    if (!current) {
      // Returns before anything is dispatched, so the saved list and the mode stay unchanged, the
      // buttons work again and a running detection may still finish.
      failureAlert('Xảy ra lỗi.', 'Vui lòng thac tác lại')(error);
      return;
    }
    // Dispatched before the callback, so the mode is already in the store when the app moves on.
    // From here on a late detection sees 'SAVED_LOCALE' and stops.
    dispatch(SetUsingLocaleModeAction('SAVED_LOCALE'));
    dispatch(ProfileStatusSuccessAction({ locales }));
    // Passes the server's version of the district, not the pressed one, whose data may have
    // changed with the save.
    onSelectLocation(current, 'SAVED_LOCALE');
  });

  return { choose: submit, isChoosing: submitting };
}

/**
 * The image's height follows from its width: at 360 wide it is 360 × 440 / 600 = 264, and it may
 * shrink when space is short. `choice` gives the saved districts equal shares of the row.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.white, paddingHorizontal: AppSpaces.S16 },
  middle: { flex: 1, justifyContent: 'center' },
  image: { aspectRatio: 600 / 440, flexShrink: 1, height: 'auto', width: '100%' },
  // The minimum height keeps the image from moving as texts appear and disappear.
  texts: { alignItems: 'center', gap: AppSpaces.S8, marginTop: AppSpaces.S24, minHeight: AppSpaces.S96 },
  title: { fontSize: FSize.S16, fontWeight: '700', textAlign: 'center' },
  grey: { color: AppColors.tertiary_grey, textAlign: 'center' },
  progress: { gap: AppSpaces.S8 },
  small: { fontSize: FSize.S12, marginTop: AppSpaces.S16 },
  saved: { gap: AppSpaces.S12, marginTop: AppSpaces.S12 },
  choice: { flex: 1 },
});
