import type { ReactNode } from 'react';
import { CardRow } from '@/common/cards/CardRow';
import type { Tip } from '@/core/model/records/tips';
import { ITEM_WIDTH, TipsVerticalCardItem } from './TipsVerticalCardItem';

interface TipCardRowProps {
  readonly tips: readonly Tip[];
  readonly size?: 'large' | 'small';
  readonly lastCard?: ReactNode;
}

/** Tips side by side, all as high as the one with the longest title. */
export const TipCardRow = ({ tips, size, lastCard }: TipCardRowProps) => (
  <CardRow
    items={tips}
    keyOf={({ cid }) => cid}
    cardWidth={ITEM_WIDTH}
    renderCard={(tip) => <TipsVerticalCardItem tip={tip} size={size} style={{ flexGrow: 1 }} />}
    lastCard={lastCard}
  />
);
