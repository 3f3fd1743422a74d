import { ApiError } from '@/models/ApiError';

import { checked } from './checked';

const answering = (answer: object) => checked(async () => answer)();

test.each([200, 202, '205', undefined, null])('an answer with the code %p is passed on', async responseCode => {
  const answer = { responseCode, data: 1 };

  expect(await answering(answer)).toBe(answer);
});

test.each([508, '702', 0])('an answer with the code %p rejects with its text, code and data', async responseCode => {
  const failure = await answering({ responseCode, responseText: 'Không được', data: 7 }).catch(error => error);

  expect(failure).toBeInstanceOf(ApiError);
  expect(failure).toMatchObject({ status: 400, message: 'Không được', code: responseCode, data: 7 });
});
