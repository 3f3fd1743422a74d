/*
 * Tests which response codes `checked` lets through and what its rejection carries.
 */
import { ApiError } from '@/models/ApiError';

import { checked } from './checked';

const checkResponse = (response: object) => checked(async () => response)();

// A missing or null code counts as 200. `toBe` demands the very same object, not a copy.
test.each([200, 202, '205', undefined, null])('resolves with a response with the code %p', async responseCode => {
  const response = { responseCode, data: 1 };

  expect(await checkResponse(response)).toBe(response);
});

// 0 is rejected because `??` replaces only null and undefined.
test.each([508, '702', 0])(
  'rejects a response with the code %p, keeping its text, code and data',
  async responseCode => {
    const failure = await checkResponse({ responseCode, responseText: 'Không được', data: 7 }).catch(error => error);

    expect(failure).toBeInstanceOf(ApiError);
    expect(failure).toMatchObject({ status: 400, message: 'Không được', code: responseCode, data: 7 });
  },
);
