import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';

import { Back, Button, Header, KeyboardAvoidingContent, Text, Title } from '@/components/DesignKit';
import { Popup } from '@/components/Popup/Popup';
import { useRequestOutcome } from '@/hooks/requests/useRequestOutcome';
import { dismissOnDrag } from '@/hooks/timing/useScrollToEnd';
import { changePasswordRequestAction } from '@/state/changePasswordState/actions';
import type { RootState } from '@/state/store';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';
import { showToastEx } from '@/utils/showToastEx';

import { changeField, checkUntouched, emptyForm, isComplete } from './passwordForm';
import { ValidatePasswordInput } from './ValidatePasswordInput';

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
  const dispatch = useDispatch();
  const { loadingStatus, error } = useSelector((state: RootState) => state.changePasswordState);
  const [form, setForm] = useState(emptyForm);
  const [hasFailed, setFailed] = useState(false);
  const isSending = loadingStatus === 'REQUEST';

  useRequestOutcome(
    loadingStatus,
    () => {
      NavigationServices.goBack();
      showToastEx('Đổi mật khẩu thành công.', { position: 'bottom', shadow: false });
    },
    () => setFailed(true),
  );

  function submit() {
    if (isSending) {
      return;
    }
    if (isComplete(form)) {
      dispatch(changePasswordRequestAction(form.texts));
    } else {
      setForm(checkUntouched);
    }
  }

  return (
    <SafeAreaView style={styles.screen}>
      <Header
        centerComponent={<Title>Thay đổi mật khẩu</Title>}
        leftComponent={<Back onPress={NavigationServices.goBack} />}
      />
      <KeyboardAvoidingContent style={isSending && styles.untouchable}>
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
          <Button loading={isSending} title="Đổi mật khẩu" onPress={submit} />
        </View>
      </KeyboardAvoidingContent>
      {hasFailed && (
        <Popup
          title="Đã xảy ra lỗi"
          typeMessenger="ERROR"
          messenger={(error as Error | undefined)?.message}
          onCancel={() => setFailed(false)}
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
