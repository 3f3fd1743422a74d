/*
 * Loads an invoice by its id and returns it with the view to show until it is there. The effect
 * starts the request, useFetchApi tracks it, and its status chooses between the loader and an
 * error with a retry. The handler for the payment result comes along, so that screens react to it
 * alike.
 */
import { useEffect } from 'react';

import { Loading } from '@/components/CommonComponents';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useFetchApi } from '@/hooks/requests/useFetchApi';
import type { InvoiceDetail } from '@/models/InvoiceDetail';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import type { PaymentCallback } from '@/models/routes/orders';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';
import { showToastEx } from '@/utils/showToastEx';

import { OrderError } from '../OrderError';
import { OrderPage } from '../OrderPage';

import { RECEIPT_TITLE } from './InvoicePreview';

/** Loads the screen's invoice, or leaves the screen if its route has no id. */
export function useInvoice<Invoice extends InvoiceDetail>(
  service: (id: number) => Promise<ResponseEnvelope<Invoice>>,
  id?: number,
) {
  const leave = useLeave();
  const { excute, result, error, status } = useFetchApi(service);

  // As an effect event it sees the current `leave` and `excute`, while the effect runs again only
  // when the id changes.
  const open = useEffectEvent(() => {
    if (id) {
      excute(id);
    } else {
      showToastEx('Lỗi thông tin biên nhận');
      leave();
    }
  });
  useEffect(() => open(), [id]);

  // Does nothing without an id.
  const reload = () => id && excute(id);
  const invoice = result?.data ?? undefined;
  // A successful answer without data counts as a failure; otherwise the loader would stay for
  // good, with no way to retry.
  const hasFailed = status === 'FAILURE' || (status === 'SUCCESS' && !invoice);
  const pendingView = (
    <OrderPage title={RECEIPT_TITLE} onBack={leave}>
      {hasFailed ? <OrderError error={error} onRetry={reload} /> : <Loading />}
    </OrderPage>
  );

  // A failure that brings an error shows no toast here; only one without an error does.
  const onPaymentResult: PaymentCallback = (success, error) => {
    if (success) {
      leave();
      emitter.emit(AppEvents.PRODUCT_DETAIL_RELOAD);
    } else if (!error) {
      showToastEx('Thanh toán thất bại. Vui lòng thử lại.');
    }
  };

  return { invoice, pendingView, reload, leave, onPaymentResult };
}
