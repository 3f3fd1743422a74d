import { useDispatch } from 'react-redux';

import { useSubmit } from '@/hooks/requests/useSubmit';
import type { ApiError } from '@/models/ApiError';
import { closeSession } from '@/services/closeSession';
import { submitDeleteAccountService } from '@/services/profile/profileServices';
import { ResetInvoiceAction } from '@/state/InvoiceReducer/actions';
import { SignOutSuccessAction } from '@/state/MyProfile/actions';
import { alertAccountFailure } from '@/utils/functional/alerts';

const QUESTION = 'Bạn có thể cho góp ý để cải thiện Morvani tốt hơn không? ';

/** Deletes the account, then signs out on this phone, also when the screen has been left meanwhile. */
export function useDeleteAccount() {
  const dispatch = useDispatch();
  const { submit, submitting } = useSubmit(async (reason: string, password?: string) => {
    try {
      await submitDeleteAccountService({ password, reason: { question: QUESTION, reason } });
    } catch (error) {
      alertAccountFailure(error as ApiError);
      return;
    }
    dispatch(ResetInvoiceAction());
    closeSession();
    dispatch(SignOutSuccessAction());
  });
  return { deleteAccount: submit, isDeleting: submitting };
}
