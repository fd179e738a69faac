/*
 * Lists the playlists from the store in a chooser dialog and marks those that hold the lesson. A
 * press hands the dialog's choose a callback that dispatches the change and then closes. Marks and
 * changes both come from changePlaylist, so the two must agree on what being in a playlist means.
 */
import { ChoiceRow } from '@/common/dialogs/choosers/ChoiceRow';
import { ChooserDialog } from '@/common/dialogs/choosers/ChooserDialog';
import { listOf } from '@/core/model/collections';
import type { Lesson } from '@/core/model/records/lessons';
import type { Track } from '@/core/model/records/tracks';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useTranslate } from '@/i18n/useTranslate';
import { changePlaylist, isInPlaylist } from './changePlaylist';

interface AddToPlaylistModalProps {
  readonly lesson: Lesson;
  readonly onClose?: () => void;
}

/** Keeps a lesson in one of the learner's playlists. Pressing one that has it takes it out. */
export const AddToPlaylistModal = ({ lesson, onClose }: AddToPlaylistModalProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const playlists = useAppSelector(({ tracksPlaylist }) => tracksPlaylist.tracks);
  // The favourite playlist is known by its type and shows a translated name in place of its stored
  // title. The dialog's labels and the rows both use this, so they can't differ.
  const getTitle = ({ title, trackType }: Track) =>
    trackType === 'favorite-playlist' ? t('global-user:playlists.favorite.title') : title;
  return (
    <ChooserDialog
      title={t('global-user:playlists.addToPlaylistModal.title')}
      items={listOf(playlists)}
      getKey={({ _id }) => _id}
      getLabel={getTitle}
      onClose={onClose}
      renderRow={(track, choose) => (
        <ChoiceRow
          label={getTitle(track)}
          isSelected={isInPlaylist(lesson, track._id)}
          onPress={() =>
            choose(() => {
              // The user has been told of a failure.
              dispatch(changePlaylist(lesson, track)).subscribe({ error: () => {} });
              // Runs right after subscribing and doesn't wait for the outcome, so the modal closes
              // even when the change fails later.
              onClose?.();
            })
          }
        />
      )}
    />
  );
};
