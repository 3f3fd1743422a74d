import { createReducer } from '@reduxjs/toolkit';

import { LoginSuccessAction } from '../Login/actions';

import { FillInvoiceAction, type InvoiceRecipient, ResetInvoiceAction } from './actions';

const initState: InvoiceRecipient = { invoiceAddress: '', invoiceName: '' };

/** The last invoice's recipient, used to prefill the next one. */
export const InvoiceReducer = createReducer(initState, builder =>
  builder
    .addCase(FillInvoiceAction, (_, { payload }) => payload)
    .addCase(ResetInvoiceAction, () => initState)
    // A guest who signs in becomes another user without a sign-out.
    .addCase(LoginSuccessAction, () => initState),
);
