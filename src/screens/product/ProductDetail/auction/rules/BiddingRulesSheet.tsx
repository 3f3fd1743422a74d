/*
 * Shows the auction rules in a bottom sheet and asks for consent before the viewer may go on. The
 * button is disabled until the box is ticked, and then hands onPressConfirm to closeThen, as the
 * links do with their own callbacks. The title bar's button closes without passing on a callback.
 */
import { useState } from 'react';

import { BottomSheet } from '@/components/sheets/BottomSheet';
import { SheetTitleBar } from '@/components/sheets/SheetTitleBar';

import { RulesConsent } from './RulesConsent';
import { RulesPage } from './RulesPage';
import { type RulesSheetProps, useRulesSheet } from './useRulesSheet';

export function BiddingRulesSheet({ ref, onPressConfirm, onRulePress, onSafetyPress }: RulesSheetProps) {
  const { sheetProps, close, closeThen } = useRulesSheet(ref);
  // Kept while this component is mounted, so closing and reopening the sheet leaves the tick in
  // place.
  const [checked, setChecked] = useState(false);
  return (
    <BottomSheet {...sheetProps}>
      <SheetTitleBar title="Luật đấu giá" onPress={close} />
      <RulesPage buttonTitle="Tham gia đấu giá" disabled={!checked} onPress={() => closeThen(onPressConfirm)}>
        <RulesConsent
          checked={checked}
          guarantee="Mặt hàng này đã được Morvani chứng thực, kiểm duyệt và chỉ chấp nhận thanh toán qua Morvani."
          onRulePress={() => closeThen(onRulePress)}
          onSafetyPress={() => closeThen(onSafetyPress)}
          onToggle={() => setChecked(!checked)}
        />
      </RulesPage>
    </BottomSheet>
  );
}
