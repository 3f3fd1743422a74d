/*
 * Holds the state of a two-step checkout: an editable receipt form, then a preview from which the
 * buyer pays. Edits go into `buyer`, while `invoice` keeps the values last known to be stored, and
 * comparing the two decides whether continuing needs a request. A successful request merges its
 * result into the invoice and opens the preview; a failed one marks the invoice as stale, so that
 * the next attempt sends again. The initial props only seed this state, so passing a different
 * invoice, buyer or method later does not replace it.
 */
import { useState } from 'react';
import { useDispatch } from 'react-redux';

import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { useBackButton } from '@/hooks/navigation/useBackButton';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useFormRequest } from '@/hooks/requests/useFormRequest';
import type { InvoiceDetail, InvoicePaymentMethod } from '@/models/InvoiceDetail';
import type { PaymentMethodType } from '@/models/OrderStep';
import type { ReceiptRequest } from '@/services/bidding/biddingApis';
import { FillInvoiceAction } from '@/state/InvoiceReducer/actions';
import { AppEvents } from '@/utils/AppEvents';
import { convertVNPhoneNumber } from '@/utils/functional/phoneNumbers';
import { showToastEx } from '@/utils/showToastEx';

import { BuyerReceiptForm } from './BuyerReceiptForm';
import { InvoicePreview } from './InvoicePreview';
import { type ReceiptBuyerInfo, receiptRecordsOf } from './receiptRecords';

/**
 * The form knows nothing of the product id, so whoever implements `saveReceipt` has to supply it.
 */
export type ReceiptFields = Omit<ReceiptRequest, 'productId'>;

interface InvoiceCheckoutProps {
  initialInvoice: InvoiceDetail;
  initialBuyer: ReceiptBuyerInfo;
  initialMethod?: InvoicePaymentMethod;
  /** Stores the receipt and resolves with the invoice's changed fields, if it knows any. */
  saveReceipt: (fields: ReceiptFields) => Promise<InvoiceDetail | undefined>;
  /** The purchase may no longer be open. */
  onSaveFailure: () => void;
  onPay: (type: PaymentMethodType) => void;
}

/** Takes a buyer from the receipt form to its confirmation. */
export function InvoiceCheckout({
  initialInvoice,
  initialBuyer,
  initialMethod,
  saveReceipt,
  onSaveFailure,
  onPay,
}: InvoiceCheckoutProps) {
  const dispatch = useDispatch();
  const leave = useLeave();
  const [invoice, setInvoice] = useState(initialInvoice);
  const [buyer, setBuyer] = useState(initialBuyer);
  const [method, setMethod] = useState(initialMethod);
  // A person who signed up with Google, Facebook or Apple may have no number.
  const [hasNoPhone] = useState(!initialBuyer.phoneNumber);
  const [mode, setMode] = useState<'EDITTING' | 'PREVIEW'>('EDITTING');
  // What failed, or was sent before the form opened, may be stored by now, so even the old values must then be sent.
  const [isInvoiceStale, setInvoiceStale] = useState(false);

  // Merges into the latest state rather than the rendered one, so edits that arrive before the
  // next render don't undo each other.
  const edit = (change: ReceiptBuyerInfo) => setBuyer(current => ({ ...current, ...change }));
  // Used by both the page header and `useBackButton`, so the two act alike: the preview returns to
  // the form with its edits kept, and the form leaves the screen.
  const back = () => (mode === 'PREVIEW' ? setMode('EDITTING') : leave());
  useBackButton(back);
  useAppEvent(AppEvents.VERIFY_PHONE_SUCCESS, phoneNumber => edit({ phoneNumber }));

  const { send, sending } = useFormRequest(saveReceipt, {
    name: 'Lưu biên nhận',
    id: initialInvoice.id ?? initialInvoice.productId,
    // Puts the name and address it is given back into the form; the phone stays as it is. Marking
    // the invoice stale makes `proceed` send them even if they equal the invoice's values.
    showUnsent({ buyerName, buyerAddress }) {
      edit({ fullname: buyerName, address: buyerAddress });
      setInvoiceStale(true);
    },
    replaces: () => [initialBuyer.fullname ?? '', initialBuyer.address ?? ''],
    onSuccess(changes, fields) {
      // Later spreads win: the sent fields replace the old ones, and whatever `saveReceipt`
      // returned replaces both. If it returned undefined, that spread adds nothing.
      setInvoice(current => ({ ...current, ...fields, ...changes }));
      // Another address may have other fees.
      setMethod(current => changes?.paymentMethods?.find(each => each?.type === current?.type) ?? current);
      setInvoiceStale(false);
      setMode('PREVIEW');
      // Runs only after a successful save, so text that is still being edited is not put into the
      // Redux store from here.
      dispatch(FillInvoiceAction({ invoiceAddress: fields.buyerAddress, invoiceName: fields.buyerName }));
    },
    onFailure() {
      setInvoiceStale(true);
      onSaveFailure();
    },
    showFailure: ({ message }) => showToastEx(message || 'Có lỗi xảy ra, vui lòng thử lại.'),
  });

  function proceed() {
    const { fullname, address, phoneNumber } = buyer;
    // All three values must match, so returning from the preview and continuing without an edit
    // skips the request, while a change to the address alone sends all the fields again.
    const isStored =
      fullname === invoice.buyerName && address === invoice.buyerAddress && phoneNumber === invoice.buyerPhone;
    if (isStored && !isInvoiceStale) {
      setMode('PREVIEW');
    } else {
      send({
        buyerName: fullname ?? '',
        buyerAddress: address ?? '',
        buyerPhone: convertVNPhoneNumber(phoneNumber ?? ''),
      });
    }
  }

  // `buyer` comes after the invoice's records and so overrides any buyer among them, which makes
  // both steps show the current edits.
  const shown = { ...receiptRecordsOf(invoice), buyer, methodSelected: method, onBack: back };
  return mode === 'PREVIEW' ? (
    <InvoicePreview {...shown} onPayPress={() => method?.type && onPay(method.type)} />
  ) : (
    <BuyerReceiptForm
      {...shown}
      price={invoice.price}
      paymentMethods={invoice.paymentMethods}
      loading={sending}
      onNameChange={fullname => edit({ fullname })}
      onAddressChange={address => edit({ address })}
      onPhoneChange={hasNoPhone ? phoneNumber => edit({ phoneNumber }) : undefined}
      onPaymentMethodChange={setMethod}
      onContinuePress={proceed}
    />
  );
}
