/*
 * Turns a session into a calendar entry of one hour and hands it, with a translated label, to the
 * button that adds it. The entry marks the beginning only, so the session's own end plays no part.
 */
import { getLessonFromIdIncludingHidden } from '@/core/model/lesson/sources';
import type { LessonSession } from '@/core/model/records/tracks';
import { useAppSelector } from '@/core/store/hooks';
import { useTranslate } from '@/i18n/useTranslate';
import { AddCalendarEventButton } from './AddCalendarEventButton';

const HOUR = 3_600_000;

/** Puts the beginning of a session into the user's own calendar. */
export const AddSessionStartCalendarEventButton = ({ session }: { readonly session: LessonSession }) => {
  const t = useTranslate();
  const lesson = useAppSelector((state) => getLessonFromIdIncludingHidden(state, session._lessonId));
  // The creation date stands in for a missing start; with neither of them there is no time to
  // write down, and no button is drawn.
  const start = session.startDate ?? session.creationDate;
  if (!start) return null;
  const startDate = new Date(start);
  return (
    <AddCalendarEventButton
      label={t(
        'global-user:lessonsSessions.editParticipationModal.continueButtonLabel.registrationValidated',
      )}
      event={{
        title: t('global-user:lessonsSessions.calendarEventTitle', {
          title: session.title || lesson?.title,
          guid: session.guid?.toUpperCase(),
        }),
        startDate,
        endDate: new Date(startDate.getTime() + HOUR),
        location: session.location?.name,
      }}
    />
  );
};
