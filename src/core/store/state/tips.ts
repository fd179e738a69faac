import type { Map } from 'immutable';
import type { Id, Ms } from '@/core/model/records/common';
import type { ActiveTip, Tip } from '@/core/model/records/tips';
import type { WholeCursor } from './common';

/** What its author writes of a tip, and where the service stood then. */
export type TipVersion = Pick<
  Tip,
  'updatedAt' | 'status' | 'notion' | '_accessingUserGroupIds' | '_categoryIds'
>;

/** A tip of the user's own. A draft on the device carries the time of its last edit and what its author wants. */
export interface EditableTip extends Tip {
  readonly localCreatedAt?: Ms;
  readonly localUpdatedAt?: Ms;
  readonly clientCreatedAt?: Ms;
  readonly _canBeSaved?: boolean;
  /** Its author wants others to see it. Edits leave that as it is; while the editor is open it waits. */
  readonly _canBePublished?: boolean;
  /** There are changes that its author neither saved nor published. */
  readonly tipsDidChange?: boolean;
  /** Its author is done with it, and it waits to be sent. */
  readonly isLoading?: boolean;
  /** The service is asked to delete it: nothing of it is sent any more. */
  readonly isBeingDeleted?: boolean;
  /** The service's tip that the draft goes on from; absent for a new one. */
  readonly madeFrom?: TipVersion;
  /** As it was sent last: it may have arrived though the answer got lost. */
  readonly sentAs?: TipVersion;
  /** What its author had saved here before, and the service has not confirmed: changes can be dropped down to it. */
  readonly savedHere?: EditableTip;
  /** It met another device's changes, or its deletion. It waits until its author has chosen. */
  readonly clash?: 'changed' | 'deleted';
}

export interface TipUpload {
  readonly progress: number;
  readonly error: null;
  readonly status: 'requested' | 'uploaded' | 'error';
  readonly sourceFilePath: string;
  readonly tipCid: string;
  readonly assetCid?: string;
  readonly type: string;
  readonly supposedFinalUrl: string | null;
}

export interface MemberTipsState {
  readonly tips: Map<string, EditableTip>;
  /** The service has told of them: one that is missing was deleted. */
  readonly areTipsKnown: boolean;
  readonly tempTips: Map<string, EditableTip>;
  /** The tip that is open in the editor. */
  readonly openTipCid: string | null;
  readonly uploads: Map<string, TipUpload>;
  readonly frames: Map<string, readonly unknown[]>;
  readonly fetchEditTipsLoading: boolean;
  readonly deletedTips: Map<Id, Tip>;
  readonly deletedTipsStatus: null | 'loading' | 'success';
  readonly restoreTipsStatus: null | 'updating' | 'update-success';
}

export interface TipsState extends WholeCursor {
  readonly tips: Map<string, Tip>;
  readonly tipsLoading: boolean;
  readonly hasFetchTips: boolean;
  /** While the device's long list is still to be read: tips that the service no longer gives. */
  readonly refused?: readonly string[];
}

export interface TipsActiveState {
  readonly tipsActive: Map<Id, ActiveTip>;
  readonly tipsActivePersisted: Map<Id, ActiveTip>;
  readonly tipsLoading: boolean;
}

export interface MoodAction {
  readonly uid: string;
  readonly type: 'ADD_MOOD' | 'REMOVE_MOOD';
  readonly moodType: string;
  readonly tipsId: Id;
  readonly tipsCid: string;
  /** What the service may have held when it was said, null for nothing. */
  readonly formerMoods?: readonly (string | null)[];
}

export interface TipsMetricsState {
  readonly metrics: Map<Id, Map<string, 0 | 1>>;
  readonly actions: Map<Id, MoodAction>;
  readonly loading: boolean;
}

export type ProductSheet = Tip & { readonly search?: string };

export interface ProductSheetsState extends WholeCursor {
  readonly productSheets: Map<string, ProductSheet>;
  readonly productSheetsLoading: boolean;
}
