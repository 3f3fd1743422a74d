import type { PostDescriptionInfo, PostPhotoItem } from '@/models/PostDraft';
import type { ContentProductDetailModel } from '@/models/products';
import { NewCacheInfoAction } from '@/state/postProduct/actions';
import { store } from '@/state/store';
import { parseToAdditionnalInfo } from '@/utils/attributeConverters';
import { parseToParentCategoryTree } from '@/utils/categoryConverters';
import { onPhotoRequest } from '@/utils/functional/photos';

import { openPostForm } from './openPostForm';
import { openTakePhotos } from './openTakePhotos';

const draftOf = ({ productName, price, description, appendInfo, hideMakeAnOffer }: ContentProductDetailModel) =>
  ({
    name: productName,
    price: price?.toString(),
    description,
    category: parseToParentCategoryTree(appendInfo?.subCate)?.subCates[0],
    allowMakeOffer: !hideMakeAnOffer,
    // Only the attributes: the recording is the other seller's voice.
    additionalInfo: parseToAdditionnalInfo({ appendInfo }),
  }) satisfies PostDescriptionInfo;

/** Opens the camera, then the posting form filled in from `product`. The old draft stays until there are photos. */
export function sellTheSame(product: ContentProductDetailModel): void {
  const onDone = (photos: PostPhotoItem[]) => {
    store.dispatch(NewCacheInfoAction(draftOf(product)));
    openPostForm(photos);
  };
  onPhotoRequest('CAMERA', () => openTakePhotos({ imagesInit: [], onDone }));
}
