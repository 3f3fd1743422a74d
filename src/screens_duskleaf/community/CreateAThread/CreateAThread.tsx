/*
 * Form for one thread: a text and at most one photo, sent with the coordinates of the current
 * locale. The text is local state, while the photo lives in useThreadPhotos, where an entry starts
 * without a status and gains one, and an image name, from its upload. A press on the submit button
 * goes through checkThreadForm and then useFormRequest, which calls back to finish, to report a
 * failure or to put an unsent thread back into the fields.
 */
import { useRef, useState } from 'react';
import { Platform, ScrollView, StyleSheet, type TextInput as TextInputRef, View } from 'react-native';

import { TextInput } from '@/components/CommonComponents';
import { Button, Close, Header, KeyboardAvoidingContent, Text, Title } from '@/components/DesignKit';
import { Page } from '@/components/layout/Page';
import type { IconName } from '@/components/media/Icon';
import { ProductStatusReasonBanner } from '@/components/product/ProductStatusReasonBanner';
import { checkAndOpenRate } from '@/flows/community/checkAndOpenRate';
import { useChanged } from '@/hooks/lifecycle/useChanged';
import { useMount } from '@/hooks/lifecycle/useMount';
import { useCurrentLocale } from '@/hooks/locale/useCurrentLocale';
import { useLeave, useRemoveScreen } from '@/hooks/navigation/useLeave';
import { useFormRequest } from '@/hooks/requests/useFormRequest';
import { useSubmit } from '@/hooks/requests/useSubmit';
import { useDebouncedCallback } from '@/hooks/timing/useDebouncedCallback';
import type { PickedImage } from '@/platform/photos/photos';
import { growsWithText } from '@/platform/styles/growsWithText';
import { createAThreadService } from '@/services/forum/forumServices';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';
import { InfoAlert } from '@/utils/functional/alerts';
import { failureAlert } from '@/utils/functional/explainFailure';
import { onPhotoRequest, pickFromGallery, takeCroppedPhoto } from '@/utils/functional/photos';
import { NavigationServices } from '@/utils/NavigationServices';
import { showToastEx } from '@/utils/showToastEx';

import { checkThreadForm } from '../parts/checkThreadForm';
import { toStoredPhoto, useThreadPhotos } from '../parts/useThreadPhotos';

import { CurrentLocaleLabel } from './CurrentLocaleLabel';
import { PhotoPreview } from './PhotoPreview';

/**
 * Limits the field and is the second number of its counter: ten letters show 10/280. The counter
 * reads JavaScript's length, so an emoji can count as two or more.
 */
const MAX_LENGTH = 280;
/**
 * Given to the camera alone. A gallery photo is picked without it, so the preview must cope with
 * shapes other than 4:5.
 */
const PHOTO_SIZE_PX = { width: 800, height: 1000 };
const SCROLL_DELAY_MS = 400;

const openRules = () => NavigationServices.navigate('RuleForBoost');

/** Posts an anonymous thread in the active district. */
export function CreateAThread() {
  const leave = useLeave();
  // Works on this form even when another screen lies on top of it, as when the rules were opened
  // while the thread was being sent.
  const removeScreen = useRemoveScreen();
  const locale = useCurrentLocale();
  const scroller = useRef<ScrollView>(null);
  const field = useRef<TextInputRef>(null);
  const [description, setDescription] = useState<string>();
  const [isFocused, setFocused] = useState(false);
  // The hook works on a list, but this form puts one photo in it at most, so the first entry is
  // the photo.
  const { photos, setPhotos } = useThreadPhotos([]);
  const [photo] = photos;

  useMount(() => field.current?.focus());
  // Watches for a change of status, so a failed upload alerts once and not on each render. The
  // status belongs to the photo on show, so a replaced photo can't raise the alert.
  useChanged(photo?.status, status => status === 'FAILURE' && InfoAlert('Xảy ra lỗi tải ảnh'));

  // iOS scrolls the growing field out of view.
  const scrollToTop = useDebouncedCallback(() => scroller.current?.scrollTo({ y: 0 }), SCROLL_DELAY_MS);
  // The scroll is debounced, so the jump to the top waits for a pause of 400 ms in the typing
  // instead of coming at each letter.
  const type = (text: string) => {
    setDescription(text);
    if (Platform.OS === 'ios') {
      scrollToTop();
    }
  };

  // Cropping and shrinking take a moment, in which the thread mustn't be sent without its photo.
  const { submit: pick, submitting: isPicking } = useSubmit(async (choose: () => Promise<PickedImage | undefined>) => {
    // Undefined when no photo was chosen; the one already in the form then stays.
    const picked = await choose();
    if (picked) {
      // Replaces the list instead of adding to it, so a second pick takes the first photo's place.
      // The new entry has no status, which marks it as yet to be uploaded.
      setPhotos([{ uri: picked.path, w: picked.width, h: picked.height }]);
    }
  });
  // pick wraps the camera call inside the callback, so isPicking doesn't turn true until
  // onPhotoRequest lets the request go ahead.
  const capture = () =>
    onPhotoRequest('CAMERA', () => pick(() => takeCroppedPhoto(PHOTO_SIZE_PX)), { isForItem: false });
  // A missing result and an empty list both end as undefined, which pick ignores.
  const openGallery = () =>
    onPhotoRequest('LIBRARY', () => pick(async () => (await pickFromGallery(1))?.pickedImages[0]), {
      isForItem: false,
    });

  // The name is read by the user: a thread that fails after the form was closed is reported as
  // 'Đăng tin lân cận: Mất mạng'.
  const { send, sending } = useFormRequest(createAThreadService, {
    name: 'Đăng tin lân cận',
    // An unsent thread holds bare image names, so each is turned back into a photo that the form
    // can show and send again under the same name. A thread without images empties the list, so no
    // other photo gets attached to its text.
    showUnsent(thread) {
      setDescription(thread.description);
      setPhotos(thread.imageNames?.map(toStoredPhoto) ?? []);
    },
    // The form is removed first, so the event's listeners and the rating check run after it has
    // been told to go.
    onSuccess() {
      showToastEx('Đăng bài thành công!');
      removeScreen();
      emitter.emit(AppEvents.THREAD_CREATE);
      checkAndOpenRate();
    },
    showFailure: failureAlert('Xảy ra lỗi. Vui lòng thử lại'),
  });
  const submit = () => {
    // A photo that is still being picked isn't in the list yet. An entry without a status is
    // checked in its place, so the thread is refused just as it is during an upload.
    if (checkThreadForm(description, isPicking ? [{ uri: '' }] : photos)) {
      // Stays undefined for a thread of text alone.
      const imageNames = photo?.imageName ? [photo.imageName] : undefined;
      // The coordinates are read at the press, from the same hook that feeds CurrentLocaleLabel.
      // If the district changes while the user writes, the thread goes to the one shown, not to
      // the one the form was opened in.
      send({ description, imageNames, lat: locale?.lat, lng: locale?.lng });
    }
  };

  // The submit button asks for no more than some text or a photo. Running and failed uploads don't
  // disable it, because the check at the press is what tells the user why the thread can't go yet.
  // Handled taps persist, so a photo can be removed at the first tap while the keyboard is open.
  return (
    <Page>
      <Header centerComponent={<Title>Đăng tin lân cận</Title>} rightComponent={<Close onPress={leave} />} />
      <ProductStatusReasonBanner
        colorTheme="GREEN"
        reason={'Tin đăng của bạn sẽ được ẩn danh.\nXem quy định đăng tin.'}
        style={styles.banner}
        txtBtn="Quy định"
        onPressButton={openRules}
      />
      <KeyboardAvoidingContent>
        <ScrollView ref={scroller} contentContainerStyle={styles.body} keyboardShouldPersistTaps="handled">
          <TextInput
            ref={field}
            multiline
            maxLength={MAX_LENGTH}
            placeholder="Viết tin của bạn..."
            style={[growsWithText, styles.field]}
            value={description ?? ''}
            onBlur={() => setFocused(false)}
            onChangeText={type}
            onFocus={() => setFocused(true)}
          />
          <View style={styles.place}>
            <Text style={styles.placeLabel}>Tin ở</Text>
            <CurrentLocaleLabel />
            {isFocused && (
              <Text style={styles.count}>
                {description?.length ?? 0}/{MAX_LENGTH}
              </Text>
            )}
          </View>
          {photo && <PhotoPreview photo={photo} onRemove={() => setPhotos([])} />}
        </ScrollView>
        <View style={styles.actions}>
          <PhotoButton icon="photo_camera" label="Chụp ảnh" onPress={capture} />
          <PhotoButton icon="add_photo_alternate" label="Chọn ảnh" onPress={openGallery} />
          <Button
            buttonStyle={styles.submit}
            disabled={!description && !photo}
            loading={sending}
            title="Đăng tin"
            onPress={submit}
          />
        </View>
      </KeyboardAvoidingContent>
    </Page>
  );
}

/**
 * Has an icon and no title, so the label is what a screen reader announces and what the tests
 * press.
 */
const PhotoButton = ({ icon, label, onPress }: { icon: IconName; label: string; onPress: () => void }) => (
  <Button
    accessibilityLabel={label}
    buttonColor={AppColors.tertiary_grey_3}
    buttonStyle={styles.photoButton}
    iconName={icon}
    onPress={onPress}
  />
);

const styles = StyleSheet.create({
  body: { flexGrow: 1, gap: AppSpaces.S16, padding: AppSpaces.S16 },
  banner: { marginHorizontal: AppSpaces.S16 },
  field: {
    fontSize: FSize.S16,
    fontWeight: '500',
    minHeight: AppSpaces.S100,
    textAlignVertical: 'top',
  },
  place: { alignItems: 'center', flexDirection: 'row', gap: AppSpaces.S4 },
  placeLabel: { color: AppColors.primary_green },
  count: { color: AppColors.tertiary_grey, flex: 1, fontSize: FSize.S12, textAlign: 'right' },
  actions: { flexDirection: 'row', gap: AppSpaces.S8, paddingHorizontal: AppSpaces.S16, paddingVertical: AppSpaces.S8 },
  photoButton: { paddingHorizontal: 0, width: AppSpaces.S48 },
  submit: { flex: 1 },
});
