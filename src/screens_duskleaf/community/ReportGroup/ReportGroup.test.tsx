/*
 * Runs the report of a group from reasons that fail to load, through a refusal by the server, to
 * success.
 */
import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import { getListReasonReportGroupApi, reportGroupApi } from '@/services/forum/groupApis';
import { alerts, backend, press, renderScreen, routeNames, toasts, typeText, wait } from '@/testing';

import { ReportGroup } from './ReportGroup';

test('takes any own words but none, and says why a report was refused', async () => {
  backend.on(getListReasonReportGroupApi, new ApiError(601));
  await renderScreen(<ReportGroup />, { name: 'ReportGroup', params: { groupId: 5 } });
  await wait(600);
  // The first answer was an error, so the page offers "Tải lại", and this second answer is what
  // that press receives.
  backend.on(getListReasonReportGroupApi, { dataArray: [{ id: 2, name: 'Lý do khác', isOther: true }] });
  await press('Tải lại');
  await press('Lý do khác');
  expect(screen.getByRole('button', { name: 'Gửi báo cáo' })).toBeDisabled();
  // One space is enough to send, unlike in the report of a thread; an empty field still disables
  // the button.
  typeText('Lý do vi phạm', ' ');
  await press('Gửi báo cáo');
  expect(backend.lastCall(reportGroupApi).body).toEqual({ groupId: 5, description: ' ' });
  await backend.lastCall(reportGroupApi).reply({ responseCode: 400, responseText: 'Bạn đã báo cáo hội này' });
  // The server's own words are shown, not a general message.
  expect(alerts()).toEqual([['Lỗi', 'Bạn đã báo cáo hội này']]);

  // After a refusal the reason and the text are still there, so a second press sends them again.
  await press('Gửi báo cáo');
  await backend.lastCall(reportGroupApi).reply();
  expect(toasts()).toEqual(['Báo cáo thành công']);
  expect(routeNames()).toEqual(['MainTabbar']);
});
