import type { ReactNode } from 'react';
import { StyleSheet, Text as Span, View } from 'react-native';

import { iconsPNG } from '@/assets/iconsPNG';
import { Icon } from '@/components/media/Icon';
import { Text } from '@/components/text/Text';
import type { OrderRole, OrderStepName, PaymentMethodType } from '@/models/OrderStep';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { formatDate } from '@/utils/formatDate';

import { getStepTextPlain, isRunning, type OrderStepState, stepNames } from './getStepTextPlain';
import { OrderStepActiveDot, OrderStepDot } from './OrderStepDot';

export interface OrderStepItemProps extends OrderStepState {
  /** The deadline of a running step, or when a finished one ended. */
  expire?: string | number | null;
  paymentMethodType?: PaymentMethodType;
}

const paidShares = { DEPOSIT: ' 5% đơn hàng', PAY_ALL: ' 100% đơn hàng' };

/** One row of an order's timeline. */
export function OrderStepItem({ expire, paymentMethodType, ...state }: OrderStepItemProps) {
  const { step, role, result, progress } = state;
  if (!step || !stepNames[step]) {
    return null;
  }

  const title = getStepTextPlain(state);
  const time = formatDate(expire, 'HH:mm, DD.MM.YYYY');
  const endedAt = time && <Span style={styles.pink}>Lúc {time}</Span>;

  if (role && result === 'SUCCESS') {
    const share = step === 'PURCHASE' && role === 'BUYER' && paymentMethodType && paidShares[paymentMethodType];
    return (
      <StepRow
        marker={<Icon icon={iconsPNG.ico_24_actions_checkmark_circle} color={AppColors.primary_green} />}
        note={endedAt}
      >
        {title}
        {!!share && <Span style={styles.grey}> {share}</Span>}
      </StepRow>
    );
  }
  if (role && (result === 'CANCEL' || result === 'FAILURE' || (result === 'REFUND' && step === 'CHECKING'))) {
    return (
      <StepRow marker={<Icon icon={iconsPNG.clear_circle} color={AppColors.error} />} note={endedAt}>
        {title}
      </StepRow>
    );
  }
  if (role && isRunning(progress)) {
    const isDoing = progress === 'DOING';
    return (
      <StepRow
        marker={isDoing || step === 'DELIVERY' ? <OrderStepActiveDot /> : <OrderStepDot />}
        note={isDoing && runningNote(step, role, time)}
      >
        {title}
      </StepRow>
    );
  }
  return <StepRow marker={<OrderStepDot />}>{stepNames[step]}</StepRow>;
}

function runningNote(step: OrderStepName, role: OrderRole, deadline?: string): ReactNode {
  const isBuyer = role === 'BUYER';
  if (step === 'DELIVERY') {
    return isBuyer ? 'Mặt hàng đang được giao đến bạn' : 'Mặt hàng đang trong quá trình vận chuyển đến người mua';
  }
  if (!deadline) {
    return null;
  }
  return step === 'PURCHASE' ? (
    <>
      Giao dịch sẽ tự động huỷ vào lúc <Span style={styles.bold}>{deadline}</Span>
      {!isBuyer && ' nếu người mua không thanh toán'}
    </>
  ) : (
    <>
      Giao dịch sẽ tự động hoàn tất vào <Span style={[styles.bold, isBuyer && styles.pink]}>{deadline}</Span>
    </>
  );
}

function StepRow({ marker, note, children }: { marker: ReactNode; note?: ReactNode; children: ReactNode }) {
  return (
    <View style={styles.row}>
      {marker}
      <View style={styles.texts}>
        <Text style={styles.title}>{children}</Text>
        {!!note && <Text style={styles.note}>{note}</Text>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: AppSpaces.S16, minHeight: 40 },
  texts: { flex: 1, gap: AppSpaces.S4 },
  title: { fontSize: FSize.S12, fontWeight: '600' },
  note: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
  bold: { fontWeight: '700' },
  grey: { color: AppColors.tertiary_grey },
  pink: { color: AppColors.primary_pink },
});
