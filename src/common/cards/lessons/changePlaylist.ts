/*
 * Flips a lesson's place in one track: in if it was out, out if it was in. The direction is read
 * from the lesson object when the thunk runs, then the matching request is dispatched and the
 * toasts are hung on its stream.
 */
import { type Observable, tap } from 'rxjs';
import { showRequestFailure } from '@/common/page/messages/showRequestFailure';
import { addLessonToPlaylistTrack, removeLessonFromPlaylistTrack } from '@/core/learner-api/lessons/requests';
import type { Lesson } from '@/core/model/records/lessons';
import type { Track } from '@/core/model/records/tracks';
import type { Thunk } from '@/core/store/types';
import { defaultSuccessToast } from '@/design-system/toasts/toasts';
import { translate } from '@/i18n/translator';

/**
 * A lesson without the list counts as being in no playlist.
 */
export const isInPlaylist = (lesson: Lesson, trackId: string): boolean =>
  Boolean(lesson._accessingTrackIds?.includes(trackId));

/** Keeps a lesson in a playlist, or takes it out, and tells the user how it went. */
export const changePlaylist =
  (lesson: Lesson, { _id: trackId, trackType }: Track): Thunk<Observable<unknown>> =>
  (dispatch) => {
    const isIn = isInPlaylist(lesson, trackId);
    const change = isIn ? removeLessonFromPlaylistTrack : addLessonToPlaylistTrack;
    const outcome = isIn ? 'removeFromFavoriteSuccess' : 'addToFavoriteSuccess';
    // Other track types pass undefined, leaving the toast without a text from here.
    const text =
      trackType === 'favorite-playlist' ? translate(`global-user:playlists.toasts.${outcome}`) : undefined;
    // tap only listens, so the toasts need a subscriber, and a failure still reaches that
    // subscriber.
    return dispatch(change({ lessonId: lesson._id, trackId })).pipe(
      tap({
        next: () => defaultSuccessToast({ text }),
        error: showRequestFailure,
      }),
    );
  };
