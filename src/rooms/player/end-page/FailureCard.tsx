/*
 * Explains a failed lesson by a picture of the progress and a sentence about the result. Lessons
 * passed through selected chapters get one bar a chapter; the others get a single track with the
 * learner and the goal on it. Both pictures take the same props, so the choice is made in one
 * place. The details can stand inside another card, as in the wide layout, or in a card of their
 * own that is headed by the score.
 */
import { StyleSheet, Text, View } from 'react-native';
import { ProfilePictureButton } from '@/common/people/avatar/ProfilePictureButton';
import { isChapterSuccess } from '@/core/model/chapter/progress';
import {
  countValidatedChapters,
  getLessonChapters,
  getLessonChapterToValidateIds,
  getValidationThresholdPercent,
  getValidationType,
  isSelectedNotionsSuccessValidationType,
} from '@/core/model/lesson/getters';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { getLessonCompletionPercentage, pointsWon } from '@/core/model/progress/scoring';
import type { LessonActive } from '@/core/model/records/progress';
import { useAppSelector } from '@/core/store/hooks';
import { TagItem } from '@/design-system/controls/TagItem';
import { CheckCircleIcon } from '@/design-system/icons/general/CheckCircleIcon';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import { DashedLine } from './DashedLine';
import { EndPageCard } from './EndPageCard';
import { getNotValidatedResultLabel, getScoreLabel } from './labels';

/**
 * Without a record the helpers receive undefined or null; nothing here reads its fields directly.
 */
interface FailureCardProps {
  readonly lesson: DecoratedLesson;
  readonly lessonActive?: LessonActive | null;
}
interface FailureDetailsProps extends FailureCardProps {
  /** Wide windows have no heading that tells the result: it stands by the bar. */
  readonly isWide?: boolean;
}

const { background, border, icon } = Tokens.color;
/**
 * Width of the learner's picture. Half of it is also the side margin of the track, so at 0 or 100
 * percent the picture still ends within that margin.
 */
const LEARNER = 34;
/**
 * Size of the check mark at the goal, larger than the bar and therefore centred on it by negative
 * offsets.
 */
const GOAL = 28;
const BAR = 8;

/** One bar a chapter: reached, missed, or not asked for. */
const ChapterBars = ({ lesson, lessonActive, isWide }: FailureDetailsProps) => {
  const t = useTranslate();
  // Ids of the chapters that count towards passing.
  const wanted = getLessonChapterToValidateIds(lesson);
  return (
    <>
      {isWide && (
        <TagItem
          size="medium"
          variant="secondary-neutral"
          label={t('global-user:lesson.finish.numberOfValidatedNotionsFailure', {
            count: countValidatedChapters(lesson, lessonActive),
          })}
          style={styles.atStart}
        />
      )}
      <View style={styles.bars}>
        {getLessonChapters(lesson).map((chapter) => {
          // Worked out for every chapter, but used in the next line for the wanted ones alone.
          const tone = isChapterSuccess(chapter, lessonActive) ? background.success : background.danger;
          // A chapter that is not asked for stays neutral, even when the learner succeeded in it:
          // green there would suggest that it helped.
          const color = (wanted.includes(chapter._id) ? tone : background.neutral).solid.default;
          return <View key={chapter._id} style={[styles.bar, { backgroundColor: color }]} />;
        })}
      </View>
    </>
  );
};

/** The learner on the way to the goal. */
const ThresholdBar = ({ lesson, lessonActive, isWide }: FailureDetailsProps) => {
  const t = useTranslate();
  // The whole profile is needed to draw the learner's picture on the track.
  const user = useAppSelector(({ userProfile }) => userProfile);
  // A percentage that places both the picture and the end of the filled bar, which keeps the two
  // in line.
  const reached = getLessonCompletionPercentage(lesson, lessonActive);
  // Capped, because the goal is placed by percent: a threshold of 120 would put it beyond the end
  // of the track.
  const threshold = Math.min(100, getValidationThresholdPercent(lesson));
  // This changes the wording of the tag and nothing else: positions are percentages in either
  // case.
  const isByScore = getValidationType(lesson) === 'score-success-with-threshold';
  // Points won when the score decides, otherwise the percentage, such as "45%". The tag is shown
  // in wide windows.
  const tag = isByScore
    ? t('global-user:pointsWithCount', { count: pointsWon(lesson, lessonActive) })
    : `${reached}%`;
  // The order of the layers matters: the dashes run from the start to the goal, the filled bar
  // covers them as far as the learner came, and the check mark lies on top. With 45 reached of 80,
  // dashes remain visible between 45 and 80 percent.
  return (
    <View style={styles.way}>
      <View style={[styles.marks, isWide && styles.marksWithTag]}>
        <View style={[styles.learner, { left: `${reached}%` }]}>
          {isWide && <TagItem variant="secondary-neutral" label={tag} />}
          <ProfilePictureButton profile={user} size={LEARNER} fallbackToAvatar disableAccessibility />
        </View>
      </View>
      <View style={styles.track}>
        <View style={[styles.toGoal, { width: `${threshold}%` }]}>
          <DashedLine color={border.neutral.secondary} />
        </View>
        <View style={[styles.reached, { width: `${reached}%` }]} />
        <View style={[styles.goal, { left: `${threshold}%` }]}>
          <CheckCircleIcon size={GOAL} weight="fill" color={icon.neutral.secondary} />
        </View>
      </View>
    </View>
  );
};

/** How far the learner came, and what it would have taken. */
export const FailureDetails = ({ lesson, lessonActive, isWide = false }: FailureDetailsProps) => {
  // A component is chosen here, not an element, so both kinds are drawn by the same line below
  // with the same props.
  const Bars = isSelectedNotionsSuccessValidationType(lesson) ? ChapterBars : ThresholdBar;
  return (
    <View style={styles.details}>
      <Bars lesson={lesson} lessonActive={lessonActive} isWide={isWide} />
      <Text style={[styles.text, isWide && styles.wideText]}>
        {getNotValidatedResultLabel(lessonActive, lesson)}
      </Text>
    </View>
  );
};

/**
 * The heading already tells the score, so `isWide` is left at false and the tags by the bar are
 * not drawn.
 */
export const FailureCard = ({ lesson, lessonActive }: FailureCardProps) => (
  <EndPageCard title={getScoreLabel(lessonActive, lesson)}>
    <FailureDetails lesson={lesson} lessonActive={lessonActive} />
  </EndPageCard>
);

/**
 * The learner's box is 100 wide and moved left by 50, so its centre sits on the percentage. It is
 * fixed to the bottom: the tag grows upwards into the 30 that `marksWithTag` adds, 64 in all. The
 * goal is centred the same way, 14 to the left and (8 - 28) / 2 = -10 from the top of the track.
 */
const styles = StyleSheet.create({
  details: { width: '100%', gap: 14 },
  atStart: { alignSelf: 'flex-start' },
  bars: { flexDirection: 'row', gap: 6 },
  bar: { flex: 1, height: BAR, borderRadius: Look.corner.round },
  way: { gap: 6, marginHorizontal: LEARNER / 2, marginBottom: 10 },
  marks: { height: LEARNER },
  marksWithTag: { height: LEARNER + 30 },
  learner: {
    position: 'absolute',
    bottom: 0,
    width: 100,
    marginLeft: -50,
    alignItems: 'center',
    gap: 4,
  },
  track: { height: BAR, borderRadius: Look.corner.round, backgroundColor: Look.color.softLine },
  toGoal: { position: 'absolute', height: BAR, opacity: 0.7 },
  reached: {
    height: BAR,
    borderRadius: Look.corner.round,
    backgroundColor: background.success.solid.default,
  },
  goal: {
    position: 'absolute',
    top: (BAR - GOAL) / 2,
    marginLeft: -GOAL / 2,
    borderRadius: Look.corner.round,
    backgroundColor: Look.color.surface,
  },
  text: { ...Look.type.hint, color: Look.color.text },
  wideText: { ...Look.type.text, fontWeight: '600', textAlign: 'center' },
});
