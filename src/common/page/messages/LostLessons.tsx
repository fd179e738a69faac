import { fetchAll } from '@/core/learner-api/fetchAll';
import { useAppDispatch } from '@/core/store/hooks';
import { LoadFailure } from './LoadFailure';

/** In place of lessons that could not be fetched. */
export const LostLessons = () => {
  const dispatch = useAppDispatch();
  return <LoadFailure onRetry={() => dispatch(fetchAll()).subscribe({ error: () => {} })} />;
};
