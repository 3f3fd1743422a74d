import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ShowError } from '@/components/CommonComponents';
import { Spinner } from '@/components/DesignKit';
import type { ApiError } from '@/models/ApiError';
import { ProfileRequestAction, ProfileStatusRequestAction, SignOutRequestAction } from '@/state/MyProfile/actions';
import { getMyProfileState } from '@/state/MyProfile/selectors';
import type { RootState } from '@/state/store';
import { AppColors } from '@/theme/colors';

/** Why it can't be known which screens come: without a profile there are none. */
const failureSelector = ({ MyProfile: { userProfile, loadingStatus, error } }: RootState) =>
  !userProfile.accountType && loadingStatus === 'FAILURE' ? (error as ApiError) : undefined;

/** Shows while it isn't known yet which screens come. */
export function Blank() {
  const dispatch = useDispatch();
  const failure = useSelector(failureSelector);

  const retry = () => {
    dispatch(ProfileRequestAction());
    dispatch(ProfileStatusRequestAction());
  };

  return (
    <View style={styles.screen}>
      {!failure ? (
        <Spinner />
      ) : failure.status === 401 ? (
        <SessionOver error={failure} />
      ) : (
        <ShowError error={failure} onPress={retry} />
      )}
    </View>
  );
}

/** Trying again doesn't help who has no session any more: he starts over, for which the network is needed as well. */
function SessionOver({ error }: { error: ApiError }) {
  const dispatch = useDispatch();
  const { signoutStatus, signoutError } = useSelector(getMyProfileState);
  const startOver = () => dispatch(SignOutRequestAction());

  if (signoutStatus === 'REQUEST') {
    return <Spinner />;
  }
  return signoutStatus === 'FAILURE' ? (
    <ShowError error={signoutError as ApiError} onPress={startOver} />
  ) : (
    <ShowError error={error} message="Phiên đăng nhập đã hết hạn." buttonText="Bắt đầu lại" onPress={startOver} />
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: AppColors.white },
});
