/*
 * Decides which way on a lesson offers and shows it in a bar at the bottom of the page.
 * `LessonStartActionBar` goes through the lock first, then through missing chapters, and leaves an
 * open lesson to the adaptive button or to `PlayButtons`. The latter starts, continues, reviews or
 * restarts an attempt, or leads to a battle. The buttons share one look, which depends on the
 * width of the window.
 */
import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { finalize } from 'rxjs';
import { leadOn } from '@/common/navigation/lesson/leadOn';
import { goToLesson } from '@/common/navigation/lesson/lessonNavigation';
import { goToBattleStart } from '@/common/navigation/lesson/routeActions';
import { useKnownRecords } from '@/common/navigation/lesson/useKnownRecords';
import { goToScanner } from '@/common/navigation/navigationThunks';
import { DESKTOP_SMALL_CONTAINER_WIDTH } from '@/common/page/desktopLayout';
import { showRequestFailure } from '@/common/page/messages/showRequestFailure';
import { lessonDisplayed } from '@/core/context/appContextActions';
import { getMainColor } from '@/core/context/design/designSelectors';
import { resetAdaptivePath } from '@/core/learner-api/progress/adaptiveRequests';
import { retryLesson, startLesson } from '@/core/learner-api/progress/lessonLifeCycle';
import { isAdaptiveLesson, isBattle, isExternalContent } from '@/core/model/lesson/getters';
import { hasActivities } from '@/core/model/lesson/lists';
import type { LessonLock } from '@/core/model/lesson/lock';
import { canRetryLesson } from '@/core/model/lesson/progression';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { isAchieved } from '@/core/model/progress/scoring';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { ACTION_KEYS, KEY_PRESSED_DELAY, useKeyPress } from '@/design-system/hooks/useKeyPress';
import { ArrowCounterClockwiseIcon } from '@/design-system/icons/general/ArrowCounterClockwiseIcon';
import { PlayIcon } from '@/design-system/icons/general/PlayIcon';
import { TvlBattleIcon } from '@/design-system/icons/product/TvlBattleIcon';
import { TvlQrCodeIcon } from '@/design-system/icons/product/TvlQrCodeIcon';
import { Look } from '@/design-system/tokens/look';
import dayjs from '@/i18n/dates';
import { useLanguage } from '@/i18n/useLanguage';
import { useTranslate } from '@/i18n/useTranslate';
import { isBrowserBuild } from '@/platform/isBrowserBuild';
import { LessonAdaptiveButton } from './LessonAdaptiveButton';
import { LessonFailureMessage } from './LessonFailureMessage';
import type { LessonFailure } from './useLessonFetch';

const Bar = ({ children }: { readonly children: ReactNode }) => <View style={styles.bar}>{children}</View>;

/** From here on there is room for two buttons side by side, with their words in every language. */
const ROW_MIN_WIDTH = 630;

/** As wide as the page's texts. */
const Buttons = ({ children }: { readonly children: ReactNode }) => {
  const { width } = useWindowDimensions();
  // At 630 the buttons stand in a row, at 629 they are stacked.
  return <View style={[styles.buttons, width >= ROW_MIN_WIDTH && styles.row]}>{children}</View>;
};

/**
 * Uses the same limit as `Buttons`, and the two have to agree: in a row each button takes an equal
 * share, stacked each one takes the full width. `as const` keeps `size` the literal `'large'`
 * instead of any string.
 */
const useButtonLook = () => {
  const { width } = useWindowDimensions();
  return {
    size: 'large',
    color: useAppSelector(getMainColor),
    containerStyle: width >= ROW_MIN_WIDTH ? styles.share : styles.fullWidth,
    style: styles.fullWidth,
  } as const;
};

/**
 * Shows up to three buttons: restart, play alone, and battle. An achieved battle drops the one in
 * the middle, which leaves the battle button and, if another try is allowed, restart.
 */
const PlayButtons = ({ lesson }: { readonly lesson: DecoratedLesson }) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const look = useButtonLook();
  const user = useAppSelector(({ userProfile }) => userProfile);
  const { _id: lessonId, lessonActive } = lesson;
  const areRecordsKnown = useKnownRecords('ordinary');
  const [isResetting, setIsResetting] = useState(false);
  // An attempt draws its questions from the chapters when it starts.
  const isPreparing =
    !lessonActive && (!areRecordsKnown || (!lesson.chapters?.length && hasActivities(lesson)));
  // Achieved once is enough to turn the main button from playing into reviewing.
  const isDone = isAchieved(lesson, lessonActive);
  const isDuel = isBattle(lesson);

  // Serves both a first start and going on: an attempt that exists is passed along, and `null`
  // becomes `undefined`. Starting is dispatched before the navigation. For a battle this is the
  // solo mode.
  const play = (): void => {
    dispatch(startLesson(user, { ...lesson, lessonActive: lessonActive ?? undefined }));
    dispatch(lessonDisplayed(lessonId));
    dispatch(goToLesson({ lessonId, soloMode: isDuel }));
  };
  // The new attempt is made even if the learner has left the screen meanwhile; what depends on the
  // focus is the navigation alone.
  const beginAnew = (): void => {
    if (lessonActive) dispatch(retryLesson(lesson, lessonActive));
    // Whoever has gone on while the service was asked is not taken back.
    if (navigation.isFocused()) dispatch(goToLesson({ lessonId, soloMode: isDuel }));
  };
  // Content of the lesson's own restarts at once. For external content the path is reset by a
  // request first, and the old attempt is left as it is until that has succeeded.
  const restart = (): void => {
    if (!isExternalContent({ lesson })) {
      beginAnew();
      return;
    }
    // What lies elsewhere would still be done.
    setIsResetting(true);
    // `finalize` runs after success and failure alike, so the button stops loading in both cases.
    // On a failure `beginAnew` is not called, and the message is all that happens.
    dispatch(resetAdaptivePath(lessonId))
      .pipe(finalize(() => setIsResetting(false)))
      .subscribe({ next: beginAnew, error: showRequestFailure });
  };
  // Starts no attempt: it opens the lesson in review mode, always solo, also for a battle.
  const review = (): void => {
    dispatch(goToLesson({ lessonId, soloMode: true, reviewMode: true }));
  };
  // Starts no attempt here either. It marks the lesson as displayed and leads to the battle's own
  // start.
  const fight = (): void => {
    dispatch(lessonDisplayed(lessonId));
    dispatch(goToBattleStart({ lessonId }));
  };
  // Shared by the button and the key, so that both do the same. For a battle the key goes to
  // `fight` instead, which is the primary button there.
  const goOnAlone = isDone ? review : play;
  useKeyPress(ACTION_KEYS.NEXT, isDuel ? fight : goOnAlone, {
    isEnabled: !isPreparing,
    delay: KEY_PRESSED_DELAY,
  });

  // An achieved lesson gives `review`, even with an attempt at hand; otherwise an attempt gives
  // `continue`, and none gives `start`. A battle without an attempt doesn't use this word but
  // names the solo mode.
  const label = isDone ? 'review' : lessonActive ? 'continue' : 'start';
  return (
    <Buttons>
      {isDone && canRetryLesson(lesson, lessonActive) && (
        <APPLabelButtonDWQ
          {...look}
          variant="secondary-default"
          LeadingIcon={ArrowCounterClockwiseIcon}
          label={t('global-user:lesson.startPage.standard.restart')}
          isLoading={isResetting}
          onPress={() => leadOn(restart)}
        />
      )}
      {!(isDuel && isDone) && (
        <APPLabelButtonDWQ
          {...look}
          variant={isDuel ? 'secondary-default' : 'primary-default'}
          LeadingIcon={PlayIcon}
          label={
            isDuel && !lessonActive
              ? t('global-user:lesson.battle.soloMode')
              : t(`global-user:lesson.startPage.standard.${label}`)
          }
          isLoading={isPreparing}
          onPress={goOnAlone}
        />
      )}
      {isDuel && (
        <APPLabelButtonDWQ
          {...look}
          variant="primary-default"
          LeadingIcon={TvlBattleIcon}
          label={t('global-user:lesson.startPage.battle.start')}
          onPress={fight}
        />
      )}
    </Buttons>
  );
};

/**
 * Leads to the scanner, where the code of a locked lesson can be read. The bar below leaves it out
 * in the browser.
 */
const ScanButton = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const look = useButtonLook();
  return (
    <Buttons>
      <APPLabelButtonDWQ
        {...look}
        variant="secondary-default"
        LeadingIcon={TvlQrCodeIcon}
        label={t('global-user:search.scan')}
        onPress={() => dispatch(goToScanner())}
      />
    </Buttons>
  );
};

/**
 * Tells from when the lesson is open. The `LLL` format writes out date and time in the order the
 * given language uses, so the locale has to be set before formatting.
 */
const OpeningDate = ({ date }: { readonly date: Date }) => {
  const t = useTranslate();
  const language = useLanguage();
  const mainColor = useAppSelector(getMainColor);
  return (
    <Text style={styles.date}>
      {t('global-user:lesson.startPage.availableCondition.startDate.fromDate')}
      <Text style={[styles.strong, { color: mainColor }]}>{dayjs(date).locale(language).format('LLL')}</Text>
    </Text>
  );
};

interface LessonStartActionBarProps {
  readonly lesson: DecoratedLesson;
  /**
   * Absent when the lesson is open. Any lock at all keeps the play buttons away.
   */
  readonly lock?: LessonLock;
  /** The chapters could not be fetched. */
  readonly failure?: LessonFailure;
}

/** The one way on with a lesson, whatever state it is in. */
export const LessonStartActionBar = ({ lesson, lock, failure }: LessonStartActionBarProps) => {
  // Called before the early returns, as a hook has to run on every render, though just the
  // adaptive button uses it here.
  const look = useButtonLook();
  // Checked first: a lock with an opening date shows that date, whatever its reason is.
  if (lock?.opensAt)
    return (
      <Bar>
        <OpeningDate date={lock.opensAt} />
      </Bar>
    );
  // In the browser a lock by code falls through to the next check and shows no bar.
  if (lock?.reason === 'code' && !isBrowserBuild)
    return (
      <Bar>
        <ScanButton />
      </Bar>
    );
  // Other locks leave nothing to press here, so the bar itself goes too.
  if (lock) return null;
  // A failure counts only if there is something to miss. When the chapters are there already, or
  // the lesson has no activities, the learner can go on, and the buttons are shown despite it.
  const isMissing = failure && !lesson.chapters?.length && hasActivities(lesson);
  if (isMissing)
    return (
      <Bar>
        <LessonFailureMessage {...failure} />
      </Bar>
    );
  // From here on the lesson is open. An adaptive one has its service asked for the next step, so
  // its button replaces all of `PlayButtons`, with the same width and color.
  return (
    <Bar>
      {isAdaptiveLesson(lesson) ? (
        <Buttons>
          <LessonAdaptiveButton lesson={lesson} {...look} />
        </Buttons>
      ) : (
        <PlayButtons lesson={lesson} />
      )}
    </Bar>
  );
};

/**
 * `buttons` stacks by default, and `row` just changes the direction. `share` suits the row, where
 * `fullWidth` on the container would make each button claim the whole line.
 */
const styles = StyleSheet.create({
  bar: {
    minHeight: 72,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 14,
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderTopColor: Look.color.line,
    backgroundColor: 'white',
  },
  buttons: { width: '100%', maxWidth: DESKTOP_SMALL_CONTAINER_WIDTH, gap: 12 },
  row: { flexDirection: 'row' },
  share: { flex: 1 },
  fullWidth: { width: '100%' },
  date: { textAlign: 'center', ...Look.type.text },
  strong: { fontWeight: 'bold' },
});
