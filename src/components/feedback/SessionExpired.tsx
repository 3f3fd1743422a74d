import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { type ApiError, SESSION_EXPIRED_TEXT } from '@/models/ApiError';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { SignOutRequestAction, SignOutSettledAction } from '@/state/MyProfile/actions';
import { getMyProfileState } from '@/state/MyProfile/selectors';
import { AppColors } from '@/theme/colors';

import { ShowError } from './ShowError';
import { Spinner } from './Spinner';

/** For a session that can't be renewed. Retrying wouldn't help, so its button signs out. */
export function SessionExpired() {
  const dispatch = useDispatch();
  const { signoutStatus, signoutError } = useSelector(getMyProfileState);
  const signOut = () => dispatch(SignOutRequestAction());

  // Whoever leaves after a failure keeps his data: the next launch must not finish the sign-out.
  const forgetFailure = useEffectEvent(() => void (signoutStatus === 'FAILURE' && dispatch(SignOutSettledAction())));
  useEffect(() => () => forgetFailure(), []);

  return (
    <View style={styles.screen}>
      {signoutStatus === 'REQUEST' ? (
        <Spinner />
      ) : signoutStatus === 'FAILURE' ? (
        <ShowError error={signoutError as ApiError} onPress={signOut} />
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
