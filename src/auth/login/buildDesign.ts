/*
 * Reads the design from the app parameters and fills each gap with a default, even when there is
 * no design at all. The result is memoised and keeps its identity until the design changes.
 */
import { createSelector } from 'reselect';
import type { AppState } from '@/store/state/AppState';

const DEFAULT_COLOR = '#00b1d0';

/** How the organisation looks before anybody has signed in. */
export const getBuildDesign = createSelector(
  [(state: AppState) => state.appParams.parameters.memberConfig?.design],
  (design) => ({
    mainColor: design?.mainColor ?? DEFAULT_COLOR,
    mainColorText: design?.mainColorText ?? '#ffffff',
    baseline: design?.baseline ?? '',
    message: design?.message ?? '',
  }),
);
