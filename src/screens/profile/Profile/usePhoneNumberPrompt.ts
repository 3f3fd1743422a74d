import { useState } from 'react';
import { Alert, Platform } from 'react-native';

interface Prompt {
  /** The dialog's title and button on iOS; the other platforms' dialog always has the same. */
  title: string;
  confirm: string;
  onEntered: (text: string) => void;
}

const MESSAGE = 'Người mua hàng sẽ liên hệ với bạn qua số điện thoại này';

/** Asks for a phone number: by the system's prompt on iOS, otherwise by the `PhoneNumberDialog` that gets `dialog`. */
export function usePhoneNumberPrompt(phoneNumber?: string) {
  const [prompt, setPrompt] = useState<Prompt>();

  function ask(next: Prompt) {
    if (Platform.OS !== 'ios') {
      setPrompt(next);
      return;
    }
    const { title, confirm, onEntered } = next;
    Alert.prompt(
      title,
      MESSAGE,
      [
        { text: 'Huỷ', style: 'cancel' },
        { text: confirm, onPress: (text?: string) => onEntered(text ?? '') },
      ],
      'plain-text',
      phoneNumber,
      'phone-pad',
    );
  }

  const dialog = {
    visible: !!prompt,
    value: phoneNumber,
    onClosePress: () => setPrompt(undefined),
    onDonePress(text: string) {
      setPrompt(undefined);
      prompt?.onEntered(text);
    },
  };
  return { ask, dialog };
}
