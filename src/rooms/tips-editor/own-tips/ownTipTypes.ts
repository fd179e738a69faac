import type { TipType } from '@/core/model/records/tips';

/** What a list of one's tips of a type is called. */
export const getOwnTypeKey = (type: TipType | undefined): string =>
  `global-user:tipsEdit.types.${type ?? 'all'}.own`;
