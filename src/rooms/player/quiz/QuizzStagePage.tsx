/*
 * Maps the stage of a quiz to the page that belongs to it and gives that page its way on. Starting
 * an evaluation and leaving at the iteration limit are dispatched from here, while starting an
 * iteration and leaving a completed evaluation go back to the caller. The stage itself comes from
 * the caller, so a press changes the page only once the caller passes another stage.
 */
import { goToFirstAvailableLessonContent } from '@/common/navigation/lesson/lessonNavigation';
import { startQuizzEvaluation } from '@/core/learner-api/progress/actions';
import { getCurrentLessonActive } from '@/core/model/progress/recordSelectors';
import type { Design } from '@/core/model/records/organisation';
import type { Quizz } from '@/core/model/records/questions';
import { useAppDispatch } from '@/core/store/hooks';
import { useNewStep } from '@/design-system/hooks/useNewStep';
import type { LessonScreenProps } from '@/rooms/player/stack/lessonContext';
import { EvaluationCompletedPage } from './evaluation/EvaluationCompletedPage';
import { EvaluationStartPage } from './evaluation/EvaluationStartPage';
import { IterativeQuizMaxIterationReachedPage } from './iterative/IterativeQuizMaxIterationReachedPage';
import { IterativeStartPage } from './iterative/IterativeStartPage';
import type { QuizzStage } from './quizzStage';

interface QuizzStagePageProps {
  /**
   * The questions are drawn elsewhere, so that stage is shut out by type. The switch below has no
   * default: a stage added to QuizzStage needs its own case, or nothing is drawn for it.
   */
  readonly stage: Exclude<QuizzStage, 'question'>;
  readonly screen: LessonScreenProps;
  readonly quizz: Quizz;
  readonly design: Design;
  readonly onStartIteration: () => void;
  /** On to what comes after the quiz. */
  readonly onLeave: () => void;
}

/** The pages before and after the questions of a quiz. */
export const QuizzStagePage = ({
  stage,
  screen,
  quizz,
  design,
  onStartIteration,
  onLeave,
}: QuizzStagePageProps) => {
  const dispatch = useAppDispatch();
  const { lesson, lessonId = '', lessonActive, selectedBattleId, challenge, sessionId } = screen;
  // Stands before the switch because hooks must run in the same order on each render, whichever
  // page is chosen.
  useNewStep(stage);
  switch (stage) {
    case 'evaluation-start':
      return (
        <EvaluationStartPage
          lessonActive={lessonActive}
          quizz={quizz}
          design={design}
          onStartPress={() => {
            // Looks the record up at the moment of the press, since the one from the last render
            // may have been replaced by then. If none is found, the press starts nothing.
            const current = dispatch(getCurrentLessonActive(lessonActive));
            if (current) dispatch(startQuizzEvaluation(current, quizz._id));
          }}
        />
      );
    case 'evaluation-over':
      return <EvaluationCompletedPage design={design} onClosePress={onLeave} />;
    case 'iteration-start':
      // The id of the loaded lesson goes first; the id from the screen serves while there is no
      // lesson.
      return (
        <IterativeStartPage
          quizz={quizz}
          lessonId={lesson?._id ?? lessonId}
          design={design}
          onPress={onStartIteration}
        />
      );
    case 'iteration-limit':
      // Closing doesn't use onLeave: it opens the first available content of the lesson, and
      // passes the battle, challenge and session on with it.
      return (
        <IterativeQuizMaxIterationReachedPage
          quizz={quizz}
          design={design}
          onClose={() =>
            dispatch(goToFirstAvailableLessonContent({ lessonId, selectedBattleId, challenge, sessionId }))
          }
        />
      );
  }
};
