import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import type { ApiError } from '@/models/ApiError';
import { ResetInvoiceAction } from '@/state/InvoiceReducer/actions';
import { SignOutRequestAction } from '@/state/MyProfile/actions';
import { getMyProfileState } from '@/state/MyProfile/selectors';
import { confirmAlert } from '@/utils/functional/alerts';

const NO_NETWORK = 601;

/** Signs the user out once he has confirmed it; `error` says why he is still there. */
export function useSignOut() {
  const dispatch = useDispatch();
  const { signoutStatus, signoutError } = useSelector(getMyProfileState);
  const [seenStatus, setSeenStatus] = useState(signoutStatus);
  const [hasFailed, setFailed] = useState(false);
  // A failure from before the screen opened is no news.
  if (signoutStatus !== seenStatus) {
    setSeenStatus(signoutStatus);
    setFailed(signoutStatus === 'FAILURE');
  }

  const { status, message } = (signoutError ?? {}) as Partial<ApiError>;
  return {
    isLeaving: signoutStatus === 'REQUEST',
    error: hasFailed ? (status === NO_NETWORK && message) || 'Xảy ra lỗi khi đăng xuất. Vui lòng thử lại!' : undefined,
    hideError: () => setFailed(false),
    signOut: () =>
      confirmAlert('Xác nhận', 'Bạn sẽ đăng xuất ứng dụng?', () => {
        dispatch(ResetInvoiceAction());
        dispatch(SignOutRequestAction());
      }),
  };
}
