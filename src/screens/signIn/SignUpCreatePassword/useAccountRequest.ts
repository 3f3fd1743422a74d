import { useSelector } from 'react-redux';

import { useParams } from '@/hooks/navigation/useParams';
import { useWhenFocused } from '@/hooks/navigation/useWhenFocused';
import { useMountedRequest } from '@/hooks/requests/useMountedRequest';
import type { ApiError } from '@/models/ApiError';
import {
  convertMorvaniPhoneToDuskleafService,
  convertSocialToDuskleafService,
  enterRegistrationPasswordService,
} from '@/services/signIn/accountServices';
import { withProfile } from '@/services/signIn/withProfile';
import { LoginSuccessAction } from '@/state/Login/actions';
import { userProfileIdSelector } from '@/state/selectors';
import { SignUpSuccessAction } from '@/state/SignUp/actions';
import type { RootState } from '@/state/store';
import { InfoAlert } from '@/utils/functional/alerts';
import { NavigationServices } from '@/utils/NavigationServices';

import { toContact } from '../containsOnlyNumbers';
import { hasAccount } from '../hasAccount';
import { useEndSignIn } from '../useEndSignIn';
import { useGuestId } from '../useGuestId';

interface AccountForm {
  avatar: string;
  fullname: string;
  /** A phone conversion keeps the old one. */
  password?: string;
  personalTaxCode: string;
  permanentAddress: string;
}

interface FormCheck {
  isComplete: boolean;
  /** What is wrong with the fields that are filled in. */
  mistakes: string[];
}

/** Creates the account or converts the legacy one, and signs in with it, if the form is complete. */
export function useAccountRequest(checkForm: () => Promise<FormCheck>) {
  const { convertToken } = useParams<'SignUpCreatePassword'>();
  const { context, phoneVeryfied } = useSelector((state: RootState) => state.SignUp);
  const userId = useSelector(userProfileIdSelector.selector, userProfileIdSelector.equalityFn);
  const guestId = useGuestId();
  const endSignIn = useEndSignIn(450);
  const whenFocused = useWhenFocused();

  async function requestAccount({ avatar, fullname, password, personalTaxCode, permanentAddress }: AccountForm) {
    const { isComplete, mistakes } = await checkForm();
    if (!isComplete) {
      return { mistakes };
    }
    if (context === 'phone_convert') {
      return withProfile(convertMorvaniPhoneToDuskleafService)({ avatar, fullname }, convertToken);
    }
    if (!phoneVeryfied || !password) {
      return undefined;
    }
    if (context === 'social_convert') {
      return withProfile(convertSocialToDuskleafService)({ avatar, fullname, password, phoneNumber: phoneVeryfied });
    }
    return withProfile(enterRegistrationPasswordService)({
      avatar,
      fullname,
      ...toContact(phoneVeryfied),
      password,
      permanentAddress: permanentAddress || undefined,
      personalTaxCode: personalTaxCode || undefined,
      guestId,
    });
  }

  function signIn(response: Awaited<ReturnType<typeof requestAccount>>) {
    if (response && 'mistakes' in response) {
      InfoAlert('Thông tin', ['Vui lòng nhập đủ thông tin', ...response.mistakes].join('\n'));
    } else if (response?.data?.token) {
      const { token, status } = response.data;
      const isConversion = context === 'phone_convert' || context === 'social_convert';
      // Not a guest who has signed in to a legacy account, and not a member who has registered another one.
      const isSamePerson = isConversion ? !convertToken || response.profile?.id === userId : guestId !== undefined;
      const signedIn = isSamePerson
        ? SignUpSuccessAction({ token }, 'phoneNumber')
        : LoginSuccessAction({ token }, 'username/password');
      // Whoever converts a legacy account as a guest was asked when he entered its password.
      endSignIn(signedIn, status, response.profile, guestId !== undefined);
    }
  }

  function showFailure(error: ApiError) {
    // An earlier attempt created the account, but its response was lost.
    const isRegistered = context === 'signup' && hasAccount(error);
    const enterPassword = () => NavigationServices.navigate('SignInFillPassword', { phoneNumber: phoneVeryfied! });
    const message = error.message || 'Xảy ra lỗi. Vui lòng thử lại';
    whenFocused(() => InfoAlert('Lỗi', message, undefined, isRegistered ? enterPassword : undefined));
  }

  return useMountedRequest(requestAccount, signIn, showFailure);
}
