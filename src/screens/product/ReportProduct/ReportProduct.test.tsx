/*
 * Renders the report screen above a product page with a fake backend and checks it through what
 * the viewer sees. The tests cover the warnings, a refused report that is sent again, an answer
 * arriving after the viewer has left, and reasons that fail to load or are empty.
 */
import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import { getReportProductTypesApi, reportProductApi } from '@/services/product/productApis';
import { backend, goBack, press, renderScreen, routeNames, startWatchers, toasts, typeText } from '@/testing';

import { ReportProduct } from './ReportProduct';

/**
 * Id 7 is the reason for which the screen demands a description.
 */
const reasons = {
  dataArray: [
    { id: 1, name: 'Lừa đảo' },
    { id: 7, name: 'Khác' },
  ],
};

async function show(answer: typeof reasons | ApiError = reasons) {
  startWatchers();
  backend.on(getReportProductTypesApi, answer);
  await renderScreen(<ReportProduct />, {
    name: 'ReportProduct',
    params: { productId: 7 },
    below: ['MainTabbar', 'ProductDetail'],
  });
}

test('asks for a reason and a description, survives a refusal, and leaves once reported', async () => {
  await show();
  // The first round has no reason chosen. It ends by choosing 'Khác', so the second gets as far as
  // the missing description.
  for (const warning of ['Vui lòng chọn một lý do.', 'Vui lòng nhập nội dung báo cáo.']) {
    await press('Gửi báo cáo');
    expect(screen.getByText(warning)).toBeOnTheScreen();
    await press('Đóng');
    await press('Khác');
  }
  typeText('Vài dòng về báo cáo của bạn', 'Ảnh giả');
  await press('Gửi báo cáo');
  // A second press while the first report is unanswered must not send another.
  await press('Gửi báo cáo');
  expect(backend.calls(reportProductApi)).toHaveLength(1);
  await backend.lastCall(reportProductApi).reply({ responseCode: 429, responseText: 'Thử lại sau' });
  expect(toasts()).toEqual(['Thử lại sau']);

  await press('Gửi báo cáo');
  // The reason and the text survived the refusal. Both ids are 7 here, one from the route and one
  // from the chosen reason.
  expect(backend.lastCall(reportProductApi).body).toEqual({ productId: 7, reportTypeId: 7, message: 'Ảnh giả' });
  await backend.lastCall(reportProductApi).reply();
  expect(routeNames()).toEqual(['MainTabbar', 'ProductDetail']);
});

test('a late answer does not close the screen below', async () => {
  await show();
  await press('Lừa đảo');
  await press('Gửi báo cáo');
  // Leaves before the answer. If the late success went back once more, ProductDetail would be
  // missing from the routes.
  await goBack();
  await backend.lastCall(reportProductApi).reply();
  expect(routeNames()).toEqual(['MainTabbar', 'ProductDetail']);
});

test('shows the error view when the reasons fail to load', async () => {
  await show(new ApiError(601, 'Lỗi internet'));
  expect(screen.getByText('Mất kết nối!')).toBeOnTheScreen();
  expect(screen.queryByText('Gửi báo cáo')).toBeNull();
});

test('says so when the backend offers no reasons', async () => {
  await show({ dataArray: [] });
  expect(screen.getByText('Danh sách rỗng')).toBeOnTheScreen();
});
