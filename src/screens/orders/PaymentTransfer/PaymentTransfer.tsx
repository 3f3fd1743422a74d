/*
 * Shows the account, the sum and the transfer text for paying an order by bank transfer. The
 * account comes from a remote content block, the sum and the reference from the order service; the
 * two load independently, and the transfer text needs both. An error in either replaces the
 * details with an error view. While the page is open, news about orders makes it ask again, and a
 * refusal then closes it.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { Button, SeparatorLine } from '@/components/DesignKit';
import { ReceiptProductBlock } from '@/components/order/receiptParts';
import { useLeave, useRemoveScreen } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import { useOrderNews } from '@/hooks/orders/useOrderNews';
import { useFetchApi } from '@/hooks/requests/useFetchApi';
import { type ApiError, isRejected, isSessionExpired } from '@/models/ApiError';
import type { PaymentMethodType } from '@/models/OrderStep';
import { getPaymentTransferService } from '@/services/orders/orderServices';
import { loadContentBlock } from '@/services/remoteConfig/loadContentBlock';
import { KEY_DATA_INFO_PAYMENT_MORVANI } from '@/services/remoteConfig/remoteConfig';
import { unusableAnswer } from '@/services/unusableAnswer';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { showToastEx } from '@/utils/showToastEx';

import { OrderError } from '../parts/OrderError';
import { OrderNotice } from '../parts/OrderNotice';
import { OrderPage } from '../parts/OrderPage';

import { TransferContentBox, TransferInfoRow } from './transferRows';

/**
 * Parsed from the remote block. Only `id` and `syntax` are checked after loading, so `name` and
 * `bank` may be absent and then leave their rows blank.
 */
interface BankTransferInfo {
  note?: string;
  name: string;
  /** The account number. */
  id: string;
  bank: string;
  /** The transfer text, with "[id]" where the reference goes. */
  syntax: string;
}

async function loadAccount() {
  const account = await loadContentBlock<BankTransferInfo>(KEY_DATA_INFO_PAYMENT_MORVANI);
  // Money sent without the transfer text can't be matched to its order.
  if (!account.id || !account.syntax) {
    throw unusableAnswer();
  }
  return account;
}

/**
 * An answer without a reference or a sum counts as a failure, and so does a sum of 0, so the page
 * never presents half an instruction as complete.
 */
async function loadTransfer(orderId: number, paymentMethodType?: PaymentMethodType) {
  const { data } = await getPaymentTransferService({ orderId, paymentMethodType: paymentMethodType ?? '' });
  if (!data?.id || !data.paidAmount) {
    throw unusableAnswer();
  }
  return data;
}

/** Tells the buyer what to transfer, and where, in a banking app. */
export function PaymentTransfer() {
  const { orderId, paymentMethodType, receiptInfo, onCallBack, onPressClose } = useParams<'PaymentTransfer'>();
  const leave = useLeave();
  const removeScreen = useRemoveScreen();
  const { result: account, error: accountError, excute: requestAccount } = useFetchApi(loadAccount);
  const { result: transfer, error: transferError, excute: requestTransfer } = useFetchApi(loadTransfer);

  useEffect(requestAccount, [requestAccount]);
  useEffect(() => {
    // Without an order there is nothing to ask for; the sum and the transfer text then stay blank.
    if (orderId) {
      requestTransfer(orderId, paymentMethodType);
    }
  }, [requestTransfer, orderId, paymentMethodType]);

  // Once the money has arrived, the refusal says so, and the screen below shows the paid order.
  useOrderNews(() => {
    // Calls the loader directly, not `requestTransfer`, so that a failed check doesn't replace the
    // details on screen with an error. A successful answer is ignored.
    loadTransfer(orderId, paymentMethodType).catch((error: ApiError) => {
      // An expired session is also a refusal, but it says nothing about the order.
      if (isRejected(error) && !isSessionExpired(error)) {
        removeScreen();
        showToastEx(error.message);
      }
    });
  });

  // Repeats only what has failed and keeps the loaded half. If both failed, both are requested.
  const retry = () => {
    if (accountError) {
      requestAccount();
    }
    if (transferError) {
      requestTransfer(orderId, paymentMethodType);
    }
  };
  const goBack = () => {
    leave();
    onCallBack?.();
  };

  // One error is shown at a time, the transfer's first, although `retry` looks at both.
  const error = transferError ?? accountError;
  // A replacement string would treat "$" in the reference as a pattern.
  const transferText = transfer && account?.syntax?.replace('[id]', () => String(transfer.id));

  // The rows are drawn before the answers arrive, with blank values. The syntax "MV [id] [id]"
  // with the reference "A$&7" gives "MV A$&7 [id]", because a string pattern replaces just the
  // first match.
  return (
    <OrderPage title="Chuyển khoản ngân hàng" onBack={goBack}>
      {error ? (
        <OrderError error={error} onRetry={retry} />
      ) : (
        <ScrollView contentContainerStyle={styles.body}>
          {!!account?.note && <OrderNotice text={account.note} />}
          <TransferInfoRow isMoney title="Tổng tiền phải trả" value={transfer?.paidAmount} />
          <SeparatorLine />
          <TransferInfoRow title="Chủ tài khoản" value={account?.name} />
          <TransferInfoRow canCopy title="Số tài khoản" value={account?.id} />
          <TransferInfoRow title="Ngân hàng" value={account?.bank} />
          <TransferContentBox canCopy title="Nội dung chuyển khoản" value={transferText} />
          <SeparatorLine />
          {!!receiptInfo && <ReceiptProductBlock {...receiptInfo} thumbnail={receiptInfo.thumbImage} height={89.6} />}
        </ScrollView>
      )}
      <Button
        title="Đóng"
        height={40}
        buttonColor={AppTheme.colors.secondary}
        buttonStyle={styles.close}
        titleStyle={styles.closeTitle}
        onPress={() => onPressClose?.()}
      />
    </OrderPage>
  );
}

const styles = StyleSheet.create({
  body: { gap: AppSpaces.S12, padding: AppSpaces.S16 },
  close: { marginBottom: AppSpaces.S16, marginHorizontal: AppSpaces.S16, marginTop: AppSpaces.S8 },
  closeTitle: { color: AppColors.white },
});
