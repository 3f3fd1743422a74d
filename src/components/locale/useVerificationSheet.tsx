import { useRef } from 'react';

import { type CommunityAuthorizeRef, CommunityAuthorizeSheet } from './CommunityAuthorizeSheet/CommunityAuthorizeSheet';

/** `runOrVerify` runs its action if the district is verified, and otherwise opens the sheet that the caller renders. */
export function useVerificationSheet(onVerifySuccess: () => void) {
  const sheet = useRef<CommunityAuthorizeRef>(null);
  const isUnverified = useRef(false);

  const runOrVerify = (action: () => void) => (isUnverified.current ? sheet.current?.open() : action());

  const verificationSheet = (
    <CommunityAuthorizeSheet
      ref={sheet}
      checkers={['UNVERIFY_LOCALE']}
      callback={verdict => {
        isUnverified.current = verdict === 'UNVERIFY_LOCALE';
      }}
      onVerifySuccess={onVerifySuccess}
    />
  );

  return { runOrVerify, verificationSheet };
}
