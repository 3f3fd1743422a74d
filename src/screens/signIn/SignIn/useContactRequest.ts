import { useDispatch } from 'react-redux';

import { useRequest } from '@/hooks/requests/useRequest';
import { requestOtpForRegisterService } from '@/services/signIn/accountServices';
import { SetContextAction } from '@/state/SignUp/actions';
import { InfoAlert } from '@/utils/functional/alerts';
import { NavigationServices } from '@/utils/NavigationServices';

import { toContact } from '../containsOnlyNumbers';
import { hasAccount } from '../hasAccount';
import { sentOtp } from '../parts/sentOtp';

const INVALID_EMAIL = 702;

/** Asks for a sign-up's code; who turns out to have an account goes on to his password. */
export function useContactRequest() {
  const dispatch = useDispatch();
  return useRequest(
    (identifier: string) => requestOtpForRegisterService(toContact(identifier)),
    (answer, identifier) => {
      dispatch(sentOtp(answer));
      dispatch(SetContextAction('signup'));
      NavigationServices.navigate('SignUpVerifyOTP', { phoneNumber: identifier });
    },
    (error, identifier) => {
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
    },
  );
}
