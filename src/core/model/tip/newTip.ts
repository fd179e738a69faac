/*
 * Builds a tip from a few options, with a client id and a page id made on the spot and a page type
 * derived from the kind of tip. Every option has a default, so calling createNewTip without
 * arguments gives a film.
 */
import type { EditableTip } from '@/core/store/state/tips';
import { createClientId, createObjectId } from '@/platform/identifiers/identifiers';
import type { Id } from '../records/common';
import type { Tip, TipType } from '../records/tips';

type TipNotion = NonNullable<Tip['notion']>;

/**
 * Any kind not named here gets a video page, the default kind included.
 */
const getPageType = (tipsType: TipType): TipNotion['type'] => {
  if (tipsType === 'podcast') return 'podcast';
  return tipsType === 'information' || tipsType === 'question' ? 'standard' : 'video';
};

export interface NewTipOptions {
  readonly tipsType?: TipType;
  readonly _accessingUserGroupIds?: readonly Id[];
  /**
   * Spread last over the generated page, so a given type, _id or name replaces the generated one.
   */
  readonly notion?: Partial<TipNotion>;
  readonly context?: Tip['context'];
}

/** A tip that the device alone knows. */
export const createNewTip = ({
  tipsType = 'tips',
  _accessingUserGroupIds = [],
  notion = {},
  context = {},
}: NewTipOptions = {}): EditableTip => ({
  cid: createClientId(),
  tipsType,
  localCreatedAt: Date.now(),
  _accessingUserGroupIds,
  // A film is a draft once there is something to see.
  ...(tipsType === 'tips' ? {} : { status: 'draft' as const }),
  notion: { type: getPageType(tipsType), _id: createObjectId(), name: '', ...notion },
  context,
});
