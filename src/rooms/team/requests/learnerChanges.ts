import { catchError, concatMap, map, type Observable, of, tap } from 'rxjs';
import type { Id } from '@/core/model/records/common';
import { type Changes, uniteOrAsk } from '@/core/model/uniting/changes';
import {
  CREATE_MANAGED_USER,
  DEACTIVATE_MANAGED_USER,
  REMOVE_MANAGED_USER_ASK_FOR_REACTIVATION,
  UPDATE_MANAGED_USER,
} from '@/core/store/actions/generalActionTypes';
import { resetRefreshCacheKeys } from '@/core/store/request/refreshThrottles';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { post, put } from '@/core/store/request/urlBuilder';
import type { Thunk } from '@/core/store/types';
import { fetchManagedUserGroupUsers } from './groupRequests';
import { fetchSingleManagedUser } from './learnerRequests';
import { type InGroup, managerPath, type UserInGroup } from './managerPath';
import { onceInGroup } from './onceInGroup';

interface WithFields {
  /** By the names of the group's creation fields. */
  readonly fields: Readonly<Record<string, unknown>>;
}

/** Answers that were kept from before a change are out of date: the next refresh asks the service. */
const forgetAnswers =
  <Answer>(request: RequestThunk<Answer>): RequestThunk<Answer> =>
  (dispatch) =>
    dispatch(request).pipe(tap(resetRefreshCacheKeys));

export const createUser = ({
  userGroupId,
  fields,
}: InGroup & WithFields): RequestThunk<{ readonly _id: Id }> =>
  forgetAnswers(
    requestAction(
      post(managerPath('user-group', userGroupId, 'user'), { body: { fields } }),
      CREATE_MANAGED_USER,
    ),
  );

export const updateUser = ({
  userId,
  userGroupId,
  fields,
}: UserInGroup & WithFields): RequestThunk<unknown> =>
  forgetAnswers(
    requestAction(
      put(managerPath('user-group', userGroupId, 'user', userId), { body: { fields } }),
      UPDATE_MANAGED_USER,
      { userId },
    ),
  );

export const deactivateUser = ({ userId }: { readonly userId: Id }): RequestThunk<unknown> =>
  forgetAnswers(
    requestAction(put(managerPath('user', 'deactivate', userId), { body: {} }), DEACTIVATE_MANAGED_USER, {
      userId,
    }),
  );

/**
 * Brings the learner into the group's list. The change is made by then: when only this fails, it must not look undone,
 * or the manager makes the same account a second time.
 */
const showInList =
  (user: UserInGroup): Thunk<Observable<unknown>> =>
  (dispatch) =>
    dispatch(fetchSingleManagedUser(user)).pipe(
      catchError(() => dispatch(fetchManagedUserGroupUsers({ userGroupId: user.userGroupId }))),
      catchError(() => of(null)),
    );

type Change = Thunk<Observable<unknown>>;

/** The group's list shows the new learner when this ends. */
export const createUserAndFetchUserData =
  ({ userGroupId, fields }: InGroup & WithFields): Change =>
  (dispatch) =>
    dispatch(onceInGroup({ userGroupId, fields }, createUser({ userGroupId, fields }))).pipe(
      concatMap((userId) => dispatch(showInList({ userId, userGroupId }))),
    );

/**
 * Sends what was changed, on top of the learner as the service knows them now. Fails with `ChangedElsewhere` where
 * somebody else changed the same.
 */
export const updateUserAndFetchUserData =
  ({ fields, changes, ...user }: UserInGroup & WithFields & { readonly changes: Changes }): Change =>
  (dispatch) =>
    dispatch(fetchSingleManagedUser(user)).pipe(
      map(({ body: { extData } }) => (extData ? uniteOrAsk(extData, changes) : fields)),
      concatMap((united) => dispatch(updateUser({ ...user, fields: united }))),
      concatMap(() => dispatch(showInList(user))),
    );

/** The learner who asked leaves the list of requests, whatever the manager decided. */
const answerReactivation =
  (answer: 'activate-user' | 'dismiss-reactivation-request') =>
  ({ userGroupId, userId }: UserInGroup): RequestThunk<unknown> =>
    forgetAnswers(
      requestAction(
        put(() => ['user', 'manager', 'user-group', userGroupId, 'users', userId, answer]),
        REMOVE_MANAGED_USER_ASK_FOR_REACTIVATION,
        { userGroupId, userId },
      ),
    );

export const removeManagedUserAskForReactivation = answerReactivation('dismiss-reactivation-request');
export const activateManagedUserAskForReactivation = answerReactivation('activate-user');
