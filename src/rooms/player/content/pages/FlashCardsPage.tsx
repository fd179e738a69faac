/*
 * Shows one card at a time, with a swipe and a row of dots that both report the wanted position to
 * the parent, which holds it.
 */
import { getContentPageFlashCards } from '@/core/model/chapter/contentPages';
import type { ContentPageProps } from '../contentPageProps';
import { FlashCard } from './FlashCard';
import { ItemDots } from './ItemDots';
import { ItemSwipe } from './ItemSwipe';
import { PageFrame } from './PageFrame';

/** Cards with two sides: a press turns them. */
export const FlashCardsPage = ({ contentPage, itemPosition, onSelectItem }: ContentPageProps) => {
  const cards = getContentPageFlashCards(contentPage) ?? [];
  // Undefined for an empty list or a position past its end; the swipe area is then empty.
  const card = cards[itemPosition];
  // The key is the position, so each card is mounted anew and starts on its front.
  return (
    <PageFrame title={contentPage.name}>
      <ItemSwipe count={cards.length} position={itemPosition} onSelect={onSelectItem}>
        {card && <FlashCard key={itemPosition} card={card} />}
      </ItemSwipe>
      <ItemDots count={cards.length} position={itemPosition} onSelect={onSelectItem} />
    </PageFrame>
  );
};
