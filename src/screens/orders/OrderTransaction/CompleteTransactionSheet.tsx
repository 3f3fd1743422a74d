/*
 * Asks for a list of conditions to be ticked before a transaction can be completed. The ticks live
 * here, while CheckingSheet calls back to learn which rows are chosen, to toggle them and to see
 * whether confirming is allowed.
 */
import { type Ref, useState } from 'react';

import type { BottomSheetRef } from '@/components/sheets/BottomSheet';

import { CheckingSheet } from './CheckingSheet';

interface CompleteTransactionSheetProps {
  ref: Ref<BottomSheetRef>;
  onConfirmPress: () => void;
}

export function CompleteTransactionSheet({ ref, onConfirmPress }: CompleteTransactionSheetProps) {
  // Pressing a row toggles its id, so pressing 1, 2 and 1 again leaves [2]. An empty list of
  // conditions can be confirmed with no tick, because every() is true for it.
  const [tickedIds, setTickedIds] = useState<number[]>([]);
  return (
    <CheckingSheet
      ref={ref}
      kind="COMPLETE"
      title="Hoàn tất giao dịch"
      prompt="Hãy chắc rằng bạn đã kiểm tra các mục sau:"
      confirmTitle="Xác nhận hoàn tất"
      rowRole="checkbox"
      isChosen={({ id }) => tickedIds.includes(id)}
      canConfirm={conditions => conditions.every(({ id }) => tickedIds.includes(id))}
      onRowPress={({ id }) =>
        setTickedIds(ids => (ids.includes(id) ? ids.filter(other => other !== id) : [...ids, id]))
      }
      onConfirm={onConfirmPress}
    />
  );
}
