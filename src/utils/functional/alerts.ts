import { alert } from '@/platform/alert/alert';

/** An alert with a single dismiss button. */
export const InfoAlert = (title: string, message?: string, buttonText = 'Đóng', onPress?: () => void): void =>
  alert(title, message, [{ text: buttonText, style: 'cancel', onPress }]);

/** A yes/no alert that calls `onPress` on yes. */
export const confirmAlert = (title: string, message: string, onPress: () => void): void =>
  alert(title, message, [
    { text: 'Không', style: 'cancel' },
    { text: 'Có', onPress },
  ]);
