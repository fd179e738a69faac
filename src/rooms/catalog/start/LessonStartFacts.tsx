/*
 * Renders a row of small tiles with a lesson's points, its pass rule and its duration, and under
 * them a line naming the kind of validation. Adaptive and LTI lessons leave early with a single
 * tag instead of figures. For the others, values come from the lesson through getters, are put
 * into words by the translation hooks and end up in one shared tile component. Large font sizes
 * turn the row into a column.
 */
import { StyleSheet, Text, View } from 'react-native';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import {
  getLessonReadableMinimumDuration,
  getLessonValidationLabel,
} from '@/core/learner-api/display/lessonDisplay';
import {
  getLessonPoints,
  getValidationThresholdPercent,
  getValidationType,
  isAdaptiveLesson,
  isExternalContent,
  isLtiContent,
} from '@/core/model/lesson/getters';
import { getReadableDuration } from '@/core/model/lesson/readableDuration';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { useAppSelector } from '@/core/store/hooks';
import { TagItem } from '@/design-system/controls/TagItem';
import { ClockIcon } from '@/design-system/icons/general/ClockIcon';
import { TargetIcon } from '@/design-system/icons/general/TargetIcon';
import { TrophyIcon } from '@/design-system/icons/general/TrophyIcon';
import type { IconComponent } from '@/design-system/icons/types';
import { Look } from '@/design-system/tokens/look';
import { useIsLargeFontSizeEnabled } from '@/design-system/typography/fontTokens';
import { useNumberWithUnits } from '@/i18n/numbers';
import { useLanguage } from '@/i18n/useLanguage';
import { useTranslate } from '@/i18n/useTranslate';

/**
 * Prefix of the spoken labels, while PAGE below holds mostly visible texts. The keys are joined at
 * run time, so a search for a full key finds nothing here.
 */
const INFO = 'global-user:lessonStart.lessonInfo';
const PAGE = 'global-user:lesson.startPage';

/**
 * Last part of the text key for each validation type: 'selected-notions-success' leads to
 * 'global-user:lesson.startPage.lessonValidationType.SELECTED_NOTIONS_SUCCESS'. The result of
 * getValidationType is used directly as the index, so a new type needs an entry here.
 */
const VALIDATION_KEYS = {
  'score-success-with-threshold': 'SCORE_SUCCESS_WITH_THRESHOLD',
  'selected-notions-success': 'SELECTED_NOTIONS_SUCCESS',
  'notions-success-with-threshold': 'NOTIONS_SUCCESS_WITH_THRESHOLD',
} as const;

interface FactProps {
  readonly Icon: IconComponent;
  readonly text: string;
  /**
   * Replaces the visible text for screen readers: the tile is one accessible element, so its icon
   * and short text are not read separately.
   */
  readonly label: string;
  readonly isRow: boolean;
}

/**
 * One tile. The row style comes after the base style in the array, so when isRow is set its flex
 * of 0 and height of 56 win over 1 and 78.
 */
const Fact = ({ Icon, text, label, isRow }: FactProps) => (
  <View accessible role="img" aria-label={label} style={[styles.fact, isRow && styles.row]}>
    <Icon size={22} color={Look.color.hint} />
    <Text style={styles.text}>{text}</Text>
  </View>
);

/** What a lesson gives, what it asks for and how long it takes. */
export const LessonStartFacts = ({ lesson }: { readonly lesson: DecoratedLesson }) => {
  const t = useTranslate();
  const formatNumberWithUnits = useNumberWithUnits();
  const language = useLanguage();
  const isLarge = useAppSelector(isLargeScreen);
  // Hooks end here, before the early return below. One placed after it would run for some lessons
  // and not for others, and React needs the same hooks in the same order on each render.
  const isStacked = useIsLargeFontSizeEnabled();
  // Their path, and so their figures, are made while the learner walks it.
  if (isAdaptiveLesson(lesson) || isLtiContent({ lesson }))
    return <TagItem variant="secondary-info" label={t(`${PAGE}.adaptiveLesson`)} />;

  const points = getLessonPoints(lesson);
  const duration = String(getReadableDuration(lesson, language));
  // Undefined when the lesson has no time management, which counts as no minimum: the tile then
  // shows the usual duration. Otherwise the tile and its label both switch to the minimum, in a
  // short and an extended format.
  const minimum = lesson.timeManagement?.hasMinimumTimeToFinish;
  // Guards both the target tile and the validation line, so external content keeps two tiles,
  // points and time, and no line under them.
  const hasRule = !isExternalContent({ lesson });
  return (
    <View style={styles.block}>
      <View style={[styles.facts, isStacked && styles.stacked]}>
        <Fact
          Icon={TrophyIcon}
          text={`${formatNumberWithUnits({ num: points })} ${t('global-user:pointShort', { count: points })}`}
          label={t(`${INFO}.pointsToWin`, { points })}
          isRow={isStacked}
        />
        {hasRule && (
          <Fact
            Icon={TargetIcon}
            text={getLessonValidationLabel({ lesson, format: isLarge ? 'extended' : 'short' })}
            label={t(`${INFO}.validationThreshold`, { threshold: getValidationThresholdPercent(lesson) })}
            isRow={isStacked}
          />
        )}
        <Fact
          Icon={ClockIcon}
          text={
            minimum
              ? t(`${PAGE}.minimumTimeToFinish_short`, {
                  duration: getLessonReadableMinimumDuration({ lesson }),
                })
              : duration
          }
          label={
            minimum
              ? t(`${PAGE}.minimumTimeToFinishAccessibilityLabel`, {
                  duration: getLessonReadableMinimumDuration({ lesson, format: 'extended' }),
                })
              : t(`${INFO}.capsuleDuration`, { duration })
          }
          isRow={isStacked}
        />
      </View>
      {hasRule && (
        <Text style={styles.mode}>
          {t(`${PAGE}.lessonValidationType.label`)}:{' '}
          {t(`${PAGE}.lessonValidationType.${VALIDATION_KEYS[getValidationType(lesson)]}`)}
        </Text>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  block: { alignSelf: 'stretch', gap: 8 },
  facts: { flexDirection: 'row', gap: 10 },
  stacked: { flexDirection: 'column' },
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
  mode: { ...Look.type.fact, color: Look.color.hint },
  row: { flex: 0, minHeight: 56, flexDirection: 'row', gap: 12 },
  text: {
    ...Look.type.fact,
    fontWeight: 'bold',
    textAlign: 'center',
    color: Look.color.text,
    flexShrink: 1,
  },
});
