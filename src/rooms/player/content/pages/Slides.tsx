/*
 * Draws the slide at the given position with its caption, its number and the dots. Swiping and the
 * dots both report through onSelect; the position itself is held by the parent, so nothing moves
 * until a new one comes back.
 */
import { StyleSheet, View } from 'react-native';
import { ImageWithZoom } from '@/common/content/media/ImageWithZoom';
import { MDRenderNative } from '@/common/content/rich-text/MDRenderNative';
import { getImageUrlWithType } from '@/core/model/images';
import type { ContentPage } from '@/core/model/records/lessons';
import { useTranslate } from '@/i18n/useTranslate';
import { InstructionText } from '@/rooms/player/questions/QuestionInstruction';
import { ItemDots } from './ItemDots';
import { ItemSwipe } from './ItemSwipe';

interface SlidesProps {
  readonly slides: NonNullable<ContentPage['slideshow']>;
  /**
   * Counted from 0, while the learner reads it from 1: position 0 of 5 slides is shown as 1 of 5.
   */
  readonly position: number;
  readonly onSelect: (position: number) => void;
}

/** One slide with its caption, and the way to the others. */
export const Slides = ({ slides, position, onSelect }: SlidesProps) => {
  const t = useTranslate();
  // May be undefined when the list is empty or the position lies outside it, hence the optional
  // access below.
  const slide = slides[position];
  // The key gives every position its own image component, so a zoom doesn't carry over to the next
  // slide. The ratio comes from the first icon that has one.
  return (
    <>
      <ItemSwipe count={slides.length} position={position} onSelect={onSelect}>
        <View style={styles.slide}>
          <ImageWithZoom
            key={position}
            url={getImageUrlWithType(slide?.icons, 'site', 'original')}
            ratio={slide?.icons?.find(({ ratio }) => ratio)?.ratio}
          />
          <MDRenderNative text={slide?.value} fontSize={18} alignment="center" />
        </View>
      </ItemSwipe>
      <InstructionText style={styles.number}>
        {t('global-user:lesson.chapter.slideshow.slideNumber', {
          current: position + 1,
          total: slides.length,
        })}
      </InstructionText>
      <ItemDots count={slides.length} position={position} onSelect={onSelect} />
    </>
  );
};

const styles = StyleSheet.create({ slide: { gap: 20 }, number: { textAlign: 'center' } });
