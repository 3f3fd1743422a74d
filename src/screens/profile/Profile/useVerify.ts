/*
 * Picks the flow for a pressed verification item by its key: the caller's avatar change, a screen
 * for the email or the identity papers, or the Facebook login, whose token is dispatched for the
 * backend to check.
 */
import { useDispatch, useSelector } from 'react-redux';

import type { VerificationItem } from '@/components/people/getBooleanListVerifications';
import { getFacebookToken, logInWithFacebook } from '@/platform/socialSignIn/facebookSignIn';
import { VerifyFaceBookRequestAction } from '@/state/MyProfile/actions';
import { userProfileIdSelector } from '@/state/selectors';
import { InfoAlert } from '@/utils/functional/alerts';
import { NavigationServices } from '@/utils/NavigationServices';

/**
 * Any status other than these two, such as false, starts a new verification.
 */
function openIdVerification(status: VerificationItem['status']): void {
  if (status === 'PROCESSING') {
    NavigationServices.navigate('WaitingVerifyID', { comeFrom: 'MyProfile' });
  } else if (status === 'REJECTED') {
    NavigationServices.navigate('RejectVerifyID');
  } else {
    NavigationServices.navigate('VerifyID', { verifyAction: 'VERIFY_REQUEST' });
  }
}

/** Returns a function that starts the verification of a pressed item. */
export function useVerify(changeAvatar: () => void) {
  const dispatch = useDispatch();
  const id = useSelector(userProfileIdSelector.selector, userProfileIdSelector.equalityFn);

  async function verifyFacebook() {
    try {
      // A falsy login result ends the flow quietly, without asking for a token; only a thrown
      // error brings up the alert.
      const token = (await logInWithFacebook()) && (await getFacebookToken());
      if (token) {
        dispatch(VerifyFaceBookRequestAction({ token: token.accessToken }));
      }
    } catch (error) {
      InfoAlert('Lỗi', (error as Error).message, 'Đồng ý');
    }
  }

  return ({ key, status }: VerificationItem) => {
    // Without a profile id a press does nothing.
    if (!id) {
      return;
    }
    // Built at each press, because `verifyId` depends on the pressed item's status.
    const verifications = {
      verifyAvatar: changeAvatar,
      verifyEmail: () => NavigationServices.navigate('ConfirmEmail'),
      verifyFacebook,
      verifyId: () => openIdVerification(status),
    };
    verifications[key]();
  };
}
