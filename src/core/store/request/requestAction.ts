import type { Observable } from 'rxjs';
import type { Thunk } from '@/core/store/types';
import type { HttpResponse } from '@/platform/network/types';
import { apiRequest, fsaRequest } from './requestHelper';
import type { UrlBuilder } from './types';

/** Sends when it is dispatched and subscribed to; the answer is the response's `body`. */
export type RequestThunk<Answer> = Thunk<Observable<HttpResponse<Answer>>>;

/** A request that tells the store how it fares, in one line. */
export const requestAction =
  <Answer>(builder: UrlBuilder<Answer>, type: string, originalData?: unknown): RequestThunk<Answer> =>
  (dispatch, getState) =>
    fsaRequest(dispatch, getState, builder, type, originalData);

/** A request whose answer concerns its caller alone. */
export const plainRequestAction =
  <Answer>(builder: UrlBuilder<Answer>): RequestThunk<Answer> =>
  (dispatch, getState) =>
    apiRequest(dispatch, getState, builder);
