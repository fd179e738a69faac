import type { Id } from '@/core/model/records/common';

/** Lists of a group name the person apart from the entry; other answers of the service hold the person itself. */
export const getLearnerId = ({ _userId, _id }: { readonly _userId?: Id; readonly _id: Id }): Id =>
  _userId ?? _id;
