import type { ApiError } from '@/models/ApiError';

/** Whether a sign-up was refused because there is an account already. The code comes as a number or as text. */
export const hasAccount = ({ code }: ApiError): boolean => Number(code) === 508;
