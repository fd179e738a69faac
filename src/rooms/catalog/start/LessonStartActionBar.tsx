import { StyleSheet, Text, View } from 'react-native';
import { goToLesson } from '@/common/navigation/lesson/lessonNavigation';
import { goToBattleStart } from '@/common/navigation/lesson/routeActions';
import { useKnownRecords } from '@/common/navigation/lesson/useKnownRecords';
import { lessonDisplayed } from '@/core/context/appContextActions';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import { retryLesson, startLesson } from '@/core/learner-api/progress/lessonLifeCycle';
import {
  getLessonCampaignDayActivation,
  lessonActivationStartDate,
  lessonNeedStartDateActivation,
} from '@/core/model/lesson/access';
import { isBattle, isSessionLesson } from '@/core/model/lesson/getters';
import { hasActivities } from '@/core/model/lesson/lists';
import { canRetryLesson } from '@/core/model/lesson/progression';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { isAchieved } from '@/core/model/progress/scoring';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { ACTION_KEYS, KEY_PRESSED_DELAY, useKeyPress } from '@/design-system/hooks/useKeyPress';
import { ArrowCounterClockwiseIcon } from '@/design-system/icons/general/ArrowCounterClockwiseIcon';
import { PlayIcon } from '@/design-system/icons/general/PlayIcon';
import { TvlBattleIcon } from '@/design-system/icons/product/TvlBattleIcon';
import { Look } from '@/design-system/tokens/look';
import dayjs from '@/i18n/dates';
import { useTranslate } from '@/i18n/useTranslate';

interface LessonStartActionBarProps {
  readonly lesson: DecoratedLesson;
  readonly isLocked: boolean;
}

/** When a lesson that is not open yet will be. */
const useOpeningDate = (lesson: DecoratedLesson): Date | undefined => {
  const campaignDay = useAppSelector((state) => getLessonCampaignDayActivation(state, lesson));
  const isCampaignPending =
    campaignDay !== undefined && campaignDay !== null && dayjs(campaignDay).isAfter(dayjs());
  if (!isCampaignPending && !lessonNeedStartDateActivation(lesson)) return undefined;
  const start = lessonActivationStartDate(lesson);
  return isCampaignPending && dayjs(campaignDay).isAfter(start) ? dayjs(campaignDay).toDate() : start;
};

/** The one way on with a lesson, whatever state it is in. */
export const LessonStartActionBar = ({ lesson, isLocked }: LessonStartActionBarProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const isLarge = useAppSelector(isLargeScreen);
  const user = useAppSelector(({ userProfile }) => userProfile);
  const openingDate = useOpeningDate(lesson);
  const areRecordsKnown = useKnownRecords('ordinary');
  // An attempt draws its questions from the chapters when it starts.
  const isPreparing =
    !lesson.lessonActive && (!areRecordsKnown || (!lesson.chapters?.length && hasActivities(lesson)));
  const { lessonActive } = lesson;
  const isDone = isAchieved(lesson, lessonActive);
  const canStart = !isLocked && !openingDate && !isSessionLesson(lesson);

  const play = (): void => {
    dispatch(startLesson(user, { ...lesson, lessonActive: lessonActive ?? undefined }));
    dispatch(lessonDisplayed(lesson._id));
    dispatch(goToLesson({ lessonId: lesson._id, soloMode: isBattle(lesson) }));
  };
  const restart = (): void => {
    if (lessonActive) dispatch(retryLesson(lesson, lessonActive));
    dispatch(goToLesson({ lessonId: lesson._id, soloMode: isBattle(lesson) }));
  };
  const review = (): void => {
    dispatch(goToLesson({ lessonId: lesson._id, soloMode: true, reviewMode: true }));
  };
  const isDuel = isBattle(lesson);
  const fight = (): void => {
    dispatch(lessonDisplayed(lesson._id));
    dispatch(goToBattleStart({ lessonId: lesson._id }));
  };
  const goOnAlone = isDone ? review : play;
  const goOn = isDuel ? fight : goOnAlone;
  useKeyPress(ACTION_KEYS.NEXT, goOn, { isEnabled: canStart && !isPreparing, delay: KEY_PRESSED_DELAY });

  if (openingDate)
    return (
      <View style={styles.bar}>
        <Text style={styles.date}>
          {t('global-user:lesson.startPage.availableCondition.startDate.fromDate')}
          <Text style={[styles.strong, { color: mainColor }]}>{dayjs(openingDate).format('LLL')}</Text>
        </Text>
      </View>
    );
  if (!canStart) return null;

  const label = isDone ? 'review' : lessonActive ? 'continue' : 'start';
  const name =
    isDuel && !lessonActive
      ? t('global-user:lesson.battle.soloMode')
      : t(`global-user:lesson.startPage.standard.${label}`);
  const buttonStyle = isLarge ? styles.largeButton : styles.button;
  return (
    <View style={styles.bar}>
      <View style={[styles.row, isLarge && styles.centred]}>
        {isDone && canRetryLesson(lesson, lessonActive) && (
          <APPLabelButtonDWQ
            size="large"
            variant="secondary-default"
            color={mainColor}
            LeadingIcon={ArrowCounterClockwiseIcon}
            label={t('global-user:lesson.startPage.standard.restart')}
            onPress={restart}
            containerStyle={buttonStyle}
            style={styles.fullWidth}
          />
        )}
        {!(isDuel && isDone) && (
          <APPLabelButtonDWQ
            size="large"
            variant={isDuel ? 'secondary-default' : 'primary-default'}
            color={mainColor}
            LeadingIcon={PlayIcon}
            label={name}
            isLoading={isPreparing}
            onPress={goOnAlone}
            containerStyle={buttonStyle}
            style={styles.fullWidth}
          />
        )}
        {isDuel && (
          <APPLabelButtonDWQ
            size="large"
            variant="primary-default"
            color={mainColor}
            LeadingIcon={TvlBattleIcon}
            label={t('global-user:lesson.startPage.battle.start')}
            onPress={fight}
            containerStyle={buttonStyle}
            style={styles.fullWidth}
          />
        )}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    minHeight: 72,
    justifyContent: 'center',
    padding: 14,
    borderTopWidth: 1,
    borderTopColor: Look.color.line,
    backgroundColor: 'white',
  },
  row: { flexDirection: 'row', gap: 12 },
  centred: { justifyContent: 'center' },
  button: { flex: 1 },
  largeButton: { width: 300 },
  fullWidth: { width: '100%' },
  date: { textAlign: 'center', ...Look.type.text },
  strong: { fontWeight: 'bold' },
});
