import { type SpacingStep, Tokens } from '@/design-system/tokens/tokens';

/** Points, or the name of a step. */
export type Spacing = number | SpacingStep;

export const toPoints = (spacing: Spacing): number =>
  typeof spacing === 'number' ? spacing : Tokens.spacing[spacing];
