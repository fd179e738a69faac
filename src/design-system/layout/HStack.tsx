import { BaseStack, type StackProps } from './BaseStack';

interface HStackProps extends StackProps {
  /** Lays the children out from the end to the start. */
  readonly inverted?: boolean;
}

export const HStack = ({ inverted = false, ...stackProps }: HStackProps) => (
  <BaseStack horizontal {...stackProps} {...(inverted && { flexDirection: 'row-reverse' })} />
);
