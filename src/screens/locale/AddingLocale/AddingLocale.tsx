/*
 * Lets the user search for a district by keyword or by position, name it and save it. The keyword
 * and the effective location feed the search hook, whose result the list renders. Selecting a row
 * stores the district and opens the name sheet, and confirming the name runs `save`. A save either
 * adds the district or swaps it for the one in `droppedLocaleId`, and the route's `flow` decides
 * where a plain save leads afterwards.
 */
import { useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet, useWindowDimensions } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { Button, InputRounded, KeyboardAvoidingContent, Row } from '@/components/DesignKit';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import { useSubmit } from '@/hooks/requests/useSubmit';
import type { Locale } from '@/models/Locale';
import type { Point } from '@/platform/map/types';
import { dropAndUseLocaleService, useLocaleService as saveLocale } from '@/services/duskleaf/locale/localeServices';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { logEvent } from '@/utils/analytics';
import { InfoAlert } from '@/utils/functional/alerts';
import { NavigationServices } from '@/utils/NavigationServices';

import { LocaleList, LocaleRow } from '../parts/LocaleList';
import { useLocaleSearch } from '../parts/useLocaleSearch';
import { useSavedLocalesChange } from '../parts/useSavedLocalesChange';

import { DetectGPSButton } from './DetectGPSButton';
import { LocaleNameSheet, type LocaleNameSheetRef } from './LocaleNameSheet';

/** Finds a district by name or by location, and saves it under a custom name. */
export function AddingLocale() {
  const { flow, droppedLocaleId, location: paramLocation } = useParams<'AddingLocale'>();
  const leave = useLeave();
  const change = useSavedLocalesChange();
  // On a small phone the full placeholder doesn't fit beside the button.
  const isNarrow = useWindowDimensions().width < 390;
  // Handle for driving the name sheet from here: `pick` fills and opens it, `close` shuts it.
  const sheet = useRef<LocaleNameSheetRef>(null);
  const [keyword, setKeyword] = useState('');
  // The detected position applies until the route's `location` param changes.
  const [located, setLocated] = useState<{ position: Point; insteadOf?: Point }>();
  // Kept outside the sheet, which only reports a name. `onDone` combines that name with this
  // district and does nothing while no row has been picked.
  const [picked, setPicked] = useState<Locale>();
  const [pendingId, setPendingId] = useState<number>();
  // Compared by reference, so no effect has to clear the old position. With param A and a detected
  // P, P is used; when the param becomes another object B, `insteadOf` is still A and B takes
  // over. Without any detection the param is used directly.
  const location = located && located.insteadOf === paramLocation ? located.position : paramLocation;
  const search = useLocaleSearch({ keyword, location });

  useEffect(() => {
    logEvent({ name: 'locale_pick_mounted' });
    return () => logEvent({ name: 'locale_pick_unmounted' });
  }, []);

  // Empties the typed keyword so that the search receives the new position without leftover text.
  // The current param is stored with the position, because that pair is what later tells whether
  // the position still applies.
  const searchAround = (position: Point) => {
    Keyboard.dismiss();
    setKeyword('');
    setLocated({ position, insteadOf: paramLocation });
  };

  // The sheet is prefilled with the district's short name before it opens, so the user can accept
  // that name without typing. `setText` shortens it if needed.
  const pick = (locale: Locale) => {
    logEvent({ name: 'locale_pick_click_item', params: { type: 'click' } });
    setPicked(locale);
    sheet.current?.setText(locale.shortName);
    sheet.current?.open();
  };

  // Hands `leave` to the sheet as its close callback, so leaving the screen is tied to the sheet
  // closing instead of being called here directly.
  const close = () => sheet.current?.close(leave);

  const { submit: save, submitting: isSaving } = useSubmit(async (locale: Locale, aliasName: string) => {
    const { id, radius } = locale;
    // A missing id or radius, or a zero, ends the save before any request and before a row is
    // marked as pending. The sheet isn't closed here.
    if (!id || !radius) {
      alertUnsavable(locale);
      return;
    }
    logEvent({ name: 'locale_pick_click_item', params: { type: 'open' } });
    // Marks the matching row as saving, since the row compares its own id with this one.
    // `isSaving` covers the sheet's button separately.
    setPendingId(id);
    // With a district to drop, one call carries both ids, so the removal and the replacement
    // travel together. This path finishes with `close` whatever the `flow` is.
    if (droppedLocaleId) {
      const call = dropAndUseLocaleService({ newLocaleId: id, oldLocaleId: droppedLocaleId, radius, aliasName });
      await change(call, 'Xảy ra lỗi. Vui lòng thử lại', close);
    } else {
      const call = saveLocale({ localeId: id, radius, aliasName });
      // In 'AppFlow' the sheet closes and the screen is left. With another `flow`, or none, the
      // navigation root is reset instead.
      const end = flow === 'AppFlow' ? close : NavigationServices.resetRoot;
      await change(call, 'Xảy ra lỗi xác thực. Vui lòng thử lại', end);
    }
    setPendingId(undefined);
  });

  return (
    <SafeAreaView style={styles.screen}>
      <KeyboardAvoidingContent>
        <Row style={styles.bar}>
          <InputRounded
            autoCorrect={false}
            containerStyle={styles.field}
            maxLength={128}
            onChangeText={setKeyword}
            placeholder="Bạn đang ở quận / huyện nào?"
            returnKeyType="search"
            style={isNarrow && !keyword && styles.narrow}
            type="search"
            value={keyword}
          />
          {!!flow && (
            <Button
              buttonStyle={[styles.leave, isNarrow && styles.narrowLeave]}
              onPress={leave}
              title="Thoát"
              titleStyle={styles.leaveTitle}
              type="clear"
            />
          )}
        </Row>
        <LocaleList
          emptyTitle="Không tìm thấy quận/huyện đang tìm"
          heading="Quận/huyện đang hoạt động"
          isQuiet
          renderRow={locale => (
            <LocaleRow
              isSaving={locale.id === pendingId}
              locale={locale}
              onSelect={pick}
              requestedColor={AppColors.black}
              style={styles.row}
            />
          )}
          search={search}
        />
      </KeyboardAvoidingContent>
      <DetectGPSButton onLocationChange={searchAround} />
      <LocaleNameSheet isSaving={isSaving} onDone={name => picked && save(picked, name)} ref={sheet} />
    </SafeAreaView>
  );
}

/**
 * Only an explicit false adds the "not active yet" sentence. When `isOpened` is undefined the
 * reason is an empty string, and the alert just asks for another district.
 */
function alertUnsavable({ shortName, isOpened }: Locale) {
  const reason = isOpened === false ? `${shortName} chưa hoạt động. ` : '';
  InfoAlert('Chưa thể lưu', `${reason}Vui lòng chọn quận/huyện khác.`);
}

/**
 * The narrow variants apply below a width of 390. `narrow` also requires an empty keyword, so
 * typed text goes back to the normal size and padding.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white, flex: 1 },
  bar: { paddingHorizontal: AppSpaces.S16, paddingTop: AppSpaces.S16 },
  field: { flex: 1 },
  narrow: { fontSize: FSize.S12, paddingLeft: AppSpaces.S40, paddingRight: 0 },
  narrowLeave: { paddingLeft: AppSpaces.S8 },
  leave: { marginRight: -AppSpaces.S16 },
  leaveTitle: { color: AppColors.primary_pink },
  row: { paddingVertical: AppSpaces.S24 },
});
