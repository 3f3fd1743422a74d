/*
 * Shows a notice whose button signs the user out, then a spinner while the request runs, and the
 * error if it fails. The button of the error view sends the same request again.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { signOutUser } from '@/flows/session/signOutUser';
import { useRequest } from '@/hooks/requests/useRequest';
import { type ApiError, SESSION_EXPIRED_TEXT } from '@/models/ApiError';
import { AppColors } from '@/theme/colors';

import { ShowError } from './ShowError';
import { Spinner } from './Spinner';

/** For a session that can't be renewed. Retrying wouldn't help, so its button signs out. */
export function SessionExpired() {
  const [error, setError] = useState<ApiError>();
  const { send, sending } = useRequest(signOutUser, { name: 'Đăng xuất', showFailure: setError });
  const signOut = () => void send();

  // `sending` is tested first, so a retry shows the spinner even if the last error is still set.
  // The notice passes status 400 only to get a variant with an image; its texts are all replaced.
  return (
    <View style={styles.screen}>
      {sending ? (
        <Spinner />
      ) : error ? (
        <ShowError error={error} onPress={signOut} />
      ) : (
        <ShowError
          error={{ status: 400 }}
          title={SESSION_EXPIRED_TEXT}
          message="Bài đăng đang soạn, tin nhắn chưa gửi và dữ liệu khác của bạn trên máy này sẽ bị xoá."
          buttonText="Xoá và bắt đầu lại"
          onPress={signOut}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: AppColors.white },
});
