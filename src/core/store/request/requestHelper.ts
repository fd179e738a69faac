import { catchError, defer, EMPTY, from, map, type Observable, switchMap, tap, throwError } from 'rxjs';
import { STANDALONE_INTEGRATION_TYPE } from '@/core/model/integrationTypes';
import { ofSession } from '@/core/session/ofSession';
import { takeRenewedToken } from '@/core/store/persistence/renewedToken';
import type { AppDispatch, GetState } from '@/core/store/types';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { sendHttpRequest } from '@/platform/network/network';
import type { HttpResponse, RequestFailure } from '@/platform/network/types';
import { defaultErrorHandlers, type ErrorHandler, isNetworkFailure } from './errorHandlers';
import { readNulls, readRecords } from './readAnswer';
import { getListFields } from './recordKinds';
import { inTurn } from './requestQueue';
import { noteOutcome } from './serviceTrouble';
import { reject, resolve } from './suffixes';
import type {
  ApiUrl,
  HeaderSetter,
  PreparedRequest,
  RequestContext,
  ServiceAnswer,
  UrlBuilder,
} from './types';

/** Some lines neither answer nor break. Whoever waits gets a failure after such a silence, and may try again. */
const LONGEST_SILENCE = 90_000;

type ReadContext = (getState: GetState) => RequestContext;

type Requester = <Answer>(
  dispatch: AppDispatch,
  getState: GetState,
  builder: UrlBuilder<Answer>,
) => Observable<ServiceAnswer<Answer>>;

/** The headers of every request. One without a value is left out. */
export const DefaultHeaders: HeaderSetter = (headers, context) => {
  const standard = {
    'Accept-Language': context.locale,
    'x-tavolen-application': context.appName,
    'x-tavolen-application-version': context.appVersion,
    'x-tavolen-application-flavour': context.appFlavour,
    'x-tavolen-owner-member-id': context._ownerMemberId,
  };
  const given = Object.entries(standard).filter((entry): entry is [string, string] => Boolean(entry[1]));
  return { ...headers, ...Object.fromEntries(given) };
};

/**
 * Gives the function that sends: each subscription is one request, made from the state of that moment. The answer
 * belongs to the session that asked. Requests of nobody's (signing in and out) stand outside, and never queue.
 */
export const requestAsObservable =
  (apiUrl: ApiUrl, readContext: ReadContext, errorHandlers: readonly ErrorHandler[]): Requester =>
  <Answer>(dispatch: AppDispatch, getState: GetState, builder: UrlBuilder<Answer>) => {
    const prepare = (): PreparedRequest => {
      const context = readContext(getState);
      const prepared = builder(apiUrl, context);
      return { ...prepared, headers: DefaultHeaders(prepared.headers, context) };
    };
    const send = (request: PreparedRequest): Observable<HttpResponse<Answer>> => {
      const { isNobodys, turn, ...sent } = request;
      return sendHttpRequest({ timeout: LONGEST_SILENCE, ...sent }).pipe(
        tap({ next: noteOutcome, error: noteOutcome }),
      ) as Observable<HttpResponse<Answer>>;
    };
    const attempt = (mayAskAgain: boolean): Observable<ServiceAnswer<Answer>> => {
      const request = prepare();
      const fail = (failure: RequestFailure): Observable<never> => {
        for (const handle of errorHandlers) handle(dispatch, getState, failure, request);
        return throwError(() => ({ ...failure, isNetworkError: isNetworkFailure(failure.status) }));
      };
      const bound = request.isNobodys
        ? send(request)
        : inTurn(send(request), request.method === 'GET' ? request.turn : 'now').pipe(ofSession());
      return bound.pipe(
        map((response) => ({
          ...response,
          locale: request.headers['Accept-Language'],
          isRead: request.method === 'GET',
        })),
        catchError((failure: RequestFailure) =>
          mayAskAgain && failure.status === 401 && !request.isNobodys
            ? from(takeRenewedToken(dispatch, getState, request)).pipe(
                ofSession(),
                switchMap((isRenewed) => (isRenewed ? attempt(false) : fail(failure))),
              )
            : fail(failure),
        ),
      );
    };
    return defer(() => attempt(true));
  };

let requester: Requester | undefined;

export const initRequest = (
  apiUrl: ApiUrl,
  readContext: ReadContext,
  errorHandlers: readonly ErrorHandler[] = defaultErrorHandlers,
): void => {
  requester = requestAsObservable(apiUrl, readContext, errorHandlers);
};

/**
 * Sends a request without telling the store. The answer is the response's `body`; the action type says what kind of records
 * it holds, where the app knows them.
 */
export const apiRequest = <Answer>(
  dispatch: AppDispatch,
  getState: GetState,
  builder: UrlBuilder<Answer>,
  type?: string,
): Observable<ServiceAnswer<Answer>> =>
  defer(() => {
    if (!requester)
      return throwError(() => new Error('A request is sent before the API client has started.'));
    return requester(dispatch, getState, builder);
  }).pipe(
    map((response) => ({ ...response, body: readNulls(response.body, getListFields(type)) as Answer })),
  );

export { apiRequest as plainRequest };

const readCid = (data: unknown): string | null =>
  typeof data === 'object' && data !== null && 'cid' in data && typeof data.cid === 'string'
    ? data.cid
    : null;

let latestNumber = 0;

/** A question gets its number when it is asked: its answer doesn't undo what was done since. */
export const numberRequest = (): number => {
  latestNumber += 1;
  return latestNumber;
};

/**
 * Tells the store of a request: `type` at the call, then `type` with "_RESOLVED" and the answer, or with "_REJECTED" and
 * the failure. The store knows of an answer before the subscriber does.
 */
export const tellStore = <Answer>(
  dispatch: AppDispatch,
  getState: GetState,
  answers: Observable<ServiceAnswer<Answer>>,
  type: string,
  originalData?: unknown,
): Observable<ServiceAnswer<Answer>> => {
  const integrationType = getState().appParams.parameters.urlLaunchParams?.integrationType;
  if (integrationType && STANDALONE_INTEGRATION_TYPE.has(integrationType)) return EMPTY;

  const cid = readCid(originalData);
  const requestNumber = numberRequest();
  dispatch({ type, payload: originalData, cid, originalData, requestNumber });

  return answers.pipe(
    map((response) => ({
      ...response,
      body: readRecords(type, response.body),
      readNumber: response.isRead ? requestNumber : undefined,
    })),
    tap({
      next: ({ body, locale, readNumber }) => {
        try {
          dispatch({ type: resolve(type), payload: body, cid, originalData, locale, readNumber });
        } catch (error) {
          // A screen that fails on the new state must not turn an answer into a failed request.
          captureException(error, { type });
        }
      },
      error: (failure: RequestFailure) => dispatch({ type: reject(type), payload: failure, originalData }),
    }),
  );
};

/** Sends a request and tells the store. */
export const fsaRequest = <Answer>(
  dispatch: AppDispatch,
  getState: GetState,
  builder: UrlBuilder<Answer>,
  type: string,
  originalData?: unknown,
): Observable<ServiceAnswer<Answer>> =>
  tellStore(dispatch, getState, apiRequest(dispatch, getState, builder, type), type, originalData);
