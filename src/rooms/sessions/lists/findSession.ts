/*
 * Turns what a user typed or scanned into the ids of a session, or into the translation key of an
 * error. It tries the cheapest source first: ids inside a link, then the sessions in the store,
 * then a request to the server. Failures of that request come out as ordinary values, so a
 * subscriber reads errorKey instead of handling an error.
 */
import { catchError, map, type Observable, of } from 'rxjs';
import { fetchLessonSessionByCode } from '@/core/learner-api/sessions/requests';
import { getAllLessons } from '@/core/model/lesson/sources';
import type { LessonSession } from '@/core/model/records/tracks';
import { searchSessionByCode } from '@/core/model/session/codes';
import { getAllSessions } from '@/core/model/session/sessions';
import type { Thunk } from '@/core/store/types';
import type { RequestFailure } from '@/platform/network/types';

/**
 * Either both ids or errorKey is filled in, as every result below shows.
 */
interface FoundSession {
  readonly lessonId?: string;
  readonly sessionId?: string;
  /** Key of what went wrong. */
  readonly errorKey?: string;
}

/**
 * findSession does not check this length itself.
 */
export const SHORTEST_CODE = 6;

const toFound = ({ _id, _lessonId }: LessonSession): FoundSession => ({
  sessionId: _id,
  lessonId: _lessonId,
});

/**
 * The network check comes first, since a request that got no answer has no meaningful status. A
 * 404 reads as a wrong code, a 403 as missing access, and a 500 ends in the general message.
 */
const getErrorKey = ({ status, isNetworkError }: RequestFailure): string => {
  if (isNetworkError) return 'global-user:connection.noInternet';
  if (status === 404) return 'global-user:live.wrongCode';
  return status === 403 ? 'global-user:live.userHasNoAccess' : 'design-system:toast.error';
};

/** Finds a session by its access code or one of its lesson's, or by the link that its QR code holds. */
export const findSession =
  (typed: string): Thunk<Observable<FoundSession>> =>
  (dispatch, getState) => {
    const code = typed.trim().toLowerCase();
    // A text ending in "/capsule/l1/session/s1?x=2" gives "l1" and "s1", because \w+ stops at the
    // question mark. Without a match the empty array leaves both ids undefined, and the text is
    // taken as a code.
    const [, lessonId, sessionId] = /\/capsule\/(\w+)\/session\/(\w+)/.exec(code) ?? [];
    if (lessonId && sessionId) return of({ lessonId, sessionId });
    // A session that is already in the store is answered without a request.
    const known = searchSessionByCode(getAllSessions(getState()), getAllLessons(getState()), code);
    if (known) return of(toFound(known));
    // An answer whose body has no _id counts as a wrong code, just like a 404.
    return dispatch(fetchLessonSessionByCode(code)).pipe(
      map(({ body }) => (body?._id ? toFound(body) : { errorKey: 'global-user:live.wrongCode' })),
      catchError((failure: RequestFailure) => of({ errorKey: getErrorKey(failure) })),
    );
  };
