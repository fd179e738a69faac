/*
 * Models a quiz from its settings down to its questions and their choices, together with questions
 * that are still being written. One shape serves all question types: `type` names the kind, and
 * optional parts such as `choices`, `freeText` or `swipeCards` carry the data. The compiler does
 * not tie `type` to those parts, so a reader has to check that the part exists even after testing
 * the type. Gaps reuse the shapes for choices, free text and free numbers.
 */
import type { Box, I18n, Id, Images, Ms, Txt } from './common';

export interface Quizz {
  readonly _id: Id;
  readonly type: 'question-list' | 'evaluation' | 'life' | 'survey' | 'diagnostic' | 'iterative';
  readonly questions: readonly QuizzQuestion[];
  readonly random?: boolean;
  /** draws that many */
  readonly questionNumber?: number;
  readonly lifeNumber?: number;
  readonly iterativeMaxRetry?: number;
  /** s, evaluation */
  readonly maxDelay?: number;
  readonly isNeutral?: boolean;
  readonly isPositioningQuiz?: boolean;
  readonly points?: number;
  /**
   * The choices of the questions refer to these axes and themes by id, through `diagnosticInfos`.
   * Changing an `_id` here would cut the points of those choices off from their theme or axis.
   */
  readonly diagnostic?: {
    readonly axes?: readonly {
      readonly _id: Id;
      readonly name: Txt;
    }[];
    readonly themes?: readonly {
      readonly _id: Id;
      readonly name: Txt;
      readonly description?: Txt;
      /** per cent */
      readonly threshold?: number;
      readonly underThresholdAnalysis?: Txt;
      readonly overThresholdAnalysis?: Txt;
    }[];
  };
}

export type QuestionType =
  | 'simple'
  | 'multiple'
  | 'order'
  | 'truefalse'
  | 'swipecards'
  | 'image-map'
  | 'label-matching'
  | 'gap-fill'
  | 'satisfaction'
  | 'evaluation'
  | 'free-number'
  | 'free-text';

export interface QuizzQuestion {
  readonly _id: Id;
  readonly type: QuestionType;
  readonly title?: Txt;
  readonly explanation?: Txt;
  readonly icons?: Images;
  readonly contentType?: 'image';
  /** true in survey and diagnostic quizzes */
  readonly survey?: boolean;
  readonly points?: number;
  /**
   * Typed as `Ms`, while the field of the same name on the quiz is in seconds: half a minute is 30
   * there and 30000 here.
   */
  readonly maxDelay?: Ms;
  readonly areBonusPointsEnabled?: boolean;
  readonly allowedAttempt?: number;
  readonly choices?: readonly Choice[];
  /** order question: the authored order is right */
  readonly choicesOrderType?: 'ordered' | 'random';
  readonly freeText?: FreeText;
  readonly freeNumber?: FreeNumber;
  readonly gapFill?: {
    /** "… $[gap-start](tag)[gap-end] …" */
    readonly text?: Txt;
    readonly tolerateErrors?: boolean;
    /**
     * Each gap is found by its `tag`, which also stands between the round brackets in `text`. A
     * text with "$[gap-start](a)[gap-end]" needs a gap whose `tag` is "a", so the two must be
     * changed together.
     */
    readonly gaps?: readonly Gap[];
  };
  readonly swipeCards?: {
    /** two */
    readonly choices?: readonly {
      readonly value: number;
      readonly label?: Txt;
    }[];
    readonly cards?: readonly {
      readonly _id: Id;
      readonly name: Txt;
      readonly icons?: Images;
      readonly contentType?: 'image';
      /**
       * Holds the `value` of one of the two choices above, not an id or an index. Since 0 is a
       * possible number, compare with undefined to learn whether it is set.
       */
      readonly choice?: number;
    }[];
  };
  readonly zones?: readonly {
    readonly _id: Id;
    readonly name: Txt;
    readonly position?: Box;
  }[];
  /** "": belongs nowhere */
  readonly labels?: readonly {
    readonly _id: Id;
    readonly name: Txt;
    readonly zoneId?: Id | '';
  }[];
  readonly quizzConfig?: {
    readonly isLabelRandomized?: boolean;
    readonly shouldShowZonesName?: boolean;
  };
}

export interface Choice {
  readonly _id: Id;
  readonly value: number;
  readonly name?: Txt;
  readonly label?: Txt;
  readonly good?: boolean;
  readonly icons?: Images;
  /** zone of an image map */
  readonly position?: Box;
  /**
   * A list, because one choice can count for several themes or axes at once: two entries with 2
   * and 3 points credit each target separately.
   */
  readonly diagnosticInfos?: readonly {
    readonly _id: Id;
    readonly _themeId?: Id;
    readonly _axisId?: Id;
    readonly points?: number;
  }[];
}

export interface FreeText {
  readonly acceptedAnswers?: readonly {
    readonly _id: Id;
    readonly value: string;
    readonly value_i18n?: I18n;
    readonly acceptedDistance?: number;
    readonly position?: Box;
  }[];
}

export interface FreeNumber {
  readonly value: number;
  readonly validationRange?: number;
  readonly label?: Txt;
}

export interface Gap {
  readonly _id: Id;
  readonly tag: string;
  readonly type: 'text' | 'wordset' | 'free-text' | 'free-number';
  readonly choices?: readonly Choice[];
  readonly freeText?: FreeText;
  readonly freeNumber?: FreeNumber;
}

/**
 * Adds the lesson, chapter and categories to a question, so that it still tells where it belongs
 * when it is handled outside its quiz.
 */
export interface RevisionQuestion extends QuizzQuestion {
  readonly _lessonId?: Id;
  readonly chapter?: {
    readonly _id: Id;
    readonly name: Txt;
  };
  readonly _categoryIds?: readonly Id[];
}

/** An answer that is being written. True and false have a label, all others a name. */
export type DraftChoice = Pick<Choice, 'value' | 'name' | 'label' | 'good'>;

/** A question that is being written: it gets its identifiers from the service. */
export interface DraftQuestion {
  readonly _id?: Id;
  /**
   * The value 'no-question' exists only for drafts, so it has to be dealt with before a draft is
   * treated as a `QuizzQuestion`.
   */
  readonly type?: QuestionType | 'no-question';
  readonly title?: string;
  /**
   * These choices have no `_id`, so they cannot be passed where a full `Choice` is expected.
   */
  readonly choices?: readonly DraftChoice[];
  readonly survey?: boolean;
}
