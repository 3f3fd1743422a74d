/*
 * Keeps the address, its validity and the last error of a mail form, and sends the request. The
 * fieldProps tie the input to this state: typing changes the address, the input reports its
 * validity back, and submit sends only when that validity is true.
 */
import { useState } from 'react';

import { MAX_TEXT_LENGTH } from '@/components/inputs/ValidateTextInput';
import { useRequest } from '@/hooks/requests/useRequest';
import { watchedService } from '@/state/core/watchedService';
import {
  VerifyEmailFailureAction,
  VerifyEmailRequestAction,
  VerifyEmailSuccessAction,
} from '@/state/MyProfile/actions';
import { ValidateFieldInput } from '@/utils/ValidateFieldInput';

const askForMail = watchedService([VerifyEmailRequestAction, VerifyEmailSuccessAction, VerifyEmailFailureAction]);

/**
 * The result arrives in a callback, which must run before ValidateFieldInput returns; otherwise
 * the answer stays false.
 */
function isEmail(text: string): boolean {
  let isValid = false;
  ValidateFieldInput({ text, typeValidate: 'email', maxLength: MAX_TEXT_LENGTH }, ({ result }) => (isValid = result));
  return isValid;
}

/** The address of a form that asks for the verification mail, and its request. */
export function useVerificationMail(initialEmail: string, onSent?: (email: string) => void) {
  const [email, setEmail] = useState(initialEmail);
  // Undefined means not judged yet, so an empty form opens without an error. An initial address is
  // checked at once, since the user may submit it without typing.
  const [isValidate, setValidate] = useState(() => (initialEmail ? isEmail(initialEmail) : undefined));
  const [errorMessage, setErrorMessage] = useState<string>();
  const { send, sending } = useRequest(askForMail, {
    name: 'Gửi email xác thực',
    // Takes the address from the request that was sent, not from the field.
    showSuccess: (_, sent) => onSent?.(sent.email),
    showFailure: ({ message }) => setErrorMessage(message || 'Có lỗi xảy ra'),
  });

  const submit = () => {
    if (isValidate) {
      send({ email });
    } else {
      // Turns undefined into false, which makes the field show its error after a press on an
      // untouched form.
      setValidate(false);
    }
  };

  return {
    submit,
    isSending: sending,
    errorMessage,
    hideError: () => setErrorMessage(undefined),
    fieldProps: {
      value: email,
      isNoValidated: isValidate === false,
      onChangeText: setEmail,
      getStatusValidate: ({ status }: { status: boolean }) => setValidate(status),
      onSubmitEditing: submit,
    },
  };
}
