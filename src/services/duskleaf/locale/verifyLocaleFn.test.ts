/*
 * Tests `verifyLocaleFn` from the permission check to the backend's answer. The permission
 * functions, the phone's position and the locale service are mocked, while the code between them
 * is real. By default a position is found and the backend confirms the district, so a test sets up
 * the permission and whatever should go wrong.
 */
import { ApiError } from '@/models/ApiError';
import { checkPermission, requestPermission } from '@/platform/permissions/permissions';
import type { PermissionResult } from '@/platform/permissions/types';
import { getCurrentLocation } from '@/utils/functional/position';

import { verifyLocaleService } from './localeServices';
import { verifyLocaleFn } from './verifyLocaleFn';

jest.mock('@/platform/permissions/permissions');
jest.mock('@/utils/functional/position');
jest.mock('./localeServices');

const here = { coords: { latitude: 10.8, longitude: 106.7 } };
const district = { id: 12, shortName: 'Bình Thạnh', lat: 10.81, lng: 106.71 };
/**
 * The backend's refusal when the phone is in another district; the result must hand it on as
 * `apiError`.
 */
const elsewhere = new ApiError(400, 'Bạn đang ở Quận 1');

const response = (data?: object) => ({ responseCode: 200, data });
/**
 * The arguments are those of the position callback, first the error and then the position.
 * `(undefined, here)` is a success, `(undefined)` gives neither, and a lone error is a failure.
 */
const mockLocation = (...outcome: unknown[]) =>
  jest.mocked(getCurrentLocation).mockImplementation(async callback => callback(...(outcome as [])));

beforeEach(() => {
  // Also clears implementations and queued one-time results, so the defaults have to be set again
  // after it.
  jest.resetAllMocks();
  mockLocation(undefined, here);
  jest.mocked(verifyLocaleService).mockResolvedValue(response({ locale: district }));
});

// Each row gives the access at first, the answers to the prompts in order, and the expected
// result. With 'denied' and then ['denied', 'denied'], the loop stops after two prompts and the
// outcome counts as blocked, though the last answer was only a denial.
test.each<[string, PermissionResult, PermissionResult[], object]>([
  ['blocked, without a dialog', 'blocked', [], { reason: 'blocked_permission' }],
  ['unavailable, without a dialog', 'unavailable', [], { reason: 'unavailable_location' }],
  ['denied once and then blocked', 'denied', ['denied', 'blocked'], { reason: 'blocked_permission' }],
  ['a prompt that is dismissed twice', 'denied', ['denied', 'denied'], { reason: 'blocked_permission' }],
  ['unavailable after the prompt', 'denied', ['unavailable'], { reason: 'unavailable_location' }],
])('%s: the position is not requested', async (_, access, promptResults, result) => {
  jest.mocked(checkPermission).mockResolvedValue(access);
  promptResults.forEach(given => jest.mocked(requestPermission).mockResolvedValueOnce(given));
  await expect(verifyLocaleFn(12)).resolves.toEqual({ status: 'fail', ...result });
  // The length of the list is also the expected number of prompts: none for an access that is
  // settled already, and one if the first answer is 'unavailable'.
  expect(requestPermission).toHaveBeenCalledTimes(promptResults.length);
  expect(getCurrentLocation).not.toHaveBeenCalled();
});

test('a first grant verifies the district at the phone’s position', async () => {
  jest.mocked(checkPermission).mockResolvedValue('denied');
  jest.mocked(requestPermission).mockResolvedValue('granted');
  await expect(verifyLocaleFn(12)).resolves.toEqual({ status: 'ok', data: { locale: district } });
  expect(verifyLocaleService).toHaveBeenCalledWith({ localeId: 12, lat: 10.8, lng: 106.7 });
});

// The steps build on each other: the permission stays granted until the last one, and a mock keeps
// its outcome until it is replaced.
test('every failure has its own result', async () => {
  jest.mocked(checkPermission).mockResolvedValue('granted');
  jest.mocked(verifyLocaleService).mockRejectedValue(elsewhere);
  await expect(verifyLocaleFn(12)).resolves.toEqual({ status: 'fail', reason: 'relate_from_api', apiError: elsewhere });
  // An accepted answer without a district is a failure without a reason, so no message is shown.
  jest.mocked(verifyLocaleService).mockResolvedValue(response());
  await expect(verifyLocaleFn(12)).resolves.toEqual({ status: 'fail' });
  // From here on the position fails first, so the service's last answer no longer matters. No
  // position and an error give the same reason.
  mockLocation(undefined);
  await expect(verifyLocaleFn(12)).resolves.toEqual({ status: 'fail', reason: 'unavailable_location' });
  mockLocation(new Error('too late'));
  await expect(verifyLocaleFn(12)).resolves.toEqual({ status: 'fail', reason: 'unavailable_location' });
  // A permission check that throws must not escape; it ends as a failure without a reason.
  jest.mocked(checkPermission).mockRejectedValue(new Error('no service'));
  await expect(verifyLocaleFn(12)).resolves.toEqual({ status: 'fail' });
});
