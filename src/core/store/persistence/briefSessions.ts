import type { LessonSession } from '@/core/model/records/tracks';
import type { AppState } from '@/core/store/state/AppState';

const DAY = 24 * 60 * 60 * 1000;

/**
 * What home shows at the next start, before megabytes of sessions are read: those that the user takes part in or leads, and
 * that may still run. The megabytes are other people, of whom home says how many they are.
 */
export const writeBriefSessions = ({ lessonSession, userProfile }: AppState): string => {
  const userId = userProfile._id ?? '';
  const isOwn = ({ presenters, registrations, endDate }: LessonSession): boolean =>
    Boolean(presenters?.includes(userId) || registrations?.some(({ _userId }) => _userId === userId)) &&
    !(Date.parse(endDate ?? '') < Date.now() - DAY);
  const shorten = (session: LessonSession): LessonSession => ({
    ...session,
    registrations: session.registrations?.map(({ _userId, validations }) =>
      _userId === userId ? { _userId, validations } : { _userId },
    ),
    registrationData: session.registrationData
      ?.filter(({ _userId, _id }) => (_userId ?? _id) === userId)
      .map(({ isSigned }) => ({ _id: userId, isSigned })),
    resultData: undefined,
  });
  return JSON.stringify(lessonSession.lessonSessions.filter(isOwn).map(shorten));
};
