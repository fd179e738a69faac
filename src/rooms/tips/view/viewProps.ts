import type { AnswerResult } from '@/core/model/records/progress';
import type { ActiveTip, Tip } from '@/core/model/records/tips';

/** What both layouts of a tip's page are drawn with. */
export interface TipLayoutProps {
  readonly tip: Tip;
  readonly tipsActive?: ActiveTip;
  readonly isPreview: boolean;
  readonly pageIndex: number;
  /** Asks for a page; the last one stays closed until the question is answered. */
  readonly changePage: (index: number) => void;
  readonly onClose: () => void;
  /** The answer to the tip's question while it is still being made. */
  readonly chosen: readonly AnswerResult[];
  readonly onChoose: (results: readonly AnswerResult[]) => void;
  readonly onValidateAnswer: (results: readonly AnswerResult[]) => void;
  readonly onVideoEnd: () => void;
  readonly onVideoPlay: () => void;
}
