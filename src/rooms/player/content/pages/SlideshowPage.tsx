import { getContentPageSlideshow } from '@/core/model/chapter/contentPages';
import type { ContentPageProps } from '../contentPageProps';
import { PageFrame } from './PageFrame';
import { Slides } from './Slides';

/** Pictures with a line each, one after the other. */
export const SlideshowPage = ({ contentPage, itemPosition, onSelectItem }: ContentPageProps) => (
  <PageFrame title={contentPage.name} instruction="slideshow">
    <Slides slides={getContentPageSlideshow(contentPage)} position={itemPosition} onSelect={onSelectItem} />
  </PageFrame>
);
