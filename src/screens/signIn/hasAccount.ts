import type { ApiError } from '@/models/ApiError';

/** Whether a sign-up failed because the account exists. The code may be a number or a string. */
export const hasAccount = ({ code }: ApiError): boolean => Number(code) === 508;
