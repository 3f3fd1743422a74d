/*
 * Shows a list of conditions in a bottom sheet, to be ticked before an order step is confirmed.
 * The sheet owns the loading, the height and the closing; which conditions are chosen, and whether
 * they suffice, is decided by the parent through isChosen and canConfirm. A row press goes
 * straight to the parent, whose new render updates the marks and the button. Confirming closes the
 * sheet first and runs onConfirm afterwards.
 */
import { type Ref, useEffect, useImperativeHandle } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { iconsPNG } from '@/assets/iconsPNG';
import { Loading, TouchableDebounce } from '@/components/CommonComponents';
import { Button, Icon, Text } from '@/components/DesignKit';
import { BottomSheet, type BottomSheetRef } from '@/components/sheets/BottomSheet';
import { SheetTitleBar } from '@/components/sheets/SheetTitleBar';
import { useSheetHeight } from '@/components/sheets/useSheetHeight';
import { useSheetThen } from '@/components/sheets/useSheetThen';
import { useFetchApi } from '@/hooks/requests/useFetchApi';
import type { CheckingCondition } from '@/models/OrderInfo';
import { type CheckingKind, getCheckingConditionsService } from '@/services/orders/orderServices';
import { AppColors } from '@/theme/colors';
import { S_WIDTH_64 } from '@/theme/scaling';
import { AppSpaces } from '@/theme/sizes';

import { SheetError } from '../parts/SheetError';

const SHEET_ANIMATION_MS = 250;
/**
 * Longer than the 250 ms closing animation, so the confirmation doesn't cut into it.
 */
const CONFIRM_DELAY_MS = 300;
/**
 * Used both for the prompt's minimum height and in the sheet's height, which keeps the two in
 * step.
 */
const PROMPT_HEIGHT_PX = 30;
/** The room for the spinner or the error, in rows. */
const PLACEHOLDER_ROWS = 2;

/**
 * An answer without an array gives an empty list, not an error; a rejected request is what leads
 * to the error view. Null entries are removed because the rows read id and title without checking.
 */
async function loadConditions(kind: CheckingKind): Promise<CheckingCondition[]> {
  const { data } = await getCheckingConditionsService(kind);
  return Array.isArray(data) ? data.filter(Boolean) : [];
}

interface CheckingSheetProps {
  ref: Ref<BottomSheetRef>;
  kind: CheckingKind;
  title: string;
  prompt: string;
  confirmTitle: string;
  /**
   * Sets the look of the mark and the role that is announced. Whether choosing one row clears
   * another is up to the parent's onRowPress.
   */
  rowRole: 'checkbox' | 'radio';
  isChosen: (condition: CheckingCondition) => boolean;
  /** Not asked before the list has loaded. */
  canConfirm: (conditions: CheckingCondition[]) => boolean;
  onRowPress: (condition: CheckingCondition) => void;
  onConfirm: () => void;
}

/** The frame of the completion and refund sheets. It loads its list on mount, and again on opening after a failure. */
export function CheckingSheet({ ref, kind, rowRole, isChosen, canConfirm, ...props }: CheckingSheetProps) {
  const { sheet, closeThen } = useSheetThen(CONFIRM_DELAY_MS);
  const { bottom } = useSafeAreaInsets();
  const { result: conditions, error, excute: load } = useFetchApi(loadConditions);
  // A change of kind loads the other list. The effect also depends on load keeping its identity
  // between renders.
  useEffect(() => load(kind), [load, kind]);

  // Rebuilt on every render, so that open sees the latest error and kind.
  useImperativeHandle(ref, () => ({
    open() {
      // A list that loaded well is not fetched again on opening.
      if (error) {
        load(kind);
      }
      sheet.current?.open();
    },
    // Passes the callback through, so a parent can act once the sheet has closed.
    close: onClosed => sheet.current?.close(onClosed),
  }));

  // Only a missing list falls back to the placeholder; a loaded but empty one counts as 0 rows.
  const rowCount = conditions?.length ?? PLACEHOLDER_ROWS;
  // One row's height is added to those of the conditions: three conditions give 30 + 4 ×
  // S_WIDTH_64 + S16. The last argument limits the sheet's share of the window, and the conditions
  // scroll when they need more.
  const height = useSheetHeight(PROMPT_HEIGHT_PX + (rowCount + 1) * S_WIDTH_64 + AppSpaces.S16, 0.9);

  // A loaded list is shown ahead of an error, and the spinner only when there is neither. The
  // button needs the list as well, so canConfirm never gets undefined, though it may get an empty
  // array.
  return (
    <BottomSheet
      ref={sheet}
      closeOnDragDown
      closeDuration={SHEET_ANIMATION_MS}
      height={height}
      openDuration={SHEET_ANIMATION_MS}
    >
      <SheetTitleBar title={props.title} onPress={() => sheet.current?.close()} />
      <View style={[styles.content, { paddingBottom: bottom + AppSpaces.S16 }]}>
        <Text style={styles.prompt}>{props.prompt}</Text>
        {conditions ? (
          <ScrollView alwaysBounceVertical={false}>
            {conditions.map(condition => (
              <ConditionRow
                key={String(condition.id)}
                title={condition.title}
                role={rowRole}
                isChosen={isChosen(condition)}
                onPress={() => props.onRowPress(condition)}
              />
            ))}
          </ScrollView>
        ) : error ? (
          <SheetError error={error} onRetry={() => load(kind)} />
        ) : (
          <Loading />
        )}
        <Button
          title={props.confirmTitle}
          disabled={!conditions || !canConfirm(conditions)}
          onPress={() => closeThen(props.onConfirm)}
        />
      </View>
    </BottomSheet>
  );
}

interface ConditionRowProps {
  title?: string;
  role: CheckingSheetProps['rowRole'];
  isChosen: boolean;
  onPress: () => void;
}

/**
 * Debouncing is turned off because several rows may be ticked in quick succession, and each of
 * those presses has to count.
 */
function ConditionRow({ title, role, isChosen, onPress }: ConditionRowProps) {
  // The two marks come from different sources, a bundled picture for a radio and a named icon for
  // a checkbox; Icon is given either.
  const tick = role === 'radio' ? iconsPNG.ico_24_actions_checkmark_circle : 'checkmark_square';
  return (
    <TouchableDebounce noDebounce accessibilityRole={role} aria-checked={isChosen} style={styles.row} onPress={onPress}>
      {isChosen ? (
        <Icon icon={tick} color={AppColors.primary_green} />
      ) : (
        <View style={[styles.emptyMark, role === 'radio' && styles.round]} />
      )}
      <Text style={[styles.rowText, !isChosen && styles.grey]}>{title}</Text>
    </TouchableDebounce>
  );
}

/**
 * A row's minimum height is the same S_WIDTH_64 that the sheet's height is computed from, so
 * change both together. The radius of round is half the empty mark's side, which turns the square
 * into a circle.
 */
const styles = StyleSheet.create({
  content: { flex: 1, paddingHorizontal: AppSpaces.S16 },
  prompt: { fontWeight: '600', minHeight: PROMPT_HEIGHT_PX },
  row: {
    alignItems: 'center',
    borderBottomColor: AppColors.tertiary_grey_3,
    borderBottomWidth: 1,
    flexDirection: 'row',
    gap: AppSpaces.S12,
    minHeight: S_WIDTH_64,
  },
  emptyMark: {
    borderColor: AppColors.tertiary_grey_2,
    borderRadius: AppSpaces.S4,
    borderWidth: 2,
    height: AppSpaces.S20,
    margin: AppSpaces.S2,
    width: AppSpaces.S20,
  },
  round: { borderRadius: AppSpaces.S10 },
  rowText: { flex: 1 },
  grey: { color: AppColors.tertiary_grey },
});
