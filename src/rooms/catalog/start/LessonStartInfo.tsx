/*
 * Lays out the text part of a lesson's start page: result tag, kind, title, expiry, author,
 * figures, language choice and summary. The optional lock decides between two forms. Without it
 * the metrics and facts are shown; with it they give way to the reason for the lock. Progress is
 * read from the lesson's own active record, and the child components get the lesson as a prop.
 */
import { StyleSheet, Text, View } from 'react-native';
import { LessonExpiry } from '@/common/cards/lessons/LessonExpiry';
import { LessonKind } from '@/common/cards/lessons/LessonKind';
import { LessonMetrics } from '@/common/cards/lessons/LessonMetrics';
import { isSessionLesson } from '@/core/model/lesson/getters';
import type { LessonLock } from '@/core/model/lesson/lock';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { isAchieved, isLessonSucceeded } from '@/core/model/progress/scoring';
import { TagItem } from '@/design-system/controls/TagItem';
import { alignStart } from '@/design-system/layoutDirection';
import { Look } from '@/design-system/tokens/look';
import { Heading } from '@/design-system/typography/Heading';
import { useTranslate } from '@/i18n/useTranslate';
import { LessonAuthor } from './LessonAuthor';
import { LessonLangSelector } from './LessonLangSelector';
import { LessonStartFacts } from './LessonStartFacts';
import { LockedReason } from './LockedReason';

interface LessonStartInfoProps {
  readonly lesson: DecoratedLesson;
  /**
   * Its absence means the lesson is open; there is no separate flag.
   */
  readonly lock?: LessonLock;
}

/** What a lesson is about, who made it and what it takes, or why it must wait. */
export const LessonStartInfo = ({ lesson, lock }: LessonStartInfoProps) => {
  const t = useTranslate();
  const { lessonActive } = lesson;
  // Takes the progress first and the lesson second, while isAchieved below takes them the other
  // way round. This value only picks the colour and text of the tag; isAchieved decides whether
  // there is a tag at all.
  const isSucceeded = isLessonSucceeded(lessonActive, lesson);
  // The title has the look of a level 3 heading but is announced as level 1. Session lessons skip
  // the facts even when open. The summary uses a ternary because an empty string left by && would
  // be a bare text inside a View, which React Native does not accept.
  return (
    <View style={styles.block}>
      {isAchieved(lesson, lessonActive) && (
        <TagItem
          variant={isSucceeded ? 'secondary-success' : 'secondary-danger'}
          label={t(`global-user:lesson.startPage.lessonStatus.${isSucceeded ? 'success' : 'failure'}`)}
        />
      )}
      <View style={styles.head}>
        <LessonKind lesson={lesson} />
        <Heading namespace="Vedo" level={3} style={styles.title} aria-level={1}>
          {lesson.title}
        </Heading>
        <LessonExpiry lesson={lesson} />
        <View style={styles.people}>
          <LessonAuthor lesson={lesson} />
          {!lock && <LessonMetrics lesson={lesson} />}
        </View>
      </View>
      {!lock && !isSessionLesson(lesson) && <LessonStartFacts lesson={lesson} />}
      <LessonLangSelector lesson={lesson} />
      {lesson.summary ? (
        <Text selectable style={styles.summary}>
          {lesson.summary}
        </Text>
      ) : null}
      {lock && <LockedReason lesson={lesson} lock={lock} />}
    </View>
  );
};

/**
 * The column aligns its children to the start, so the tag stays as wide as its label. A child that
 * needs the full width has to ask for it with alignSelf 'stretch', as the head, title and summary
 * do.
 */
const styles = StyleSheet.create({
  block: { gap: 16, alignItems: 'flex-start' },
  head: { alignSelf: 'stretch', alignItems: 'flex-start', gap: 6 },
  // Words that are longer than a row break only in a text that has the width of the page.
  title: { ...alignStart, alignSelf: 'stretch' },
  people: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 16 },
  summary: { ...alignStart, alignSelf: 'stretch', ...Look.type.text, color: Look.color.text },
});
