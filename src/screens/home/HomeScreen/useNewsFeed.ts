import { useCallback, useLayoutEffect, useRef, useState } from 'react';

import { useCurrentDistance } from '@/hooks/locale/useCurrentDistance';
import { useCurrentLocale } from '@/hooks/locale/useCurrentLocale';
import { useUsingLocaleMode } from '@/hooks/locale/useUsingLocaleMode';
import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { usePagedList } from '@/hooks/requests/usePagedList';
import type { Locale } from '@/models/Locale';
import { type QuickFilterOption, VOICE_FEED_CHIP_ID } from '@/models/QuickFilterOption';
import { SORT_COLLECTIONS, type SortOption } from '@/models/SortOption';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { logEvent } from '@/utils/analytics';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';
import { NavigationServices } from '@/utils/NavigationServices';

import { newsFeedList } from './newsFeedList';

/** A new position within the district changes nothing. The district around the phone has a name, but no id. */
const showsOtherItems = (before: Locale, now: Locale) =>
  now.id !== before.id ||
  (!now.id && now.shortName !== before.shortName) ||
  now.radius !== before.radius ||
  (!!now.isVerified && !before.isVerified);

/** The home feed's rows, and what they are chosen by. */
export function useNewsFeed() {
  const locale = useCurrentLocale();
  const toKm = useCurrentDistance();
  const hasPlace = useUsingLocaleMode() === 'CURRENT_LOCALE' || !!locale?.id;
  const [chip, setChip] = useState<QuickFilterOption>();
  const [order, setOrder] = useState<SortOption>(SORT_COLLECTIONS.NEWEST);
  const { load, refresh: reload, loadMore, retry, ...list } = usePagedList(newsFeedList);

  // Chip and district change in one render, which loads once.
  const [seenLocale, setSeenLocale] = useState(locale);
  const [moves, setMoves] = useState(0);
  if (locale && locale !== seenLocale) {
    setSeenLocale(locale);
    if (seenLocale && showsOtherItems(seenLocale, locale)) {
      setMoves(moves + 1);
      setChip(undefined);
    }
  }

  const filter = { lat: locale?.lat, lng: locale?.lng, fromKm: 0, toKm, order: order.key, quickFilterId: chip?.id };
  const refresh = () => {
    emitter.emit(AppEvents.HOMESCREEN_ON_NEWSFEED_REFRESH);
    reload(filter);
  };
  useAppEvent(AppEvents.MY_FAVOURITE_CATE_CHANGED, refresh);

  const hasLoaded = useRef(false);
  const start = useEffectEvent(() => (hasLoaded.current ? refresh() : load(filter)));
  // Ahead of the banners' requests.
  useLayoutEffect(() => {
    start();
    hasLoaded.current = true;
  }, [chip?.id, order.key, moves]);

  const pressChip = useCallback((option: QuickFilterOption) => {
    if (option.id === VOICE_FEED_CHIP_ID) {
      NavigationServices.navigate('AudioExperience');
    } else {
      setChip(chosen => (chosen?.id === option.id ? undefined : option));
    }
  }, []);

  const selectOrder = useCallback((option: SortOption) => {
    logEvent({ name: 'home_sort_selected' });
    setOrder(option);
  }, []);

  return {
    ...list,
    chip,
    order,
    /** How often the district has changed. */
    moves,
    isVerified: locale?.isVerified,
    pressChip,
    selectOrder,
    refresh,
    loadMore: () => void (hasPlace && loadMore()),
    retry: () => void (hasPlace && retry()),
  };
}
