import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Back, Button, Header, InputTitle, KeyboardAvoidingContent, Title } from '@/components/DesignKit';
import { Page } from '@/components/layout/Page';
import { useIsSettled } from '@/hooks/lifecycle/useIsSettled';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useRequest } from '@/hooks/requests/useRequest';
import { addFriendService } from '@/services/profile/profileServices';
import { AppSpaces } from '@/theme/sizes';
import { alertAccountFailure } from '@/utils/functional/alerts';
import { showToastEx } from '@/utils/showToastEx';

const PROMPT = 'Vui lòng nhập mã mời bạn';

/** Takes a friend's invitation code. */
export function EnterFriendCode() {
  const { top, bottom } = useSafeAreaInsets();
  const isSettled = useIsSettled();
  const leave = useLeave();
  const [code, setCode] = useState('');
  const { send, sending } = useRequest(
    addFriendService,
    ({ responseText }) => {
      showToastEx(responseText || 'Nhập mã thành công');
      leave();
    },
    alertAccountFailure,
  );

  const confirm = () => (code ? send({ code }) : showToastEx(PROMPT));

  return (
    <Page reachesBottom>
      {isSettled && (
        <>
          <Header leftComponent={<Back onPress={leave} />} centerComponent={<Title>Nhập mã mời bạn</Title>} />
          <KeyboardAvoidingContent keyboardVerticalOffset={top + AppSpaces.S56}>
            <View style={[styles.form, { paddingBottom: bottom + AppSpaces.S16 }]}>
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
          </KeyboardAvoidingContent>
        </>
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  form: { flex: 1, justifyContent: 'space-between', padding: AppSpaces.S16 },
});
