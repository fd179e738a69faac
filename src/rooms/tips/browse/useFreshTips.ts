import { useEffect } from 'react';
import { fetchTipsSinceLastUpdate } from '@/core/learner-api/tips/requests';
import { useAppDispatch } from '@/core/store/hooks';

/** Asks once for what colleagues wrote since. Without an answer the stored tips stay. */
export const useFreshTips = (): void => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    // What is on its way is kept, also for those who leave before it is there.
    dispatch(fetchTipsSinceLastUpdate()).subscribe({ error: () => {} });
  }, [dispatch]);
};
