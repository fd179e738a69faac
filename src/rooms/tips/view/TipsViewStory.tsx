/*
 * Shows a tip as pages to swipe through under a header that counts them. The list of pages is
 * built anew on each render and given to the pager, while the index and the choice belong to the
 * caller. Header, swipes and the question's next button go through one callback. The way to the
 * last page can be barred until it is open, both in the header and for swipes.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import type { QuestionType } from '@/core/model/records/questions';
import { getTipQuestion } from '@/core/model/tip/getters';
import { colors } from '@/design-system/earlier/tokens';
import { useChangeSafeAreaBackgroundColor } from '@/design-system/provider/safeAreaTheme';
import { HeaderPagination } from './HeaderPagination';
import { StoryPager } from './StoryPager';
import { TipContent } from './TipContent';
import { TipsEndPanel } from './TipsEndPanel';
import { TipsQuizzQuestionPage } from './TipsQuizzQuestionPage';
import { getNbrOfPages, hasEndPanel, isLastPageOpen } from './tipPages';
import { useOutlasting } from './useOutlasting';
import type { TipLayoutProps } from './viewProps';

/** Nothing in them is dragged: a swipe can only mean the page. */
const PRESSED_QUESTIONS: ReadonlySet<QuestionType | undefined> = new Set<QuestionType>([
  'simple',
  'multiple',
  'truefalse',
  'free-text',
  'free-number',
]);

/** On phones and tablets a tip is a short story of one to three pages. */
export const TipsViewStory = ({
  tip,
  tipsActive,
  isPreview,
  pageIndex,
  changePage,
  onClose,
  chosen,
  onChoose,
  onValidateAnswer,
  onVideoEnd,
  onVideoPlay,
}: TipLayoutProps) => {
  const changeSafeAreaColor = useChangeSafeAreaBackgroundColor();
  // Gives the safe area the story's own background while the screen has the focus, and white again
  // when it loses it. The callback is memoised because a new one would make the effect run again
  // on each render.
  useFocusEffect(
    useCallback(() => {
      changeSafeAreaColor(colors.neutral.$100);
      return () => changeSafeAreaColor('white');
    }, [changeSafeAreaColor]),
  );

  const question = getTipQuestion(tip);
  const nbPages = getNbrOfPages(tip);
  const isOpen = isLastPageOpen(tip, tipsActive);
  // Mounts the question apart from its page: the empty page keeps its place, so the end does not
  // slide from index 2 to 1. The choice survives this, as the caller holds it.
  const isQuestionDrawn = useOutlasting(pageIndex === 1);
  // The pager goes by position, so absent pages are filtered out: without a question the end moves
  // from index 2 to 1.
  const pages = [
    <TipContent
      key="content"
      tip={tip}
      isPreview={isPreview}
      isVisible={pageIndex === 0}
      onVideoEnd={onVideoEnd}
      onVideoPlay={onVideoPlay}
    />,
    question && nbPages > 2 && (
      <View key="question" style={styles.page}>
        {isQuestionDrawn && (
          <TipsQuizzQuestionPage
            question={question}
            tipsActive={tipsActive}
            chosen={chosen}
            onChoose={onChoose}
            onValidateAnswer={onValidateAnswer}
            onNext={() => changePage(2)}
          />
        )}
      </View>
    ),
    hasEndPanel(tip) && (
      <TipsEndPanel
        key="end"
        tip={tip}
        isPreview={isPreview}
        isVisible={pageIndex === nbPages - 1}
        onTerminatePress={onClose}
      />
    ),
  ].filter(Boolean);
  // Next is barred on the page before the last: with three pages that is 3 - 2 = 1, the question.
  // Swiping is allowed once the end is open, on the first page, and on questions that are answered
  // by pressing or typing. On others a drag may belong to the answer.
  return (
    <View style={styles.story}>
      <StatusBar barStyle="light-content" />
      <HeaderPagination
        actualIndex={pageIndex}
        nbrOfElements={nbPages}
        disableNext={pageIndex === nbPages - 2 && !isOpen}
        changePage={changePage}
        onClosePress={onClose}
      />
      <StoryPager
        pageIndex={pageIndex}
        pages={pages}
        onSwipe={changePage}
        isSwipeable={isOpen || pageIndex === 0 || PRESSED_QUESTIONS.has(question?.type)}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  story: { flex: 1, backgroundColor: colors.neutral.$100 },
  page: { flex: 1 },
});
