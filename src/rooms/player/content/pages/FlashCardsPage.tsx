import { getContentPageFlashCards } from '@/core/model/chapter/contentPages';
import type { ContentPageProps } from '../contentPageProps';
import { FlashCard } from './FlashCard';
import { ItemDots } from './ItemDots';
import { PageFrame } from './PageFrame';
import { usePageItems } from './usePageItems';

/** Cards with two sides: a press turns them. */
export const FlashCardsPage = ({ contentPage, ...callbacks }: ContentPageProps) => {
  const cards = getContentPageFlashCards(contentPage) ?? [];
  const { position, setPosition } = usePageItems(cards.length, callbacks);
  const card = cards[position];
  return (
    <PageFrame>
      {card && <FlashCard key={position} card={card} />}
      <ItemDots count={cards.length} position={position} onSelect={setPosition} />
    </PageFrame>
  );
};
