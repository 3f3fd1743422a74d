import { showToastEx } from './showToastEx';

/** For a user who may be anywhere by now, where the error's message alone could be about anything. */
export const toastFailureOf = (name: string, { message }: { message?: string }): void =>
  showToastEx(`${name} thất bại. ${message || 'Vui lòng thử lại.'}`, { duration: 'long' });
