import { buildQualityReportLine, type Finding, type QualityCheck } from './reportLines';

/** Where a question stands. A question that belongs to no lesson yet has no place. */
export interface QuestionPlace {
  readonly chapterIndex?: number;
  readonly questionIndex?: number;
  readonly quizzType?: string;
}

interface ChoicePlace extends QuestionPlace {
  readonly choiceIndex?: number;
}

export const checkQuestion =
  <Argument extends ChoicePlace>(judge: (argument: Argument) => Finding): QualityCheck<Argument> =>
  (argument) => {
    const { chapterIndex, questionIndex, quizzType, choiceIndex } = argument;
    return buildQualityReportLine({
      ...judge(argument),
      editType: 'QUESTION',
      chapterIndex,
      questionIndex,
      quizzType,
      choiceIndex,
    });
  };
