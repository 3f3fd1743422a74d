import { useEffect, useRef } from 'react';

import { useVerificationSheet } from './useVerificationSheet';

const CHECK_DELAY_MS = 350;

/**
 * For actions that need a verified district. `whenVerified` runs the action, first asking for the verification if
 * necessary (`onResumed` reports its success). The caller renders `verificationSheet`.
 */
export function useLocaleGate() {
  const resume = useRef<() => void>(undefined);
  const { runOrVerify, verificationSheet } = useVerificationSheet(() => resume.current?.());
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const whenVerified = (action: () => void, onResumed?: () => void) => {
    resume.current = () => {
      onResumed?.();
      whenVerified(action, onResumed);
    };
    clearTimeout(timer.current);
    timer.current = setTimeout(() => runOrVerify(action), CHECK_DELAY_MS);
  };

  return { whenVerified, verificationSheet };
}
