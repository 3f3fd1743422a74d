import { createReducer } from '@reduxjs/toolkit';
import { useReducer, useState } from 'react';

import { useCurrentLocale } from '@/hooks/locale/useCurrentLocale';
import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import type { RequestStatus } from '@/models/RequestStatus';
import { getSellersNearMeService } from '@/services/product/productServices';
import type { NearbySeller } from '@/services/product/productTypes';
import { requestActions, trackRequest } from '@/state/requestActions';
import { AppEvents } from '@/utils/AppEvents';
import { newestOnly } from '@/utils/newestOnly';

interface SellersState {
  sellers: NearbySeller[];
  listStatus?: RequestStatus;
}

const LIST_REQUEST = '@@SellersNearMe/LIST_REQUEST';
const [ListRequestAction, ListSuccessAction, ListFailureAction] = requestActions<void, NearbySeller[]>(LIST_REQUEST);

const initState: SellersState = { sellers: [] };

const reducer = createReducer(initState, builder => {
  builder.addCase(ListSuccessAction, (state, { payload }) => {
    state.sellers = payload;
  });
  trackRequest(builder, LIST_REQUEST, 'listStatus');
});

/** The sellers around the user. They load with each refresh of the list under them, the one at its start included. */
export function useSellersNearMe() {
  const locale = useCurrentLocale();
  const [state, dispatch] = useReducer(reducer, initState);
  const [getSellers] = useState(() => newestOnly(getSellersNearMeService));

  const load = () => {
    dispatch(ListRequestAction());
    getSellers({ lat: locale?.lat ?? 0, lng: locale?.lng ?? 0 }).then(
      answer => dispatch(ListSuccessAction(answer?.dataArray ?? [])),
      error => dispatch(ListFailureAction(error)),
    );
  };
  useAppEvent(AppEvents.FOLLOWING_PAGE_ON_PRODUCT_REFRESH, load);

  return { ...state, load };
}
