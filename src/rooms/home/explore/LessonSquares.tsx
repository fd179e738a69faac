/*
 * Shows lessons as a single row of square covers and ends it with a "+n" square if some don't fit.
 * The row is measured first; its width and the number of lessons determine how many covers are
 * drawn, and the remainder becomes n. A cover starts its lesson, while the last square leaves it
 * to the caller what "more" means.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSpokenLesson } from '@/common/cards/lessons/useSpokenLesson';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { goToStartLesson } from '@/common/navigation/navigationThunks';
import { getDesign } from '@/core/context/design/designSelectors';
import { getLessonPicture } from '@/core/model/lesson/picture';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useLayout } from '@/design-system/hooks/useLayout';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

/**
 * The arithmetic and the styles share these two, so the computed number of places matches what is
 * drawn.
 */
const SIDE = 44;
const GAP = 8;

/** How many squares a row shows: the last place goes to the number of those that don't fit. */
export const getNbShownSquares = (width: number, count: number): number => {
  // The last square needs no gap after it, so one gap is added to the width before dividing. A
  // width of 300 gives 308 / 52, so 5 places: five lessons are all shown, nine become four covers
  // and "+5".
  const places = Math.floor((width + GAP) / (SIDE + GAP));
  // The lower bound matters when there is no place at all, as with a width of 0, where places - 1
  // would be negative and slice would count from the end. With a single place and several lessons
  // only the "+n" square remains.
  return count > places ? Math.max(0, places - 1) : count;
};

/**
 * A component of its own because the spoken label comes from a hook, which can't be called inside
 * a loop of varying length. The cover carries no text, so this label is all that a screen reader
 * gets.
 */
const LessonSquare = ({ lesson }: { readonly lesson: DecoratedLesson }) => {
  const dispatch = useAppDispatch();
  return (
    <Pressable
      role="button"
      aria-label={useSpokenLesson(lesson)}
      onPress={() => dispatch(goToStartLesson(lesson._id))}
      style={({ pressed }) => [styles.square, pressed && styles.pressed]}
    >
      <CachedImage url={getLessonPicture(lesson, 'mobile')} style={styles.picture} />
    </Pressable>
  );
};

interface LessonSquaresProps {
  readonly title: string;
  readonly lessons: readonly DecoratedLesson[];
  readonly onMorePress: () => void;
}

/** Further lessons by their covers alone, as many as fit in a row. */
export const LessonSquares = ({ title, lessons, onMorePress }: LessonSquaresProps) => {
  const t = useTranslate();
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  const { layout, onLayout } = useLayout();
  // Until the row is measured its width is 0 and no cover is drawn. The check of layout.width
  // below keeps a "+n" for all lessons from flashing up in that moment.
  const nbShown = getNbShownSquares(layout.width, lessons.length);
  // Counts only what the row leaves out, whereas the title comes from the caller and may count all
  // the lessons.
  const nbHidden = lessons.length - nbShown;
  return (
    <View style={styles.block}>
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      <View onLayout={onLayout} style={styles.row}>
        {lessons.slice(0, nbShown).map((lesson) => (
          <LessonSquare key={lesson._id} lesson={lesson} />
        ))}
        {layout.width > 0 && nbHidden > 0 && (
          <Pressable
            role="button"
            aria-label={t('global-user:showMoreWithCount', { count: nbHidden })}
            onPress={onMorePress}
            style={({ pressed }) => [
              styles.square,
              { backgroundColor: mainColor },
              pressed && styles.pressed,
            ]}
          >
            <Text allowFontScaling={false} style={[styles.more, { color: mainColorText }]}>
              +{nbHidden}
            </Text>
          </Pressable>
        )}
      </View>
    </View>
  );
};

/**
 * The minimum height of the row reserves its place before the measuring, so the content below
 * doesn't jump when the covers appear. The squares have a fixed size, which is why the number in
 * the last one doesn't grow with the system font.
 */
const styles = StyleSheet.create({
  block: { gap: 8, paddingTop: 12, borderTopWidth: 1, borderTopColor: Look.color.line },
  title: { ...Look.type.hint, fontWeight: 'bold', color: Look.color.text },
  row: { minHeight: SIDE, flexDirection: 'row', gap: GAP },
  square: {
    width: SIDE,
    height: SIDE,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: Look.corner.field,
    backgroundColor: Look.color.softLine,
  },
  picture: { width: '100%', height: '100%' },
  pressed: { opacity: 0.6 },
  more: { ...Look.type.hint, fontWeight: 'bold' },
});
