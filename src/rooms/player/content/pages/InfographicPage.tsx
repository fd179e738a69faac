import { ImageWithZoom } from '@/common/content/media/ImageWithZoom';
import { MDRenderNative } from '@/common/content/rich-text/MDRenderNative';
import { getContentPageImage, getContentPageImageRatio } from '@/core/model/chapter/contentPages';
import type { ContentPageProps } from '../contentPageProps';
import { PageFrame } from './PageFrame';

/** A picture that says it all. */
export const InfographicPage = ({ contentPage }: ContentPageProps) => (
  <PageFrame>
    <ImageWithZoom
      url={getContentPageImage(contentPage, 'original', 'site')}
      ratio={getContentPageImageRatio(contentPage)}
    />
    {contentPage.content ? <MDRenderNative text={contentPage.content} /> : null}
  </PageFrame>
);
