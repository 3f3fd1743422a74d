import { useStore } from 'react-redux';

import { useIsHere } from '@/hooks/navigation/useIsHere';
import type { ApiError } from '@/models/ApiError';
import type { SavedLocalesResponse } from '@/services/duskleaf/locale/localeApis';
import { ProfileStatusSuccessAction } from '@/state/MyProfile/actions';
import { userProfileIdSelector } from '@/state/selectors';
import type { RootState } from '@/state/store';
import { InfoAlert } from '@/utils/functional/alerts';
import { toastFailureOf } from '@/utils/toastFailureOf';

/**
 * Awaits a request that changes the saved districts, even after unmount, and stores the new list or shows the error.
 * `onChanged` runs synchronously after the store update, before any render or request.
 */
export function useSavedLocalesChange() {
  const store = useStore<RootState>();
  const isHere = useIsHere();
  const userId = () => userProfileIdSelector.selector(store.getState());

  return async (call: Promise<SavedLocalesResponse>, fallback: string, onChanged: () => void): Promise<void> => {
    const requestUserId = userId();
    const { locales, failure } = await call.then(
      ({ data }) => ({ locales: data?.locales, failure: { message: 'Thao tác thất bại vui lòng thử lại' } }),
      ({ status, message }: ApiError) => ({ locales: undefined, failure: { status, message: message || fallback } }),
    );
    if (userId() !== requestUserId) {
      return;
    }
    if (locales?.length) {
      store.dispatch(ProfileStatusSuccessAction({ locales }));
      onChanged();
    } else if (isHere()) {
      InfoAlert('Lỗi', failure.message);
    } else {
      toastFailureOf('Đổi quận/huyện', failure);
    }
  };
}
