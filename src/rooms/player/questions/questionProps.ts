import type { Design } from '@/core/model/records/organisation';
import type { AnswerResult } from '@/core/model/records/progress';
import type { Quizz, QuizzQuestion } from '@/core/model/records/questions';

/** What every type of question is drawn with. It holds no answer of its own: each edit goes out as a whole list. */
export interface QuestionComponentProps {
  readonly question: QuizzQuestion;
  readonly quizz?: Quizz;
  readonly answerResults: readonly AnswerResult[];
  readonly onAnswerResultsChange: (results: readonly AnswerResult[]) => void;
  readonly design: Design;
  readonly isEvaluation?: boolean;
  readonly questionIsAnswered?: boolean;
  readonly isFeedbackVisible?: boolean;
  readonly isLive?: boolean;
  readonly isDisabled?: boolean;
  /** Whoever looks at it was never asked: there is no answer to speak of. */
  readonly isOnlooker?: boolean;
  /** Known once the answer was judged. */
  readonly isRight?: boolean;
  readonly hideInstruction?: boolean;
  readonly randomSeed?: number;
}

/** May the learner still change the answer? In a test until it is handed in. */
export const areChoicesDisabled = ({
  isDisabled,
  isFeedbackVisible,
  questionIsAnswered,
  isEvaluation,
}: QuestionComponentProps): boolean =>
  Boolean(isDisabled || isFeedbackVisible || (questionIsAnswered && !isEvaluation));
