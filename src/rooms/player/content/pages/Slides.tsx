import { ImageWithZoom } from '@/common/content/media/ImageWithZoom';
import { MDRenderNative } from '@/common/content/rich-text/MDRenderNative';
import { getImageUrlWithType } from '@/core/model/images';
import type { ContentPage } from '@/core/model/records/lessons';
import { ItemDots } from './ItemDots';

interface SlidesProps {
  readonly slides: NonNullable<ContentPage['slideshow']>;
  readonly position: number;
  readonly onSelect: (position: number) => void;
}

/** One slide with its caption, and the way to the others. */
export const Slides = ({ slides, position, onSelect }: SlidesProps) => {
  const slide = slides[position];
  return (
    <>
      <ImageWithZoom
        key={position}
        url={getImageUrlWithType(slide?.icons, 'site', 'original')}
        ratio={slide?.icons?.find(({ ratio }) => ratio)?.ratio}
      />
      <MDRenderNative text={slide?.value} fontSize={18} alignment="center" />
      <ItemDots count={slides.length} position={position} onSelect={onSelect} />
    </>
  );
};
