import { useEffect } from 'react';
import { changeIsUsingMedia } from '@/core/context/appContextActions';
import { useAppDispatch } from '@/core/store/hooks';

/** While sound or film plays nobody counts as idle, and the sound behind a chapter is silent. */
export const useIsUsingMedia = (isPlaying: boolean): void => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(changeIsUsingMedia(isPlaying));
    return () => {
      dispatch(changeIsUsingMedia(false));
    };
  }, [dispatch, isPlaying]);
};
