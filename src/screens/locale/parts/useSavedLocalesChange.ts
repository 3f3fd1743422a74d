import { useStore } from 'react-redux';

import type { SavedLocalesResponse } from '@/services/duskleaf/locale/localeApis';
import { ProfileStatusSuccessAction } from '@/state/MyProfile/actions';
import { userProfileIdSelector } from '@/state/selectors';
import type { RootState } from '@/state/store';
import { InfoAlert } from '@/utils/functional/alerts';

/**
 * Sees a call through that changes the saved districts, also when the screen has gone meanwhile: the new list reaches
 * the store, or the user is told why not. `onChanged` runs right behind it, before anything is drawn or sent.
 */
export function useSavedLocalesChange() {
  const store = useStore<RootState>();
  const userId = () => userProfileIdSelector.selector(store.getState());

  return async (call: Promise<SavedLocalesResponse>, fallback: string, onChanged: () => void): Promise<void> => {
    const asker = userId();
    const { locales, failure } = await call.then(
      ({ data }) => ({ locales: data?.locales, failure: 'Thao tác thất bại vui lòng thử lại' }),
      ({ message }: Error) => ({ locales: undefined, failure: message || fallback }),
    );
    if (userId() !== asker) {
      return;
    }
    if (locales?.length) {
      store.dispatch(ProfileStatusSuccessAction({ locales }));
      onChanged();
    } else {
      InfoAlert('Lỗi', failure);
    }
  };
}
