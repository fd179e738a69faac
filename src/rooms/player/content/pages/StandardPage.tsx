/*
 * Puts a page together from top to bottom: name, film, pictures, credits and text. A film doesn't
 * replace the pictures; both show if the page has them. Slides and a single picture exclude each
 * other, and the position within the slides is held by the parent.
 */
import { StyleSheet, Text } from 'react-native';
import { ImageWithZoom } from '@/common/content/media/ImageWithZoom';
import { MDRenderNative } from '@/common/content/rich-text/MDRenderNative';
import { lazyExtra } from '@/common/navigation/lazyScreen';
import { ScreenLoading } from '@/common/navigation/ScreenLoading';
import {
  getContentPageImage,
  getContentPageImageRatio,
  getContentPageSlideshow,
} from '@/core/model/chapter/contentPages';
import { Look } from '@/design-system/tokens/look';
import type { ContentPageProps } from '../contentPageProps';
import type { PageFilmProps } from './PageFilm';
import { PageFrame } from './PageFrame';
import { Slides } from './Slides';

/**
 * Loaded when a page with a video is first drawn. The import above takes just the type, since
 * importing the component there would pull the film code in with this page.
 */
const PageFilm = lazyExtra<PageFilmProps>(
  async () => ({ default: (await import('./PageFilm')).PageFilm }),
  ScreenLoading,
);

/** A text under its name, with what the author put above it: a film, slides or a picture. */
export const StandardPage = ({
  contentPage,
  itemPosition,
  onSelectItem,
  onMediaEnd,
  onMediaLost,
}: ContentPageProps) => {
  const slides = getContentPageSlideshow(contentPage);
  const picture = getContentPageImage(contentPage, 'site', 'original');
  // Disabled icons hide slides and picture alike, and the credits below follow the same flag.
  // Otherwise slides win over the single picture.
  const drawPictures = () => {
    if (contentPage.iconsDisabled) return null;
    if (slides.length) return <Slides slides={slides} position={itemPosition} onSelect={onSelectItem} />;
    return picture ? (
      <ImageWithZoom
        url={picture}
        thumbnailUrl={getContentPageImage(contentPage, 'mobile')}
        ratio={getContentPageImageRatio(contentPage)}
      />
    ) : null;
  };
  // Many authors begin with a heading of their own.
  const hasHeading = /^\s*#\s/.test(contentPage.content ?? '');
  // The name is dropped when the text opens with a first-level heading, or two titles would follow
  // each other. "# Start" matches, even after blank lines; "## Start" doesn't, so the name stays
  // above it.
  return (
    <PageFrame title={hasHeading ? undefined : contentPage.name}>
      {contentPage.video?.length ? (
        <PageFilm contentPage={contentPage} onMediaEnd={onMediaEnd} onMediaLost={onMediaLost} />
      ) : null}
      {drawPictures()}
      {contentPage.iconCredits && !contentPage.iconsDisabled ? (
        <Text style={styles.credits}>{contentPage.iconCredits}</Text>
      ) : null}
      <MDRenderNative text={contentPage.content} fontSize={17} selectable />
    </PageFrame>
  );
};

const styles = StyleSheet.create({ credits: { ...Look.type.fact, color: Look.color.hint } });
