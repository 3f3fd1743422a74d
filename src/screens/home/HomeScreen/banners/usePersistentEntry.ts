import { useCallback, useEffect, useState } from 'react';
import { Platform } from 'react-native';

import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import type { RequestStatus } from '@/models/RequestStatus';
import { runAfterInteractions } from '@/platform/interactions/interactions';
import { AppEvents } from '@/utils/AppEvents';

import { chooseEntry, type Entries, loadEntries, type PersistentBannerEntry } from './persistentBannerEntries';

/** The one thing that the banner has to tell. What fails leaves it as it was. */
export function usePersistentEntry() {
  const [entries, setEntries] = useState<Entries>();
  const [chosen, setChosen] = useState<PersistentBannerEntry>();
  const [status, setStatus] = useState<RequestStatus>('REQUEST');
  // iOS asks about notifications while the screen may be there already.
  const [isPermissionReported, setPermissionReported] = useState(Platform.OS === 'android');

  const load = useCallback(() => {
    loadEntries().then(
      loaded => setEntries(held => loaded ?? held ?? []),
      () => setStatus('FAILURE'),
    );
  }, []);
  useEffect(() => runAfterInteractions(load), [load]);
  useAppEvent(AppEvents.HOMESCREEN_ON_NEWSFEED_REFRESH, load);
  useAppEvent(AppEvents.UPDATE_NOTIFICATION_PERMISSION_STATUS, () => setPermissionReported(true));

  useEffect(() => {
    if (!entries) {
      return;
    }
    let isCurrent = true;
    chooseEntry(entries).then(
      entry => {
        if (isCurrent) {
          setChosen(entry);
          setStatus('SUCCESS');
        }
      },
      () => setStatus('FAILURE'),
    );
    return () => {
      isCurrent = false;
    };
  }, [entries, isPermissionReported]);

  /** Until the next load. */
  const drop = (type: PersistentBannerEntry['type']) =>
    setEntries(held => held?.filter(entry => entry && entry.type !== type));

  return { chosen, status, drop };
}
