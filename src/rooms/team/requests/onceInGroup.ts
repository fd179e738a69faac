import { catchError, concatMap, defer, map, type Observable, of, tap, throwError } from 'rxjs';
import type { Id } from '@/core/model/records/common';
import type { ManagedUser } from '@/core/model/records/people';
import type { RequestThunk } from '@/core/store/request/requestAction';
import { isLost } from '@/core/store/request/retryLost';
import type { Thunk } from '@/core/store/types';
import type { RequestFailure } from '@/platform/network/types';
import { getLearnerId } from '../learnerId';
import { getManagedUsersByGroupId } from '../managerSelectors';
import { fetchManagedUserGroupUsers } from './groupRequests';
import type { InGroup } from './managerPath';

type Fields = Readonly<Record<string, unknown>>;

/** Nobody shares these with somebody else. Where a form asks for none of them, all that it asks for tells people apart. */
const OWN_FIELDS = ['email', 'identifier', 'login'];

const isMadeOf =
  (fields: Fields) =>
  ({ extData = {}, ...user }: ManagedUser): boolean => {
    const given = Object.entries(fields).filter(([, value]) => Boolean(value));
    const own = given.filter(([name]) => OWN_FIELDS.includes(name));
    const known: Fields = { ...user, ...extData };
    return (own.length ? own : given).every(
      ([name, value]) => String(known[name]).toLowerCase() === String(value).toLowerCase(),
    );
  };

/** Groups in which a learner may have been made though no answer came, with who was in them before. */
const unsure = new Map<Id, ReadonlySet<Id>>();

/**
 * Makes a learner and gives their id. An answer that got lost says nothing: whoever is in the group by then was made, also
 * when the manager tries again later.
 */
export const onceInGroup =
  (
    { userGroupId, fields }: InGroup & { readonly fields: Fields },
    create: RequestThunk<{ readonly _id: Id }>,
  ): Thunk<Observable<Id>> =>
  (dispatch, getState) => {
    const find = (): Observable<Id | undefined> =>
      dispatch(fetchManagedUserGroupUsers({ userGroupId })).pipe(
        map(({ body }) => {
          const before = unsure.get(userGroupId);
          const made = body.filter((user) => !before?.has(getLearnerId(user))).find(isMadeOf(fields));
          return made && getLearnerId(made);
        }),
      );
    const make = (): Observable<Id> =>
      dispatch(create).pipe(
        map(({ body }) => body._id),
        catchError((failure: RequestFailure) => {
          const giveUp = throwError(() => failure);
          if (!isLost(failure)) return giveUp;
          if (!unsure.has(userGroupId))
            unsure.set(userGroupId, new Set(getManagedUsersByGroupId(getState(), userGroupId).keys()));
          return find().pipe(
            catchError(() => giveUp),
            concatMap((id) => (id ? of(id) : giveUp)),
          );
        }),
      );
    return defer(() => (unsure.has(userGroupId) ? find() : of(undefined))).pipe(
      concatMap((id) => (id ? of(id) : make())),
      tap(() => unsure.delete(userGroupId)),
    );
  };
