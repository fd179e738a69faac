import { useEffect } from 'react';
import { fetchTipsSinceLastUpdate } from '@/core/learner-api/tips/requests';
import { useAppDispatch } from '@/core/store/hooks';

/** Asks once for what colleagues wrote since. Without an answer the stored tips stay. */
export const useFreshTips = (): void => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    const request = dispatch(fetchTipsSinceLastUpdate()).subscribe({ error: () => {} });
    return () => request.unsubscribe();
  }, [dispatch]);
};
