import { getContentPageImage, getContentPageImageRatio } from '@/model/chapter/contentPages';
import { ImageWithZoom } from '@/player/media/ImageWithZoom';
import { MDRenderNative } from '@/player/rich-text/MDRenderNative';
import type { ContentPageProps } from '../ChapterContentPage';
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
