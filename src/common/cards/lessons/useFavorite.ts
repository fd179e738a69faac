import { useState } from 'react';
import { addLessonToPlaylistTrack, removeLessonFromPlaylistTrack } from '@/core/learner-api/lessons/requests';
import { getFavoritePlaylistTrack } from '@/core/model/learner/loading';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { defaultErrorToast, defaultSuccessToast } from '@/design-system/toasts/toasts';
import { useTranslate } from '@/i18n/useTranslate';

interface Favorite {
  readonly isFavorite: boolean;
  /** What a press does. */
  readonly label: string;
  readonly isSending: boolean;
  readonly toggle: () => void;
}

/** Keeps a lesson among the learner's favourites, or takes it out. Nothing where there are none. */
export const useFavorite = (lesson: DecoratedLesson): Favorite | undefined => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const trackId = useAppSelector(getFavoritePlaylistTrack)?._id;
  const [isSending, setIsSending] = useState(false);
  if (!trackId) return undefined;

  const isFavorite = Boolean(lesson._accessingTrackIds?.includes(trackId));
  const toggle = (): void => {
    const change = isFavorite ? removeLessonFromPlaylistTrack : addLessonToPlaylistTrack;
    const outcome = isFavorite ? 'removeFromFavoriteSuccess' : 'addToFavoriteSuccess';
    setIsSending(true);
    dispatch(change({ lessonId: lesson._id, trackId })).subscribe({
      next: () => defaultSuccessToast({ text: t(`global-user:playlists.toasts.${outcome}`) }),
      error: () => {
        setIsSending(false);
        defaultErrorToast();
      },
      complete: () => setIsSending(false),
    });
  };
  const label = t(`global-user:lessonStart.actions.${isFavorite ? 'removeFromFavorite' : 'addToFavorite'}`);
  return { isFavorite, label, isSending, toggle };
};
