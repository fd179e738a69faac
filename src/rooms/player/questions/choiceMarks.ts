import { colors } from '@/design-system/earlier/tokens';
import type { KnownKey } from '@/i18n/textKeys';

interface ChoiceState {
  readonly isFeedbackVisible?: boolean;
  readonly isGood?: boolean;
  readonly isSelected: boolean;
}

export interface ChoiceMark {
  /** Of border and sign. Words keep their own ink, so that they can be read. */
  readonly ink: string;
  readonly ground: string;
  readonly isGood: boolean;
  /** What a screen reader adds to the choice. */
  readonly spokenKey: KnownKey;
}

const TEXTS = 'global-user:lesson.chapter.quizz.multiple.feedback';

/** Once the answer was judged: green for what is right, red for a wrong choice. Nothing for the others. */
export const getChoiceMark = ({
  isFeedbackVisible,
  isGood,
  isSelected,
}: ChoiceState): ChoiceMark | undefined => {
  if (!isFeedbackVisible) return undefined;
  if (isGood)
    return {
      ink: colors.success.dark,
      ground: colors.success.light,
      isGood,
      spokenKey: `${TEXTS}.correctAnswer`,
    };
  return isSelected
    ? {
        ink: colors.error.normal,
        ground: colors.error.light,
        isGood: false,
        spokenKey: `${TEXTS}.badAnswer`,
      }
    : undefined;
};
