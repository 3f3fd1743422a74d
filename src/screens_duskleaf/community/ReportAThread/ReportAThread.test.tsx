/*
 * Runs the report of a thread from a blank reason, through a failed request, to a successful one
 * that closes the screen.
 */
import { screen } from '@testing-library/react-native';

import { getReportThreadRecordsApi, reportAThreadApi } from '@/services/forum/forumApis';
import { alerts, backend, press, renderScreen, routeNames, toasts, typeText, wait } from '@/testing';

import { ReportAThread } from './ReportAThread';

test('sends the chosen reason, or the typed one, which outlives another choice', async () => {
  backend.on(getReportThreadRecordsApi, {
    dataArray: [
      { id: 1, name: 'Lừa đảo' },
      { id: 2, name: 'Lý do khác', isOther: true },
    ],
  });
  // Two routes lie below, so the last check can tell that a successful report closes this screen
  // and no more.
  await renderScreen(<ReportAThread />, { name: 'ReportAThread', params: { id: '5' }, below: ['MainTabbar', 'Chat'] });
  await wait(600);
  expect(screen.getByRole('button', { name: 'Gửi báo cáo' })).toBeDisabled();

  await press('Lý do khác');
  typeText('Lý do vi phạm', '  ');
  await press('Gửi báo cáo');
  // Two spaces count as no reason here, so the press sends nothing.
  expect(backend.calls(reportAThreadApi)).toEqual([]);
  typeText('Lý do vi phạm', ' Tin giả ');

  await press('Lừa đảo');
  await press('Gửi báo cáo');
  // A ready-made reason is sent by its name, not its id, and the route's '5' goes out as the
  // number 5.
  expect(backend.lastCall(reportAThreadApi).body).toEqual({ threadId: 5, description: 'Lừa đảo' });
  await backend.lastCall(reportAThreadApi).reply({ responseCode: 500 });
  expect(alerts()).toEqual([['Xảy ra lỗi vui lòng thử lại', undefined]]);

  await press('Lý do khác');
  await press('Gửi báo cáo');
  // The typed words survived the choice of another reason and the failed request. They are sent
  // with their outer spaces, as trimming serves just to tell whether they are blank.
  expect(backend.lastCall(reportAThreadApi).body).toEqual({ threadId: 5, description: ' Tin giả ' });
  await backend.lastCall(reportAThreadApi).reply();
  expect(toasts()).toEqual(['Báo cáo thành công!']);
  expect(routeNames()).toEqual(['MainTabbar', 'Chat']);
});
