import { alert } from '@/platform/alert/alert';

/** Tells the user something, with one button to close it. */
export const InfoAlert = (title: string, message?: string, buttonText = 'Đóng', onPress?: () => void): void =>
  alert(title, message, [{ text: buttonText, style: 'cancel', onPress }]);

/** Asks before `onPress` is done. */
export const confirmAlert = (title: string, message: string, onPress: () => void): void =>
  alert(title, message, [
    { text: 'Không', style: 'cancel' },
    { text: 'Có', onPress },
  ]);
