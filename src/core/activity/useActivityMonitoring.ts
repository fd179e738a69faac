/*
 * Turns user input, media playback and app state into measured activity and sends it off.
 * `useInactivity` switches the user's active state in the store, and that state together with the
 * app's decides whether a regular pulse updates durations and sends the open activities. A second,
 * faster timer sends the finished ones. In a preview environment none of these effects starts
 * anything.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { logDataBeforeAppGoesToInactiveState, setTrackersAfterAppIsActive } from '@/core/activity/analytics';
import { changeUserActiveState } from '@/core/context/appContextActions';
import { isAppActive, isUserActive, isUsingMedia } from '@/core/context/appContextSelectors';
import { isPreviewEnvironment } from '@/core/context/appParamsSelectors';
import { ACTIVITY_SYNC_INTERVAL } from '@/core/context/configuration/activityTypes';
import { getUserInactivityDuration } from '@/core/context/configuration/devices';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { subscribeToUserInput } from '@/platform/userInput/userInput';
import { startLaunchActivity, updateUserActivityDuration } from './activityActions';
import { sendFinishedActivities, sendOpenActivities } from './sendActivities';
import { useActivity } from './useActivity';

const FLUSH_INTERVAL = 1000;

/** Nobody who watches a film touches the screen: they count as there until it ends. */
const useInactivity = (isEnabled: boolean): void => {
  const dispatch = useAppDispatch();
  const duration = useAppSelector(getUserInactivityDuration);
  const isPlaying = useAppSelector(isUsingMedia);
  const isActive = useAppSelector(isUserActive);
  // A ref, because input may come often and must not cause a render.
  const lastInput = useRef(0);

  const noticeInput = useEffectEvent(() => {
    lastInput.current = Date.now();
    // While the user is active an input just moves the time stamp, without a dispatch.
    if (isActive) return;
    dispatch(changeUserActiveState(true));
    setTrackersAfterAppIsActive();
  });
  useEffect(() => (isEnabled ? subscribeToUserInput(() => noticeInput()) : undefined), [isEnabled]);

  useEffect(() => {
    if (!isEnabled || !isActive || isPlaying) return undefined;
    // The effect also runs again when playback ends, so the user then gets the full duration
    // before counting as gone.
    lastInput.current = Date.now();
    let timer: ReturnType<typeof setTimeout>;
    // Every input would start the timer anew: it looks instead, when it ends, how long ago the last one was.
    const check = (): void => {
      // With a duration of 60 000 and the last input 45 000 after the start, the first check finds
      // 45 000 left and waits that long: the user counts as gone at 105 000.
      const rest = lastInput.current + duration - Date.now();
      if (rest > 0) {
        timer = setTimeout(check, rest);
        return;
      }
      dispatch(changeUserActiveState(false));
      logDataBeforeAppGoesToInactiveState();
    };
    timer = setTimeout(check, duration);
    return () => clearTimeout(timer);
  }, [isEnabled, isActive, isPlaying, duration, dispatch]);
};

/** Measures how long the user is really there, and tells the service. */
export const useActivityMonitoring = (): void => {
  const dispatch = useAppDispatch();
  const isEnabled = !useAppSelector(isPreviewEnvironment);
  const isThere = useAppSelector((state) => isUserActive(state) && isAppActive(state));
  useInactivity(isEnabled);
  useActivity({ shouldStartActivity: isEnabled, startActivity: startLaunchActivity });

  useEffect(() => {
    if (!isEnabled || !isThere) return undefined;
    // `setInterval` passes no argument, so `isLast` is true in the cleanup alone. That last pulse
    // saves the time since the previous one.
    const pulse = (isLast = false) => {
      // Durations are updated first, because the sender reads them from the store.
      dispatch(updateUserActivityDuration(isLast));
      dispatch(sendOpenActivities());
    };
    const timer = setInterval(pulse, ACTIVITY_SYNC_INTERVAL);
    return () => {
      clearInterval(timer);
      pulse(true);
    };
  }, [isEnabled, isThere, dispatch]);

  // Does not depend on `isThere`: finished activities still go out while the user is idle.
  useEffect(() => {
    if (!isEnabled) return undefined;
    const timer = setInterval(() => dispatch(sendFinishedActivities()), FLUSH_INTERVAL);
    return () => clearInterval(timer);
  }, [isEnabled, dispatch]);
};
