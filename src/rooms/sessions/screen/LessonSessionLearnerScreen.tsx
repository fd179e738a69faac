/*
 * Picks one of three screens for a learner, from the screen that the session asks for and from
 * what the learner has done. The step is worked out anew on each render and reported, with its
 * translated status, before the screen is chosen by it.
 */
import { hasAchievedSimpleSession, hasLearnerSigned } from '@/core/model/session/rules';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translator';
import { useSessionStep } from '../useSessionStep';
import { LessonSessionFinishScreen } from './LessonSessionFinishScreen';
import { LessonSessionUserSignatureScreen } from './signature/LessonSessionUserSignatureScreen';
import type { SessionScreenProps } from './types';
import { LessonSessionUserWaitScreen } from './waiting/LessonSessionUserWaitScreen';

/**
 * Being done counts only on these screens; before them, a learner who has achieved everything
 * still waits. The loose type lets `includes` take an undefined screen too.
 */
const CLOSING: readonly unknown[] = ['signature', 'signature-validation', 'finished'];

/** What a learner sees: the lesson to do on their own, the signature when it is asked for, the end when all is done. */
export const LessonSessionLearnerScreen = (props: SessionScreenProps) => {
  const { session, lesson } = props;
  const userId = useAppSelector(({ userProfile }) => userProfile._id);
  const lessonActive = lesson.lessonActive ?? undefined;
  const screen = session.statusData?.clientScreen;
  const hasSigned = hasLearnerSigned({ session, userId, lessonActive });
  // A missing signature comes first. Once it is given, the same 'signature' screen leads to
  // 'finished', or to 'wait' if the session is not achieved yet.
  const chooseStep = () => {
    if (screen === 'signature' && !hasSigned) return 'signature';
    const isDone = hasAchievedSimpleSession({ session, lesson, lessonActive, userId });
    return CLOSING.includes(screen) && isDone ? 'finished' : 'wait';
  };
  const step = chooseStep();
  useSessionStep(step, translate(`global-user:live.statuses.${step}`));

  if (step === 'signature') return <LessonSessionUserSignatureScreen {...props} />;
  return step === 'finished' ? (
    <LessonSessionFinishScreen session={session} />
  ) : (
    <LessonSessionUserWaitScreen {...props} />
  );
};
