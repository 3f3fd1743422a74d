/*
 * Collects a group's title, purpose and cover photo and sends them either to found a group or to
 * change an existing one; the presence of groupId decides which. Both requests are set up on each
 * render, and submit picks one after checking the state of the cover's upload. The text fields and
 * the photo live in local state seeded from the route values, and showUnsent can fill that same
 * state again from values that were not sent. On success the screen is removed before an app event
 * is emitted, so that other screens can react to the new or changed group.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Button, InputTitle, KeyboardAvoidingContent } from '@/components/DesignKit';
import { useRemoveScreen } from '@/hooks/navigation/useLeave';
import { useFormRequest } from '@/hooks/requests/useFormRequest';
import { useScrollToEnd } from '@/hooks/timing/useScrollToEnd';
import type { RouteParams } from '@/models/routes';
import { createGroupService, updateGroupService } from '@/services/forum/groupServices';
import { AppSpaces } from '@/theme/sizes';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';
import { alertFailure, InfoAlert } from '@/utils/functional/alerts';
import { convertImageNameToLinkImage } from '@/utils/functional/imageLinks';
import { NavigationServices } from '@/utils/NavigationServices';
import { showToastEx } from '@/utils/showToastEx';

import { type ThreadFormPhoto, useThreadPhotos } from '../parts/useThreadPhotos';

import { CoverPhotoPicker } from './CoverPhotoPicker';

/**
 * The route's parameters double as the form's values: they seed the fields, and unsent values come
 * back in the same shape.
 */
export type GroupValues = NonNullable<RouteParams['CreateGroup']>;

const MAX_TITLE_LENGTH = 56;
const MAX_DESCRIPTION_LENGTH = 255;

/**
 * Wraps a stored cover as a photo that counts as uploaded, so submit accepts it without a new
 * upload. A missing or empty cover gives an empty list, not a photo with an empty address.
 */
const savedPhotos = (cover?: string): ThreadFormPhoto[] => (cover ? [{ uri: cover, status: 'SUCCESS' }] : []);
/**
 * A photo that carries an imageName is sent as the link built from that name. A saved cover has
 * just its uri, which goes back unchanged.
 */
const linkOf = ({ imageName, uri }: ThreadFormPhoto) => (imageName ? convertImageNameToLinkImage(imageName) : uri);

/** Founds a group, or changes the one whose id is given. */
export function GroupForm({ groupId, ...saved }: GroupValues) {
  const { bottom } = useSafeAreaInsets();
  const removeScreen = useRemoveScreen();
  const { form, scrollToEnd } = useScrollToEnd();
  const [title, setTitle] = useState(saved.title ?? '');
  const [description, setDescription] = useState(saved.description ?? '');
  // A new group counts as changed from the start, so its button waits just for the two texts. An
  // existing group needs a change first.
  const [isChanged, setChanged] = useState(!groupId);
  const { photos, setPhotos } = useThreadPhotos(savedPhotos(saved.cover));
  const [photo] = photos;

  // Returns a handler that stores the text and marks the form as changed. The mark is never taken
  // back, so retyping the old title leaves the button enabled.
  const typeInto = (setText: (text: string) => void) => (text: string) => {
    setText(text);
    setChanged(true);
  };
  // The list holds at most one photo here, so a new pick replaces the previous cover instead of
  // joining it.
  const changePhoto = (image?: ThreadFormPhoto) => {
    setPhotos(image ? [image] : []);
    if (image) {
      setChanged(true);
    }
  };

  // The unsent cover is already a link, or empty, so savedPhotos can restore it without uploading
  // again. The form is marked as changed because these values have not reached the group yet.
  const showUnsent = (unsent: GroupValues) => {
    setTitle(unsent.title ?? '');
    setDescription(unsent.description ?? '');
    setPhotos(savedPhotos(unsent.cover));
    setChanged(true);
  };
  const { send: create, sending: creating } = useFormRequest(createGroupService, {
    name: 'Tạo hội',
    // So that the form of another group leaves an unsent new one alone.
    id: groupId,
    showUnsent,
    onSuccess() {
      removeScreen();
      emitter.emit(AppEvents.GROUP_CREATE);
    },
    showSuccess: ({ data }) =>
      NavigationServices.navigate('InviteGroup', { groupId: data?.createdGroupId ?? 0, comeFrom: 'CREATE_GROUP' }),
    showFailure: alertFailure,
  });
  const { send: update, sending: updating } = useFormRequest(updateGroupService, {
    name: 'Cập nhật thông tin hội',
    id: groupId,
    showUnsent,
    // Missing values become empty strings, just as in the initial state, so an untouched field
    // equals its entry here.
    replaces: () => [saved.title ?? '', saved.description ?? '', saved.cover ?? ''],
    // This groupId comes from the callback's second argument and shadows the optional one of the
    // component.
    onSuccess(_, { groupId }) {
      showToastEx('Cập nhật thông tin thành công');
      removeScreen();
      emitter.emit(AppEvents.GROUP_UPDATE, { groupId, isMember: true });
    },
    showFailure: alertFailure,
  });

  const submit = () => {
    // A failed upload must be removed first, and a photo without a status is still uploading, so
    // neither is sent. Without any photo the cover goes out as an empty string.
    if (photo?.status === 'FAILURE') {
      InfoAlert('Có ảnh bị lỗi. Vui lòng xoá và tải lại');
    } else if (photo && !photo.status) {
      showToastEx('Vui lòng chờ tải ảnh hoàn tất');
    } else {
      const values = { title, description, cover: photo ? linkOf(photo) : '' };
      void (groupId ? update({ ...values, groupId }) : create(values));
    }
  };

  return (
    // The offset lets the keyboard cover the bottom inset, instead of leaving it blank above itself.
    <KeyboardAvoidingContent keyboardVerticalOffset={-bottom}>
      <ScrollView ref={form} contentContainerStyle={styles.body} keyboardShouldPersistTaps="handled">
        <CoverPhotoPicker image={photo} onImageChange={changePhoto} />
        <InputTitle
          maxLength={MAX_TITLE_LENGTH}
          title="Tên hội của bạn"
          value={title}
          onChangeText={typeInto(setTitle)}
          onFocus={scrollToEnd}
        />
        <InputTitle
          multiline
          maxLength={MAX_DESCRIPTION_LENGTH}
          style={styles.description}
          title="Mục đích lập hội"
          value={description}
          onChangeText={typeInto(setDescription)}
          onFocus={scrollToEnd}
        />
      </ScrollView>
      <View style={[styles.footer, { paddingBottom: bottom + AppSpaces.S16 }]}>
        <Button
          disabled={!isChanged || !title || !description}
          loading={creating || updating}
          title={groupId ? 'Chỉnh sửa' : 'Tạo hội'}
          onPress={submit}
        />
      </View>
    </KeyboardAvoidingContent>
  );
}

const styles = StyleSheet.create({
  body: { gap: AppSpaces.S16, padding: AppSpaces.S16 },
  description: { height: AppSpaces.S128 },
  footer: { paddingHorizontal: AppSpaces.S16, paddingTop: AppSpaces.S8 },
});
