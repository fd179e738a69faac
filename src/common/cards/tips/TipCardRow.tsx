/*
 * Hands tips to a CardRow, keyed by their cid, and draws each as a vertical card that may grow to
 * fill the height it is given. A last card, if any, is passed through unchanged.
 */
import type { ReactNode } from 'react';
import { CardRow, useCardWidth } from '@/common/cards/CardRow';
import type { Tip } from '@/core/model/records/tips';
import { ITEM_WIDTH, TipsVerticalCardItem } from './TipsVerticalCardItem';

interface TipCardRowProps {
  readonly tips: readonly Tip[];
  readonly size?: 'large' | 'small';
  readonly lastCard?: ReactNode;
}

/** Tips side by side, all as high as the one with the longest title. */
export const TipCardRow = ({ tips, size, lastCard }: TipCardRowProps) => {
  // Goes to both the row and its cards, so the two agree on the width.
  const width = useCardWidth(ITEM_WIDTH);
  return (
    <CardRow
      items={tips}
      keyOf={({ cid }) => cid}
      cardWidth={width}
      renderCard={(tip) => (
        <TipsVerticalCardItem tip={tip} size={size} width={width} style={{ flexGrow: 1 }} />
      )}
      lastCard={lastCard}
    />
  );
};
