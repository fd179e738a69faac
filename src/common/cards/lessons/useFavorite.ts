/*
 * Joins a lesson to the learner's favourites track from the store, for a button that shows the
 * state and flips it. Whether it is a favourite is worked out from the lesson on each render and
 * not stored here, so it changes once a changed lesson is passed in.
 */
import { useState } from 'react';
import { getFavoritePlaylistTrack } from '@/core/model/learner/loading';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useTranslate } from '@/i18n/useTranslate';
import { changePlaylist, isInPlaylist } from './changePlaylist';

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
  const track = useAppSelector(getFavoritePlaylistTrack);
  const [isSending, setIsSending] = useState(false);
  // Stays below the hooks, which must run in the same order on each render.
  if (!track) return undefined;

  const isFavorite = isInPlaylist(lesson, track._id);
  const toggle = (): void => {
    setIsSending(true);
    dispatch(changePlaylist(lesson, track)).subscribe({
      // changePlaylist has already shown the failure; this only ends the sending state.
      error: () => setIsSending(false),
      complete: () => setIsSending(false),
    });
  };
  const label = t(`global-user:lessonStart.actions.${isFavorite ? 'removeFromFavorite' : 'addToFavorite'}`);
  return { isFavorite, label, isSending, toggle };
};
