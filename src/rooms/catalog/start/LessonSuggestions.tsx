/*
 * Shows lists of other lessons, a few rows at first and the whole list on request. One private
 * component does the drawing, the cutting and the navigation. The two exported ones differ only in
 * the selector that supplies the lessons and in the text keys they pass, one for an open lesson
 * and one for a locked one.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { LessonListItem } from '@/common/cards/lessons/LessonListItem';
import { pushStartLessonPage } from '@/common/navigation/navigationThunks';
import { TitleWithShowMore } from '@/common/page/TitleWithShowMore';
import { getMainColor } from '@/core/context/design/designSelectors';
import { getRecommendedLessons, getSimilarLessons } from '@/core/learner-api/lessons/recommendedLessons';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

interface SuggestionsProps {
  /** Keys of the title and the line under it. */
  readonly texts: string;
  /**
   * The full list, uncut: the number of hidden rows is worked out from it.
   */
  readonly lessons: readonly DecoratedLesson[];
}

const FIRST_ROWS = 4;

/** Other lessons. Each opens a page of its own, so that the way back leads here. */
const Suggestions = ({ texts, lessons }: SuggestionsProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  // Only ever goes from false to true, so an opened list stays open for as long as the component
  // is mounted.
  const [isWhole, setIsWhole] = useState(false);
  if (!lessons.length) return null;
  // With seven lessons there are four rows and 3 is passed as the remainder; after the press there
  // are seven rows and 0. With four or fewer the lengths are equal from the start and the button
  // is hidden.
  const rows = isWhole ? lessons : lessons.slice(0, FIRST_ROWS);
  return (
    <View>
      <TitleWithShowMore
        title={t(`global-user:${texts}.title`)}
        color={mainColor}
        hideShowMore={rows.length === lessons.length}
        nbrOfRemainingItems={lessons.length - rows.length}
        onShowMorePress={() => setIsWhole(true)}
      />
      <Text style={styles.description}>{t(`global-user:${texts}.description`)}</Text>
      {rows.map((lesson) => (
        <LessonListItem
          key={lesson._id}
          lesson={lesson}
          onPress={() => dispatch(pushStartLessonPage(lesson._id))}
        />
      ))}
    </View>
  );
};

/** What belongs to an open lesson. */
export const RecommendedLessons = ({ lesson }: { readonly lesson: DecoratedLesson }) => (
  <Suggestions
    texts="recommendation"
    lessons={useAppSelector((state) => getRecommendedLessons(state, lesson._id))}
  />
);

/** What can be done while a lesson is locked. */
export const LessonsMeanwhile = ({ lesson }: { readonly lesson: DecoratedLesson }) => (
  <Suggestions
    texts="lessonStart.randomRecommandation"
    lessons={useAppSelector((state) => getSimilarLessons(state, lesson))}
  />
);

const styles = StyleSheet.create({
  description: { marginBottom: 8, ...Look.type.hint, color: Look.color.hint },
});
