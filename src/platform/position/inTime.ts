import { POSITION_TIMED_OUT, PositionError } from './types';

/** Position services promise an answer in time, and some never give one. */
export async function inTime<Answer>(answer: Promise<Answer>, timeout: number): Promise<Answer> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const tooLate = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new PositionError(POSITION_TIMED_OUT)), timeout);
  });
  return Promise.race([answer, tooLate]).finally(() => clearTimeout(timer));
}
