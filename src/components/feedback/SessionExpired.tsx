import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import type { ApiError } from '@/models/ApiError';
import { SignOutRequestAction } from '@/state/MyProfile/actions';
import { getMyProfileState } from '@/state/MyProfile/selectors';
import { AppColors } from '@/theme/colors';

import { ShowError } from './ShowError';
import { Spinner } from './Spinner';

/** Replaces a screen that can't go on without a session. Retrying wouldn't help, so its button signs out. */
export function SessionExpired() {
  const dispatch = useDispatch();
  const { signoutStatus, signoutError } = useSelector(getMyProfileState);
  const signOut = () => dispatch(SignOutRequestAction());

  return (
    <View style={styles.screen}>
      {signoutStatus === 'REQUEST' ? (
        <Spinner />
      ) : signoutStatus === 'FAILURE' ? (
        <ShowError error={signoutError as ApiError} onPress={signOut} />
      ) : (
        <ShowError error={{ status: 401 }} buttonText="Bắt đầu lại" onPress={signOut} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: AppColors.white },
});
