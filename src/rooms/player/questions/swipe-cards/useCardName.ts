import { getImageDescription, getImageDescriptionI18n } from '@/common/content/pictures/imageDescriptions';
import { selectAnswerImage } from '@/core/model/answers/questionAnswers';
import { useAppSelector } from '@/core/store/hooks';
import type { SwipeCard } from './sortedCards';

/** What a screen reader calls a card. Pictures often have no name, but what is to be seen on them. */
export const useCardName = (card: SwipeCard | undefined): string => {
  const description = useAppSelector((state) => getImageDescription(state, selectAnswerImage(card)));
  if (card?.name) return card.name;
  return card?.contentType === 'image' ? getImageDescriptionI18n(description) : '';
};
