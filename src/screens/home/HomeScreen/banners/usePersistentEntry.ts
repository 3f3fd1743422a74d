/*
 * Keeps the loaded entries and the chosen one as separate states: a load replaces the list, and an
 * effect chooses from it. Dismissing an entry or hearing about the notification permission
 * therefore repeats the choice without a new request. The status becomes SUCCESS even if no entry
 * applies.
 */
import { useCallback, useEffect, useState } from 'react';
import { Platform } from 'react-native';

import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import type { RequestStatus } from '@/models/RequestStatus';
import { runAfterInteractions } from '@/platform/interactions/interactions';
import { AppEvents } from '@/utils/AppEvents';

import { chooseEntry, type Entries, loadEntries, type PersistentBannerEntry } from './persistentBannerEntries';

/** The entry that the banner shows. A failed load keeps the current one. */
export function usePersistentEntry() {
  const [entries, setEntries] = useState<Entries>();
  const [chosen, setChosen] = useState<PersistentBannerEntry>();
  const [status, setStatus] = useState<RequestStatus>('REQUEST');
  // On iOS the notification prompt may be answered after this has mounted.
  const [isPermissionReported, setPermissionReported] = useState(Platform.OS === 'android');

  const load = useCallback(() => {
    // A load without data keeps the current list. If there is none yet, the empty list lets the
    // effect below run, so that the status leaves REQUEST.
    loadEntries().then(
      loaded => setEntries(current => loaded ?? current ?? []),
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
    // Choosing is asynchronous, so the cleanup keeps a slow choice from an older list from
    // replacing a newer one.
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

  /** Dismisses entries of this type until the next load. */
  const dismiss = (type: PersistentBannerEntry['type']) =>
    setEntries(current => current?.filter(entry => entry && entry.type !== type));

  return { chosen, status, dismiss };
}
