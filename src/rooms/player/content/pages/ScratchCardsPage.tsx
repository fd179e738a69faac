/*
 * Shows one flash card at a time, picked by the page's item position, with dots that ask the
 * parent for another.
 */
import { View } from 'react-native';
import { getContentPageFlashCards } from '@/core/model/chapter/contentPages';
import type { ContentPageProps } from '../contentPageProps';
import { ItemDots } from './ItemDots';
import { PageFrame } from './PageFrame';
import { ScratchCard } from './ScratchCard';

/** Cards that hide their answer until it is scratched free. */
export const ScratchCardsPage = ({ contentPage, itemPosition, onSelectItem }: ContentPageProps) => {
  const cards = getContentPageFlashCards(contentPage) ?? [];
  // Undefined for an empty list or a position past its end; then no card is drawn. Keying the card
  // by position makes the next one start closed.
  const card = cards[itemPosition];
  return (
    <PageFrame title={contentPage.name} instruction="scratchCard">
      <View aria-live="polite">{card && <ScratchCard key={itemPosition} card={card} />}</View>
      <ItemDots count={cards.length} position={itemPosition} onSelect={onSelectItem} />
    </PageFrame>
  );
};
