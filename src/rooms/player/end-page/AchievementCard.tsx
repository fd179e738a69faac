/*
 * Tells the learner whether the lesson was passed, as a slim card or, in wide windows, as a large
 * one with a banded title and a picture. Title and result line are worked out once, before the
 * layouts part. The same words are announced to screen readers, but not before the outcome is
 * final. The wide card also explains a failure itself; the slim one leaves that out.
 */
import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { isAdaptiveLesson } from '@/core/model/lesson/getters';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { isFinished } from '@/core/model/progress/achievement';
import type { LessonActive } from '@/core/model/records/progress';
import { announce } from '@/design-system/accessibility/screenReader';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import { AchievementMark } from './AchievementMark';
import { EndPageCard } from './EndPageCard';
import { FailureDetails } from './FailureCard';
import { getValidationResultLabel, isNearlyValidated } from './labels';

interface AchievementCardProps {
  readonly lesson: DecoratedLesson;
  /**
   * May be missing; the outcome does not hang on it, since `isSucceeded` is handed in separately.
   */
  readonly lessonActive?: LessonActive | null;
  readonly isSucceeded: boolean;
  /** A card with a picture, for wide windows. */
  readonly isWide?: boolean;
}

/**
 * Size of the disc in the wide card; the slim card uses a mark of 52.
 */
const PICTURE = 128;
/**
 * Taken apart once, outside the component, because the tokens do not depend on props.
 */
const { background, border } = Tokens.color;

export const AchievementCard = ({
  lesson,
  lessonActive,
  isSucceeded,
  isWide = false,
}: AchievementCardProps) => {
  const t = useTranslate();
  const texts = 'global-user:lesson.finish';
  // Nobody is told that it was close when it was not.
  const isClose = !isSucceeded && isNearlyValidated(lessonActive, lesson);
  // Matters for the slim title and the announcement. The wide title has one wording for failure
  // and puts the near miss in a line below the band.
  const failure = isClose ? 'capsuleFailedSmall' : 'capsuleFailed';
  const title = t(`${texts}.${isSucceeded ? 'capsuleValidatedSmall' : failure}`);
  // Empty after a failure and for adaptive lessons; an empty result is neither drawn nor
  // announced.
  const result =
    isSucceeded && !isAdaptiveLesson(lesson) ? getValidationResultLabel(lessonActive, lesson) : '';
  // The end page finishes the attempt, and what that brings may decide.
  const isFinal = isFinished(lessonActive) || lesson.useExternalResults;
  // The dependencies are a flag and plain texts, so a render that changes none of them is not
  // announced again. If the result changes after the attempt is final, the new text is spoken.
  useEffect(() => {
    // Dropping the empty result avoids a stray separator: a title alone stays "Title", with a
    // result it becomes "Title. Result".
    if (isFinal) announce([title, result].filter(Boolean).join('. '));
  }, [isFinal, title, result]);

  // The wide card fills the height it is given, so it can stand level with a neighbour.
  if (isWide)
    return (
      <EndPageCard
        title={t(`${texts}.${isSucceeded ? 'capsuleValidated' : 'capsuleFailed'}`)}
        band={background[isSucceeded ? 'success' : 'danger'].solid.default}
        bandText="white"
        style={styles.fill}
      >
        <View style={styles.wide}>
          {isClose && <Text style={styles.title}>{t(`${texts}.capsuleFailedSubtitle`)}</Text>}
          <AchievementMark isSucceeded={isSucceeded} size={PICTURE} isPicture />
          {result ? <Text style={styles.result}>{result}</Text> : null}
          {!isSucceeded && !isAdaptiveLesson(lesson) && (
            <FailureDetails lesson={lesson} lessonActive={lessonActive} isWide />
          )}
        </View>
      </EndPageCard>
    );

  // Failure is a warning in the slim card, while the band of the wide one uses the danger colour.
  const tone = isSucceeded ? 'success' : 'warning';
  return (
    <View
      style={[
        styles.card,
        { borderColor: border[tone].secondary, backgroundColor: background[tone].default },
      ]}
    >
      <AchievementMark isSucceeded={isSucceeded} size={52} />
      <View style={styles.texts}>
        <Text role="heading" aria-level={2} style={styles.title}>
          {title}
        </Text>
        {result ? <Text style={styles.text}>{result}</Text> : null}
      </View>
    </View>
  );
};

/**
 * `texts` takes the room beside the mark, so a long title wraps and does not push past the edge.
 */
const styles = StyleSheet.create({
  card: {
    minHeight: 84,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    padding: 18,
    borderWidth: 1,
    borderRadius: Look.corner.card,
  },
  fill: { flex: 1 },
  wide: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20, paddingVertical: 12 },
  texts: { flex: 1, gap: 4 },
  title: { ...Look.type.title, fontWeight: 'bold', color: Look.color.text },
  text: { ...Look.type.text, color: Look.color.text },
  result: { ...Look.type.text, fontWeight: '600', textAlign: 'center', color: Look.color.text },
});
