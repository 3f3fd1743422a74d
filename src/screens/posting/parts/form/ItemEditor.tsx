import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { bindActionCreators, type Dispatch } from '@reduxjs/toolkit';
import { type ReactNode, useEffect, useMemo, useReducer, useRef, useState } from 'react';

import { KeyboardAvoidingContent } from '@/components/DesignKit';
import { PostingProgressModal } from '@/components/posting/PostingProgressModal/PostingProgressModal';
import { useIsHere } from '@/hooks/navigation/useIsHere';
import type { ItemRequest } from '@/models/ItemRequest';
import type { NameSuggestion } from '@/services/posting/postingApis';
import { AppConfigRequestAction } from '@/state/AppConfigReducer/actions';
import { FilterModalRequestAction } from '@/state/FilterModalState/actions';
import { shippingsSelector, shoesSizesSelector } from '@/state/selectors';
import { store } from '@/state/store';
import { showToastEx } from '@/utils/showToastEx';

import { createItemForm, itemForm, type ItemValues } from './itemForm';
import { PostForm, type PostFormHandle } from './PostForm';
import { SuggestionBar, type SuggestionType } from './SuggestionBar';
import { useItemSubmit } from './useItemSubmit';

const ROOM_ABOVE_KEYBOARD_PX = 120;

interface ItemEditorProps {
  /** Read once. */
  initialValues: ItemValues;
  submitText?: string;
  header?: ReactNode;
  /** Called on mount and after every change; must be stable. */
  onChange?: (values: ItemValues) => void;
  /** Creates or updates the item, once its photos and recording are uploaded. */
  save: (request: ItemRequest) => Promise<unknown>;
  /** Called once the success has been shown. */
  onFinished: () => void;
}

/** The body of the posting and editing screens: the form, its suggestions and the progress of a submit. */
export function ItemEditor({
  initialValues,
  submitText = 'Đăng bán',
  header,
  onChange,
  save,
  onFinished,
}: ItemEditorProps) {
  const form = useRef<PostFormHandle>(null);
  const [values, dispatch] = useReducer(itemForm.reducer, initialValues, createItemForm);
  const actions = useMemo(() => bindActionCreators(itemForm.actions, dispatch as Dispatch), []);
  const [typeFocus, setTypeFocus] = useState<SuggestionType>();
  const { generalInfo, photos } = values;
  const isFocused = useIsFocused();
  const isHere = useIsHere();

  // Again after a picker that had no options.
  useFocusEffect(loadMissingOptions);
  useEffect(() => onChange?.(values), [values, onChange]);

  const { progress, photosStatus, submit, retry, close } = useItemSubmit({
    values,
    awaitsRecording: values.awaitsRecording,
    async save(request) {
      await save(request);
      if (!isHere()) {
        showToastEx(`${submitText} thành công`);
      }
    },
    retryPhotos: actions.retryFailedPhotos,
    review: stage => (stage === 'photos' ? form.current?.scrollToFailedPhoto() : form.current?.scrollToBottom()),
  });

  const pickSuggestion = (suggestion: NameSuggestion) => {
    if (typeFocus === 'NAME') {
      form.current?.blurInputName();
      actions.pickName(suggestion);
    } else {
      actions.pickHashTag(suggestion.name);
    }
  };

  const uploadedCount = photos.filter(({ remoteSource }) => remoteSource?.status === 'UPLOADED').length;

  return (
    <>
      <KeyboardAvoidingContent fieldMargin={ROOM_ABOVE_KEYBOARD_PX}>
        <PostForm
          ref={form}
          values={values}
          actions={actions}
          photosStatus={photosStatus}
          submitText={submitText}
          HeaderListComponent={header}
          onFocusChange={setTypeFocus}
          // The next field's focus may be reported before this one's blur.
          onBlurChange={type => setTypeFocus(current => (current === type ? undefined : current))}
          onSubmitPress={submit}
        />
        {typeFocus && (
          <SuggestionBar
            key={typeFocus}
            typeFocus={typeFocus}
            text={typeFocus === 'NAME' ? generalInfo.name : generalInfo.description}
            onPressSuggest={pickSuggestion}
          />
        )}
      </KeyboardAvoidingContent>
      {progress && (
        <PostingProgressModal
          // A notification may have opened another screen, which the card would cover and then close.
          isVisible={isFocused}
          {...progress}
          imagesStatus={photosStatus}
          imageProgressText={`${uploadedCount}/${photos.length}`}
          onClose={close}
          onRetry={retry}
          onFinished={() => {
            close();
            onFinished();
          }}
        />
      )}
    </>
  );
}

/** The startup requests that load the pickers' options may have failed, or still wait for a newcomer's tour. */
function loadMissingOptions() {
  const state = store.getState();
  if (shippingsSelector.selector(state).length === 0) {
    store.dispatch(FilterModalRequestAction());
  }
  if (!shoesSizesSelector.selector(state)) {
    store.dispatch(AppConfigRequestAction());
  }
}
