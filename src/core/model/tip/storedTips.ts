/*
 * Finds single tips in the state and narrows a collection of tips to a category.
 */
import type { AppState } from '@/core/store/state/AppState';
import type { StoredCategory } from '@/core/store/state/lessons';
import { memo } from '@/helpers/memo';
import { type Collection, filterItems } from '../collections';
import type { Tip } from '../records/tips';

/** By client id, as tips are stored, or by the service's id. */
export const getTip = ({ tips }: AppState, key: string | undefined): Tip | undefined =>
  key ? (tips.tips.get(key) ?? tips.tips.find(({ _id }) => _id === key)) : undefined;

/** Null for a video tip whose film is still being made. */
export const getGeneratedTip = (state: AppState, key: string | undefined): Tip | null | undefined => {
  const tip = getTip(state, key);
  // Other kinds of tip have no film to wait for and pass as they are. An unknown key stays
  // undefined, which callers can tell apart from null.
  return tip?.tipsType === 'tips' && tip.videoGenerationStatus !== 'generated' ? null : tip;
};

export const getTipsFromCategory = memo(
  <Items extends Collection<Tip>>(
    tips: Items,
    category: StoredCategory | null | undefined,
    areChildrenIncluded?: boolean,
  ): Items => {
    // No category means no narrowing: the same collection comes back.
    if (!category) return tips;
    // With children c2 and c3, category c1 gives c2, c3, c1, and a tip filed under any one of them
    // is kept. A tip without categories is dropped.
    const wanted = [...((areChildrenIncluded && category._childIds) || []), category._id];
    return filterItems(tips, ({ _categoryIds }: Tip) =>
      Boolean(_categoryIds?.some((id) => wanted.includes(id))),
    );
  },
) as <Items extends Collection<Tip>>(
  tips: Items,
  category: StoredCategory | null | undefined,
  areChildrenIncluded?: boolean,
) => Items;
