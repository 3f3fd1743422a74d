import { createReducer } from '@reduxjs/toolkit';

import { FillInvoiceAction, type InvoiceRecipient, ResetInvoiceAction } from './actions';

const initState: InvoiceRecipient = { invoiceAddress: '', invoiceName: '' };

/** The last invoice's recipient, used to prefill the next one. */
export const InvoiceReducer = createReducer(initState, builder =>
  builder.addCase(FillInvoiceAction, (_, { payload }) => payload).addCase(ResetInvoiceAction, () => initState),
);
