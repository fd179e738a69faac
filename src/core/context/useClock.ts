import { useEffect } from 'react';
import { CLOCK_MOVED } from '@/core/store/actions/appActionTypes';
import { useAppDispatch } from '@/core/store/hooks';

const MINUTE = 60_000;

/** Keeps the store's clock going: what opens at ten is there at ten. */
export const useClock = (): void => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const move = (): void => {
      const timestamp = Date.now();
      dispatch({ type: CLOCK_MOVED, timestamp });
      timer = setTimeout(move, MINUTE - (timestamp % MINUTE));
    };
    move();
    return () => clearTimeout(timer);
  }, [dispatch]);
};
