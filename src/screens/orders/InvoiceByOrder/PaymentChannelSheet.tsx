/*
 * Lets the buyer pick a payment channel from a list kept in remote configuration. The list starts
 * loading on mount, before the parent opens the sheet through its ref, so it is often there by
 * then. Pressing a row only marks the choice; the button closes the sheet and then hands the
 * choice to onConfirm. A failed load replaces the list with an error that can be retried, and
 * opening the sheet again retries as well.
 */
import { type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { CheckCircle } from '@/components/choices/CheckCircle';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Button, Row, Spinner, Text } from '@/components/DesignKit';
import { BottomSheet, type BottomSheetRef } from '@/components/sheets/BottomSheet';
import { SheetTitleBar } from '@/components/sheets/SheetTitleBar';
import { useSheetHeight } from '@/components/sheets/useSheetHeight';
import { useSheetThen } from '@/components/sheets/useSheetThen';
import { useFetchApi } from '@/hooks/requests/useFetchApi';
import { loadContentBlock } from '@/services/remoteConfig/loadContentBlock';
import { KEY_DATA_PAYMENT_TYPE_TRANSFER } from '@/services/remoteConfig/remoteConfig';
import { unusableAnswer } from '@/services/unusableAnswer';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { SheetError } from '../parts/SheetError';

/**
 * InvoiceByOrder branches on these values, so a new channel needs a branch there too.
 */
export type PaymentChannelType = 'TRANSFER' | 'PAYME';
/**
 * The parent can only open the sheet; closing stays with the sheet itself.
 */
export type PaymentChannelSheetRef = Pick<BottomSheetRef, 'open'>;

interface PaymentChannelOption {
  type: PaymentChannelType;
  title?: string;
  description?: string;
}

interface PaymentChannelSheetProps {
  ref: Ref<PaymentChannelSheetRef>;
  /** Runs after the sheet has closed. */
  onConfirm: (type: PaymentChannelType) => void;
}

const CONTENT_HEIGHT_PX = 290;
const MAX_WINDOW_SHARE = 0.55;
/**
 * Handed to useSheetThen, because onConfirm may navigate and shouldn't do so under an open sheet.
 */
const CONFIRM_DELAY_MS = 400;

/**
 * Remote content may have any shape, so anything but an array counts as no options, and entries
 * that are null or lack a type are dropped: [null, { title: 'A' }, { type: 'PAYME' }] leaves one
 * option.
 */
async function loadChannels(): Promise<PaymentChannelOption[]> {
  const list = await loadContentBlock<object>(KEY_DATA_PAYMENT_TYPE_TRANSFER);
  const options: PaymentChannelOption[] = Array.isArray(list) ? list.filter(option => option?.type) : [];
  // An empty list is treated as a failure. Otherwise the sheet would open blank, with a disabled
  // button and no way to retry.
  if (!options.length) {
    throw unusableAnswer();
  }
  return options;
}

/** Asks how the money is to reach the marketplace. */
export function PaymentChannelSheet({ ref, onConfirm }: PaymentChannelSheetProps) {
  const { sheet, closeThen } = useSheetThen(CONFIRM_DELAY_MS);
  const { excute: load, result: options, error } = useFetchApi(loadChannels);
  // Kept outside the sheet's content, so the choice is still marked when the sheet is closed and
  // opened again. Nothing is chosen at first.
  const [chosen, setChosen] = useState<PaymentChannelType>();
  const { bottom } = useSafeAreaInsets();
  const height = useSheetHeight(CONTENT_HEIGHT_PX, MAX_WINDOW_SHARE);

  // The effect runs again whenever load changes identity, so the hook has to keep it stable. What
  // load returns becomes the effect's result and must be nothing or a cleanup function.
  useEffect(() => load(), [load]);
  // Without a dependency list the handle is rebuilt on every render, so open sees the current
  // error and not the one from mount.
  useImperativeHandle(ref, () => ({
    open() {
      // One failed load must not keep the buyer from paying.
      if (error) {
        load();
      }
      sheet.current?.open();
    },
  }));

  // The button sits outside the part that switches between error, spinner and list, and stays
  // disabled until a row has been chosen.
  return (
    <BottomSheet ref={sheet} height={height} openDuration={250} closeOnDragDown closeOnPressMask>
      <SheetTitleBar title="Chọn phương thức thanh toán" onPress={() => sheet.current?.close()} />
      {error ? (
        <SheetError error={error} onRetry={load} />
      ) : (
        <ScrollView contentContainerStyle={styles.list}>
          {!options && <Spinner />}
          {options?.map((option, index) => (
            <PaymentChannelRow key={index} data={option} isChosen={option.type === chosen} onPress={setChosen} />
          ))}
        </ScrollView>
      )}
      <Button
        title="Xác nhận"
        disabled={!chosen}
        buttonStyle={[styles.button, { marginBottom: bottom + AppSpaces.S16 }]}
        onPress={() => chosen && closeThen(() => onConfirm(chosen))}
      />
    </BottomSheet>
  );
}

interface PaymentChannelRowProps {
  data: PaymentChannelOption;
  isChosen: boolean;
  onPress: (type: PaymentChannelType) => void;
}

/**
 * The double negation of description yields a boolean; a bare string outside a Text is something
 * React Native doesn't accept.
 */
function PaymentChannelRow({ data: { type, title, description }, isChosen, onPress }: PaymentChannelRowProps) {
  return (
    <TouchableDebounce
      accessibilityRole="radio"
      aria-checked={isChosen}
      style={[styles.row, isChosen && styles.chosenRow]}
      onPress={() => onPress(type)}
    >
      <Row>
        <Text style={styles.title}>{title}</Text>
        <CheckCircle isChecked={isChosen} />
      </Row>
      {!!description && <Text style={styles.description}>{description}</Text>}
    </TouchableDebounce>
  );
}

/**
 * The chosen row changes only the border's colour, not its width, so choosing doesn't shift the
 * layout.
 */
const styles = StyleSheet.create({
  list: { gap: AppSpaces.S16, paddingHorizontal: AppSpaces.S16, paddingVertical: AppSpaces.S8 },
  row: {
    borderColor: AppTheme.colors.tertiary_light,
    borderRadius: AppSpaces.S12,
    borderWidth: 1,
    gap: AppSpaces.S4,
    padding: AppSpaces.S16,
  },
  chosenRow: { borderColor: AppTheme.colors.secondary },
  title: { flex: 1, fontWeight: '700' },
  description: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
  button: { marginHorizontal: AppSpaces.S16, marginTop: AppSpaces.S8 },
});
