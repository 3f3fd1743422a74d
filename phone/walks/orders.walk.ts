/*
 * Follows the winner of an auction from the chat through payment to a completed order. The first
 * payment method only shows transfer details. The second opens a web view, which the walk drives
 * by hand through a link to a bank app, a failed load, two ended processes and finally a
 * successful payment. The backend then moves the order on, and the buyer confirms the condition of
 * the goods to finish it.
 */
import { act, screen } from '@testing-library/react-native';

import { NavigationServices } from '@/utils/NavigationServices';

import { moveOrder, resultOf } from '../../backend/features/orders/orders';
import { addWonAuction } from '../../e2e/order';
import { backend, enterAsGuest, eventually, openSignIn, press, see, seeNo, signIn, tap } from '../harness';
import { system } from '../native/system';
import { webView } from '../native/webView';

/**
 * Starts from the chat, where the payment button is, and can therefore be used again after a
 * payment was closed or interrupted.
 */
async function chooseChannel(name: string) {
  await press('Thanh toán');
  await tap(name);
  // Confirming before the choice has taken effect could go ahead with another channel.
  await eventually(() => expect(screen.queryByRole('radio', { name, checked: true })).not.toBeNull());
  await press('Xác nhận');
}

test('a winner looks at the transfer details, pays on the payment page and completes the order', async () => {
  const { buyer, order } = addWonAuction(backend);
  await enterAsGuest();
  await openSignIn();
  await signIn(buyer.phoneNumber);
  await tap('Tin nhắn');
  act(() => NavigationServices.navigate('Chat', { inboxId: order.conversationId }));
  await press('Xem chi tiết giao dịch');
  await see('Mã giao dịch');
  await press('Thanh toán ngay');
  await press(/^Hình thức thanh toán/);
  await tap('Thanh toán toàn bộ');
  await press('Tiếp tục');

  await chooseChannel('Chuyển khoản ngân hàng');
  await see('MORVANI 100001');
  await press('Sao chép nội dung chuyển khoản');
  await see('Đã sao chép');
  await press('Đóng');

  await chooseChannel('Ví PayME');
  // The address is kept so that the walk can later report an arrival at the payment page itself.
  const address = await eventually(webView.address);
  // An address of another app is not loaded in the view: the user is asked first, and the system
  // opens it.
  webView.follow('bank://pay');
  await eventually(() => system.answerDialog('Mở'));
  await eventually(() => expect(system.opened).toEqual(['bank://pay']));
  // Remembered to prove that reloading after a failure creates a new view instead of reusing the
  // failed one.
  const failedView = webView.instance();
  act(webView.fail);
  await press('Tải lại');
  await seeNo('Xảy ra lỗi vui lòng tải lại');
  expect(webView.instance() === failedView).toBe(false);
  act(() => webView.arriveAt(address));

  // Nothing has happened there yet, so it is loaded anew.
  const endedView = webView.instance();
  act(webView.endProcess);
  expect([webView.instance() === endedView, webView.address()]).toEqual([false, address]);
  act(() => webView.arriveAt(address));
  // The payer has now moved on from the payment page to the bank, so a process that ends here must
  // not be quietly reloaded: the app reports an interruption instead.
  act(() => webView.arriveAt('https://bank.example/confirm'));
  act(webView.endProcess);
  await see(/^Trang thanh toán bị gián đoạn/);

  await chooseChannel('Ví PayME');
  // The payment is started anew after the interruption, so its address is read again.
  const newAddress = await eventually(webView.address);
  act(() => webView.arriveAt(newAddress));
  // Pays on the backend directly, then takes the view to the path in the redirect, as a browser
  // would.
  const { headers } = await backend.app.inject({ method: 'POST', url: `${newAddress}/pay` });
  act(() => webView.arriveAt(backend.url + headers.location));
  await see(/100% đơn hàng/);

  // No screen in this walk does this step, so the order is moved on the backend before the buyer
  // can complete it.
  moveOrder(backend, order, 'CHECKING', { status: 'DOING' });
  await press('Biên nhận');
  await see('Thông tin biên nhận');
  await press('Quay lại');
  await press('Hoàn tất giao dịch');
  // All three statements about the goods are ticked before completion is confirmed.
  for (const condition of [/đúng với mô tả/, /còn nguyên vẹn/, /đủ phụ kiện/]) {
    await tap(condition);
  }
  await press('Xác nhận hoàn tất');
  await see('Giao dịch hoàn tất');
  expect(resultOf(order)).toBe('SUCCESS');
});
