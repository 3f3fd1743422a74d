import { useId } from 'react';

import { useMountedRequest } from '@/hooks/requests/useMountedRequest';
import { useRequest } from '@/hooks/requests/useRequest';
import type { ApiError } from '@/models/ApiError';

import { useGuestId } from './useGuestId';

/**
 * For the request that signs in. It moves a guest's items to the account, so he is signed in even if he has left the screen
 * meanwhile. Anybody else has then changed his mind.
 */
export function useSignInRequest<Request, Result>(
  service: (request: Request) => Promise<Result>,
  onSuccess: (result: Result, request: Request) => void,
  onFailure: (error: ApiError) => void,
) {
  const isGuest = useGuestId() !== undefined;
  const ofGuest = useRequest(service, { name: 'Đăng nhập', id: useId(), onSuccess, showFailure: onFailure });
  const ofOthers = useMountedRequest(service, onSuccess, onFailure);
  return isGuest ? ofGuest : ofOthers;
}
