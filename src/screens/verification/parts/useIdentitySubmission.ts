/*
 * Wraps submitIdentity in a request and decides how the check ends. Success first asks for the
 * profile again and then either opens the waiting screen or takes the preparing screens away;
 * failure hands its message to the caller.
 */
import { useDispatch } from 'react-redux';

import { closeScreens } from '@/hooks/navigation/closeScreens';
import { useStackNavigation } from '@/hooks/navigation/useStackNavigation';
import { useRequest } from '@/hooks/requests/useRequest';
import { ProfileRequestAction } from '@/state/MyProfile/actions';
import { NavigationServices } from '@/utils/NavigationServices';
import { showToastEx } from '@/utils/showToastEx';

import { PREPARING_SCREENS } from './preparingScreens';
import { submitIdentity } from './submitIdentity';

/** The submission of the identity photos. Its success ends the whole check, at whichever step the user is by then. */
export function useIdentitySubmission(onFailure?: (message: string) => void) {
  const dispatch = useDispatch();
  const navigation = useStackNavigation();

  const endCheck = () => {
    // Read when the request has succeeded, not when it was sent, as the user may have moved on
    // meanwhile.
    const current = NavigationServices.getCurrentRoute()?.name;
    if (current && PREPARING_SCREENS.includes(current)) {
      NavigationServices.navigate('WaitingVerifyID');
      return;
    }
    // The user is elsewhere, so a toast tells the news and the current screen stays in front while
    // the preparing screens vanish from the stack.
    showToastEx('Đã gửi giấy tờ tuỳ thân của bạn.');
    navigation.dispatch(closeScreens(PREPARING_SCREENS));
  };

  return useRequest(submitIdentity, {
    name: 'Xác minh giấy tờ',
    onSuccess() {
      dispatch(ProfileRequestAction());
      endCheck();
    },
    showFailure: ({ message }) => onFailure?.(message),
  });
}
