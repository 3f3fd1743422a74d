import '@/testing';

import { render, screen } from '@testing-library/react-native';
import { View } from 'react-native';

import { getStepTextPlain } from './getStepTextPlain';
import { OrderStepItem, type OrderStepItemProps } from './OrderStepItem';

const expire = new Date(2026, 2, 5, 9, 7).toISOString();
const time = '09:07, 05.03.2026';

test.each<[OrderStepItemProps, string]>([
  [
    { step: 'PURCHASE', role: 'BUYER', result: 'NONE', progress: 'DOING', expire },
    `Mặt hàng đang chờ bạn thanh toánGiao dịch sẽ tự động huỷ vào lúc ${time}`,
  ],
  [
    { step: 'PURCHASE', role: 'SELLER', result: 'NONE', progress: 'DOING', expire },
    `Đang chờ nguời mua thanh toánGiao dịch sẽ tự động huỷ vào lúc ${time} nếu người mua không thanh toán`,
  ],
  [
    { step: 'PURCHASE', role: 'BUYER', result: 'SUCCESS', paymentMethodType: 'DEPOSIT', expire },
    `Thanh toán thành công 5% đơn hàngLúc ${time}`,
  ],
  [{ step: 'PURCHASE', role: 'SELLER', result: 'SUCCESS', paymentMethodType: 'PAY_ALL' }, 'Người mua đã thanh toán'],
  [{ step: 'PURCHASE', role: 'BUYER', result: 'REFUND', progress: 'DOING', expire: 'soon' }, 'Thanh toán'],
  [{ step: 'DELIVERY', role: 'SELLER', result: 'NONE', progress: 'TODO', expire }, 'Bạn hãy gửi hàng đến shipper!'],
  [
    { step: 'DELIVERY', role: 'BUYER', result: 'NONE', progress: 'DOING' },
    'Đang giao hàngMặt hàng đang được giao đến bạn',
  ],
  [{ step: 'DELIVERY', role: 'BUYER', result: 'NONE', progress: 'DONE' }, 'Giao hàng'],
  [{ step: 'CHECKING', role: 'SELLER', result: 'NONE', progress: 'DOING' }, 'Chờ người mua hoàn tất giao dịch'],
  [{ step: 'CHECKING', role: 'BUYER', result: 'REFUND', expire }, `Giao dịch thất bạiLúc ${time}`],
  [{ step: 'CHECKING', result: 'SUCCESS', expire }, 'Xác nhận hoàn tất'],
  [{ step: 'WARRANTY' as never, role: 'BUYER', result: 'SUCCESS' }, ''],
])('%j reads "%s"', async (props, text) => {
  await render(
    <View testID="row">
      <OrderStepItem {...props} />
    </View>,
  );
  expect(screen.getByTestId('row')).toHaveTextContent(text);
});

test('somebody who is neither buyer nor seller gets only the titles that name no side', () => {
  expect(getStepTextPlain({ step: 'PURCHASE', result: 'SUCCESS' })).toBe('');
  expect(getStepTextPlain({ step: 'DELIVERY', result: 'SUCCESS' })).toBe('Giao hàng');
  expect(getStepTextPlain({ step: 'PURCHASE', result: 'CANCEL' })).toBe('Mặt hàng đã huỷ thanh toán');
});
