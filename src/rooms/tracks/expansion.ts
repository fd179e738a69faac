import type { SubTrackGroup } from '@/core/model/lesson/groupings';

/** Which sub-tracks of a list are open. */
export interface Expansion {
  /** By sub-track id. */
  readonly items: Readonly<Record<string, boolean>>;
  /** What the button for all of them offers: to close them, else to open them. */
  readonly canCollapseAll: boolean;
}

export const NOTHING_EXPANDED: Expansion = { items: {}, canCollapseAll: true };

/** A sub-track with a single lesson hides nothing worth a press. */
export const startExpansion = (groups: readonly SubTrackGroup[]): Expansion => {
  const entries = groups.flatMap(({ subTrackId, lessons }) =>
    subTrackId ? [[subTrackId, lessons.length === 1] as const] : [],
  );
  return { items: Object.fromEntries(entries), canCollapseAll: entries.every(([, isOpen]) => isOpen) };
};

export const toggleItem = ({ items, canCollapseAll }: Expansion, subTrackId: string): Expansion => {
  const changed = { ...items, [subTrackId]: !items[subTrackId] };
  const isSomeDifferent = Object.values(changed).some((isOpen) => isOpen !== canCollapseAll);
  return { items: changed, canCollapseAll: isSomeDifferent ? !canCollapseAll : canCollapseAll };
};

export const openAll = ({ items }: Expansion): Expansion => ({
  items: Object.fromEntries(Object.keys(items).map((id) => [id, true])),
  canCollapseAll: true,
});

export const toggleAll = ({ items, canCollapseAll }: Expansion): Expansion => ({
  items: Object.fromEntries(Object.keys(items).map((id) => [id, !canCollapseAll])),
  canCollapseAll: !canCollapseAll,
});
