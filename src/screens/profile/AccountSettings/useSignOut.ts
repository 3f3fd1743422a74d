/*
 * Runs the sign-out request once the user has confirmed it, and keeps the failure message until it
 * is hidden.
 */
import { useState } from 'react';
import { useDispatch } from 'react-redux';

import { signOutUser } from '@/flows/session/signOutUser';
import { unsentWork } from '@/flows/session/unsentWork';
import { useRequest } from '@/hooks/requests/useRequest';
import { ResetInvoiceAction } from '@/state/InvoiceReducer/actions';
import { confirmAlert } from '@/utils/functional/alerts';

const NO_NETWORK = 601;

/** Signs out after a confirmation. `error` is the message to show if it fails. */
export function useSignOut() {
  const dispatch = useDispatch();
  const [error, setError] = useState<string>();
  const { send, sending } = useRequest(signOutUser, {
    name: 'Đăng xuất',
    // The error's own message is shown only for status 601 and only if it isn't empty; any other
    // failure gets the general text.
    showFailure: ({ status, message }) =>
      setError((status === NO_NETWORK && message) || 'Xảy ra lỗi khi đăng xuất. Vui lòng thử lại!'),
  });

  return {
    isSigningOut: sending,
    error,
    hideError: () => setError(undefined),
    // trim() drops the line break left at the end when unsentWork() adds no text.
    signOut: () =>
      confirmAlert('Xác nhận', `Bạn sẽ đăng xuất ứng dụng?\n${unsentWork()}`.trim(), () => {
        dispatch(ResetInvoiceAction());
        void send();
      }),
  };
}
