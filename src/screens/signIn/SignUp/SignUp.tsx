/*
 * Collects a phone number, requests a one-time code for it and opens the screen where that code is
 * entered. The convertFlow parameter selects a context, which picks the texts and the handling of
 * an already registered number, and is also stored in the sign-up state for the later steps.
 * Submitting converts the typed number and sends it. The answer then either fills the state and
 * navigates on, or ends in an alert.
 */
import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';

import { Back, Button, InputTitle } from '@/components/DesignKit';
import { useParams } from '@/hooks/navigation/useParams';
import { useWhenFocused } from '@/hooks/navigation/useWhenFocused';
import { useMountedRequest } from '@/hooks/requests/useMountedRequest';
import { useScrollToEnd } from '@/hooks/timing/useScrollToEnd';
import { alert } from '@/platform/alert/alert';
import { requestOtpForRegisterService } from '@/services/signIn/accountServices';
import { SetContextAction } from '@/state/SignUp/actions';
import { AppSpaces } from '@/theme/sizes';
import { InfoAlert } from '@/utils/functional/alerts';
import { failureAlert } from '@/utils/functional/explainFailure';
import { convertVNPhoneNumber } from '@/utils/functional/phoneNumbers';
import { NavigationServices } from '@/utils/NavigationServices';

import { hasAccount } from '../hasAccount';
import { sentOtp } from '../parts/sentOtp';
import { SignInPage } from '../parts/SignInPage';

const alertFailedSignUp = failureAlert('Lỗi', 'Xảy ra lỗi khi đăng ký. Vui lòng thử lại.');

/**
 * Navigation to sign-in happens only if the user accepts; declining leaves the form as it was.
 */
const offerSignIn = () =>
  alert('Số điện thoại đã được đăng ký trước đó', 'Bạn có muốn đăng nhập ngay?', [
    { text: 'Đồng ý', onPress: () => NavigationServices.navigate('SignIn') },
    { text: 'Không', style: 'cancel' },
  ]);

/**
 * The keys are the context values used by SignUp, so a new context needs an entry here.
 */
const texts = {
  signup: {
    title: 'Nhập số điện thoại',
    description: 'Số điện thoại của bạn sẽ dùng để đăng nhập và liên lạc với người dùng trong Morvani.',
    submit: 'Tiếp tục',
  },
  social_convert: {
    title: 'Cập nhật tài khoản',
    description: 'Bạn cũng có thể dùng số điện thoại này để đăng nhập vào Morvani sau khi cập nhật.',
    submit: 'Cập nhật',
  },
};

/** Asks for the phone number of a new account, or of a social account being converted. */
export function SignUp() {
  const { convertFlow } = useParams<'SignUp'>();
  // A missing or false convertFlow means an ordinary sign-up.
  const context = convertFlow ? 'social_convert' : 'signup';
  const dispatch = useDispatch();
  // The account step reads this context from the state to decide whether a password is needed, so
  // it has to be stored before the user gets there.
  useEffect(() => {
    dispatch(SetContextAction(context));
  }, [context, dispatch]);

  const whenFocused = useWhenFocused();
  const { form, scrollToEnd } = useScrollToEnd();
  const [typed, setTyped] = useState('');
  const { send, sending } = useMountedRequest(
    (phoneNumber: string) => requestOtpForRegisterService({ phoneNumber }),
    (response, phoneNumber) => {
      // Dispatching comes before navigating, so the default avatar and name are in the state when
      // the next screens need them. It also stays outside whenFocused, unlike the navigation.
      dispatch(sentOtp(response));
      whenFocused(() => NavigationServices.navigate('SignUpVerifyOTP', { phoneNumber }));
    },
    error =>
      whenFocused(() => {
        // A registered number is an expected outcome with its own answer. During a conversion it
        // gets a plain notice, because offering sign-in would abandon the social account being
        // converted.
        if (!hasAccount(error)) {
          alertFailedSignUp(error);
        } else if (context === 'signup') {
          offerSignIn();
        } else {
          InfoAlert('Số điện thoại đã được đăng ký');
        }
      }),
  );
  // Runs from both the button and the keyboard's "go" key. The number is converted just for the
  // request, and the field keeps what was typed, so after a failure it can be corrected or sent
  // again.
  const submit = () => {
    Keyboard.dismiss();
    void send(convertVNPhoneNumber(typed));
  };

  const { title, description, submit: submitTitle } = texts[context];
  return (
    <SignInPage
      left={context === 'social_convert' && <Back onPress={NavigationServices.goBack} />}
      title={title}
      description={description}
      form={form}
      footer={<Button title={submitTitle} loading={sending} onPress={submit} />}
    >
      <InputTitle
        title="Số điện thoại của bạn"
        value={typed}
        onChangeText={setTyped}
        onFocus={scrollToEnd}
        onSubmitEditing={submit}
        mask="vn-phone-code"
        maxLength={10}
        keyboardType="phone-pad"
        autoComplete="tel-national"
        returnKeyType="go"
        style={styles.field}
      />
    </SignInPage>
  );
}

const styles = StyleSheet.create({ field: { marginTop: AppSpaces.S24 } });
