import { createReducer } from '@reduxjs/toolkit';

import { GetProductNumberSuccessAction, type ProductNumbers } from './actions';

const initState: { myProductNumber: ProductNumbers } = { myProductNumber: {} };

export const MyProductSellingList = createReducer(initState, builder =>
  builder.addCase(GetProductNumberSuccessAction, (_, { payload }) => ({ myProductNumber: payload ?? {} })),
);
