/*
 * Shows the cover page before an attempt at an iterative quiz and, if attempts are limited, which
 * one is about to start. The number is worked out from two places in the store: the achieved
 * history of the lesson and the finished records in the temporary archive.
 */
import { StyleSheet, View } from 'react-native';
import { getLessonsActiveHistoryAchieved } from '@/core/model/progress/recordSelectors';
import type { Id } from '@/core/model/records/common';
import type { Design } from '@/core/model/records/organisation';
import type { Quizz } from '@/core/model/records/questions';
import { useAppSelector } from '@/core/store/hooks';
import { PathIcon } from '@/design-system/icons/general/PathIcon';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import { QuizzCoverPage } from '../QuizzCoverPage';

interface IterativeStartPageProps {
  readonly quizz: Quizz;
  readonly lessonId: Id;
  readonly design: Design;
  readonly onPress: () => void;
}

export const IterativeStartPage = ({ quizz, lessonId, design, onPress }: IterativeStartPageProps) => {
  const t = useTranslate();
  // Absent or 0 means no limit, and then the box with the count is left out.
  const { iterativeMaxRetry } = quizz;
  // Both selectors return plain numbers, so the page renders again only when a count changes, not
  // at every change to the records.
  const known = useAppSelector((state) => getLessonsActiveHistoryAchieved(state, lessonId).size);
  // The archive is not bound to one lesson, so records are matched by lesson, and only those
  // achieved to 100 count as attempts.
  const unsent = useAppSelector(({ lessonsActive }) =>
    lessonsActive.lessonsActiveArchiveTemp.count(
      ({ _lessonId, achieved }) => _lessonId === lessonId && achieved === 100,
    ),
  );
  // The coming attempt is one more than those done: 2 known and 1 unsent make it number 4. A
  // record must sit in just one of the two places, or it would count twice.
  return (
    <QuizzCoverPage
      design={design}
      Icon={PathIcon}
      title={t('global-user:lesson.chapter.quizz.iterative.startPage.title')}
      text={t('global-user:lesson.chapter.quizz.iterative.startPage.description')}
      buttonLabel={t('global-user:lesson.chapter.quizz.iterative.startPage.startBtn')}
      onPress={onPress}
    >
      {iterativeMaxRetry ? (
        <View style={styles.box}>
          <Body type="regular-3">
            {t('global-user:lesson.chapter.quizz.iterative.startPage.aboutToStart')}
          </Body>
          <Body type="bold-2" style={styles.centred}>
            {t('global-user:lesson.chapter.quizz.iterative.startPage.iterativeMaxRetry', {
              iterationNumber: known + unsent + 1,
              iterativeMaxRetry,
            })}
          </Body>
        </View>
      ) : null}
    </QuizzCoverPage>
  );
};

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 24,
    paddingVertical: 16,
    borderRadius: Tokens.radius.xl,
    backgroundColor: 'white',
  },
  centred: { textAlign: 'center' },
});
