import { useEffect, useRef } from 'react';

import { type CommunityAuthorizeRef, CommunityAuthorizeSheet } from './CommunityAuthorizeSheet/CommunityAuthorizeSheet';

const CHECK_DELAY_MS = 350;

/**
 * For actions that need a verified district. `whenVerified` runs the action, first asking for the verification if
 * necessary (`onResumed` reports its success). The caller renders `verificationSheet`.
 */
export function useLocaleGate() {
  const sheet = useRef<CommunityAuthorizeRef>(null);
  const isUnverified = useRef(false);
  const resume = useRef<() => void>(undefined);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const whenVerified = (action: () => void, onResumed?: () => void) => {
    resume.current = () => {
      onResumed?.();
      whenVerified(action, onResumed);
    };
    clearTimeout(timer.current);
    timer.current = setTimeout(() => (isUnverified.current ? sheet.current?.open() : action()), CHECK_DELAY_MS);
  };

  const verificationSheet = (
    <CommunityAuthorizeSheet
      ref={sheet}
      checkers={['UNVERIFY_LOCALE']}
      callback={verdict => {
        isUnverified.current = verdict === 'UNVERIFY_LOCALE';
      }}
      onVerifySuccess={() => resume.current?.()}
    />
  );

  return { whenVerified, verificationSheet };
}
