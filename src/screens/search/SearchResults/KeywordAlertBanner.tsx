/*
 * Tells whether the searched keyword already has an alert and leads to the screen where alerts are
 * managed. The list of alerts is loaded once and then kept current by the WATCH and UNWATCH
 * events, so a change made on that other screen shows here without another request.
 */
import { memo, useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { Button, Row, Text } from '@/components/DesignKit';
import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { getAlertKeywordsService } from '@/services/keywords/keywordServices';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { AppEvents } from '@/utils/AppEvents';
import { NavigationServices } from '@/utils/NavigationServices';

import { toAlertKeyword } from '../parts/alertKeyword';

/**
 * 'ghế ' and ' GHẾ' count as the same keyword.
 */
const isSameKeyword = (one: string, other: string) => one.trim().toLowerCase() === other.trim().toLowerCase();

/** Offers an alert for new items that match the searched keyword. */
export const KeywordAlertBanner = memo(function KeywordAlertBanner({ keyword: searched }: { keyword: string }) {
  // Alerts are compared with the keyword in the form it would be saved in, which can be shorter
  // than the search.
  const keyword = toAlertKeyword(searched);
  const [alerts, setAlerts] = useState<string[]>([]);
  // Set after a successful load only, so a failed one is tried again when the keyword changes. As
  // a ref it causes no render of its own.
  const hasLoaded = useRef(false);
  const isBlank = !keyword.trim();

  useEffect(() => {
    if (keyword.trim() && !hasLoaded.current) {
      getAlertKeywordsService().then(
        ({ data }) => {
          hasLoaded.current = true;
          setAlerts(data?.keywords?.filter(Boolean) ?? []);
        },
        // The banner still leads to the alerts, which load their own list.
        () => {},
      );
    }
  }, [keyword]);

  // Updates from the held list rather than the rendered one, so several events in a row all count.
  useAppEvent(AppEvents.WATCH_A_SEARCH_KEYWORD, added => setAlerts(held => [...held, added.keyword]));
  useAppEvent(AppEvents.UNWATCH_A_SEARCH_KEYWORD, removed =>
    setAlerts(held => held.filter(alert => !isSameKeyword(alert, removed.keyword))),
  );

  const isWatched = !isBlank && alerts.some(alert => isSameKeyword(alert, keyword));

  // Both titles lead to the same screen; nothing is changed here. An unwatched keyword is passed
  // along to fill the field there, while a watched one opens the screen without a prefill.
  return (
    <Row style={styles.banner}>
      <Text numberOfLines={2} style={styles.text}>
        Thông báo khi có <Text style={styles.bold}>{keyword}</Text>
      </Text>
      <Button
        type="clear"
        title={isWatched ? 'Bỏ thông báo' : 'Tạo thông báo'}
        titleStyle={[styles.bold, { color: isWatched ? AppColors.error : AppColors.primary_green }]}
        onPress={() => NavigationServices.navigate('SaveKey', { keywords: isWatched ? undefined : keyword })}
      />
    </Row>
  );
});

const styles = StyleSheet.create({
  banner: {
    backgroundColor: AppColors.secondary_yellow,
    borderRadius: AppSpaces.S12,
    marginBottom: AppSpaces.S16,
    marginHorizontal: AppSpaces.S16,
    paddingLeft: AppSpaces.S16,
  },
  text: { flex: 1, fontSize: FSize.S12, minWidth: 0 },
  bold: { fontSize: FSize.S12, fontWeight: '700' },
});
