import { useCallback, useEffect, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';

import { promptForRating } from '@/flows/posting/promptForRating';
import { useIsMounted } from '@/hooks/lifecycle/useIsMounted';
import { useCurrentLocale } from '@/hooks/locale/useCurrentLocale';
import { useParams } from '@/hooks/navigation/useParams';
import type { ItemRequest } from '@/models/ItemRequest';
import type { PostPhotoItem } from '@/models/PostDraft';
import {
  CacheInfoAction,
  CatchImagesAction,
  CorrectUploadingImagesAction,
  ResetStateAction,
} from '@/state/postProduct/actions';
import { getCacheImagePost } from '@/state/postProduct/draft';
import { withoutUnfinishedUpload } from '@/state/postProduct/reducer';
import { ConsiderRatingAppAction, IncreasePostedCounter } from '@/state/RateApp/actions';
import { descriptionSelector } from '@/state/selectors';
import { store } from '@/state/store';
import { NavigationServices } from '@/utils/NavigationServices';

import { FormPage } from '../parts/form/FormPage';
import { ItemEditor } from '../parts/form/ItemEditor';
import type { ItemValues } from '../parts/form/itemForm';

import { postOnce } from './postOnce';

const POP_ANIMATION_MS = 350;

/** Turns photos into an item on sale. Everything entered is kept in the draft until then. */
export function PostDescription() {
  const { imagesUploading } = useParams<'PostDescription'>();
  useEffect(() => () => void promptForRating(POP_ANIMATION_MS), []);
  return (
    <FormPage title="Đăng bán mặt hàng">
      {/* A post that is started while this screen is in the stack returns to it with other photos. */}
      <NewItem key={imagesUploading?.[0]?.id} photos={imagesUploading} />
    </FormPage>
  );
}

function NewItem({ photos }: { photos?: PostPhotoItem[] }) {
  const dispatch = useDispatch();
  const { lat, lng } = useCurrentLocale() ?? {};
  const [initialValues] = useState(() => readDraft(photos));
  const isPosted = useRef(false);
  const isMounted = useIsMounted();

  const saveDraft = useCallback(
    ({ generalInfo, additionalInfo, photos: imagesPostCatch }: ItemValues) => {
      if (!isPosted.current) {
        dispatch(CatchImagesAction({ imagesPostCatch }));
        dispatch(CacheInfoAction({ ...generalInfo, additionalInfo }));
      }
    },
    [dispatch],
  );

  useEffect(() => () => void dispatch(CorrectUploadingImagesAction()), [dispatch]);

  const post = async (request: ItemRequest) => {
    await postOnce(request, { lat, lng });
    // Cleared at once: a draft that outlived its post would be posted again after a restart.
    isPosted.current = true;
    // A sign-out closes the form meanwhile, and the draft is then the next person's.
    if (isMounted()) {
      dispatch(ResetStateAction());
    }
    dispatch(ConsiderRatingAppAction());
    dispatch(IncreasePostedCounter());
  };

  const finish = () =>
    NavigationServices.navigate('MainTabbar', { screen: 'CarouselTab', params: { screen: 'MySellingList' } });

  return <ItemEditor initialValues={initialValues} save={post} onChange={saveDraft} onFinished={finish} />;
}

function readDraft(photos = getCacheImagePost()): ItemValues {
  const { additionalInfo, ...generalInfo } = descriptionSelector.selector(store.getState()) ?? {};
  return { generalInfo, additionalInfo: additionalInfo ?? {}, photos: photos.map(withoutUnfinishedUpload) };
}
