import { StyleSheet, Text, View } from 'react-native';
import {
  getLessonReadableMinimumDuration,
  getLessonValidationLabel,
} from '@/core/learner-api/display/lessonDisplay';
import { getLessonPoints, getReadableDuration, isSessionLesson } from '@/core/model/lesson/getters';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { isAchieved, isLessonSucceeded } from '@/core/model/progress/scoring';
import { TagItem } from '@/design-system/controls/TagItem';
import { ClockIcon } from '@/design-system/icons/general/ClockIcon';
import { TargetIcon } from '@/design-system/icons/general/TargetIcon';
import { TrophyIcon } from '@/design-system/icons/general/TrophyIcon';
import type { IconComponent } from '@/design-system/icons/types';
import { Look } from '@/design-system/tokens/look';
import { Heading } from '@/design-system/typography/Heading';
import { useTranslate } from '@/i18n/useTranslate';
import { LockedReason } from './LockedReason';

interface LessonStartInfoProps {
  readonly lesson: DecoratedLesson;
  readonly isLocked: boolean;
}

const Fact = ({ Icon, text }: { readonly Icon: IconComponent; readonly text: string }) => (
  <View accessible style={styles.fact}>
    <Icon size={22} color={Look.color.hint} />
    <Text style={styles.factText}>{text}</Text>
  </View>
);

export const LessonStartInfo = ({ lesson, isLocked }: LessonStartInfoProps) => {
  const t = useTranslate();
  const { lessonActive } = lesson;
  const isSucceeded = isLessonSucceeded(lessonActive, lesson);
  const points = getLessonPoints(lesson);
  const duration = lesson.timeManagement?.hasMinimumTimeToFinish
    ? t('global-user:lesson.startPage.minimumTimeToFinish_short', {
        duration: getLessonReadableMinimumDuration({ lesson }),
      })
    : String(getReadableDuration(lesson));
  return (
    <View style={styles.block}>
      {isAchieved(lesson, lessonActive) && (
        <TagItem
          variant={isSucceeded ? 'secondary-success' : 'secondary-danger'}
          label={t(`global-user:lesson.startPage.lessonStatus.${isSucceeded ? 'success' : 'failure'}`)}
        />
      )}
      <Heading namespace="Vedo" level={3}>
        {lesson.title}
      </Heading>
      {!isLocked && !isSessionLesson(lesson) && (
        <View style={styles.facts}>
          <Fact Icon={TrophyIcon} text={t('global-user:pointsWithCount', { count: points })} />
          <Fact Icon={TargetIcon} text={getLessonValidationLabel({ lesson, format: 'short' })} />
          <Fact Icon={ClockIcon} text={duration} />
        </View>
      )}
      {isLocked ? <LockedReason lesson={lesson} /> : null}
      <Text selectable style={styles.summary}>
        {lesson.summary}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  block: { gap: 16, alignItems: 'flex-start' },
  facts: { flexDirection: 'row', gap: 10, alignSelf: 'stretch' },
  fact: {
    flex: 1,
    minHeight: 78,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    padding: 8,
    borderWidth: 1,
    borderColor: Look.color.line,
    borderRadius: Look.corner.field,
  },
  factText: { ...Look.type.fact, fontWeight: 'bold', textAlign: 'center', color: Look.color.text },
  summary: { ...Look.type.text, color: Look.color.text },
});
