import { lastValueFrom, type Observable } from 'rxjs';
import { doLoginMobile } from '@/core/learner-api/sign-in/requests';
import { sessionMiddleware } from '@/core/session/sessionMiddleware';
import { LOGOUT } from '@/core/store/actions/generalActionTypes';
import { buildReducers } from '@/core/store/reducers';
import { initApiClient } from '@/core/store/request/apiClient';
import { configureStore } from '@/core/store/store';
import type { AppAction, Thunk } from '@/core/store/types';
import { syncTempData } from '@/core/synchronisation/synchronisation';
import { startService } from '../../../../demo-service/startService';

/** The app without its screens, signed in to a demo service of its own. */
export const startSignedInApp = async () => {
  const service = await startService();
  initApiClient({
    appConfig: {
      apiUrl: `${service.url}/api/v`,
      websocketUrl: service.url,
      appName: 'test',
      appFlavour: 'test',
      appVersion: '1.0.0',
      environment: 'dev',
    },
  });

  const actions: AppAction[] = [];
  const recordActions = () => (next: (action: unknown) => unknown) => (action: unknown) => {
    actions.push(action as AppAction);
    return next(action);
  };
  const store = configureStore([sessionMiddleware, recordActions])(buildReducers());
  const { dispatch, getState } = store;

  /** Dispatches a request and waits for its end. */
  const run = <Answer>(request: Thunk<Observable<Answer>>): Promise<Answer | undefined> =>
    lastValueFrom(dispatch(request), { defaultValue: undefined });

  await run(doLoginMobile('alex@example.org', 'practice-123'));

  return {
    ...store,
    actions,
    run,
    close: () => {
      dispatch({ type: LOGOUT });
      return service.close();
    },
    /** What the device still had to send is tried once. */
    synchronise: () => run(syncTempData()),
    /** Changes how the service behaves, or reads what it holds. */
    control: async (name: string, body: object = {}) => {
      const answer = await fetch(`${service.url}/__demo/${name}`, {
        method: 'POST',
        body: JSON.stringify(body),
      });
      return answer.json();
    },
    /** Another device of the same user. */
    callFromElsewhere: async (path: string, body: object) => {
      const answer = await fetch(`${service.url}/api/v1/${path}`, {
        method: 'POST',
        headers: {
          authorization: `Bearer ${getState().userProfile.token}`,
          'content-type': 'application/json',
        },
        body: JSON.stringify(body),
      });
      return answer.json();
    },
  };
};

export type SignedInApp = Awaited<ReturnType<typeof startSignedInApp>>;
