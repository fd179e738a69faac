import { getCurrentOwnerMemberId } from '@/core/context/appContextSelectors';
import type { Thunk } from '@/core/store/types';
import { getPageQuery, replacePageQuery, subscribeToSteps } from '@/platform/pageAddress/pageAddress';
import { onNextFrame } from '@/platform/scheduler/scheduler';

/** What an address says besides its screen: the organisation, and the page that hosts the app. */
export const LAUNCH_PARAMS = ['userId', 'integrationId', 'integrationType'] as const;

/**
 * Whoever opens the page's address again, or sends it to a colleague, gets the same organisation and the same kind of
 * start. A build of one organisation needs no word of the first.
 */
export const keepAddressInStep = (): Thunk => (_dispatch, getState) => {
  // The navigation library writes the address of the new screen first.
  onNextFrame(() => {
    const state = getState();
    const { integrationId, integrationType } = state.appContext;
    const isForMany = !state.appParams.parameters.appConfig?._ownerMemberId;
    const userId = (isForMany && getCurrentOwnerMemberId(state)) || undefined;
    const wanted = { userId, integrationId, integrationType };
    const query = getPageQuery();
    if (LAUNCH_PARAMS.some((name) => query[name] !== wanted[name])) replacePageQuery({ ...query, ...wanted });
  });
};

/** Of a way back the navigation library writes the address only when the browser has arrived. */
export const keepAddressInStepOnTheWayBack = (): Thunk<() => void> => (dispatch) =>
  subscribeToSteps(() => dispatch(keepAddressInStep()));
