import { createContext, type RefObject, use } from 'react';
import type { ViewInstance } from 'react-native';
import { useKeyPress } from '@/design-system/hooks/useKeyPress';

interface QuestionArea {
  readonly view: RefObject<ViewInstance | null>;
  readonly isJudged?: boolean;
  /** Known once the answer was judged. */
  readonly isRight?: boolean;
}

/** What the parts of a question know of the whole. */
export const QuestionAreaContext = createContext<QuestionArea>({ view: { current: null } });

/**
 * Keys that answer. They count while the focus is within the question: who dictates says a digit by accident, and other
 * parts of the page have a use for them.
 */
export const useAnswerKeys = (
  keys: readonly string[],
  onPress: (key: string) => void,
  isEnabled: boolean,
): void => {
  const { view } = use(QuestionAreaContext);
  useKeyPress(keys, onPress, { isEnabled, within: view });
};
