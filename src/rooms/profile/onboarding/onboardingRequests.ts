import { type Observable, switchMap } from 'rxjs';
import type { FormValues } from '@/common/forms/fieldRules';
import { getSelectedConfig } from '@/core/context/design/designSelectors';
import { fetchAll } from '@/core/learner-api/fetchAll';
import type { Id } from '@/core/model/records/common';
import { UPDATE_PROFILE_ONBOARDING_USER_EXT_DATA_FOR_CURRENT_USER } from '@/core/store/actions/generalActionTypes';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { put } from '@/core/store/request/urlBuilder';
import type { Thunk } from '@/core/store/types';

/** What the organisation asked of the user. The answer opens the app, for the organisation that the user is in. */
const updateUserExtDataForCurrentUser =
  (values: FormValues): RequestThunk<unknown> =>
  (dispatch, getState) =>
    dispatch(
      requestAction(
        put(() => ['user', 'user-ext-data'], { body: values }),
        UPDATE_PROFILE_ONBOARDING_USER_EXT_DATA_FOR_CURRENT_USER,
        { config: getSelectedConfig(getState()), updatedUserExtData: values },
      ),
    );

/** Sends the form and, with it, the group that the user joins; then fetches what there is to see now. */
export const finishOnboarding =
  (values: FormValues, groupId: Id | undefined): Thunk<Observable<unknown>> =>
  (dispatch) =>
    dispatch(
      updateUserExtDataForCurrentUser({ ...values, ...(groupId && { onboardingSelectedGroupId: groupId }) }),
    ).pipe(switchMap(() => dispatch(fetchAll())));
