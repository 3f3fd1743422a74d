/*
 * Draws an order message as a card with the current step, a link to the order and, when a buyer
 * has to pay, a payment button. The viewer's role comes from comparing the invoice's buyer and
 * seller ids with the chat's own user, and both the step and the button depend on it. With no
 * detail the card still renders, but the step and the button are left out.
 */
import { StyleSheet, View } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Button, Icon, Row, Text } from '@/components/DesignKit';
import type { MessageProps } from '@/components/messages/messageRules';
import { OrderStepDot } from '@/components/order/OrderStepDot';
import { OrderStepItem } from '@/components/order/OrderStepItem';
import type { OrderMessageDetail } from '@/models/chat/cardDetails';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';

import { useChat } from '../../ChatContext';

import { CardShadowMessage } from './CardShadowMessage';

/** The current step of an order, worded for the viewer's side of the sale. */
export function OrderMessage({ message }: MessageProps<OrderMessageDetail>) {
  const { selfInfo } = useChat();
  const { id: orderId, invoice, progressStep: step } = message.detail ?? {};
  // Ids can be numbers or strings, so both sides are compared as text: '7' matches 7.
  const isViewer = (userId?: number | string) => String(userId) === String(selfInfo.id);
  // The buyer is tested first. A viewer who matches neither id has no role, and so is never asked
  // to pay.
  const role = isViewer(invoice?.buyerId) ? 'BUYER' : isViewer(invoice?.sellerId) ? 'SELLER' : undefined;
  // Payment is due only while the purchase step is running and has no result yet.
  const mustPay = role === 'BUYER' && step?.name === 'PURCHASE' && step.result === 'NONE' && step.status === 'DOING';

  // Without an order id a press does nothing, because both screens are opened by that id.
  const openOrder = () => orderId && NavigationServices.navigate('OrderTransaction', { orderId });
  const pay = () => orderId && NavigationServices.navigate('InvoiceByOrder', { orderId, editable: true });

  return (
    <CardShadowMessage contentStyle={styles.card}>
      {!!step && (
        <OrderStepItem step={step.name} role={role} progress={step.status} result={step.result} expire={step.endDate} />
      )}
      <View style={styles.connector} />
      <Row style={styles.footer}>
        <OrderStepDot />
        <TouchableDebounce hitSlop={HitSlop} style={styles.link} onPress={openOrder}>
          <Text style={styles.linkText}>Xem chi tiết giao dịch</Text>
          <Icon icon="chevron_right" color={AppColors.primary_green} />
        </TouchableDebounce>
      </Row>
      {mustPay && <Button title="Thanh toán ngay" buttonStyle={styles.pay} onPress={pay} />}
    </CardShadowMessage>
  );
}

const styles = StyleSheet.create({
  card: { padding: AppSpaces.S16 },
  connector: { backgroundColor: AppColors.primary_yellow, height: 16, marginLeft: 11, width: 2 },
  footer: { gap: AppSpaces.S16 },
  link: { alignItems: 'center', flexDirection: 'row' },
  linkText: { color: AppColors.primary_green, fontWeight: '700' },
  pay: { marginTop: AppSpaces.S16 },
});
