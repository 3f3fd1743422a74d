/*
 * Lets the user write a message, attach a photo and send both. The text lives in component state,
 * while the photo's link, its upload status and the error live in the SendFeedback slice of the
 * store, which is reset when the form opens and closes. Sending goes through useFormRequest, which
 * hands an unsent message back through showUnsent. Success closes the screen; a failure leaves it
 * open with a popup.
 */
import { useLayoutEffect, useRef, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';

import { Back, Button, Header, InputTitle, KeyboardAvoidingContent, Text } from '@/components/DesignKit';
import { Page } from '@/components/layout/Page';
import { ErrorPopup } from '@/components/Popup/ErrorPopup';
import { Popup } from '@/components/Popup/Popup';
import { useLeave, useRemoveScreen } from '@/hooks/navigation/useLeave';
import { useFormRequest } from '@/hooks/requests/useFormRequest';
import { watchedService } from '@/state/core/watchedService';
import { FeedbackUnreadNumberRequestAction } from '@/state/MyProfile/actions';
import { unreadFeedSelector } from '@/state/selectors';
import {
  FeedbackUploadImageSuccessAction,
  ResetStateAction,
  SenddFeedbackRequestAction,
  SendFeedbackFailureAction,
  SendFeedbackSuccessAction,
} from '@/state/SendFeedback/actions';
import type { RootState } from '@/state/store';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';
import { showToastEx } from '@/utils/showToastEx';

import { FeedbackPhoto } from './FeedbackPhoto';

/**
 * Presents the request, success and failure actions as one service, so a message that is handled
 * in the store can be used like an ordinary request.
 */
const submitFeedback = watchedService([
  SenddFeedbackRequestAction,
  SendFeedbackSuccessAction,
  SendFeedbackFailureAction,
]);

const MAX_LENGTH = 250;

/** A message to the operator, with at most one photo. */
export function SendFeedback() {
  const { bottom } = useSafeAreaInsets();
  const dispatch = useDispatch();
  const leave = useLeave();
  const removeScreen = useRemoveScreen();
  const form = useRef<ScrollView>(null);
  const [text, setText] = useState('');
  const [isMissingText, setMissingText] = useState(false);
  const { uploadImageStatus, imageUrl, error } = useSelector(({ SendFeedback: slice }: RootState) => slice);

  // Also on mount, since the app may have been stopped with a photo in the form.
  useLayoutEffect(() => {
    // Layout effects run before passive ones and in the order they are declared, so this reset
    // precedes whatever a hook further down does in its effects. A reset that came later would
    // wipe a photo put back by showUnsent.
    const reset = () => void dispatch(ResetStateAction());
    reset();
    // An answer may have arrived while the app was closed.
    dispatch(FeedbackUnreadNumberRequestAction());
    // The slice outlives the screen, so without this reset a photo left in the form would still be
    // there for the next message.
    return () => {
      Keyboard.dismiss();
      reset();
    };
  }, [dispatch]);

  const { send: sendFeedback, sending: isSending } = useFormRequest(submitFeedback, {
    name: 'Gửi phản hồi',
    // Restores both halves of the message: the text goes to local state, and the photo to the
    // slice by the same action that reports a finished upload. The photo is therefore shown by its
    // link and goes out with the next send without being uploaded again.
    showUnsent({ image, message }) {
      setText(message);
      if (image) {
        dispatch(FeedbackUploadImageSuccessAction(image));
      }
    },
    onSuccess() {
      showToastEx('Cảm ơn bạn đã gửi phản hồi cho Morvani.', { shadow: false });
      // Removes the screen after the toast has been requested; the unmount then resets the slice.
      removeScreen();
    },
    // The popup shows the slice's error.
    showFailure: () => {},
  });

  // Refuses in two cases, in this order. During an upload it returns silently, because the link
  // isn't known yet and the message would go without its photo. A text of nothing but spaces opens
  // the warning popup.
  function send() {
    if (uploadImageStatus === 'REQUEST') {
      return;
    }
    if (!text.trim()) {
      setMissingText(true);
      return;
    }
    Keyboard.dismiss();
    // Trimming serves the check alone: ' Chữ nhỏ ' is sent with its spaces.
    sendFeedback({ image: imageUrl, message: text });
  }

  // While a message is being sent, the form takes no touches, so neither the text nor the photo
  // can change under the request. The header lies outside that area, so the user can still leave.
  // One popup serves the errors of the upload and of the message, since both arrive in the slice.
  return (
    <Page reachesBottom>
      <Header hideBottomSeparator leftComponent={<Back onPress={leave} />} rightComponent={<HistoryButton />} />
      <KeyboardAvoidingContent>
        <ScrollView
          ref={form}
          keyboardShouldPersistTaps="handled"
          style={isSending && styles.sending}
          contentContainerStyle={[styles.form, { paddingBottom: bottom + AppSpaces.S24 }]}
        >
          <Text accessibilityRole="header" style={styles.title}>
            Gửi phản hồi của bạn cho chúng tôi.
          </Text>
          <Text style={styles.intro}>
            Morvani luôn lấy ý kiến đóng góp của khách hàng làm tiêu chuẩn để cải tiến và sửa chữa ứng dụng tốt hơn.
          </Text>
          <FeedbackPhoto uploadStatus={uploadImageStatus} uploadedUrl={imageUrl} />
          <InputTitle
            multiline
            maxLength={MAX_LENGTH}
            placeholder="Viết ý kiến đóng góp của bạn…"
            value={text}
            onChangeText={setText}
            onFocus={() => form.current?.scrollToEnd()}
            style={[styles.input, !text && styles.emptyInput]}
          />
          <Button title="Gửi phản hồi" loading={isSending || uploadImageStatus === 'REQUEST'} onPress={send} />
        </ScrollView>
      </KeyboardAvoidingContent>
      <ErrorPopup error={error} fallback="Xảy ra lỗi, vui lòng thử lại!" />
      {isMissingText && (
        <Popup
          title="Lưu ý"
          typeMessenger="WARNING"
          messenger="Vui lòng nhập nội dung phản hồi"
          onCancel={() => setMissingText(false)}
        />
      )}
    </Page>
  );
}

/**
 * Opens the history of messages and marks it when answers are unread. The unread count is reduced
 * to a boolean, so 0 and a missing count both hide the dot. The label repeats what the dot says,
 * for users of a screen reader.
 */
function HistoryButton() {
  const hasUnread = !!useSelector(unreadFeedSelector.selector, unreadFeedSelector.equalityFn);
  return (
    <View>
      <Button
        type="clear"
        iconName="messages"
        accessibilityLabel={hasUnread ? 'Phản hồi của bạn, có trả lời mới' : 'Phản hồi của bạn'}
        buttonStyle={styles.history}
        onPress={() => NavigationServices.navigate('FeedbackHistory')}
      />
      {hasUnread && <View style={styles.dot} />}
    </View>
  );
}

/**
 * The dot lies on top of the button and lets touches through, so a press on it still opens the
 * history.
 */
const styles = StyleSheet.create({
  sending: { pointerEvents: 'none' },
  form: { gap: AppSpaces.S16, paddingHorizontal: AppSpaces.S16, paddingTop: AppSpaces.S8 },
  title: { fontSize: FSize.S24, fontWeight: '700', lineHeight: 32 },
  intro: { color: AppColors.tertiary_grey, fontSize: FSize.S14, lineHeight: 20 },
  input: { height: 160 },
  emptyInput: { fontStyle: 'italic' },
  history: { paddingHorizontal: AppSpaces.S16 },
  dot: {
    backgroundColor: AppColors.primary_pink,
    borderRadius: AppSpaces.S4,
    height: AppSpaces.S8,
    pointerEvents: 'none',
    position: 'absolute',
    right: AppSpaces.S14,
    top: AppSpaces.S12,
    width: AppSpaces.S8,
  },
});
