/*
 * Edits the text and photos of a thread whose values arrive as route parameters. The loaded text
 * and photos are the baseline: the save button is enabled while the current state differs from
 * them. Photos pass through useThreadPhotos, and saving sends just their stored names, after
 * checkThreadForm has accepted the form. A successful save shows a toast, removes the screen and
 * then emits an event, on which lists such as the one in GroupDetail refresh.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { EmptyList } from '@/components/CommonComponents';
import { Back, Button, Header, InputTitle, KeyboardAvoidingContent, Title } from '@/components/DesignKit';
import { Page } from '@/components/layout/Page';
import { useLeave, useRemoveScreen } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import { useFormRequest } from '@/hooks/requests/useFormRequest';
import { updateAThreadService } from '@/services/forum/forumServices';
import { AppSpaces, FSize } from '@/theme/sizes';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';
import { failureAlert } from '@/utils/functional/explainFailure';
import { openGalleryHandle } from '@/utils/functional/photos';
import { isDeepEqual } from '@/utils/isDeepEqual';
import { showToastEx } from '@/utils/showToastEx';

import { checkThreadForm } from '../parts/checkThreadForm';
import { toStoredPhoto, useThreadPhotos } from '../parts/useThreadPhotos';

import { ThreadFormPhotoStrip } from './ThreadFormPhotoStrip';

const MAX_LENGTH = 2048;
const MAX_PHOTOS = 10;

/** Changes the text and the photos of the user's thread. */
export function EditAThread() {
  // A link can open the screen without parameters.
  const { id, photos: imageNames = [], description: loadedText = '' } = useParams<'EditAThread'>();
  const { bottom } = useSafeAreaInsets();
  const leave = useLeave();
  const removeScreen = useRemoveScreen();
  // Kept in state so that the baseline is built once, from the parameters of the first render, and
  // stays the same object while the photos change.
  const [loadedPhotos] = useState(() => imageNames.map(toStoredPhoto));
  const [description, setDescription] = useState(loadedText);
  const { photos, setPhotos } = useThreadPhotos(loadedPhotos);
  // Compares by content, so typing the old text back or restoring the same photos in the same
  // order disables saving again. Order counts: the same photos arranged differently are a change.
  const isChanged = description !== loadedText || !isDeepEqual(photos, loadedPhotos);

  const { send: save, sending: saving } = useFormRequest(updateAThreadService, {
    name: 'Lưu bài viết',
    id,
    // The edit holds image names, not photos, so they are turned into stored photos just like the
    // loaded ones.
    showUnsent(edit) {
      setDescription(edit.description);
      setPhotos(edit.imageNames.map(toStoredPhoto));
    },
    // These are the loaded values in the form the request sends them: the text, then the plain
    // image names.
    replaces: () => [loadedText, imageNames],
    onSuccess() {
      showToastEx('Lưu thành công!');
      removeScreen();
      emitter.emit(AppEvents.THREAD_UPDATE);
    },
    showFailure: failureAlert('Xảy ra lỗi. Vui lòng thử lại'),
  });

  // Picked photos go in front of the present ones, and carry a bare uri until they have been
  // uploaded. The updater form matters because the gallery answers later: it adds to the photos of
  // that moment, not to those present when it was opened. With 3 photos the limit is 10 - 3 = 7.
  const addPhotos = () =>
    openGalleryHandle((_, picked) => setPhotos(current => [...picked.map(({ path }) => ({ uri: path })), ...current]), {
      limit: MAX_PHOTOS - photos.length,
    });

  return (
    <Page reachesBottom>
      <Header
        leftComponent={<Back onPress={leave} />}
        centerComponent={<Title>Đăng tin lân cận</Title>}
        rightComponent={
          !!id && (
            <Button
              disabled={!isChanged}
              height="32"
              loading={saving}
              title="Lưu"
              onPress={() => {
                // Nothing is sent unless the check passes. The flatMap both picks the names and
                // drops a photo that has none, since an empty array adds no entry; the order on
                // screen is kept.
                if (checkThreadForm(description, photos)) {
                  save({ threadId: id, description, imageNames: photos.flatMap(({ imageName }) => imageName ?? []) });
                }
              }}
            />
          )
        }
        rightCustomViewStyle={styles.save}
      />
      {id ? (
        <KeyboardAvoidingContent>
          <ScrollView
            contentContainerStyle={[styles.body, { paddingBottom: bottom + AppSpaces.S16 }]}
            keyboardShouldPersistTaps="handled"
          >
            <ThreadFormPhotoStrip
              maxLenght={MAX_PHOTOS}
              photos={photos}
              onOpenGellary={addPhotos}
              onRemove={({ uri }) => setPhotos(current => current.filter(photo => photo.uri !== uri))}
            />
            <InputTitle
              multiline
              maxLength={MAX_LENGTH}
              style={styles.field}
              title="Nội dung bài viết"
              value={description}
              onChangeText={setDescription}
            />
          </ScrollView>
        </KeyboardAvoidingContent>
      ) : (
        <EmptyList title="Không tìm thấy bài viết" />
      )}
    </Page>
  );
}

/**
 * The zero basis with flexGrow lets the button's side of the header take up free space, with the
 * button held at its right end.
 */
const styles = StyleSheet.create({
  save: { alignItems: 'flex-end', flexBasis: 0, flexGrow: 1, paddingRight: AppSpaces.S16 },
  body: { gap: AppSpaces.S16, padding: AppSpaces.S16 },
  field: { fontSize: FSize.S16, height: AppSpaces.S100 },
});
