/*
 * Lets one reason for a refund be chosen and passes its title to the parent. The choice is kept
 * here, and CheckingSheet asks for it when it draws the rows and the confirm button.
 */
import { type Ref, useState } from 'react';

import type { BottomSheetRef } from '@/components/sheets/BottomSheet';
import type { CheckingCondition } from '@/models/OrderInfo';

import { CheckingSheet } from './CheckingSheet';

interface RequestRefundSheetProps {
  ref: Ref<BottomSheetRef>;
  onRequestPress: (reason: string) => void;
}

export function RequestRefundSheet({ ref, onRequestPress }: RequestRefundSheetProps) {
  // Undefined until a row is pressed, which keeps confirming disabled. A later press replaces the
  // choice, as for radio buttons.
  const [reason, setReason] = useState<CheckingCondition>();
  return (
    <CheckingSheet
      ref={ref}
      kind="REFUND"
      title="Hoàn tiền"
      prompt="Hãy cho biết lý do bạn muốn hoàn tiền"
      confirmTitle="Xác nhận hoàn tiền"
      rowRole="radio"
      isChosen={condition => condition === reason}
      canConfirm={() => !!reason}
      onRowPress={setReason}
      onConfirm={() => onRequestPress(reason?.title ?? '')}
    />
  );
}
