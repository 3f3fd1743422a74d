import { useEffect, useRef } from 'react';

import {
  type CommunityAuthorizeRef,
  CommunityAuthorizeSheet,
} from '@/components/locale/CommunityAuthorizeSheet/CommunityAuthorizeSheet';
import { passSellerGate } from '@/flows/gates/passSellerGate';
import { useLatestCallback } from '@/platform/react/useLatestCallback';

/** A sign-in may remount the tabs and unmount the button that was pressed; another one then carries on. */
const mountedGates = new Set<() => void>();

/**
 * `press` calls `onAllowed` once the user may sell and the district is verified; the caller renders
 * `verificationSheet`. `waitMs` applies even when no sign-in was needed.
 */
export function usePostGate(onAllowed: () => void, waitMs?: number) {
  const verification = useRef<CommunityAuthorizeRef>(null);
  const isUnverified = useRef(false);
  const proceed = useLatestCallback(() => (isUnverified.current ? verification.current?.open() : onAllowed()));

  useEffect(() => {
    mountedGates.add(proceed);
    return () => void mountedGates.delete(proceed);
  }, [proceed]);

  const press = () => passSellerGate(() => (mountedGates.has(proceed) ? proceed : [...mountedGates][0])?.(), waitMs);

  const verificationSheet = (
    <CommunityAuthorizeSheet
      ref={verification}
      checkers={['UNVERIFY_LOCALE']}
      callback={result => {
        isUnverified.current = result === 'UNVERIFY_LOCALE';
      }}
      onVerifySuccess={press}
    />
  );
  return { press, verificationSheet };
}
