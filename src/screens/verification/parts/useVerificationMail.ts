import { useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { MAX_TEXT_LENGTH } from '@/components/inputs/ValidateTextInput';
import { useRequestOutcome } from '@/hooks/requests/useRequestOutcome';
import type { ApiError } from '@/models/ApiError';
import { VerifyEmailRequestAction } from '@/state/MyProfile/actions';
import { getMyProfileState } from '@/state/MyProfile/selectors';
import { ValidateFieldInput } from '@/utils/ValidateFieldInput';

function isEmail(text: string): boolean {
  let isValid = false;
  ValidateFieldInput({ text, typeValidate: 'email', maxLength: MAX_TEXT_LENGTH }, ({ result }) => (isValid = result));
  return isValid;
}

/** The address of a form that asks for the verification mail, and its request. */
export function useVerificationMail(initialEmail: string, onSent?: (email: string) => void) {
  const { verifyEmailStatus, verifyEmailError } = useSelector(getMyProfileState);
  const dispatch = useDispatch();
  const [email, setEmail] = useState(initialEmail);
  const [isValidate, setValidate] = useState(() => (initialEmail ? isEmail(initialEmail) : undefined));
  const [errorMessage, setErrorMessage] = useState<string>();
  // Both forms may be open at once, and only the one that sent the request reports its result.
  const isOwnRequest = useRef(false);

  const report = (tell: () => void) => () => {
    if (isOwnRequest.current) {
      isOwnRequest.current = false;
      tell();
    }
  };
  useRequestOutcome(
    verifyEmailStatus,
    report(() => onSent?.(email)),
    report(() => setErrorMessage((verifyEmailError as ApiError | undefined)?.message || 'Có lỗi xảy ra')),
  );

  const submit = () => {
    if (isValidate && verifyEmailStatus !== 'REQUEST') {
      isOwnRequest.current = true;
      dispatch(VerifyEmailRequestAction({ email }));
    } else if (!isValidate) {
      setValidate(false);
    }
  };

  return {
    submit,
    isSending: verifyEmailStatus === 'REQUEST',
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
