import { type Ref, useEffect, useImperativeHandle, useState } from 'react';

import { useCurrentLocale } from '@/hooks/locale/useCurrentLocale';
import { useEffectEvent } from '@/platform/react/useEffectEvent';

import { type Opening, RefusalSheet, type WaysOut } from './RefusalSheet';
import { type Checks, type Verdict, verdictOf } from './verdictOf';

export type { LocaleChecker, Verdict } from './verdictOf';

export interface CommunityAuthorizeRef {
  /** Does nothing while the verdict is "VALID". */
  open: () => void;
  close: () => void;
}

export interface CommunityAuthorizeSheetProps extends Checks, WaysOut {
  ref?: Ref<CommunityAuthorizeRef>;
  /** Hears the first verdict and every change of it. */
  callback: (verdict: Verdict) => void;
}

/**
 * Decides whether an action may go ahead. Where it may not, the owner opens the sheet, which says why and offers the
 * way out. Until then nothing is drawn, and none of the sheet's code is run.
 */
export function CommunityAuthorizeSheet({
  ref,
  callback,
  checkers,
  checkLocaleId,
  isMemberOfGroup,
  ...waysOut
}: CommunityAuthorizeSheetProps) {
  const locale = useCurrentLocale();
  const verdict = verdictOf({ checkers, checkLocaleId, isMemberOfGroup }, locale);
  const [opening, setOpening] = useState<Opening>();

  const report = useEffectEvent(callback);
  useEffect(() => {
    report(verdict);
  }, [verdict]);

  const close = () => setOpening(last => (last?.isWanted ? { ...last, isWanted: false } : last));
  if (opening?.isWanted && opening.failed !== verdict) {
    close();
  }

  useImperativeHandle(ref, () => ({
    open() {
      if (verdict !== 'VALID') {
        setOpening({ failed: verdict, isWanted: true });
      }
    },
    close,
  }));

  return opening && <RefusalSheet {...waysOut} locale={locale} opening={opening} />;
}
