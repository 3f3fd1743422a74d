import { useCallback, useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { useCurrentLocale } from '@/hooks/locale/useCurrentLocale';
import { useUsingLocaleMode } from '@/hooks/locale/useUsingLocaleMode';
import type { Locale, UsingLocaleMode } from '@/models/Locale';
import type { AccountType } from '@/models/UserProfile';
import { SetCurrentLocaleTempAction, SetUsingLocaleModeAction } from '@/state/MyProfile/actions';
import { accountTypeSelector } from '@/state/selectors';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';
import { NavigationServices } from '@/utils/NavigationServices';

/** Any other account type is legacy and must be converted first. */
const supportedAccountTypes: AccountType[] = ['PHONE_DUSKLEAF', 'GUEST', 'EMAIL', 'APPLE', 'FACEBOOK', 'GOOGLE'];

/** Undefined until the user has a district. A reload unmounts every screen for a moment. */
type LaunchState = 'LOCALE_DETECTING' | 'GO_FEED_CONTENT' | 'RELOADING';

/** Which screens the signed-in user may see. */
export type Gate = 'waiting' | 'converting' | 'onboarding' | 'detecting' | 'main';

/** Leads the signed-in user through what he must do first to the tabs. */
export function useMainStackGate() {
  const dispatch = useDispatch();
  const accountType = useSelector(accountTypeSelector.selector, accountTypeSelector.equalityFn);
  const hasLocale = !!useCurrentLocale();
  const mode = useUsingLocaleMode();
  const canEnter = !!accountType && supportedAccountTypes.includes(accountType) && hasLocale;
  const [launch, setLaunch] = useState<LaunchState>();

  // Decided only once, so that a later district change doesn't leave the tabs.
  if (canEnter && !launch) {
    setLaunch(mode === 'CURRENT_LOCALE' ? 'LOCALE_DETECTING' : 'GO_FEED_CONTENT');
  }
  // A saved district needs no location detection.
  if (launch === 'LOCALE_DETECTING' && mode !== 'CURRENT_LOCALE') {
    setLaunch('GO_FEED_CONTENT');
  }

  useEffect(() => {
    const timers = new Set<ReturnType<typeof setTimeout>>();
    const after = (ms: number, step: () => void) => timers.add(setTimeout(step, ms));
    const reload = () => {
      setLaunch('RELOADING');
      after(100, () => setLaunch('LOCALE_DETECTING'));
      after(200, () => setLaunch('GO_FEED_CONTENT'));
      after(400, NavigationServices.resetRoot);
    };
    emitter.on(AppEvents.ANDROID_RELOAD_SCREEN, reload);
    return () => {
      emitter.off(AppEvents.ANDROID_RELOAD_SCREEN, reload);
      timers.forEach(clearTimeout);
    };
  }, []);

  const onSelectLocation = useCallback(
    (locale: Locale | undefined, selected: UsingLocaleMode) => {
      dispatch(SetUsingLocaleModeAction(selected));
      if (selected !== 'SAVED_LOCALE') {
        dispatch(SetCurrentLocaleTempAction(locale));
      }
      setLaunch('GO_FEED_CONTENT');
    },
    [dispatch],
  );

  return { gate: toGate(accountType, hasLocale, launch), onSelectLocation };
}

function toGate(accountType: AccountType | undefined, hasLocale: boolean, launch?: LaunchState): Gate {
  // Also after a sign-in that couldn't load the profile.
  if (!accountType) {
    return 'waiting';
  }
  if (!supportedAccountTypes.includes(accountType)) {
    return 'converting';
  }
  if (!hasLocale) {
    return 'onboarding';
  }
  if (launch === 'GO_FEED_CONTENT') {
    return 'main';
  }
  return launch === 'LOCALE_DETECTING' ? 'detecting' : 'waiting';
}
