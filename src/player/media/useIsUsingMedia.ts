import { useEffect } from 'react';
import { changeIsUsingMedia } from '@/app/context/appContextActions';
import { useAppDispatch } from '@/store/hooks';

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
