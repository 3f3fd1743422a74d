/*
 * Lets the user type an invitation code, or confirm one that came with the navigation, and sends
 * it. The field and the button share one confirm step; a success shows a toast and removes the
 * screen, while a failure raises an alert and leaves the code in the field.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Back, Button, Header, InputTitle, Title } from '@/components/DesignKit';
import { KeyboardPage } from '@/components/layout/KeyboardPage';
import { useIsSettled } from '@/hooks/lifecycle/useIsSettled';
import { useLeave, useRemoveScreen } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import { useRequest } from '@/hooks/requests/useRequest';
import { addFriendService } from '@/services/profile/profileServices';
import { AppSpaces } from '@/theme/sizes';
import { alertAccountFailure } from '@/utils/functional/alerts';
import { showToastEx } from '@/utils/showToastEx';

/**
 * Serves both as the placeholder and as the toast for an empty code.
 */
const PROMPT = 'Vui lòng nhập mã mời bạn';

/** Takes a friend's invitation code. */
export function EnterFriendCode() {
  // The header and the form are rendered only once this is true; until then the page is empty.
  const isSettled = useIsSettled();
  const leave = useLeave();
  const removeScreen = useRemoveScreen();
  // Without a code in the params the field starts empty.
  const { code: invitation = '' } = useParams<'EnterFriendCode'>();
  // The invitation is only the starting value: the user can edit it, and a later change of the
  // params doesn't replace what was typed.
  const [code, setCode] = useState(invitation);
  const { send, sending } = useRequest(addFriendService, {
    name: 'Nhập mã mời bạn',
    // The server's own text is preferred; the fixed one covers an empty or absent answer.
    onSuccess({ responseText }) {
      showToastEx(responseText || 'Nhập mã thành công');
      removeScreen();
    },
    showFailure: alertAccountFailure,
  });

  // Called by the button and by the keyboard's submit key, so neither can send an empty code.
  const confirm = () => (code ? send({ code }) : showToastEx(PROMPT));

  return (
    <KeyboardPage>
      {isSettled && (
        <>
          <Header leftComponent={<Back onPress={leave} />} centerComponent={<Title>Nhập mã mời bạn</Title>} />
          <View style={styles.form}>
            <InputTitle
              autoCapitalize="characters"
              autoCorrect={false}
              placeholder={PROMPT}
              value={code}
              onChangeText={setCode}
              onSubmitEditing={confirm}
            />
            <Button title="Xác nhận" loading={sending} onPress={confirm} />
          </View>
        </>
      )}
    </KeyboardPage>
  );
}

/**
 * `space-between` puts the input at the top and the button at the bottom of the free height.
 */
const styles = StyleSheet.create({
  form: { flex: 1, justifyContent: 'space-between', padding: AppSpaces.S16 },
});
