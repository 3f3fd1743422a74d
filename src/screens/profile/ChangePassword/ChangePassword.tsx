/*
 * Draws the form for changing the password and sends it once each field has passed its check. The
 * rules live in passwordForm: typing goes through changeField, and submitting either sends the
 * texts or marks the fields not yet filled in. useRequest runs the service, closes the screen on
 * success and hands a failure to the popup, leaving the typed texts in place for another try.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { Back, Button, Header, KeyboardAvoidingContent, Text, Title } from '@/components/DesignKit';
import { Popup } from '@/components/Popup/Popup';
import { useLeave, useRemoveScreen } from '@/hooks/navigation/useLeave';
import { useRequest } from '@/hooks/requests/useRequest';
import { dismissOnDrag } from '@/hooks/timing/useScrollToEnd';
import type { ApiError } from '@/models/ApiError';
import {
  changePasswordFailureAction,
  changePasswordRequestAction,
  changePasswordSuccessAction,
} from '@/state/changePasswordState/actions';
import { watchedService } from '@/state/core/watchedService';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { showToastEx } from '@/utils/showToastEx';

import { changeField, checkUntouched, emptyForm, isComplete } from './passwordForm';
import { ValidatePasswordInput } from './ValidatePasswordInput';

/**
 * Combines the request, success and failure actions into the one service that useRequest runs.
 */
const changePassword = watchedService([
  changePasswordRequestAction,
  changePasswordSuccessAction,
  changePasswordFailureAction,
]);

/**
 * The order here is the order on the screen. `as const` keeps each key a literal type, which lets
 * it index the form's texts and errors.
 */
const fields = [
  {
    key: 'oldPassword',
    title: 'Mật khẩu hiện tại',
    placeholder: 'Nhập mật khẩu hiện tại',
    autoComplete: 'current-password',
  },
  { key: 'newPassword', title: 'Mật khẩu mới', placeholder: 'Nhập mật khẩu mới', autoComplete: 'new-password' },
  {
    key: 'confirmPassword',
    title: 'Xác nhận mật khẩu mới',
    placeholder: 'Nhập lại mật khẩu mới',
    autoComplete: 'new-password',
  },
] as const;

export function ChangePassword() {
  const leave = useLeave();
  const removeScreen = useRemoveScreen();
  const [form, setForm] = useState(emptyForm);
  // Holds a failed request only. The errors of single fields are part of the form.
  const [error, setError] = useState<ApiError>();
  const { send, sending } = useRequest(changePassword, {
    name: 'Đổi mật khẩu',
    // Removes this screen instead of going back, because another one may have opened on top during
    // the request, and going back would close that one.
    onSuccess() {
      removeScreen();
      showToastEx('Đổi mật khẩu thành công.', { position: 'bottom', shadow: false });
    },
    showFailure: setError,
  });

  // Called by the button and by the keyboard's submit key in each of the fields.
  function submit() {
    if (isComplete(form)) {
      send(form.texts);
    } else {
      // Fields that were already checked keep their result, so only the untouched ones gain a
      // message.
      setForm(checkUntouched);
    }
  }

  // While the request runs, the content ignores touches, but the header lies outside it and its
  // back button still works. In the list of fields, `key` is taken out of the spread because React
  // doesn't pass it on as a prop. Each change uses the updater form of setForm, so it builds on
  // the latest texts even if two changes arrive before a render.
  return (
    <SafeAreaView style={styles.screen}>
      <Header centerComponent={<Title>Thay đổi mật khẩu</Title>} leftComponent={<Back onPress={leave} />} />
      <KeyboardAvoidingContent style={sending && styles.untouchable}>
        <ScrollView
          contentContainerStyle={styles.form}
          keyboardDismissMode={dismissOnDrag}
          keyboardShouldPersistTaps="handled"
        >
          <Text accessibilityRole="header" style={styles.heading}>
            Thay đổi mật khẩu
          </Text>
          {fields.map(({ key, ...field }) => (
            <ValidatePasswordInput
              key={key}
              {...field}
              error={form.errors[key]}
              onChangeText={text => setForm(current => changeField(current, key, text))}
              onSubmitEditing={submit}
              value={form.texts[key]}
            />
          ))}
        </ScrollView>
        <View style={styles.footer}>
          <Button loading={sending} title="Đổi mật khẩu" onPress={submit} />
        </View>
      </KeyboardAvoidingContent>
      {error && (
        <Popup
          title="Đã xảy ra lỗi"
          typeMessenger="ERROR"
          messenger={error.message}
          onCancel={() => setError(undefined)}
        />
      )}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white, flex: 1 },
  untouchable: { pointerEvents: 'none' },
  form: { gap: AppSpaces.S24, padding: AppSpaces.S16 },
  heading: { fontSize: FSize.S18, fontWeight: '700' },
  footer: { padding: AppSpaces.S16 },
});
