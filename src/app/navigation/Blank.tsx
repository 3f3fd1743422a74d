import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ShowError } from '@/components/CommonComponents';
import { Spinner } from '@/components/DesignKit';
import type { ApiError } from '@/models/ApiError';
import { ProfileRequestAction, ProfileStatusRequestAction } from '@/state/MyProfile/actions';
import type { RootState } from '@/state/store';
import { AppColors } from '@/theme/colors';

/** The profile request's error, while there is no profile to choose the screens from. */
const failureSelector = ({ MyProfile: { userProfile, loadingStatus, error } }: RootState) =>
  !userProfile.accountType && loadingStatus === 'FAILURE' ? (error as ApiError) : undefined;

/** Placeholder until the profile has loaded and the screens can be chosen. */
export function Blank() {
  const dispatch = useDispatch();
  const failure = useSelector(failureSelector);

  const retry = () => {
    dispatch(ProfileRequestAction());
    dispatch(ProfileStatusRequestAction());
  };

  return <View style={styles.screen}>{failure ? <ShowError error={failure} onPress={retry} /> : <Spinner />}</View>;
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: AppColors.white },
});
