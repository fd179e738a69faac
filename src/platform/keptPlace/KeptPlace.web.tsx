import { Component, type RefObject } from 'react';
import type { FlatList } from 'react-native';

interface KeptPlaceProps {
  readonly list: RefObject<Pick<FlatList, 'getScrollableNode'> | null>;
  /** Others are on their way into the page when these change. */
  readonly rows: unknown;
}

interface SeenRow {
  readonly row: Element;
  readonly top: number;
}

/** So near the top, one wants to see what is new. */
const TOP = 80;

/**
 * Holds what is read in its place when rows come above it, in browsers that don't do so by themselves. A class, because no
 * hook runs before the page changes.
 */
export class KeptPlace extends Component<KeptPlaceProps> {
  private getList(): HTMLElement | undefined {
    return this.props.list.current?.getScrollableNode();
  }

  override getSnapshotBeforeUpdate({ rows }: KeptPlaceProps): readonly SeenRow[] {
    const list = this.getList();
    if (rows === this.props.rows || !list || list.scrollTop < TOP) return [];
    if (CSS.supports('overflow-anchor', 'auto')) return [];
    const page = list.getBoundingClientRect();
    return Array.from(list.firstElementChild?.children ?? [], (row) => ({
      row,
      ...row.getBoundingClientRect().toJSON(),
    })).filter(({ top, bottom }) => bottom > page.top && top < page.bottom);
  }

  override componentDidUpdate(_props: KeptPlaceProps, _state: object, seen: readonly SeenRow[]): void {
    const kept = seen.find(({ row }) => row.isConnected);
    if (kept) this.getList()?.scrollBy(0, kept.row.getBoundingClientRect().top - kept.top);
  }

  override render() {
    return null;
  }
}
