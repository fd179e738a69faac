/*
 * Shows the lessons recommended after another one as cards, and holds back the longer part of the
 * list until it is asked for. Nothing is requested here: the list is read from the store, and the
 * block appears once there is something in it. Whether the list is open is local state, and the
 * parent hears of an opening only after the added cards have been rendered.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LessonHorizontalCardItem } from '@/common/cards/lessons/LessonHorizontalCardItem';
import { pushStartLessonPage } from '@/common/navigation/navigationThunks';
import { getMainColor } from '@/core/context/design/designSelectors';
import { getRecommendedLessons } from '@/core/learner-api/lessons/recommendedLessons';
import type { Id } from '@/core/model/records/common';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { CaretDownIcon } from '@/design-system/icons/general/CaretDownIcon';
import { CaretUpIcon } from '@/design-system/icons/general/CaretUpIcon';
import { Heading } from '@/design-system/typography/Heading';
import { useTranslate } from '@/i18n/useTranslate';

interface LessonRecommendationsProps {
  readonly lessonId: Id;
  readonly isWide: boolean;
  /** More of them came below. */
  readonly onOpen?: () => void;
}

/**
 * Sets both the cut and the need for a button. With two lessons there is no button; with five, two
 * are shown at first and five once opened.
 */
const FIRST = 2;

/** Two lessons to go on with, and the others on request. */
export const LessonRecommendations = ({ lessonId, isWide, onOpen }: LessonRecommendationsProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const recommended = useAppSelector((state) => getRecommendedLessons(state, lessonId));
  const [isOpen, setIsOpen] = useState(false);
  // The parent may pass a new function on every render. As an effect event it is read afresh,
  // without becoming a dependency that would call it again while the list stays open.
  const showThem = useEffectEvent(() => onOpen?.());
  useEffect(() => {
    // Closing the list tells the parent nothing, and neither does mounting, as the list starts
    // closed.
    if (isOpen) showThem();
  }, [isOpen]);
  // Without lessons the heading goes too.
  if (!recommended.length) return null;
  return (
    <View style={styles.block}>
      <Heading namespace="Vedo" level={isWide ? 3 : 4} style={recommended.length === 1 && styles.centred}>
        {t('global-user:lesson.finish.recommendationTitle')}
      </Heading>
      <View style={isWide ? styles.row : styles.column}>
        {recommended.slice(0, isOpen ? undefined : FIRST).map((lesson) => (
          <LessonHorizontalCardItem
            key={lesson._id}
            lesson={lesson}
            onPress={() => dispatch(pushStartLessonPage(lesson._id))}
            style={isWide && styles.card}
          />
        ))}
      </View>
      {recommended.length > FIRST && (
        <APPLabelButtonDWQ
          size="large"
          variant="ghost-default"
          color={mainColor}
          label={t(`global-user:lesson.finish.see${isOpen ? 'Less' : 'More'}Recommendations`)}
          TrailingIcon={isOpen ? CaretUpIcon : CaretDownIcon}
          onPress={() => setIsOpen(!isOpen)}
          containerStyle={styles.link}
        />
      )}
    </View>
  );
};

/**
 * Two cards of 48% and a gap of 4% fill a row exactly, so the third card wraps. A wider gap or
 * card would leave one to a row.
 */
const styles = StyleSheet.create({
  block: { gap: 16 },
  centred: { textAlign: 'center' },
  column: { gap: 12 },
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: '4%', rowGap: 32 },
  // Two in a row, in line with the cards above them.
  card: { width: '48%' },
  link: { alignSelf: 'flex-end' },
});
