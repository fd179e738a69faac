import { colors } from '@/design-system/earlier/tokens';

interface ChoiceState {
  readonly isFeedbackVisible?: boolean;
  readonly isGood?: boolean;
  readonly isSelected: boolean;
}

export interface ChoiceMark {
  readonly ink: string;
  readonly ground: string;
}

/** Once the answer was judged: green for what is right, red for a wrong choice. Nothing for the others. */
export const getChoiceMark = ({
  isFeedbackVisible,
  isGood,
  isSelected,
}: ChoiceState): ChoiceMark | undefined => {
  if (!isFeedbackVisible) return undefined;
  if (isGood) return { ink: colors.success.dark, ground: colors.success.light };
  return isSelected ? { ink: colors.error.normal, ground: colors.error.light } : undefined;
};
