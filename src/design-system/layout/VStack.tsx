import { BaseStack, type StackProps } from './BaseStack';

interface VStackProps extends StackProps {
  /** Lays the children out from the bottom to the top. */
  readonly inverted?: boolean;
}

export const VStack = ({ inverted = false, ...stackProps }: VStackProps) => (
  <BaseStack {...stackProps} {...(inverted && { flexDirection: 'column-reverse' })} />
);
