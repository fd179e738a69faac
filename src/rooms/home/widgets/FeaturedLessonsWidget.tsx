/*
 * Shows the featured lessons as a row of picture cards with the title in a band at the bottom;
 * pressing one starts the lesson. A memoized selector builds the sorted choice from the available
 * and the achieved lessons. The widget appears only if it is switched on, the store reports
 * featured lessons and the choice is not empty. The look of a card's band tells a battle, an
 * achieved lesson and an open one apart.
 */
import { Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { createSelector } from 'reselect';
import { CardRow, useCardWidth } from '@/common/cards/CardRow';
import { useSpokenLesson } from '@/common/cards/lessons/useSpokenLesson';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { goToStartLesson } from '@/common/navigation/navigationThunks';
import { TitleWithShowMore } from '@/common/page/TitleWithShowMore';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { isWidgetLessonFeaturedActive } from '@/core/context/configuration/homeConfig';
import { getDesign, getMainColor } from '@/core/context/design/designSelectors';
import { isBattle } from '@/core/model/lesson/getters';
import {
  featuredLessons,
  getAllAchievedLessons,
  selectHasFeaturedLessons,
  sortedFeaturedLessons,
} from '@/core/model/lesson/lists';
import { getLessonPicture } from '@/core/model/lesson/picture';
import { getAllAvailableLessons } from '@/core/model/lesson/sources';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { verticalGradient } from '@/design-system/design/verticalGradient';
import { TvlBattleIcon } from '@/design-system/icons/product/TvlBattleIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

/**
 * Memoized on its two inputs, so the same array comes back until available or achieved lessons
 * change. Filtering and sorting inside the component's selector would give a new array each time
 * and cause needless renders.
 */
const getChoice = createSelector([getAllAvailableLessons, getAllAchievedLessons], (available, achieved) =>
  sortedFeaturedLessons(featuredLessons(available, achieved)),
);

const FeaturedLessonCard = ({ lesson }: { readonly lesson: DecoratedLesson }) => {
  const dispatch = useAppDispatch();
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  const picture = getLessonPicture(lesson, 'mobile');
  const isDuel = isBattle(lesson);
  // The battle is checked first, so an achieved battle still gets the light band. Otherwise an
  // achieved lesson gets a solid band in the main colour, and an open one gets a dark gradient
  // that keeps the white title readable on the picture.
  const getBandStyle = () => {
    if (isDuel) return styles.shape;
    return lesson.lessonAchieved
      ? { backgroundColor: mainColor }
      : [styles.fading, verticalGradient('rgba(16, 11, 45, 0)', 'rgba(16, 11, 45, 0.85)')];
  };
  // Later entries of a style list win. For an achieved battle the title first takes mainColorText
  // and then the dark colour, which suits the light band. The card's own background is set only
  // without a picture, and then fills the place the picture would take.
  return (
    <Pressable
      role="button"
      aria-label={useSpokenLesson(lesson)}
      onPress={() => dispatch(goToStartLesson(lesson._id))}
      // Behind a picture the colour would shine through at the round corners.
      style={({ pressed }) => [
        styles.card,
        !picture && { backgroundColor: mainColor },
        pressed && styles.pressed,
      ]}
    >
      <CachedImage url={picture} style={styles.picture} />
      <View style={[styles.band, getBandStyle()]}>
        {isDuel && <TvlBattleIcon size={18} color={Look.color.text} />}
        <Text
          numberOfLines={3}
          style={[styles.name, lesson.lessonAchieved && { color: mainColorText }, isDuel && styles.dark]}
        >
          {lesson.title}
        </Text>
      </View>
    </Pressable>
  );
};

/** What the organisation wants everybody to see. */
export const FeaturedLessonsWidget = () => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  const isLarge = useAppSelector(isLargeScreen);
  // Two conditions in one selector, giving a plain boolean, so the widget does not render again
  // for store changes that leave the answer as it was.
  const isShown = useAppSelector(
    (state) => isWidgetLessonFeaturedActive(state) && selectHasFeaturedLessons(state),
  );
  const lessons = useAppSelector(getChoice);
  const { width } = useWindowDimensions();
  // A bit more than two cards fit the window, so the cut-off third one hints at scrolling. A width
  // of 390 gives 390 / 2.3 ≈ 170; from about 460 on, the limit of 200 applies.
  const cardWidth = useCardWidth(Math.min(200, Math.round(width / 2.3)));
  if (!isShown || !lessons.length) return null;
  return (
    <View style={{ paddingHorizontal: isLarge ? 30 : 16 }}>
      <TitleWithShowMore title={t('global-user:lessonFeatured.title')} color={mainColor} />
      <CardRow
        items={lessons}
        keyOf={({ _id }) => _id}
        cardWidth={cardWidth}
        renderCard={(lesson) => <FeaturedLessonCard lesson={lesson} />}
      />
    </View>
  );
};

/**
 * The card clips its content, so the picture and the band follow its round corners. In the fading
 * band, paddingTop 30 replaces the band's 10 because it comes later in the style list, which gives
 * the gradient room above the text.
 */
const styles = StyleSheet.create({
  card: { height: 140, overflow: 'hidden', borderRadius: Look.corner.field },
  pressed: { opacity: 0.7 },
  picture: { width: '100%', height: '100%' },
  band: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    paddingHorizontal: 12,
    paddingTop: 10,
    paddingBottom: 10,
  },
  fading: { paddingTop: 30 },
  shape: {
    backgroundColor: 'rgba(255, 255, 255, 0.94)',
    borderTopStartRadius: Look.corner.card,
    borderTopEndRadius: Look.corner.card,
  },
  name: { ...Look.type.hint, fontWeight: 'bold', color: 'white' },
  dark: { color: Look.color.text },
});
