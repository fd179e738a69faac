import { ImageWithZoom } from '@/common/content/media/ImageWithZoom';
import { MDRenderNative } from '@/common/content/rich-text/MDRenderNative';
import { getContentPageImage, getContentPageImageRatio } from '@/core/model/chapter/contentPages';
import type { ContentPageProps } from '../contentPageProps';
import { PageFrame } from './PageFrame';

/** A text, with a picture above it if it has one. */
export const StandardPage = ({ contentPage }: ContentPageProps) => {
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
