/*
 * Puts LearnerTrackLessons into a modal for one track of a learner. LessonsModal owns the search
 * text and hands it to the child function, and the count passed to it covers all lessons of the
 * track, whatever the search leaves.
 */
import { goToManagedUserLessonStats } from '@/common/navigation/navigationThunks';
import type { Id } from '@/core/model/records/common';
import type { LearnerTrack } from '@/core/model/records/team';
import { useAppDispatch } from '@/core/store/hooks';
import { useTranslate } from '@/i18n/useTranslate';
import { LessonsModal } from '../cards/LessonsModal';
import { LearnerTrackLessons } from './LearnerTrackLessons';

interface TeamUserTrackLessonsModalProps {
  readonly track: LearnerTrack;
  readonly userId: Id;
  readonly groupId: Id;
  readonly onClose: () => void;
}

/** The capsules of a track over the learner's report, where there is room for both. */
export const TeamUserTrackLessonsModal = ({
  track,
  userId,
  groupId,
  onClose,
}: TeamUserTrackLessonsModalProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  return (
    <LessonsModal
      title={t('global-user:team.lessonModalTitle')}
      subtitle={track.trackTitle}
      count={track.lessonStats?.length ?? 0}
      onClose={onClose}
    >
      {(searchText) => (
        <LearnerTrackLessons
          track={track}
          searchText={searchText}
          onOpen={(lessonId) => {
            // Closing comes first, so the parent forgets the open track before the lesson's
            // results are shown and the modal is not left open behind them.
            onClose();
            dispatch(goToManagedUserLessonStats(lessonId, userId, groupId));
          }}
        />
      )}
    </LessonsModal>
  );
};
