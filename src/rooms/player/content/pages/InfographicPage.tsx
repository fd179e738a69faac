/*
 * Shows the page's pictures, each of which can be zoomed, with the text below them where there is
 * one.
 */
import { ImageWithZoom } from '@/common/content/media/ImageWithZoom';
import { MDRenderNative } from '@/common/content/rich-text/MDRenderNative';
import type { ContentPageProps } from '../contentPageProps';
import { PageFrame } from './PageFrame';

/** Pictures that say it all. */
export const InfographicPage = ({ contentPage }: ContentPageProps) => {
  const { icons = [] } = contentPage;
  const drawn = icons.filter(({ type }) => type === 'site');
  // The originals stand in only where there is no 'site' picture at all; the two kinds are never
  // mixed.
  const pictures = drawn.length ? drawn : icons.filter(({ type }) => type === 'original');
  // For pictures without a ratio of their own: a 'site' picture that lacks one takes 1.5 if the
  // first original has 1.5.
  const ratio = icons.find(({ type }) => type === 'original')?.ratio;
  return (
    <PageFrame title={contentPage.name} instruction="infographie">
      {pictures.map((picture) => (
        <ImageWithZoom key={picture.url} url={picture.url} ratio={picture.ratio ?? ratio} />
      ))}
      {contentPage.content ? <MDRenderNative text={contentPage.content} /> : null}
    </PageFrame>
  );
};
