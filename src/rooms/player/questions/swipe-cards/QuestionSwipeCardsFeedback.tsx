/*
 * Shows the correction once the cards are sorted: a column for each category with the cards that
 * belong there, each marked as right or wrong. The learner's results are wrapped as an answer,
 * from which shared helpers work out the judged cards and the score. A card's column comes from
 * the card itself and its mark from the answer, so a wrongly sorted card stands in its right
 * column with a cross. The explanation, if there is one, comes last, and the page scrolls to it.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import {
  CAPSULE_MEDIUM_QUESTION_WIDTH,
  FEEDBACK_SCROLL_BOTTOM_DELAY,
  getInnerHorizontalPaddings,
  getInnerVerticalPaddings,
} from '@/common/page/capsuleLayout';
import { getWindowDimensions, isLargeScreen } from '@/core/context/appContextSelectors';
import { getCardsForFeedback, getNumberValidSwipeCards } from '@/core/model/answers/swipeCardAnswers';
import { getImageUrlWithType } from '@/core/model/images';
import { useAppSelector } from '@/core/store/hooks';
import { colors } from '@/design-system/earlier/tokens';
import { AppHeading4, Body1, Body2, Subtitle1 } from '@/design-system/earlier/typography';
import { CheckCircleIcon } from '@/design-system/icons/general/CheckCircleIcon';
import { XCircleIcon } from '@/design-system/icons/general/XCircleIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { QuestionFeedback } from '../QuestionFeedback';
import { QuestionTitle } from '../QuestionTitle';
import type { QuestionComponentProps } from '../questionProps';
import { useScrollToEnd } from '../useScrollToEnd';
import type { SwipeCard } from './sortedCards';
import { useCardName } from './useCardName';

/**
 * Start of the translation keys used below.
 */
const TEXTS = 'global-user:lesson.chapter.quizz';

interface JudgedCardProps {
  readonly card: SwipeCard;
  /**
   * Decides colours, icon and spoken words together.
   */
  readonly isRight: boolean;
  readonly isLarge: boolean;
}

/**
 * One card with its mark in the corner. Pictures are at most 240 wide, or 180 on smaller screens;
 * texts fill their column.
 */
const JudgedCard = ({ card, isRight, isLarge }: JudgedCardProps) => {
  const t = useTranslate();
  // Colour and icon say nothing to a screen reader, so the verdict is spoken after the name.
  const label = `${useCardName(card)} : ${t(`${TEXTS}.${isRight ? 'goodAnswerTitle' : 'badAnswerTitle'}`)}`;
  // The border's colour is also that of the icon, so the two can't differ.
  const frame = isRight
    ? { borderColor: colors.success.dark, backgroundColor: colors.success.light }
    : { borderColor: colors.error.normal, backgroundColor: colors.error.light };
  const MarkIcon = isRight ? CheckCircleIcon : XCircleIcon;
  // Hidden from screen readers, because the label already holds the verdict.
  const mark = (
    <View aria-hidden style={styles.mark}>
      <MarkIcon size={24} weight="fill" color={frame.borderColor} />
    </View>
  );
  // A picture carries the label on its image. A text has no such element, so its whole box becomes
  // one accessible item with the label, and the name inside is not read a second time.
  return card.contentType === 'image' ? (
    <View style={[styles.picture, { maxWidth: isLarge ? 240 : 180 }, frame]}>
      <CachedImage
        url={getImageUrlWithType(card.icons, 'site', 'site')}
        accessibilityLabel={label}
        style={styles.image}
      />
      {mark}
    </View>
  ) : (
    <View
      accessible
      role="img"
      aria-label={label}
      style={[styles.text, { minHeight: isLarge ? 103 : 90 }, frame]}
    >
      <Body2 color={colors.neutral.$100} style={styles.centred}>
        {card.name}
      </Body2>
      {mark}
    </View>
  );
};

/** Every card under its right category, whatever the learner did with it. */
export const QuestionSwipeCardsFeedback = ({
  question,
  answerResults,
  isOnlooker,
}: QuestionComponentProps) => {
  const t = useTranslate();
  const isLarge = useAppSelector(isLargeScreen);
  const window = useAppSelector(getWindowDimensions);
  // The helpers take a whole answer, while only its results are at hand here. The start time is
  // therefore filled with 0.
  const answer = { _questionId: question._id, startTimeStamp: 0, results: answerResults };
  // Pairs of a card and whether it was sorted rightly.
  const cards = getCardsForFeedback({ question, answer });
  // The number of right cards goes into the score text twice: as the count, by which the
  // translation picks singular or plural, and as a number to show.
  const { correctAnswersCount, totalCards } = getNumberValidSwipeCards({ question, answer });
  // Only an explanation makes the page scroll; a missing or empty one leaves it at the top.
  const scrollRef = useScrollToEnd({
    trigger: Boolean(question.explanation),
    delay: FEEDBACK_SCROLL_BOTTOM_DELAY,
  });
  // The place in this list is the number of the category. A card is shown in the column whose
  // number equals its choice; without categories there are no columns.
  const categories = question.swipeCards?.choices ?? [];
  // An onlooker gets no score, and all cards are marked as right for them; when the flag is
  // undefined, the learner's own verdicts count. The labels serve as keys of the columns, so they
  // have to differ within a question.
  return (
    <ScrollView
      ref={scrollRef}
      contentContainerStyle={[
        styles.page,
        {
          paddingHorizontal: getInnerHorizontalPaddings(window),
          paddingVertical: getInnerVerticalPaddings(window),
        },
      ]}
    >
      <QuestionTitle question={question} hideQuizzType />
      <AppHeading4>{t(`${TEXTS}.correction`)}</AppHeading4>
      {!isOnlooker && (
        <Body1>
          {t(`${TEXTS}.swipecards.score`, {
            count: correctAnswersCount,
            nbCorrectCards: correctAnswersCount,
            totalCards,
          })}
        </Body1>
      )}
      <View style={styles.columns}>
        {categories.map(({ label }, category) => (
          <View key={label} style={styles.column}>
            <Subtitle1 role="heading" aria-level={2} style={styles.centred}>
              {label}
            </Subtitle1>
            {cards
              .filter(([card]) => card.choice === category)
              .map(([card, isRight]) => (
                <JudgedCard
                  key={card._id}
                  card={card}
                  isRight={isRight || isOnlooker === true}
                  isLarge={isLarge}
                />
              ))}
          </View>
        ))}
      </View>
      {question.explanation ? <QuestionFeedback trigger explanation={question.explanation} /> : null}
    </ScrollView>
  );
};

/**
 * The columns share the width equally, whatever their labels. A picture is square and clipped to
 * its frame's corners. The mark has a round ground of its own, so that it stands out on a picture,
 * and sits at the end of the line, which is the left side in scripts that run from right to left.
 */
const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: 16 },
  columns: { width: '100%', maxWidth: CAPSULE_MEDIUM_QUESTION_WIDTH, flexDirection: 'row', gap: 16 },
  column: { flex: 1, alignItems: 'center', gap: 12 },
  centred: { textAlign: 'center' },
  text: {
    width: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    padding: 10,
    borderWidth: 1.5,
    borderRadius: Look.corner.field,
  },
  picture: {
    width: '100%',
    aspectRatio: 1,
    borderWidth: 1.5,
    borderRadius: Look.corner.field,
    overflow: 'hidden',
  },
  image: { width: '100%', height: '100%' },
  mark: {
    position: 'absolute',
    top: 6,
    end: 6,
    borderRadius: Look.corner.round,
    backgroundColor: Look.color.surface,
  },
});
