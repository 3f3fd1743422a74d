import { useEffect, useState } from 'react';
import { useSelector, useStore } from 'react-redux';

import type { CategoryItem } from '@/models/CategoryItem';
import { sendFavoriteCategoriesService } from '@/services/category/categoryServices';
import { getUserStatusService } from '@/services/profile/profileServices';
import { ProfileStatusRequestAction, ProfileStatusSuccessAction } from '@/state/MyProfile/actions';
import { categoriesSelector, likeCateIdsSelector } from '@/state/selectors';
import type { RootState } from '@/state/store';
import { emitter } from '@/utils/emitter';

/** The user's favourite categories while he edits them. `save` rejects unless the backend has taken them. */
export function useFavoriteCategories() {
  const { dispatch, getState } = useStore<RootState>();
  const categories = useSelector(categoriesSelector.selector, categoriesSelector.equalityFn);
  const likeCateIds = useSelector(likeCateIdsSelector.selector, likeCateIdsSelector.equalityFn);
  // From the first tap on the choice is his own, whatever answer comes.
  const [ownChoice, setOwnChoice] = useState<number[]>();

  const offered = (ids: number[] = []) => ids.filter(id => categories.some(category => category.id === id));
  const chosenIds = ownChoice ?? offered(likeCateIds);

  useEffect(() => {
    const status = getState().MyProfile.profileStatusStatus;
    if (status !== 'REQUEST' && status !== 'SUCCESS') {
      dispatch(ProfileStatusRequestAction());
    }
    let isOpen = true;
    getUserStatusService().then(
      ({ data }) => isOpen && data && dispatch(ProfileStatusSuccessAction(data)),
      () => undefined,
    );
    // A late answer would bring back what a save has replaced.
    return () => {
      isOpen = false;
    };
  }, [dispatch, getState]);

  const toggle = ({ id }: CategoryItem) =>
    setOwnChoice((ids = chosenIds) => (ids.includes(id) ? ids.filter(other => other !== id) : [...ids, id]));

  const save = async () => {
    // Favourites that never came couldn't be taken out: they stay.
    const unseen = likeCateIds ? [] : offered((await getUserStatusService()).data?.likeCateIds);
    const { data } = await sendFavoriteCategoriesService({ category: [...new Set([...unseen, ...chosenIds])] });
    if (!data?.likeCateIds) {
      throw new Error('The answer names no favourites');
    }
    emitter.emit('MY_FAVOURITE_CATE_CHANGED');
    dispatch(ProfileStatusSuccessAction({ likeCateIds: data.likeCateIds }));
  };

  return { hasCategories: categories.length > 0, chosenIds, toggle, save };
}
