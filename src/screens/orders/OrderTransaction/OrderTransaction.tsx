/*
 * Shows an order's progress and lets its buyer pay, complete the transaction or ask for a refund.
 * useOrderInfo supplies the order, the viewer's role is worked out from its invoice, and each
 * StepRow decides whether to show the actions passed to it. Completion and refund open a sheet
 * first, and confirming it sends the request through one shared sender. Either outcome reloads the
 * order, and after a success the actions stay blocked until a fresh order has arrived.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Loading } from '@/components/CommonComponents';
import { Button, SeparatorLine, Text } from '@/components/DesignKit';
import { headerButton } from '@/components/headers/headerButton';
import type { BottomSheetRef } from '@/components/sheets/BottomSheet';
import { TextLink } from '@/components/text/TextLink';
import { openRuleThread } from '@/flows/community/openRuleThread';
import { useOnceEffect } from '@/hooks/lifecycle/useOnceEffect';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import { useRequest } from '@/hooks/requests/useRequest';
import type { OrderInfo } from '@/models/OrderInfo';
import { completeTransactionService, requestRefundService } from '@/services/orders/orderServices';
import { userProfileIdSelector } from '@/state/selectors';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';
import { showToastEx } from '@/utils/showToastEx';

import { OrderError } from '../parts/OrderError';
import { OrderPage } from '../parts/OrderPage';

import { CompleteTransactionSheet } from './CompleteTransactionSheet';
import { OrderProductSummary } from './OrderProductSummary';
import { RequestRefundSheet } from './RequestRefundSheet';
import { StepConnector, StepRow } from './StepRow';
import { TransactionIdBox } from './TransactionIdBox';
import { useOrderInfo } from './useOrderInfo';

/**
 * Built once at module level, because a component created during render would be a new type each
 * time and be remounted.
 */
const FeedbackButton = headerButton('headPhone', 'Liên hệ hỗ trợ', AppColors.black);

/**
 * Compares ids as strings, so a buyerId of '1' matches a userId of 1. A missing id matches nobody;
 * otherwise two undefined ids would make a viewer without a profile the buyer. The result is
 * undefined for someone who is neither side.
 */
function roleOf(userId: number | undefined, invoice: OrderInfo['invoice']) {
  const { buyerId, sellerId } = invoice ?? {};
  const isUser = (personId?: number | string) => !!personId && String(personId) === String(userId);
  if (isUser(buyerId)) {
    return 'BUYER';
  }
  return isUser(sellerId) ? 'SELLER' : undefined;
}

/** An order's three steps, as its buyer or its seller sees them. */
export function OrderTransaction() {
  const { orderId } = useParams<'OrderTransaction'>();
  const leave = useLeave();
  const userId = useSelector(userProfileIdSelector.selector, userProfileIdSelector.equalityFn);
  const { orderInfo: order, error, load } = useOrderInfo(orderId);
  // Both sheets are mounted only while progressStep is CHECKING, so these refs can be null and are
  // opened with optional chaining.
  const completionSheet = useRef<BottomSheetRef>(null);
  const refundSheet = useRef<BottomSheetRef>(null);

  // Without an orderId useOrderInfo sends no request, and the screen would show its loading state
  // for good.
  useOnceEffect(() => {
    showToastEx('Xảy ra lỗi dữ liệu');
    leave();
  }, !orderId);

  // The order that was shown when the backend accepted a completion or a refund is stale until it has reloaded.
  const [staleOrder, setStaleOrder] = useState<typeof order>();
  // Compares object identity, not contents. A successful reload stores a new object and ends the
  // stale state even if its fields are equal, while a failed one keeps the old object, so the
  // order stays stale and the error view takes its place.
  const isStale = !!order && order === staleOrder;
  // Takes the request as a function, so completion and refund share one sending flag and one way
  // of handling the outcome.
  const { send, sending } = useRequest((request: () => Promise<unknown>) => request(), {
    name: 'Cập nhật đơn hàng',
    id: orderId,
    // The order is marked before the reload starts, so its buttons stay disabled when sending
    // ends. A refusal doesn't mark it, which lets the buyer try again.
    onSuccess() {
      setStaleOrder(order);
      load();
    },
    // The order may have moved on, or only the response may have been lost.
    onFailure: () => load(),
    showFailure: ({ message }) => showToastEx(message || 'Có lỗi xảy ra, vui lòng thử lại.'),
  });

  // Taken from the loaded order, not from the route, so it is undefined until the first load
  // succeeds and no action can be sent before then.
  const id = order?.id;
  const complete = () => (id ? send(() => completeTransactionService(id)) : showToastEx('Lỗi khi thanh toán'));
  // Only the title of the chosen reason reaches the backend, as text.
  const refund = (reason: string) => id && send(() => requestRefundService(id, reason));
  // Payment happens on the invoice screen. Returning from there gives this screen focus, which
  // reloads the order.
  const pay = () => id && NavigationServices.navigate('InvoiceByOrder', { orderId: id, editable: true });

  const role = roleOf(userId, order?.invoice);
  // Covers the request itself and the reload after it. Without the second part the buttons would
  // work again between the backend's acceptance and the new order.
  const isBusy = sending || isStale;

  return (
    <OrderPage
      title="Trạng thái mặt hàng"
      rightComponent={<FeedbackButton onPress={() => NavigationServices.navigate('SendFeedback')} />}
      onBack={leave}
    >
      {error && (!order || isStale) ? (
        <OrderError error={error} onRetry={load} />
      ) : !order ? (
        <Loading />
      ) : (
        <ScrollView>
          <OrderProductSummary
            invoice={order.invoice}
            onReceiptPress={() => NavigationServices.push('InvoiceByOrder', { orderId })}
          />
          <SeparatorLine />
          <View style={styles.steps}>
            <StepRow step="PURCHASE" order={order} role={role}>
              <Button title="Thanh toán ngay" onPress={pay} />
              <Text style={[styles.hint, styles.centred]}>
                Tại sao nên thanh toán qua Morvani?
                <TextLink style={styles.link} onPress={() => openRuleThread('paymentProcessRule')}>
                  {' Xem ở đây'}
                </TextLink>
              </Text>
            </StepRow>
            <StepConnector />
            <StepRow step="DELIVERY" order={order} role={role} />
            <StepConnector />
            <StepRow step="CHECKING" order={order} role={role}>
              <Button
                title="Hoàn tất giao dịch"
                disabled={isBusy}
                loading={isBusy}
                onPress={() => completionSheet.current?.open()}
              />
              {order.invoice?.paymentMethodType === 'PAY_ALL' && (
                <Button
                  title="Tôi muốn hoàn tiền"
                  disabled={isBusy}
                  height={32}
                  type="clear"
                  onPress={() => refundSheet.current?.open()}
                />
              )}
            </StepRow>
          </View>
        </ScrollView>
      )}
      <View style={styles.footer}>
        <TransactionIdBox id={id} />
        <Text style={styles.hint}>
          {'Thắc mắc về quy trình đổi trả và hoàn tiền khi sử dụng thanh toán qua Morvani? Xem chi tiết '}
          <TextLink style={styles.link} onPress={() => openRuleThread('refundProcessRule')}>
            ở đây.
          </TextLink>
        </Text>
      </View>
      {order?.progressStep === 'CHECKING' && (
        <>
          <CompleteTransactionSheet ref={completionSheet} onConfirmPress={complete} />
          <RequestRefundSheet ref={refundSheet} onRequestPress={refund} />
        </>
      )}
    </OrderPage>
  );
}

/**
 * The footer lies outside the ScrollView, so it stays in view while the steps scroll, and is there
 * during loading and errors too.
 */
const styles = StyleSheet.create({
  steps: { padding: AppSpaces.S16 },
  footer: { gap: AppSpaces.S12, padding: AppSpaces.S16, paddingTop: AppSpaces.S8 },
  hint: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
  centred: { textAlign: 'center' },
  link: { color: AppColors.black, fontWeight: '700' },
});
