import type { TipType } from '@/core/model/records/tips';
import type { KnownKey } from '@/i18n/textKeys';

/** Those that have a list of their own. */
export type OwnTipType = Exclude<TipType, 'podcast' | 'product-sheet'>;

/** What a list of one's tips of a type is called. */
export const getOwnTypeKey = (type: OwnTipType | undefined): KnownKey =>
  `global-user:tipsEdit.types.${type ?? 'all'}.own`;
