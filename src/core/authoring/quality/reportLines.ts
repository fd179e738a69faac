import {
  type EditType,
  ERROR_CODES,
  type ErrorCode,
  QUALITY_REPORT_LINE_STATUS,
  type QualityStatus,
} from './codes';

/** One remark about one element of a lesson. A field that says nothing is absent. */
export interface QualityReportLine {
  readonly status?: QualityStatus;
  readonly editType: EditType;
  /** The field of the chapter that holds the quiz; for themes of a diagnostic question the quiz's type. */
  readonly quizzType?: string;
  readonly code?: ErrorCode;
  readonly chapterIndex?: number;
  readonly flashCardIndex?: number;
  /** None or 0: the chapter itself, which is its own first page. */
  readonly contentPageIndex?: number;
  readonly questionIndex?: number;
  /** Counts from 1, unlike the others. */
  readonly choiceIndex?: number;
}

/** Looks at one element and says what it found, also when that is nothing. */
export type QualityCheck<Argument, Result = QualityReportLine> = (argument: Argument) => Result;

/** `choiceIndex` is given from 0. */
export const buildQualityReportLine = ({
  status,
  editType,
  quizzType,
  code,
  chapterIndex,
  flashCardIndex,
  contentPageIndex,
  questionIndex,
  choiceIndex,
}: QualityReportLine): QualityReportLine => {
  const line: QualityReportLine = {
    status: status && QUALITY_REPORT_LINE_STATUS[status],
    editType,
    quizzType,
    code,
    chapterIndex,
    flashCardIndex,
    contentPageIndex,
    questionIndex,
    choiceIndex: typeof choiceIndex === 'number' ? choiceIndex + 1 : undefined,
  };
  const given = Object.entries(line).filter(([, value]) => value !== undefined && value !== null);
  return Object.fromEntries(given) as unknown as QualityReportLine;
};

/** What a check found. It may say more closely what the line is about than the check's other lines do. */
export type Finding = Partial<QualityReportLine>;

export const VALID: Finding = { status: 'VALID' };
export const error = (name: keyof typeof ERROR_CODES): Finding => ({
  status: 'ERROR',
  code: ERROR_CODES[name],
});
export const warning = (name: keyof typeof ERROR_CODES): Finding => ({
  status: 'WARNING',
  code: ERROR_CODES[name],
});

interface TextLimits {
  readonly maxLength?: number;
  readonly minLength?: number;
}

/** An optional text has no remark for being empty. */
export const judgeText = (
  text: string | undefined,
  { maxLength = Number.POSITIVE_INFINITY, minLength = 0 }: TextLimits,
  remarks: { readonly empty?: Finding; readonly tooLong?: Finding; readonly tooShort?: Finding },
): Finding => {
  if (!text) return remarks.empty ?? VALID;
  if (text.length > maxLength) return remarks.tooLong ?? VALID;
  if (text.length < minLength) return remarks.tooShort ?? VALID;
  return VALID;
};

export const holds = (list: readonly unknown[] | null | undefined, minItemCount = 1): boolean =>
  list ? list.length >= minItemCount : false;

export const needs = (isMet: unknown, remark: Finding): Finding => (isMet ? VALID : remark);
