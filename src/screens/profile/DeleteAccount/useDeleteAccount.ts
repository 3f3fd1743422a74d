/*
 * Sends the request to delete the account and clears the session on this phone only once that
 * request has succeeded. A failure goes to alertAccountFailure instead.
 */
import { useDispatch } from 'react-redux';

import { useRequest } from '@/hooks/requests/useRequest';
import { closeSession } from '@/services/closeSession';
import { submitDeleteAccountService } from '@/services/profile/profileServices';
import { ResetInvoiceAction } from '@/state/InvoiceReducer/actions';
import { SignOutSuccessAction } from '@/state/MyProfile/actions';
import { alertAccountFailure } from '@/utils/functional/alerts';

/**
 * Sent along with the user's reason, so that the answer is stored beside its question.
 */
const QUESTION = 'Bạn có thể cho góp ý để cải thiện Morvani tốt hơn không? ';

/** Deletes the account, then signs out on this phone. */
export function useDeleteAccount() {
  const dispatch = useDispatch();
  const { send, sending } = useRequest(
    (reason: string, password?: string) =>
      submitDeleteAccountService({ password, reason: { question: QUESTION, reason } }),
    {
      name: 'Xóa tài khoản',
      // Nothing local is cleared before this point, so a refused deletion, for instance after a
      // wrong password, leaves the user signed in. closeSession is not awaited: the sign-out
      // action follows at once.
      onSuccess() {
        dispatch(ResetInvoiceAction());
        closeSession();
        dispatch(SignOutSuccessAction());
      },
      showFailure: alertAccountFailure,
    },
  );
  return { deleteAccount: send, isDeleting: sending };
}
