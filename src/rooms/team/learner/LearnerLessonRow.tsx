/*
 * Draws one lesson as a row with its picture, title and completion status, and an optional control
 * at the end. It holds no state: the status is derived from the lesson on each render, and presses
 * are passed to the caller.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { getLessonImage } from '@/core/model/lesson/getters';
import type { LearnerLesson } from '@/core/model/records/team';
import { contentPlaceholder } from '@/design-system/media/contentPlaceholder';
import { Look } from '@/design-system/tokens/look';
import { CompletionStatusTag } from '../cards/CompletionStatusTag';
import { getLearnerLessonStatus } from '../contentLists';

interface LearnerLessonRowProps {
  /**
   * The summary is shown when the caller asks for it and the lesson has one; an empty summary adds
   * no separator either.
   */
  readonly lesson: LearnerLesson;
  /**
   * Covers the picture and the texts but not the action, which lies beside the pressable area. A
   * press on the action therefore does not also open the lesson.
   */
  readonly onPress: () => void;
  /** Capsules of any track lie side by side: the title alone may not tell them apart. */
  readonly hasSummary?: boolean;
  /** A button at the end. */
  readonly action?: ReactNode;
}

/** A capsule, with how far one learner came. */
export const LearnerLessonRow = ({ lesson, onPress, hasSummary = false, action }: LearnerLessonRowProps) => (
  <View style={styles.row}>
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.lesson, pressed && styles.pressed]}
    >
      <CachedImage
        url={getLessonImage(lesson, 'mobile')}
        placeHolderImage={contentPlaceholder}
        style={styles.picture}
      />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.title}>
          {lesson.title}
          {hasSummary && lesson.summary ? <Text style={styles.summary}> | {lesson.summary}</Text> : null}
        </Text>
        <CompletionStatusTag status={getLearnerLessonStatus(lesson)} isOfCapsule />
      </View>
    </Pressable>
    {action}
  </View>
);

/**
 * The lesson part takes the free width, so an action keeps its own size at the end and long titles
 * wrap to two lines before they are cut.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderBottomColor: Look.color.softLine,
  },
  lesson: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 10 },
  pressed: { opacity: 0.6 },
  picture: { width: 52, height: 52, borderRadius: Look.corner.chip },
  texts: { flex: 1, alignItems: 'flex-start', gap: 4 },
  title: { ...Look.type.text, fontWeight: '600', color: Look.color.text },
  summary: { fontWeight: 'normal', color: Look.color.hint },
});
