import { ImageWithZoom } from '@/common/content/media/ImageWithZoom';
import { MDRenderNative } from '@/common/content/rich-text/MDRenderNative';
import { getContentPageSlideImage, getContentPageSlideshow } from '@/core/model/chapter/contentPages';
import type { ContentPageProps } from '../contentPageProps';
import { ItemDots } from './ItemDots';
import { PageFrame } from './PageFrame';
import { usePageItems } from './usePageItems';

/** Pictures with a line each, one after the other. */
export const SlideshowPage = ({ contentPage, ...callbacks }: ContentPageProps) => {
  const slides = getContentPageSlideshow(contentPage);
  const { position, setPosition } = usePageItems(slides.length, callbacks);
  return (
    <PageFrame>
      <ImageWithZoom key={position} url={getContentPageSlideImage(contentPage, position)} />
      <MDRenderNative text={slides[position]?.value} fontSize={18} alignment="center" />
      <ItemDots count={slides.length} position={position} onSelect={setPosition} />
    </PageFrame>
  );
};
