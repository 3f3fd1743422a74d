/*
 * Sends the contact of a user who may or may not have an account and turns the answer into the
 * next step. Success means a new user, who goes to the code screen; the error that hasAccount
 * recognizes means an existing one, who goes to the password screen. Both steps wait in
 * whenFocused, so they can't open above a screen that the user has visited meanwhile.
 */
import { useDispatch } from 'react-redux';

import { useWhenFocused } from '@/hooks/navigation/useWhenFocused';
import { useMountedRequest } from '@/hooks/requests/useMountedRequest';
import { requestOtpForRegisterService } from '@/services/signIn/accountServices';
import { SetContextAction } from '@/state/SignUp/actions';
import { InfoAlert } from '@/utils/functional/alerts';
import { NavigationServices } from '@/utils/NavigationServices';

import { toContact } from '../containsOnlyNumbers';
import { hasAccount } from '../hasAccount';
import { sentOtp } from '../parts/sentOtp';

/**
 * Compared through Number(), because the code can arrive as 702 or '702'.
 */
const INVALID_EMAIL = 702;

/** Requests a sign-up code, or opens the password screen if the account already exists. */
export function useContactRequest() {
  const dispatch = useDispatch();
  const whenFocused = useWhenFocused();
  return useMountedRequest(
    (identifier: string) => requestOtpForRegisterService(toContact(identifier)),
    (response, identifier) => {
      // Stored at once and not after the wait for focus, since the code has already been sent.
      dispatch(sentOtp(response));
      whenFocused(() => {
        dispatch(SetContextAction('signup'));
        NavigationServices.navigate('SignUpVerifyOTP', { phoneNumber: identifier });
      });
    },
    (error, identifier) =>
      whenFocused(() => {
        // Here a rejection is a regular outcome and no failure, so no alert is shown.
        if (hasAccount(error)) {
          NavigationServices.navigate('SignInFillPassword', { phoneNumber: identifier });
        } else {
          InfoAlert(
            'Lỗi',
            Number(error.code) === INVALID_EMAIL
              ? 'Vui lòng nhập đúng email của bạn.'
              : error.message || 'Có lỗi xảy ra, vui lòng thử lại',
          );
        }
      }),
  );
}
