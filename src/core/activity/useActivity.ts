/*
 * Ties the life of an activity to a React effect, which starts it when the condition turns true
 * and finishes it in its cleanup, when the condition turns false or the component unmounts.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useAppDispatch } from '@/core/store/hooks';
import type { Thunk } from '@/core/store/types';
import { finishUserActivity } from './activityActions';

interface ActivityOptions {
  readonly shouldStartActivity: boolean;
  readonly startActivity: () => Thunk<string>;
}

/** Measures an activity as long as `shouldStartActivity` holds. */
export const useActivity = ({ shouldStartActivity, startActivity }: ActivityOptions): void => {
  const dispatch = useAppDispatch();
  // The effect event calls the latest `startActivity` without depending on it: a new inline
  // function at each render would otherwise end the activity and start another.
  const start = useEffectEvent(() => dispatch(startActivity()));
  useEffect(() => {
    if (!shouldStartActivity) return undefined;
    const cid = start();
    return () => {
      dispatch(finishUserActivity(cid));
    };
  }, [shouldStartActivity, dispatch]);
};

/** Measures the time that the user spends on a screen. */
export const useScreenActivity = (startActivity: () => Thunk<string>, isDisabled = false): void => {
  const isFocused = useIsFocused();
  useActivity({ shouldStartActivity: isFocused && !isDisabled, startActivity });
};
