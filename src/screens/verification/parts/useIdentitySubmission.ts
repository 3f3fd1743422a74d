import { CommonActions } from '@react-navigation/native';
import { useDispatch } from 'react-redux';

import { useStackNavigation } from '@/hooks/navigation/useStackNavigation';
import { useRequest } from '@/hooks/requests/useRequest';
import type { RouteName } from '@/models/routes';
import { ProfileRequestAction } from '@/state/MyProfile/actions';
import { NavigationServices } from '@/utils/NavigationServices';
import { showToastEx } from '@/utils/showToastEx';

import { submitIdentity } from './submitIdentity';

const STEPS: string[] = ['VerifyID', 'ChooseTypeOfDocument', 'TakeImageToVerify'] satisfies RouteName[];

/** The submission of the identity photos. Its success ends the whole check, at whichever step the user is by then. */
export function useIdentitySubmission(onFailure?: (message: string) => void) {
  const dispatch = useDispatch();
  const navigation = useStackNavigation();

  const endCheck = () => {
    if (STEPS.includes(NavigationServices.getCurrentRoute()?.name ?? '')) {
      NavigationServices.navigate('WaitingVerifyID');
      return;
    }
    showToastEx('Đã gửi giấy tờ tuỳ thân của bạn.');
    navigation.dispatch(({ routes, ...stack }) => {
      const others = routes.filter(({ name }) => !STEPS.includes(name));
      return CommonActions.reset({ ...stack, routes: others, index: others.length - 1 });
    });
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
