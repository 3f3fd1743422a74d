import { useEffect, useState } from 'react';
import { useSelector, useStore } from 'react-redux';

import { useRemoveScreen } from '@/hooks/navigation/useLeave';
import { useFormRequest } from '@/hooks/requests/useFormRequest';
import type { CategoryItem } from '@/models/CategoryItem';
import { sendFavoriteCategoriesService } from '@/services/category/categoryServices';
import { getUserStatusService } from '@/services/profile/profileServices';
import { unusableAnswer } from '@/services/unusableAnswer';
import { ProfileStatusRequestAction, ProfileStatusSuccessAction } from '@/state/MyProfile/actions';
import { categoriesSelector, likeCateIdsSelector } from '@/state/selectors';
import type { RootState } from '@/state/store';
import { emitter } from '@/utils/emitter';
import { failureAlert } from '@/utils/functional/explainFailure';

/** Edits the user's favourite categories. Saving them closes the screen. */
export function useFavoriteCategories() {
  const { dispatch, getState } = useStore<RootState>();
  const categories = useSelector(categoriesSelector.selector, categoriesSelector.equalityFn);
  const likeCateIds = useSelector(likeCateIdsSelector.selector, likeCateIdsSelector.equalityFn);
  // Set on the first tap, after which a late response no longer changes the selection.
  const [editedIds, setEditedIds] = useState<number[]>();

  const onlyAvailable = (ids?: number[]) => (ids ?? []).filter(id => categories.some(category => category.id === id));
  const chosenIds = editedIds ?? onlyAvailable(likeCateIds);

  useEffect(() => {
    const status = getState().MyProfile.profileStatusStatus;
    if (status !== 'REQUEST' && status !== 'SUCCESS') {
      dispatch(ProfileStatusRequestAction());
    }
    let isMounted = true;
    getUserStatusService().then(
      ({ data }) => isMounted && data && dispatch(ProfileStatusSuccessAction(data)),
      () => undefined,
    );
    // A late response would overwrite what was just saved.
    return () => {
      isMounted = false;
    };
  }, [dispatch, getState]);

  const toggle = ({ id }: CategoryItem) =>
    setEditedIds((ids = chosenIds) => (ids.includes(id) ? ids.filter(other => other !== id) : [...ids, id]));

  const removeScreen = useRemoveScreen();
  const { send, sending } = useFormRequest(
    async (ids: number[]) => {
      // If the favourites never loaded, the user couldn't deselect them, so fetch and keep them.
      const unseen = likeCateIds ? [] : onlyAvailable((await getUserStatusService()).data?.likeCateIds);
      const { data } = await sendFavoriteCategoriesService({ category: [...new Set([...unseen, ...ids])] });
      if (!data?.likeCateIds) {
        throw unusableAnswer();
      }
      return data.likeCateIds;
    },
    {
      name: 'Lưu loại mặt hàng yêu thích',
      showUnsent: setEditedIds,
      replaces: () => likeCateIds ?? [],
      onSuccess(saved) {
        emitter.emit('MY_FAVOURITE_CATE_CHANGED');
        dispatch(ProfileStatusSuccessAction({ likeCateIds: saved }));
        removeScreen();
      },
      showFailure: failureAlert('Có lỗi xảy ra vui lòng thử lại.', undefined, 'OK'),
    },
  );

  return {
    hasCategories: categories.length > 0,
    chosenIds,
    toggle,
    save: () => void send(chosenIds),
    isSaving: sending,
  };
}
