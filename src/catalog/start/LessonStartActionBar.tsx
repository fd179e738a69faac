/*
 * Offers what can be done next with a lesson: start, continue, review, restart or fight a battle.
 * A pending opening date comes first and replaces the buttons with a text; a lesson that is locked
 * or a session then shows nothing. Otherwise the state of the attempt and the kind of lesson
 * choose the buttons, and the keyboard's next key is bound to the same handlers. The handlers
 * update the store before they navigate.
 */
import { StyleSheet, Text, View } from 'react-native';
import { lessonDisplayed } from '@/app/context/appContextActions';
import { isLargeScreen } from '@/app/context/appContextSelectors';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { getMainColor } from '@/design-system/design/designSelectors';
import { ArrowCounterClockwiseIcon } from '@/design-system/icons/general/ArrowCounterClockwiseIcon';
import { PlayIcon } from '@/design-system/icons/general/PlayIcon';
import { TvlBattleIcon } from '@/design-system/icons/product/TvlBattleIcon';
import dayjs from '@/i18n/dates';
import { useTranslate } from '@/i18n/useTranslate';
import { retryLesson, startLesson } from '@/learner-api/progress/lessonLifeCycle';
import {
  getLessonCampaignDayActivation,
  lessonActivationStartDate,
  lessonNeedStartDateActivation,
} from '@/model/lesson/access';
import { isBattle, isSessionLesson } from '@/model/lesson/getters';
import { hasActivities } from '@/model/lesson/lists';
import { canRetryLesson } from '@/model/lesson/progression';
import type { DecoratedLesson } from '@/model/lesson/types';
import { isAchieved } from '@/model/progress/scoring';
import { ACTION_KEYS, KEY_PRESSED_DELAY, useKeyPress } from '@/player/keyboard/useKeyPress';
import { goToLesson } from '@/player/navigation/lessonNavigation';
import { goToBattleStart } from '@/player/navigation/routeActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

interface LessonStartActionBarProps {
  readonly lesson: DecoratedLesson;
  /**
   * A lock hides the buttons but not an opening date, which is tested first.
   */
  readonly isLocked: boolean;
}

/** When a lesson that is not open yet will be. */
const useOpeningDate = (lesson: DecoratedLesson): Date | undefined => {
  const campaignDay = useAppSelector((state) => getLessonCampaignDayActivation(state, lesson));
  // Only a campaign day still ahead counts; one that has passed no longer holds the lesson back.
  const isCampaignPending =
    campaignDay !== undefined && campaignDay !== null && dayjs(campaignDay).isAfter(dayjs());
  // Undefined means open as far as dates go, which canStart below relies on.
  if (!isCampaignPending && !lessonNeedStartDateActivation(lesson)) return undefined;
  const start = lessonActivationStartDate(lesson);
  // The later of the two dates wins, since both must have passed. With the campaign 10 days ahead
  // and the start 5 days ahead the result is the campaign day; with the start 20 days ahead it is
  // the start. If there is no start, dayjs(undefined) means now, so the pending campaign day wins.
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
  // An attempt draws its questions from the chapters when it starts.
  const isPreparing = !lesson.lessonActive && !lesson.chapters?.length && hasActivities(lesson);
  const { lessonActive } = lesson;
  // Takes the attempt as well as the lesson, so a finished attempt can turn the way on from
  // playing into reviewing.
  const isDone = isAchieved(lesson, lessonActive);
  // Governs the buttons and the key alike, so the keyboard cannot open a lesson whose buttons are
  // not there.
  const canStart = !isLocked && !openingDate && !isSessionLesson(lesson);

  // Serves both a first start and going on with an attempt, since the present attempt is handed
  // over with the lesson.
  const play = (): void => {
    // The attempt may be null on the lesson; it is turned into undefined here.
    dispatch(startLesson(user, { ...lesson, lessonActive: lessonActive ?? undefined }));
    dispatch(lessonDisplayed(lesson._id));
    dispatch(goToLesson({ lessonId: lesson._id, soloMode: isBattle(lesson) }));
  };
  // The attempt is retried before the player opens, so that the player does not open on the
  // finished one. Without an attempt this merely navigates.
  const restart = (): void => {
    if (lessonActive) dispatch(retryLesson(lesson, lessonActive));
    dispatch(goToLesson({ lessonId: lesson._id, soloMode: isBattle(lesson) }));
  };
  // Opens the player in review mode without starting or retrying an attempt.
  const review = (): void => {
    dispatch(goToLesson({ lessonId: lesson._id, soloMode: true, reviewMode: true }));
  };
  const isDuel = isBattle(lesson);
  // Leads to the battle's start page instead of the player, and starts no attempt here.
  const fight = (): void => {
    dispatch(lessonDisplayed(lesson._id));
    dispatch(goToBattleStart({ lessonId: lesson._id }));
  };
  // A finished lesson is reviewed; a new or half-done one is played.
  const goOnAlone = isDone ? review : play;
  // In a battle the key fights even if the solo attempt is done, as fighting is then the primary
  // button.
  const goOn = isDuel ? fight : goOnAlone;
  // Called before the early returns because hooks must run in the same order on each render;
  // isEnabled switches it off instead. While the questions are still being prepared the key does
  // nothing.
  useKeyPress(ACTION_KEYS.NEXT, goOn, { isEnabled: canStart && !isPreparing, delay: KEY_PRESSED_DELAY });

  // Comes before the test of canStart, which is false in this case too and would hide the date.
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

  // Done is tested first, because a finished lesson may still have an attempt and would otherwise
  // read as one to continue.
  const label = isDone ? 'review' : lessonActive ? 'continue' : 'start';
  // A battle without an attempt names the solo mode, to set this button apart from the one that
  // fights. Once a solo attempt is under way it reads as continue, and when that is done the
  // button is left out.
  const name =
    isDuel && !lessonActive
      ? t('global-user:lesson.battle.soloMode')
      : t(`global-user:lesson.startPage.standard.${label}`);
  // On large screens each button is 300 wide and the row is centred; on small ones they share the
  // width equally.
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

/**
 * The bar keeps a minimum height of 72, so it does not shrink when it holds the date instead of
 * buttons.
 */
const styles = StyleSheet.create({
  bar: {
    minHeight: 72,
    justifyContent: 'center',
    padding: 14,
    borderTopWidth: 1,
    borderTopColor: '#e2e5e9',
    backgroundColor: 'white',
  },
  row: { flexDirection: 'row', gap: 12 },
  centred: { justifyContent: 'center' },
  button: { flex: 1 },
  largeButton: { width: 300 },
  fullWidth: { width: '100%' },
  date: { textAlign: 'center', fontSize: 15, lineHeight: 22 },
  strong: { fontWeight: 'bold' },
});
