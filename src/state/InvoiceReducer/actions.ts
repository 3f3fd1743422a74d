import { createAction } from '@reduxjs/toolkit';

import { actionTypes } from '@/utils/actionTypes';

const InvoiceActionTypes = actionTypes('@@invoice/', ['FILL_INVOICE', 'RESET_INVOICE']);

export interface InvoiceRecipient {
  invoiceAddress: string;
  invoiceName: string;
}

export const FillInvoiceAction = createAction<InvoiceRecipient>(InvoiceActionTypes.FILL_INVOICE);
export const ResetInvoiceAction = createAction(InvoiceActionTypes.RESET_INVOICE);
