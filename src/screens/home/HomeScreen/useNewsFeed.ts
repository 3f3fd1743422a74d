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

/** Moving within a district doesn't change the feed. A detected district may have a name but no id. */
const changesFeed = (before: Locale, now: Locale) =>
  now.id !== before.id ||
  (!now.id && now.shortName !== before.shortName) ||
  now.radius !== before.radius ||
  (!!now.isVerified && !before.isVerified);

/** The number of changes so far. `onChange` runs in the same render as a change, so that the feed loads only once. */
function useLocaleChanges(locale: Locale | undefined, onChange: () => void): number {
  const [previous, setPrevious] = useState(locale);
  const [changes, setChanges] = useState(0);
  if (locale && locale !== previous) {
    setPrevious(locale);
    if (previous && changesFeed(previous, locale)) {
      setChanges(changes + 1);
      onChange();
    }
  }
  return changes;
}

/** The home feed's rows and filters. */
export function useNewsFeed() {
  const locale = useCurrentLocale();
  const toKm = useCurrentDistance();
  const hasLocale = useUsingLocaleMode() === 'CURRENT_LOCALE' || !!locale?.id;
  const [chip, setChip] = useState<QuickFilterOption>();
  const [order, setOrder] = useState<SortOption>(SORT_COLLECTIONS.NEWEST);
  const { load, refresh: reload, loadMore, retry, ...list } = usePagedList(newsFeedList);

  const localeChanges = useLocaleChanges(locale, () => setChip(undefined));

  const filter = { lat: locale?.lat, lng: locale?.lng, fromKm: 0, toKm, order: order.key, quickFilterId: chip?.id };
  const refresh = () => {
    emitter.emit(AppEvents.HOMESCREEN_ON_NEWSFEED_REFRESH);
    reload(filter);
  };
  useAppEvent(AppEvents.MY_FAVOURITE_CATE_CHANGED, refresh);

  const hasLoaded = useRef(false);
  const start = useEffectEvent(() => (hasLoaded.current ? refresh() : load(filter)));
  // A layout effect, so that the feed is requested before the banners.
  useLayoutEffect(() => {
    start();
    hasLoaded.current = true;
  }, [chip?.id, order.key, localeChanges]);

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
    /** The number of district changes so far. */
    localeChanges,
    isVerified: locale?.isVerified,
    pressChip,
    selectOrder,
    refresh,
    loadMore: () => void (hasLocale && loadMore()),
    retry: () => void (hasLocale && retry()),
  };
}
