/*
 * Draws one step of an order and the line that joins two steps. The step's place in STEPS is
 * compared with the order's current step, and the same place picks its entry in the progress
 * array. Status and role then decide between a plain label, a highlighted row with actions, and a
 * result.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/components/DesignKit';
import { OrderStepItem } from '@/components/order/OrderStepItem';
import type { OrderInfo } from '@/models/OrderInfo';
import type { OrderRole, OrderStepName } from '@/models/OrderStep';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

/**
 * The order matters: an index here is also the index into the order's progress array.
 */
const STEPS: OrderStepName[] = ['PURCHASE', 'DELIVERY', 'CHECKING'];

interface StepRowProps {
  step: OrderStepName;
  order: OrderInfo;
  role?: OrderRole;
  /** Shown to the buyer while the step is under way. */
  children?: ReactNode;
}

/** A step as a plain label until the order reaches it, highlighted while it is under way, and then with its result. */
export function StepRow({ step, order: { progressStep, progress, invoice }, role, children }: StepRowProps) {
  const position = STEPS.indexOf(step);
  // For CHECKING this is 2, so all three steps are reached. Null counts as PURCHASE and gives 0,
  // as does a name missing from STEPS, whose -1 is raised to 0. Undefined gives -1, which leaves
  // all steps unreached.
  const reached = progressStep === undefined ? -1 : Math.max(0, STEPS.indexOf(progressStep ?? 'PURCHASE'));
  // A viewer who is neither buyer nor seller gets plain labels, whatever the progress.
  if (!role || position > reached) {
    return (
      <View style={styles.row}>
        <OrderStepItem step={step} />
      </View>
    );
  }

  const { status, result, updateAt, endDate, note } = progress?.[position] ?? {};
  const state = { step, role, result, progress: status || 'TODO' };
  // Delivery is highlighted before its status says DOING, as soon as the order has reached it. The
  // other two steps need DOING.
  if (state.progress === 'DOING' || (step === 'DELIVERY' && state.progress === 'TODO')) {
    return (
      <View style={[styles.row, styles.highlighted]}>
        <OrderStepItem {...state} expire={endDate} />
        {role === 'BUYER' && children}
      </View>
    );
  }
  // The date is now the last update, where the highlighted row shows the end date.
  return (
    <View style={styles.row}>
      <OrderStepItem {...state} expire={updateAt} paymentMethodType={invoice?.paymentMethodType} />
      {step === 'CHECKING' && !!note && (
        <View style={styles.note}>
          <Text style={styles.noteText}>{note}</Text>
        </View>
      )}
    </View>
  );
}

export const StepConnector = () => <View style={styles.connector} />;

const styles = StyleSheet.create({
  row: { gap: AppSpaces.S12, paddingHorizontal: AppSpaces.S16 },
  highlighted: {
    backgroundColor: AppColors.secondary_yellow,
    borderRadius: AppSpaces.S16,
    paddingVertical: AppSpaces.S16,
  },
  note: { backgroundColor: AppColors.tertiary_grey_3, borderRadius: AppSpaces.S12, padding: AppSpaces.S12 },
  noteText: { fontSize: FSize.S12 },
  // Centred under the rows' 24-point markers.
  connector: {
    backgroundColor: AppColors.primary_yellow,
    height: AppSpaces.S16,
    marginLeft: AppSpaces.S16 + 11,
    marginVertical: AppSpaces.S4,
    width: 2,
  },
});
