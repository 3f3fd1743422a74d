/*
 * Tells a form whether the username being typed can be used. The name goes to the backend through
 * one function, `check`, which an effect calls with the debounced name and which a caller can also
 * await directly. Both paths store their outcome in the same state, tagged with the name it
 * belongs to, and the hook returns it just while that name is still the current one.
 */
import { useCallback, useEffect, useRef, useState } from 'react';

import { useDebounce } from '@/hooks/timing/useDebounce';
import type { ApiError } from '@/models/ApiError';
import { checkValidUsernameService } from '@/services/signIn/accountServices';

const DEBOUNCE_MS = 300;

const hasValidCharacters = (name: string) => /^[a-zA-Z0-9._]+$/.test(name);

const INVALID_CHARACTERS = 'Tên chỉ gồm: chữ, số, dấu . _';

interface CheckResult {
  name: string;
  isValid: boolean;
  message?: string;
}

/**
 * Checks, debounced, whether a username is available; `isValid` is undefined until the current name has a result.
 * `token` authenticates the request. `check` runs immediately, and rejects on a network or server error.
 */
export function useNameCheck(name?: string, token?: string) {
  const debouncedName = useDebounce(name, DEBOUNCE_MS);
  const [result, setResult] = useState<CheckResult>();
  const latestRequestId = useRef(0);

  const check = useCallback(
    async (fullname = ''): Promise<CheckResult> => {
      // Settled without a request. An empty name gets '' as its message, because `fullname &&`
      // then yields the empty string itself.
      if (!hasValidCharacters(fullname)) {
        return { name: fullname, isValid: false, message: fullname && INVALID_CHARACTERS };
      }
      const requestId = ++latestRequestId.current;
      const failure = await checkValidUsernameService({ fullname }, token).then(
        () => undefined,
        (error: ApiError) => error,
      );
      const message = failure && (failure.message || 'Tên đăng ký đã tồn tại');
      const outcome = { name: fullname, isValid: !failure, message };
      // A slow reply for "lan" must not replace the one for "lan1" that was requested after it.
      if (requestId === latestRequestId.current) {
        setResult(outcome);
      }
      if (failure && failure.status >= 500) {
        throw failure;
      }
      return outcome;
    },
    [token],
  );

  useEffect(() => {
    // The outcome is already in the state when `check` rejects, so the rejection is dropped here.
    check(debouncedName).catch(() => undefined);
  }, [check, debouncedName]);

  if (name === undefined) {
    return { check };
  }
  if (!hasValidCharacters(name)) {
    return { check, isValid: false, message: INVALID_CHARACTERS };
  }
  return result?.name === name ? { ...result, check } : { check, isChecking: true };
}
