/*
 * Picks a presenter's screen by the status of the session, corrected in one case by the
 * presenter's own signature. The resulting step is reported with its translated status and then
 * decides the screen.
 */
import { getPresenterScreenStatus } from '@/core/model/session/live';
import { hasPresenterSignedSession } from '@/core/model/session/rules';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translator';
import { useSessionStep } from '../useSessionStep';
import { LessonSessionFinishScreen } from './LessonSessionFinishScreen';
import { LessonSessionPresenterSignatureScreen } from './signature/LessonSessionPresenterSignatureScreen';
import type { SessionScreenProps } from './types';
import { LessonSessionPresenterUserSignaturesScreen } from './users/LessonSessionPresenterUserSignaturesScreen';
import { LessonSessionPresenterWaitScreen } from './waiting/LessonSessionPresenterWaitScreen';

/** What a presenter sees, by how far the session has come: first who is there, then the signatures, then the end. */
export const LessonSessionPresenterScreen = (props: SessionScreenProps) => {
  const { session } = props;
  const userId = useAppSelector(({ userProfile }) => userProfile._id);
  // A session without a status counts as waiting, which also keeps the translation key below
  // complete.
  const status = getPresenterScreenStatus(session) ?? 'wait';
  // Signing moves this presenter on to the end although the session still stands at
  // 'signature-validation'. At any other status the signature is not even looked up.
  const hasSigned = status === 'signature-validation' && hasPresenterSignedSession({ session, userId });
  const step = hasSigned ? 'finished' : status;
  useSessionStep(step, translate(`global-user:live.statuses.${step}`));
  switch (step) {
    case 'signature':
      return <LessonSessionPresenterUserSignaturesScreen {...props} />;
    case 'signature-validation':
      return <LessonSessionPresenterSignatureScreen {...props} />;
    case 'finished':
      return <LessonSessionFinishScreen session={session} />;
    // Takes 'wait' and whatever other status has no screen of its own.
    default:
      return <LessonSessionPresenterWaitScreen {...props} />;
  }
};
