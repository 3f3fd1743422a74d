import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { unsentWork } from '@/flows/session/unsentWork';
import { useChanged } from '@/hooks/lifecycle/useChanged';
import type { ApiError } from '@/models/ApiError';
import { ResetInvoiceAction } from '@/state/InvoiceReducer/actions';
import { SignOutRequestAction, SignOutSettledAction } from '@/state/MyProfile/actions';
import { getMyProfileState } from '@/state/MyProfile/selectors';
import { confirmAlert } from '@/utils/functional/alerts';

const NO_NETWORK = 601;

/** Signs out after a confirmation. `error` is the message to show if it fails. */
export function useSignOut() {
  const dispatch = useDispatch();
  const { signoutStatus, signoutError } = useSelector(getMyProfileState);
  const [hasFailed, setFailed] = useState(false);
  useChanged(signoutStatus, status => setFailed(status === 'FAILURE'));

  const { status, message } = (signoutError ?? {}) as Partial<ApiError>;
  return {
    isSigningOut: signoutStatus === 'REQUEST',
    error: hasFailed ? (status === NO_NETWORK && message) || 'Xảy ra lỗi khi đăng xuất. Vui lòng thử lại!' : undefined,
    hideError() {
      setFailed(false);
      dispatch(SignOutSettledAction());
    },
    signOut: () =>
      confirmAlert('Xác nhận', `Bạn sẽ đăng xuất ứng dụng?\n${unsentWork()}`.trim(), () => {
        dispatch(ResetInvoiceAction());
        dispatch(SignOutRequestAction());
      }),
  };
}
