import type { Id, Images, Iso, Ms, Txt } from './common';
import type { ContentPage } from './lessons';
import type { Person } from './people';
import type { Answer } from './progress';
import type { QuizzQuestion } from './questions';

export type TipType = 'tips' | 'information' | 'question' | 'podcast' | 'product-sheet';

/** A picture of a tip that its author has on the device has no `url` until it is uploaded. */
export type TipImage = Images[number] & { readonly localUrl?: string };

export type Tip = {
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
    /** What a search finds it by, if that is not its name. */
    readonly mainTitle?: Txt;
    readonly content?: Txt;
    /** type "original", with ratio */
    readonly icons?: readonly TipImage[];
    readonly audio?: ContentPage['audio'];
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

/** One file of a tip's film. Players show what is on the device before what was uploaded. */
export interface TipAsset {
  readonly cid: string;
  readonly url?: string;
  readonly localUrl?: string;
  readonly type?: 'video-generic';
  readonly duration?: Ms;
  /** Width over height. */
  readonly ratio?: number;
}

/** A stretch of one asset. Where it starts and ends at the same place, that picture stands still for `duration`. */
export interface TipTimelinePart {
  readonly cid: string;
  readonly assetId?: string;
  readonly startPos?: Ms;
  readonly endPos?: Ms;
  readonly duration?: Ms;
  /** Its colour in the editor. */
  readonly editColor?: string;
}

export type OverlayLayout =
  'simple-top' | 'simple-bottom' | 'left-with-box' | 'gradient-bottom' | 'box-with-bars' | 'surrounded-text';

export type InsertLayout = 'full-shadow' | 'white-transparent-box' | 'full-primary-color-box';

/** A text over the film, from one moment of it to another. */
export interface TipOverlay {
  readonly cid: string;
  readonly startPos?: Ms;
  readonly endPos?: Ms;
  /** The still picture that it lies on: such a text is an insert. */
  readonly linkedTimelinePart?: string;
  readonly content?: {
    readonly value?: string;
    readonly layoutModel?: OverlayLayout | InsertLayout;
  };
}

export interface TipVideoMetaData {
  readonly assets?: readonly TipAsset[];
  readonly timeline?: readonly TipTimelinePart[];
  readonly overlays?: readonly TipOverlay[];
}

export interface TipVideo {
  /** one file: played instead of the timeline */
  readonly value?: string;
  readonly coverImageUrl?: string;
  readonly videoMetaData?: TipVideoMetaData;
}

/** What a learner did with a tip. */
export interface ActiveTip {
  readonly clientId: string;
  readonly creationCreationDate?: Iso;
  readonly creationStartDate?: Iso;
  readonly clientStartDate?: Iso;
  readonly clientEndDate?: Iso;
  readonly _tipsId?: Id;
  readonly version?: number;
  readonly answers: readonly Answer[];
  readonly stats?: unknown;
  /** 100 once its last page was reached. */
  readonly completion?: number;
}
