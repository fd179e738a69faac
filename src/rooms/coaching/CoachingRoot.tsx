/*
 * Lets the coaching page through by what the organisation's design says. Enabled, it refreshes the
 * discussion watchers; forbidden, it leads to the default home route and renders nothing. While no
 * designs are loaded neither holds: the page shows, but the effect does nothing until one of the
 * two flags changes.
 */
import { useEffect } from 'react';
import { goToDefaultHomeRoute } from '@/common/navigation/navigationThunks';
import { startTeachingActivity } from '@/core/activity/activityActions';
import { useScreenActivity } from '@/core/activity/useActivity';
import { coachingEnabled } from '@/core/context/design/designSelectors';
import { refreshDiscussionWatchers } from '@/core/learner-api/discussions/watchers';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { CoachingPage } from './CoachingPage';
import type { CoachingParams } from './coachingSelectors';

interface CoachingRootProps {
  readonly route: { readonly params?: CoachingParams };
}

/**
 * One shared object, so a route without params hands the page the same reference at each render.
 */
const NO_PARAMS: CoachingParams = {};

/** The screen that the menu leads to. */
export default function CoachingRoot({ route: { params = NO_PARAMS } }: CoachingRootProps) {
  const dispatch = useAppDispatch();
  const isEnabled = useAppSelector(coachingEnabled);
  // Right after a sign-in nobody knows yet what the organisation offers.
  const isForbidden = useAppSelector((state) => !state.memberDesign.allDesigns.isEmpty()) && !isEnabled;

  useScreenActivity(startTeachingActivity, !isEnabled);
  useEffect(() => {
    if (isEnabled) dispatch(refreshDiscussionWatchers()).subscribe({ error: captureException });
    else if (isForbidden) dispatch(goToDefaultHomeRoute());
  }, [dispatch, isEnabled, isForbidden]);
  // The redirect runs in an effect, after this render, so null keeps the page from showing in
  // between.
  return isForbidden ? null : <CoachingPage params={params} />;
}
