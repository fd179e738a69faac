/*
 * Lays out a page of selectable text, with a zoomable picture first when the page has one.
 */
import { getContentPageImage, getContentPageImageRatio } from '@/model/chapter/contentPages';
import { ImageWithZoom } from '@/player/media/ImageWithZoom';
import { MDRenderNative } from '@/player/rich-text/MDRenderNative';
import type { ContentPageProps } from '../ChapterContentPage';
import { PageFrame } from './PageFrame';

/** A text, with a picture above it if it has one. */
export const StandardPage = ({ contentPage }: ContentPageProps) => {
  // This url also decides whether the picture block is there at all: without it, neither thumbnail
  // nor ratio is asked for and the text stands alone.
  const picture = getContentPageImage(contentPage, 'site', 'original');
  return (
    <PageFrame>
      {picture && (
        <ImageWithZoom
          url={picture}
          thumbnailUrl={getContentPageImage(contentPage, 'mobile')}
          ratio={getContentPageImageRatio(contentPage)}
        />
      )}
      <MDRenderNative text={contentPage.content} fontSize={17} selectable />
    </PageFrame>
  );
};
