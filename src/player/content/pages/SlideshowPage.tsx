/*
 * Shows one slide at a time. The position held by usePageItems picks both the picture and its
 * line, and the dots set it.
 */
import { getContentPageSlideImage, getContentPageSlideshow } from '@/model/chapter/contentPages';
import { ImageWithZoom } from '@/player/media/ImageWithZoom';
import { MDRenderNative } from '@/player/rich-text/MDRenderNative';
import type { ContentPageProps } from '../ChapterContentPage';
import { ItemDots } from './ItemDots';
import { PageFrame } from './PageFrame';
import { usePageItems } from './usePageItems';

/** Pictures with a line each, one after the other. */
export const SlideshowPage = ({ contentPage, ...callbacks }: ContentPageProps) => {
  const slides = getContentPageSlideshow(contentPage);
  // The remaining props go along as callbacks. The position is also the picture's key, so each
  // slide mounts a new ImageWithZoom and no zoom carries over.
  const { position, setPosition } = usePageItems(slides.length, callbacks);
  return (
    <PageFrame>
      <ImageWithZoom key={position} url={getContentPageSlideImage(contentPage, position)} />
      <MDRenderNative text={slides[position]?.value} fontSize={18} alignment="center" />
      <ItemDots count={slides.length} position={position} onSelect={setPosition} />
    </PageFrame>
  );
};
