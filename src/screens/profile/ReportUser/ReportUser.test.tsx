/*
 * Drives the report screen through a fake backend, from choosing a reason to sending. The tests
 * cover the check for a blank description, what remains after a refusal or a lost connection, and
 * a list of reasons that doesn't load. Calling show again within a test opens a new form, which is
 * how kept drafts are observed.
 */
import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import { getReportUserTypesApi, reportUserApi } from '@/services/profile/publicProfileApis';
import { backend, goBack, press, renderScreen, routeNames, toasts, typeText, wait } from '@/testing';

import { ReportUser } from './ReportUser';

/**
 * Reason 9 opens the description field, reason 1 hides it.
 */
const reasons = {
  dataArray: [
    { id: 1, name: 'Lừa đảo' },
    { id: 9, name: 'Khác' },
  ],
};
const FIELD = 'Vài dòng về báo cáo của bạn';

/**
 * The answer is registered before rendering, and the wait gives the screen time to settle, since
 * it doesn't ask for the reasons earlier.
 */
async function show(answer: typeof reasons | ApiError = reasons) {
  backend.on(getReportUserTypesApi, answer);
  await renderScreen(<ReportUser />, {
    name: 'ReportUser',
    params: { reportUserId: 7 },
    below: ['MainTabbar', 'PublicProfile'],
  });
  await wait(600);
}

test('a blank description is not sent, a refusal keeps the form, and a report closes the screen', async () => {
  await show();
  await press('Khác');
  typeText(FIELD, '   ');
  await press('Gửi báo cáo');
  expect(screen.getByText('Vui lòng nhập nội dung báo cáo.')).toBeOnTheScreen();
  await press('Đóng');
  // The blanks are gone once the popup closes.
  expect(screen.getByPlaceholderText(FIELD)).toHaveDisplayValue('');

  typeText(FIELD, ' Hẹn rồi không đến ');
  await press('Gửi báo cáo');
  await backend.lastCall(reportUserApi).reply({ responseCode: 429, responseText: 'Thử lại sau' });
  expect(toasts()).toEqual(['Thử lại sau']);

  // The text stays in the report although its field is hidden.
  await press('Lừa đảo');
  await press('Gửi báo cáo');
  // The description goes out with its outer spaces, and also with reason 1, which shows no field.
  expect(backend.lastCall(reportUserApi).body).toEqual({
    reportUserId: 7,
    reportTypeId: 1,
    message: ' Hẹn rồi không đến ',
  });
  await backend.lastCall(reportUserApi).reply();
  expect(routeNames()).toEqual(['MainTabbar', 'PublicProfile']);
});

test('a report that failed is there again when the form opens the next time, until it is sent', async () => {
  await show();
  await press('Khác');
  typeText(FIELD, 'Hẹn rồi không đến');
  await press('Gửi báo cáo');
  await backend.lastCall(reportUserApi).reply(new ApiError(601, 'Mất mạng'));
  await goBack();

  await show();
  expect(screen.getByPlaceholderText(FIELD)).toHaveDisplayValue('Hẹn rồi không đến');
  await press('Gửi báo cáo');
  // Leaves while the request is still open. The failure then arrives with the form's name in
  // front, unlike the first one, which was shown on the form itself.
  await goBack();
  await backend.lastCall(reportUserApi).reply(new ApiError(601, 'Mất mạng'));
  expect(toasts()).toEqual(['Mất mạng', 'Báo cáo tài khoản: Mất mạng']);

  await show();
  await press('Gửi báo cáo');
  await backend.lastCall(reportUserApi).reply();
  await show();
  // No field means that reason 9 is no longer selected, so the sent draft is gone.
  expect(screen.queryByPlaceholderText(FIELD)).toBeNull();
});

test('shows no send button when the reasons fail to load', async () => {
  await show(new ApiError(601, 'Lỗi internet'));
  expect(screen.getByText('Mất kết nối!')).toBeOnTheScreen();
  expect(screen.queryByText('Gửi báo cáo')).toBeNull();
});
