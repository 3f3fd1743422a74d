import { useEffect } from 'react';

import { useVerificationSheet } from '@/components/locale/useVerificationSheet';
import { passSellerGate } from '@/flows/gates/passSellerGate';
import { useLatestCallback } from '@/platform/react/useLatestCallback';

/** A sign-in may remount the tabs and unmount the button that was pressed; another one then carries on. */
const mountedGates = new Set<() => void>();

/**
 * `press` calls `onAllowed` once the user may sell and the district is verified; the caller renders
 * `verificationSheet`. `waitMs` applies even when no sign-in was needed.
 */
export function usePostGate(onAllowed: () => void, waitMs?: number) {
  const { runOrVerify, verificationSheet } = useVerificationSheet(press);
  const proceed = useLatestCallback(() => runOrVerify(onAllowed));

  useEffect(() => {
    mountedGates.add(proceed);
    return () => void mountedGates.delete(proceed);
  }, [proceed]);

  function press(): void {
    passSellerGate(() => (mountedGates.has(proceed) ? proceed : [...mountedGates][0])?.(), waitMs);
  }

  return { press, verificationSheet };
}
