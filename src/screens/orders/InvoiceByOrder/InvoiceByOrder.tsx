/*
 * Shows the receipt of one order, and lets its buyer correct and pay it while the order is open.
 * The invoice comes from useInvoice until a payment check finds the order settled; that newer copy
 * then takes its place. Saved receipts come back through the DRAFT_SENT event and overlay the
 * buyer's details. Paying takes two steps: the checkout gives the method, then the channel sheet
 * decides which payment screen opens.
 */
import { useRef, useState } from 'react';
import { useSelector } from 'react-redux';

import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { useParams } from '@/hooks/navigation/useParams';
import type { InvoiceDetail } from '@/models/InvoiceDetail';
import type { PaymentMethodType } from '@/models/OrderStep';
import { updatePaymentInvoiceService } from '@/services/invoice/invoiceServices';
import type { RootState } from '@/state/store';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';
import { NavigationServices } from '@/utils/NavigationServices';

import { InvoiceCheckout, type ReceiptFields } from '../parts/invoice/InvoiceCheckout';
import { InvoicePreview } from '../parts/invoice/InvoicePreview';
import { loadOrderInvoice, type OrderInvoiceDetail, orderStateOf } from '../parts/invoice/purchaseState';
import { receiptRecordsOf } from '../parts/invoice/receiptRecords';
import { useInvoice } from '../parts/invoice/useInvoice';
import { usePaymentCheck } from '../parts/invoice/usePaymentCheck';

import { PaymentChannelSheet, type PaymentChannelSheetRef, type PaymentChannelType } from './PaymentChannelSheet';

/**
 * Every state but 'OPEN' counts as settled, so a state added to orderStateOf makes the receipt
 * read-only unless it is handled here.
 */
const isSettled = (invoice: OrderInvoiceDetail) => orderStateOf(invoice) !== 'OPEN';

function noticeOf({ failedResult }: OrderInvoiceDetail): string | undefined {
  if (failedResult === 'REFUND') {
    return 'Đơn hàng này đã được hoàn tiền.';
  }
  // A falsy failedResult is returned as it is, so an order that didn't fail gets no notice. Any
  // value other than 'REFUND' reads as cancelled.
  return failedResult && 'Đơn hàng này đã bị huỷ.';
}

/** An order's receipt. Its buyer can correct and pay it. */
export function InvoiceByOrder() {
  const { orderId, editable } = useParams<'InvoiceByOrder'>();
  const { invoice: loadedInvoice, pendingView, leave, onPaymentResult } = useInvoice(loadOrderInvoice, orderId);
  const userId = useSelector((state: RootState) => state.MyProfile.userProfile.id);
  const channelSheet = useRef<PaymentChannelSheetRef>(null);
  // Bridges the time between the checkout's onPay and the sheet's onConfirm. Nothing on screen
  // depends on it, so a ref will do.
  const confirmedMethod = useRef<PaymentMethodType>(undefined);

  // A receipt may have been on its way when the screen opened, and be newer than the invoice.
  const form = `invoice/${orderId}`;
  const [saved, setSaved] = useState<InvoiceDetail>();
  // The event is shared by other forms, hence the comparison: for order 12 only 'invoice/12' is
  // taken. It also brings back what this screen saved itself.
  useAppEvent(AppEvents.DRAFT_SENT, sent => sent.form === form && setSaved(sent.draft as InvoiceDetail));

  const [settledInvoice, setSettledInvoice] = useState<OrderInvoiceDetail>();
  // Once set, the settled copy wins over anything useInvoice loads later.
  const invoice = settledInvoice ?? loadedInvoice;
  const check = usePaymentCheck(
    () => loadOrderInvoice(orderId),
    ({ data }) => {
      // An order that is still open changes nothing, so the buyer keeps the form and what was
      // typed.
      if (data && isSettled(data)) {
        setSettledInvoice(data);
        // Announced only on the step from open to settled; a further check of a settled order
        // stays quiet.
        if (invoice && !isSettled(invoice)) {
          emitter.emit(AppEvents.PRODUCT_DETAIL_RELOAD);
        }
      }
    },
  );

  if (!invoice) {
    return pendingView;
  }

  // The ids are compared as numbers below, so '12' matches 12. An undefined id becomes NaN, which
  // equals nothing, and the receipt stays view-only.
  const { id: invoiceId, productId, buyerId, payByMethod, paymentMethods } = invoice;
  const records = receiptRecordsOf(invoice);
  // An outdated button may still ask to pay an order that is paid or cancelled.
  if (!editable || Number(buyerId) !== Number(userId) || isSettled(invoice)) {
    const method = payByMethod ?? paymentMethods?.[0] ?? undefined;
    return <InvoicePreview {...records} viewOnly notice={noticeOf(invoice)} methodSelected={method} onBack={leave} />;
  }

  async function saveReceipt(fields: ReceiptFields) {
    const { data } = await updatePaymentInvoiceService({ ...fields, invoiceId, productId });
    // Reached only when the update succeeded. The backend's values are spread last and win over
    // the typed ones.
    emitter.emit(AppEvents.DRAFT_SENT, { form, draft: { ...fields, ...data }, result: data });
    return data;
  }

  // Does nothing unless onPay has stored a method first.
  function pay(channel: PaymentChannelType) {
    const method = confirmedMethod.current;
    if (method && channel === 'PAYME') {
      NavigationServices.navigate('PayAProductByOrder', { paymentMethod: method, orderId, callback: onPaymentResult });
    } else if (method && channel === 'TRANSFER') {
      // The transfer screen takes the picture under another name, so it is renamed on the way.
      const { thumbnail: thumbImage, ...product } = records.product;
      NavigationServices.navigate('PaymentTransfer', {
        receiptInfo: { ...product, thumbImage },
        orderId,
        paymentMethodType: method,
        onPressClose: () => NavigationServices.goBack(),
      });
    }
  }

  return (
    <>
      <InvoiceCheckout
        initialInvoice={invoice}
        initialBuyer={receiptRecordsOf({ ...invoice, ...saved }).buyer}
        initialMethod={payByMethod ?? undefined}
        saveReceipt={saveReceipt}
        onSaveFailure={check}
        onPay={method => {
          // The method has to be stored before the sheet opens, because pay reads it on
          // confirmation.
          confirmedMethod.current = method;
          channelSheet.current?.open();
        }}
      />
      <PaymentChannelSheet ref={channelSheet} onConfirm={pay} />
    </>
  );
}
