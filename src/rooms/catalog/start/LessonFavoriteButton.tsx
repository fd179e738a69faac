import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { addLessonToPlaylistTrack, removeLessonFromPlaylistTrack } from '@/core/learner-api/lessons/requests';
import { getFavoritePlaylistTrack } from '@/core/model/learner/loading';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { HeartIcon } from '@/design-system/icons/general/HeartIcon';
import { defaultErrorToast, defaultSuccessToast } from '@/design-system/toasts/toasts';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

/** Keeps a lesson among the learner's favourites, or takes it out. */
export const LessonFavoriteButton = ({ lesson }: { readonly lesson: DecoratedLesson }) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const trackId = useAppSelector(getFavoritePlaylistTrack)?._id;
  const [isSending, setIsSending] = useState(false);
  if (!trackId) return null;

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
  return (
    <Pressable
      role="button"
      aria-label={t(`global-user:lessonStart.actions.${isFavorite ? 'removeFromFavorite' : 'addToFavorite'}`)}
      disabled={isSending}
      onPress={toggle}
      style={styles.button}
    >
      <HeartIcon
        size={24}
        weight={isFavorite ? 'fill' : 'regular'}
        color={isFavorite ? '#c0184a' : Look.color.text}
      />
    </Pressable>
  );
};

const styles = StyleSheet.create({
  button: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
});
