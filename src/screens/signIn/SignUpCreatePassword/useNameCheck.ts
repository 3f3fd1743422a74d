import { useCallback, useEffect, useRef, useState } from 'react';

import { useDebounce } from '@/hooks/timing/useDebounce';
import type { ApiError } from '@/models/ApiError';
import { checkValidUsernameService } from '@/services/signIn/accountServices';

const TYPING_RESTS = 300;

const hasValidCharacters = (name: string) => /^[a-zA-Z0-9._]+$/.test(name);

interface Verdict {
  name: string;
  isValid: boolean;
  message?: string;
}

/**
 * Whether an account may have this name: unknown until the backend has judged the name as it stands. With a token, in
 * that account's name. `check` asks at once, also again, and rejects when nobody could judge.
 */
export function useNameCheck(name?: string, token?: string) {
  const settled = useDebounce(name, TYPING_RESTS);
  const [verdict, setVerdict] = useState<Verdict>();
  const checks = useRef(0);

  const check = useCallback(
    async (fullname = ''): Promise<boolean> => {
      if (!hasValidCharacters(fullname)) {
        return false;
      }
      const number = ++checks.current;
      const failure = await checkValidUsernameService({ fullname }, token).then(
        () => undefined,
        (error: ApiError) => error,
      );
      if (number === checks.current) {
        const message = failure && (failure.message || 'Tên đăng ký đã tồn tại');
        setVerdict({ name: fullname, isValid: !failure, message });
      }
      if (failure && failure.status >= 500) {
        throw failure;
      }
      return !failure;
    },
    [token],
  );

  useEffect(() => {
    check(settled).catch(() => undefined);
  }, [check, settled]);

  if (name === undefined) {
    return { check };
  }
  if (!hasValidCharacters(name)) {
    return { check, isValid: false, message: 'Tên chỉ gồm: chữ, số, dấu . _' };
  }
  return verdict?.name === name ? { ...verdict, check } : { check, isChecking: true };
}
