import { MDRenderNative } from '@/common/content/rich-text/MDRenderNative';
import type { ContentPageProps } from '../contentPageProps';
import { PageFilm } from './PageFilm';
import { PageFrame } from './PageFrame';

/** A film, and what is written about it. */
export const VideoPage = ({ contentPage, onMediaEnd, onMediaLost }: ContentPageProps) => (
  <PageFrame title={contentPage.name}>
    <PageFilm contentPage={contentPage} onMediaEnd={onMediaEnd} onMediaLost={onMediaLost} />
    <MDRenderNative text={contentPage.content} fontSize={17} selectable />
  </PageFrame>
);
