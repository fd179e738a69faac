/*
 * Describes a tip: its state and audience, its content under `notion`, the film inside that
 * content, and the answers given to it. Nearly everything is optional, so readers must expect gaps
 * at each level. In the film, timeline parts play stretches of the assets, and overlays add their
 * own content with a start and an end.
 */
import type { Id, Images, Iso, Ms, Txt } from './common';
import type { ContentPage } from './lessons';
import type { Person } from './people';
import type { Answer } from './progress';
import type { QuizzQuestion } from './questions';

export type TipType = 'tips' | 'information' | 'question' | 'podcast' | 'product-sheet';

export type Tip = {
  /**
   * The one field that must be there. `_id` can be missing, so it cannot serve as the key for
   * every tip.
   */
  readonly cid: string;
  readonly _id?: Id;
  readonly tipsType?: TipType;
  readonly status?: 'draft' | 'completed' | 'validated';
  readonly validationStatus?: 'pending' | 'validated' | 'refused';
  readonly createdAt?: Iso;
  readonly updatedAt?: Iso;
  readonly lang?: string;
  readonly langs?: readonly string[];
  /** empty: everybody */
  readonly _accessingUserGroupIds?: readonly Id[];
  readonly _categoryIds?: readonly Id[];
  /**
   * An empty object is a valid context, so check for `_id` before using it; the other form must
   * have one.
   */
  readonly context?:
    | Readonly<Record<string, never>>
    | {
        readonly type?: 'milestone';
        readonly _id: Id;
      };
  readonly author?: Person;
  readonly _creatorId?: Id;
  readonly metrics?: {
    readonly views?: number;
    readonly likes?: number;
    readonly usefulls?: number;
    readonly shares?: number;
  };
  readonly notion?: {
    readonly _id: Id;
    readonly type?: 'video' | 'standard' | 'podcast';
    readonly name: Txt;
    readonly content?: Txt;
    /** type "original", with ratio */
    readonly icons?: Images;
    readonly audio?: ContentPage['audio'];
    /**
     * A list by its shape, though `withTipVideo` writes it with a single entry.
     */
    readonly video?: readonly TipVideo[];
    readonly quizz?: {
      /** one */
      readonly questions?: readonly QuizzQuestion[];
    };
  };
  readonly videoGenerationStatus?: 'generated';
  readonly _selectedDiscussionId?: Id;
  readonly references?: readonly {
    readonly type?: 'qr' | 'barcode' | 'text';
    readonly value: string;
  }[];
};

export interface TipVideo {
  /** one file: played instead of the timeline */
  readonly value?: string;
  readonly coverImageUrl?: string;
  readonly videoMetaData?: {
    readonly assets?: readonly {
      readonly cid: string;
      readonly url: string;
      readonly type?: 'video-generic';
      readonly duration?: Ms;
      readonly ratio?: number;
    }[];
    /** startPos = endPos: still frame */
    readonly timeline?: readonly {
      readonly cid: string;
      /**
       * Holds the `cid` of the asset that this part plays.
       */
      readonly assetId?: string;
      /**
       * Counted within the asset, not within the film: a part that plays an asset of 4000 whole
       * runs from 0 to 4000, wherever it stands in the list.
       */
      readonly startPos?: Ms;
      readonly endPos?: Ms;
      readonly duration?: Ms;
    }[];
    readonly overlays?: readonly {
      readonly cid: string;
      readonly startPos?: Ms;
      readonly endPos?: Ms;
      /** on a still frame */
      readonly linkedTimelinePart?: string;
      readonly content?: {
        readonly value: string;
        /** last three: still frames */
        readonly layoutModel?:
          | 'simple-top'
          | 'simple-bottom'
          | 'left-with-box'
          | 'gradient-bottom'
          | 'box-with-bars'
          | 'surrounded-text'
          | 'full-shadow'
          | 'white-transparent-box'
          | 'full-primary-color-box';
      };
    }[];
  };
}

export interface ActiveTip {
  readonly clientId: string;
  readonly _tipsId?: Id;
  readonly version?: number;
  /**
   * Required, unlike the fields around it: where nothing has been answered yet, the list is empty
   * and not left out.
   */
  readonly answers: readonly Answer[];
  readonly stats?: unknown;
  readonly completion?: number;
}
