import { useEffect } from 'react';
import { CLOCK_MOVED } from '@/core/store/actions/appActionTypes';
import { useAppDispatch } from '@/core/store/hooks';
import { subscribeToAppState } from '@/platform/appState/appState';

const MINUTE = 60_000;

/** Keeps the store's clock going: what opens at ten is there at ten. */
export const useClock = (): void => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const move = (): void => {
      clearTimeout(timer);
      const timestamp = Date.now();
      dispatch({ type: CLOCK_MOVED, timestamp });
      timer = setTimeout(move, MINUTE - (timestamp % MINUTE));
    };
    move();
    // Timers stand still while a phone sleeps.
    const stopListening = subscribeToAppState((state) => {
      if (state === 'active') move();
    });
    return () => {
      stopListening();
      clearTimeout(timer);
    };
  }, [dispatch]);
};
