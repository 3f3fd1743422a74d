import type { ActionReducerMapBuilder, PayloadActionCreator } from '@reduxjs/toolkit';
import type { UnknownAction } from 'redux';
import { call, put } from 'typed-redux-saga';

import { ApiError } from '@/models/ApiError';
import type { Pageable, ResponseEnvelope } from '@/models/ResponseEnvelope';

import type { Paging } from './pagedListOptions';

export interface LoadedPage<Row> {
  datas: Row[];
  /** The requested page, with the response's `last`. */
  pageable: Pageable;
}

interface PageActions<Row> {
  firstLoad: PayloadActionCreator;
  request: PayloadActionCreator<number>;
  success: PayloadActionCreator<LoadedPage<Row>>;
  failure: PayloadActionCreator<unknown>;
}

type PageFields<State> = Record<'list' | 'pageable' | 'status' | 'firstLoading' | 'error', keyof State> & {
  refreshing?: keyof State;
  /** The status of another list that keeps its failure in the same `error`. */
  otherStatus?: keyof State;
};

/** Keeps a list that is requested by offset in a slice whose fields have names of their own. */
export function trackPages<State, Row>(
  builder: Pick<ActionReducerMapBuilder<State>, 'addCase'>,
  { firstLoad, request, success, failure }: PageActions<Row>,
  fields: PageFields<State>,
): void {
  const set = (draft: unknown, values: Partial<Record<keyof PageFields<State>, unknown>>) =>
    Object.entries(values).forEach(([name, value]) => {
      const field = fields[name as keyof PageFields<State>];
      if (field) {
        (draft as Record<keyof State, unknown>)[field] = value;
      }
    });
  const settled = { firstLoading: false, refreshing: false };

  builder.addCase(firstLoad, draft => set(draft, { firstLoading: true, error: undefined }));
  builder.addCase(request, draft => set(draft, { status: 'REQUEST', refreshing: true, error: undefined }));
  builder.addCase(success, (draft, { payload: { datas, pageable } }) => {
    const values = draft as Record<keyof State, unknown>;
    const held = values[fields.list] as Row[];
    const list = pageable.offset === 0 ? datas : [...held, ...datas];
    // An empty page is the last one, whatever the backend says. Otherwise a short list would ask for more forever.
    const last = pageable.last || !datas.length;
    const hasOtherFailed = fields.otherStatus && values[fields.otherStatus] === 'FAILURE';
    set(draft, {
      ...settled,
      list,
      pageable: { ...pageable, offset: list.length, last },
      status: 'SUCCESS',
      ...(!hasOtherFailed && { error: undefined }),
    });
  });
  builder.addCase(failure, (draft, { payload }) => set(draft, { ...settled, status: 'FAILURE', error: payload }));
}

/** The handler of such a list's requests. */
export const loadPage = <Row>(
  service: (paging: Paging) => Promise<ResponseEnvelope<unknown, Row>>,
  limit: number,
  {
    success,
    failure,
  }: {
    success: (page: LoadedPage<Row>) => UnknownAction;
    failure: (error: unknown) => UnknownAction;
  },
) =>
  function* ({ payload: offset }: { payload: number }) {
    try {
      const { dataArray = [], pageable } = yield* call(service, { limit, offset });
      if (!pageable) {
        throw new ApiError(1000, 'Có lỗi xảy ra', 'UNKNOWN');
      }
      yield* put(success({ datas: dataArray ?? [], pageable: { limit, offset, last: pageable.last } }));
    } catch (error) {
      yield* put(failure(error));
    }
  };
