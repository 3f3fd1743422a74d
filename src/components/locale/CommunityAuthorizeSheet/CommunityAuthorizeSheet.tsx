import { type Ref, useEffect, useImperativeHandle, useState } from 'react';

import { useCurrentLocale } from '@/hooks/locale/useCurrentLocale';
import { useEffectEvent } from '@/platform/react/useEffectEvent';

import { type Checks, getVerdict, type Verdict } from './getVerdict';
import { type OpenRequest, RefusalSheet, type SheetActionProps } from './RefusalSheet';

export type { Verdict } from './getVerdict';

export interface CommunityAuthorizeRef {
  /** Does nothing while the verdict is "VALID". */
  open: () => void;
  close: () => void;
}

export interface CommunityAuthorizeSheetProps extends Checks, SheetActionProps {
  ref?: Ref<CommunityAuthorizeRef>;
  /** Called with the initial verdict and whenever it changes. */
  callback: (verdict: Verdict) => void;
}

/**
 * Checks whether an action is allowed. If not, the parent opens the sheet, which explains why and offers a fix. Nothing
 * is rendered, and none of the sheet's code runs, until then.
 */
export function CommunityAuthorizeSheet({
  ref,
  callback,
  checkers,
  checkLocaleId,
  isMemberOfGroup,
  ...actionProps
}: CommunityAuthorizeSheetProps) {
  const locale = useCurrentLocale();
  const verdict = getVerdict({ checkers, checkLocaleId, isMemberOfGroup }, locale);
  const [openRequest, setOpenRequest] = useState<OpenRequest>();

  const report = useEffectEvent(callback);
  useEffect(() => {
    report(verdict);
  }, [verdict]);

  const close = () => setOpenRequest(last => (last?.shouldShow ? { ...last, shouldShow: false } : last));
  if (openRequest?.shouldShow && openRequest.failed !== verdict) {
    close();
  }

  useImperativeHandle(ref, () => ({
    open() {
      if (verdict !== 'VALID') {
        setOpenRequest({ failed: verdict, shouldShow: true });
      }
    },
    close,
  }));

  return openRequest && <RefusalSheet {...actionProps} locale={locale} openRequest={openRequest} />;
}
