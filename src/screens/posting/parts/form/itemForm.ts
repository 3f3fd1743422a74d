/*
 * Holds the rules of the item form as a reducer, along with the checks for completeness and for
 * the combined upload status. Simple edits write one field, but choosing a category or picking a
 * suggested name goes through `changeCategory`, which may reset the attributes. The state must
 * come from `createItemForm`, because it sets aside the initial attributes that such a reset
 * returns to. Uploads report back while photos may be reordered or deleted, so photos are matched
 * by id and not by position.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import { isBagsCustomizeInfo, isClothesCustomizeInfo, isShoesCustomizeInfo } from '@/models/categoryIds';
import type { AdditionalInfo, PostDescriptionInfo, PostPhotoItem } from '@/models/PostDraft';
import type { RequestStatus } from '@/models/RequestStatus';
import type { NameSuggestion } from '@/services/posting/postingApis';
import { type ChosenCategory, getDeepestCategory } from '@/utils/categoryConverters';
import { isDeepEqual } from '@/utils/isDeepEqual';

import { insertHashTagToTxt } from './hashTags';

export const MAX_NAME_LENGTH = 72;
export const MAX_DESCRIPTION_LENGTH = 1024;
const MAX_PRICE_DIGITS = 12;

export type GeneralInfo = Omit<PostDescriptionInfo, 'additionalInfo'>;

/** Everything that the seller enters about an item. */
export interface ItemValues {
  generalInfo: GeneralInfo;
  additionalInfo: AdditionalInfo;
  photos: PostPhotoItem[];
}

interface ItemFormState extends ItemValues {
  /** What the attributes return to when the category changes. */
  additionInfoInit: AdditionalInfo;
  /** A finished recording is about to become `additionalInfo.sound`. */
  awaitsRecording?: boolean;
}

/** The initial attributes that the chosen category has. */
function startingAttributes({ generalInfo, additionInfoInit }: Omit<ItemFormState, 'additionalInfo'>): AdditionalInfo {
  const id = getDeepestCategory(generalInfo.category)?.id;
  // Attributes that the category lacks are left out. A bag gets its brand and measurements but no
  // `size`, even if one was stored.
  const { brand, size, originality, height, width, length, quality, shipping } = additionInfoInit;
  return {
    id,
    quality,
    shipping,
    ...(isShoesCustomizeInfo(id) && { brand, size, originality }),
    ...(isClothesCustomizeInfo(id) && { brand }),
    ...(isBagsCustomizeInfo(id) && { brand, height, width, length }),
  };
}

/** Resets the attributes if `change` alters their starting values. The recording always stays. */
function changeCategory(state: ItemFormState, change: () => void) {
  // `change` may alter the category and `additionInfoInit`, so the starting values are computed on
  // both sides of it. Choosing the same category again gives equal values and keeps what was
  // entered, while going from 120101 to 120203 changes the id and resets it.
  const before = startingAttributes(state);
  change();
  const after = startingAttributes(state);
  if (!isDeepEqual(before, after)) {
    state.additionalInfo = { ...after, sound: state.additionalInfo.sound };
  }
}

export function createItemForm({ generalInfo, additionalInfo, photos }: ItemValues): ItemFormState {
  // The full attributes stay in `additionInfoInit`, so one that doesn't fit the present category
  // can return when a fitting category is chosen.
  const state = { generalInfo, photos, additionInfoInit: additionalInfo };
  return { ...state, additionalInfo: { ...startingAttributes(state), sound: additionalInfo.sound } };
}

/**
 * Ids are compared as strings, so `7` and `'7'` are the same photo.
 */
const hasIdOf = (photo: PostPhotoItem) => (other: PostPhotoItem) => String(other.id) === String(photo.id);

export const itemForm = createSlice({
  name: 'itemForm',
  initialState: () => createItemForm({ generalInfo: {}, additionalInfo: {}, photos: [] }),
  reducers: {
    setName({ generalInfo }, { payload }: PayloadAction<string>) {
      generalInfo.name = payload;
    },
    setPrice({ generalInfo }, { payload }: PayloadAction<string>) {
      // Drops separators and anything after the twelfth digit: `1.500.000` becomes `1500000`. Text
      // without digits gives an empty string, which counts as invalid and not as untouched.
      generalInfo.price = payload.replace(/\D/g, '').slice(0, MAX_PRICE_DIGITS);
    },
    toggleOffers({ generalInfo }) {
      generalInfo.allowMakeOffer = !generalInfo.allowMakeOffer;
    },
    setDescription({ generalInfo }, { payload }: PayloadAction<string>) {
      generalInfo.description = payload;
    },
    setCategory(state, { payload }: PayloadAction<ChosenCategory>) {
      changeCategory(state, () => (state.generalInfo.category = payload));
    },
    setAwaitsRecording(state, { payload }: PayloadAction<boolean>) {
      state.awaitsRecording = payload;
    },
    setAttributes(state, { payload }: PayloadAction<AdditionalInfo>) {
      // Merges the payload, so attributes that it doesn't mention keep their values.
      Object.assign(state.additionalInfo, payload);
    },
    pickName(state, { payload: { name, appendInfo } }: PayloadAction<NameSuggestion>) {
      const { subCate, brand, size, height, width, length } = appendInfo ?? {};
      changeCategory(state, () => {
        // The suggested attributes become the new starting values, and the reset then copies them
        // into the form. This has to happen inside the callback, or the comparison would already
        // see them as the old values. A missing brand or measurement clears the earlier one,
        // whereas a missing size keeps it.
        if (subCate?.id) {
          state.additionInfoInit = {
            ...state.additionInfoInit,
            ...(size && { size }),
            brand: brand?.name,
            height: height?.name,
            width: width?.name,
            length: length?.name,
          };
        }
        // A suggested name doesn't pass through the input's `maxLength`, so the limit is applied
        // here.
        state.generalInfo.name = name.slice(0, MAX_NAME_LENGTH);
        // A suggestion without a category clears the one chosen before.
        state.generalInfo.category = subCate ?? undefined;
      });
    },
    pickHashTag({ generalInfo }, { payload }: PayloadAction<string>) {
      const { description = '' } = generalInfo;
      // A stored description may be longer than what can be typed.
      const maxLength = Math.max(MAX_DESCRIPTION_LENGTH, description.length);
      // A description of 1000 characters may grow to 1024, while a stored one of 1104 may keep its
      // 1104 but not grow.
      generalInfo.description = insertHashTagToTxt(description, payload).slice(0, maxLength);
    },

    /** Takes order and cover from the capture screen's list. Uploads have gone on meanwhile, so their state stays. */
    replacePhotos(state, { payload }: PayloadAction<PostPhotoItem[]>) {
      // The first photo marked as cover wins, and without a mark the first in the list does. A
      // list with photos thus ends up with exactly one cover.
      const cover = payload.find(({ isCover }) => isCover) ?? payload[0];
      state.photos = payload.map(photo => ({
        ...(state.photos.find(hasIdOf(photo)) ?? photo),
        isCover: photo === cover,
      }));
    },
    deletePhoto(state, { payload }: PayloadAction<PostPhotoItem>) {
      state.photos = state.photos.filter(photo => !hasIdOf(payload)(photo));
    },
    setCover({ photos }, { payload }: PayloadAction<PostPhotoItem>) {
      photos.forEach(photo => (photo.isCover = hasIdOf(payload)(photo)));
    },
    setUploadState({ photos }, { payload }: PayloadAction<PostPhotoItem>) {
      // There is no match if the photo was deleted during its upload, and the result is then
      // ignored.
      const photo = photos.find(hasIdOf(payload));
      if (photo) {
        // Only the upload state is taken over, since the payload's cover mark may be out of date.
        photo.remoteSource = payload.remoteSource;
      }
    },
    /** Leaves running uploads alone, since restarting one would store its photo twice. */
    retryFailedPhotos({ photos }) {
      for (const photo of photos) {
        if (photo.remoteSource?.status === 'ERROR') {
          // Without a `remoteSource` the photo counts as not started, so `photosStatusOf` no
          // longer reports a failure.
          delete photo.remoteSource;
        }
      }
    },
  },
});

export type ItemFormActions = typeof itemForm.actions;

/** Undefined for a field that was never touched, which shows no error. */
export const validityOf = ({ name, category, price, description }: GeneralInfo) => ({
  name: name == null ? undefined : !!name.trim(),
  category: category === undefined ? undefined : !!category,
  price: price == null ? undefined : !!price,
  description: description == null ? undefined : !!description.trim(),
});

/**
 * An untouched field is undefined and fails here like an invalid one, so a new form is incomplete
 * although it shows no errors. Photos need only be present, not uploaded.
 */
export const isComplete = ({ generalInfo, photos }: ItemValues) =>
  photos.length > 0 && Object.values(validityOf(generalInfo)).every(Boolean);

/** Undefined while some upload hasn't started and none is running. */
export function photosStatusOf(photos: PostPhotoItem[]): RequestStatus | undefined {
  // The order of the checks sets the priority: a failure outranks a running upload, which outranks
  // one not yet started. One uploaded, one running and one waiting photo give `REQUEST`; an empty
  // list gives `SUCCESS`.
  const statuses = photos.map(({ remoteSource }) => remoteSource?.status);
  if (statuses.includes('ERROR')) {
    return 'FAILURE';
  }
  if (statuses.includes('UPLOADING')) {
    return 'REQUEST';
  }
  return statuses.includes(undefined) ? undefined : 'SUCCESS';
}
