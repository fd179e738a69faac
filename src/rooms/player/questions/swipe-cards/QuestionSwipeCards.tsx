/*
 * Runs the question in which cards are sorted into two categories by pulling, by button or by key.
 * The three ways meet in one function, which lights the category's button and appends the category
 * to a list; that list decides which card is on top, where the deck puts the others and which
 * results go to the parent. Taking a card back drops the last entry and reports again. The
 * screen's shape only changes where deck and buttons stand, and once feedback is visible another
 * component takes over.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import {
  CAPSULE_CONTENT_WIDTH,
  getInnerHorizontalPaddings,
  getInnerVerticalPaddings,
} from '@/common/page/capsuleLayout';
import { getWindowDimensions, isLargeScreen, isSmallDesktopScreen } from '@/core/context/appContextSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { AccessibilityWrapper } from '@/design-system/accessibility/AccessibilityWrapper';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { Body1 } from '@/design-system/earlier/typography';
import { useLayout } from '@/design-system/hooks/useLayout';
import { ArrowUUpLeftIcon } from '@/design-system/icons/general/ArrowUUpLeftIcon';
import { useIsLargeFontSizeEnabled } from '@/design-system/typography/fontTokens';
import { useTranslate } from '@/i18n/useTranslate';
import { QuestionInstruction } from '../QuestionInstruction';
import { QuizzTypeIcon } from '../QuizzTypeIcon';
import { useAnswerKeys } from '../questionArea';
import { areChoicesDisabled, type QuestionComponentProps } from '../questionProps';
import { getSpokenQuestion } from '../questionText';
import { NoMoreCards } from './NoMoreCards';
import { QuestionSwipeCardsCard } from './QuestionSwipeCardsCard';
import { QuestionSwipeCardsFeedback } from './QuestionSwipeCardsFeedback';
import { SwipeCardDeck } from './SwipeCardDeck';
import { SwipeCardsChoiceButton } from './SwipeCardsChoiceButton';
import { getSortedCategories, getSwipeDeckCards, getSwipeResults } from './sortedCards';
import { useCardName } from './useCardName';

/**
 * Milliseconds for which a button stays lit after a swipe.
 */
const LIT = 800;
/** Room that the deck needs around a card. */
const AROUND_CARD = 40;
/** Smaller ones can't be read: the page scrolls instead. */
const SMALLEST_CARD = { usual: 200, withLargeFont: 240 } as const;

/** Lights the button of a category for a moment. */
const useLitCategory = () => {
  // Can hold a category twice: after two quick swipes to the same side its button stays lit until
  // the second one's time is over.
  const [lit, setLit] = useState<readonly number[]>([]);
  const timers = useRef(new Set<ReturnType<typeof setTimeout>>());
  useEffect(() => {
    // The set stays the same object, so the cleanup also finds timers that were added after this
    // effect ran. Without it they would set state after the component is gone.
    const running = timers.current;
    return () => {
      for (const timer of running) clearTimeout(timer);
    };
  }, []);
  const light = (category: number): void => {
    setLit((others) => [...others, category]);
    const timer = setTimeout(() => {
      timers.current.delete(timer);
      // All timers last equally long, so they end in the order in which they began, and the one
      // that ends belongs to the first entry. With category 0 lit at 0 ms and 1 at 300 ms, the
      // list goes from [0, 1] to [1] at 800 and to [] at 1100.
      setLit(([_oldest, ...others]) => others);
    }, LIT);
    timers.current.add(timer);
  };
  return { isLit: (category: number): boolean => lit.includes(category), light };
};

/** A deck of cards that the learner sorts into two categories. */
export const QuestionSwipeCards = (props: QuestionComponentProps) => {
  const t = useTranslate();
  const { question, quizz, design, answerResults, onAnswerResultsChange, randomSeed, isFeedbackVisible } =
    props;
  const window = useAppSelector(getWindowDimensions);
  const isLarge = useAppSelector(isLargeScreen);
  const isSmallDesktop = useAppSelector(isSmallDesktopScreen);
  const isRoomy = isLarge && !isSmallDesktop;
  // On a phone held sideways the card and both categories are seen at once.
  const isBeside = !isLarge && window.width > window.height;
  const hasLargeFont = useIsLargeFontSizeEnabled();
  const smallestCard = SMALLEST_CARD[hasLargeFont ? 'withLargeFont' : 'usual'];
  // Such a page is long: beside the card a finger can scroll it.
  const sideRoom = hasLargeFont ? 48 : 0;
  const { layout, onLayout } = useLayout();
  const { isLit, light } = useLitCategory();

  // Worked out anew at each render. The sorted list below knows cards only by their place, so the
  // same question and seed have to give the same order.
  const deck = getSwipeDeckCards(question, randomSeed);
  const isLocked = areChoicesDisabled(props);
  // Entry i is the category of deck[i], so cards can only be sorted from the top down and taken
  // back in reverse. The answer is read once, at mounting; from then on this list leads and the
  // answer follows. A question that is locked at mounting starts with a full deck.
  const [sorted, setSorted] = useState(() =>
    isLocked ? [] : getSortedCategories(question, deck, answerResults),
  );
  // The number of sorted cards is also the place of the next one: after three, deck[3] is on top.
  // Past the end it is undefined, which marks the empty deck.
  const topCard = deck[sorted.length];
  const topCardName = useCardName(topCard);
  const isDeckEmpty = !topCard;
  // The side of the square card. An area 440 high and 343 wide gives min(400, 343) = 343, or 295
  // with a large font. It can't go below 0, and at 0 the deck is not drawn.
  const size = Math.max(0, Math.min(layout.height - AROUND_CARD, layout.width - sideRoom));
  // Counts the top card from 1. With all of ten cards sorted it stays at 10/10 instead of going on
  // to 11.
  const position = `${Math.min(sorted.length + 1, deck.length)}/${deck.length}`;

  // Both swiping and taking back go through here, so list and answer change together. The results
  // are built from the whole list each time, not added to the former ones.
  const change = (next: readonly number[]): void => {
    setSorted(next);
    onAnswerResultsChange(getSwipeResults(question, deck, next));
  };
  const swipe = (category: number): void => {
    // Needed although the buttons are disabled: the keys are only switched off by the lock, so one
    // can still be pressed when the deck is empty.
    if (isLocked || isDeckEmpty) return;
    light(category);
    change([...sorted, category]);
  };
  // Key 1 stands for category 0 and key 2 for category 1.
  useAnswerKeys(['1', '2'], (key) => swipe(Number(key) - 1), !isLocked);

  // Has to stay below the hooks: React needs the same hooks in each render, also in the one where
  // the feedback appears.
  if (isFeedbackVisible) return <QuestionSwipeCardsFeedback {...props} />;

  const button = (category: number) => (
    <SwipeCardsChoiceButton
      text={question.swipeCards?.choices?.[category]?.label}
      isDisabled={isLocked || isDeckEmpty}
      isLit={isLit(category)}
      isRoomy={isRoomy}
      isFullWidth={!isLarge}
      mainColor={design.mainColor}
      onPress={() => swipe(category)}
    />
  );
  // The lower cards of the stack look out from under the top one.
  const stackRoom = deck.length > 1 ? 2 * Math.min(deck.length, 10) : 0;

  // The least height is 240, or 280 with a large font; on a low screen the page then grows and
  // scrolls. The words for the empty deck come first and the deck is laid over them, so they show
  // once the cards are gone.
  const deckArea = (
    <View
      onLayout={onLayout}
      style={[
        styles.area,
        isLarge && styles.largeArea,
        isBeside && styles.areaBeside,
        { minHeight: smallestCard + AROUND_CARD },
      ]}
    >
      <NoMoreCards isShown={isDeckEmpty} isLarge={isLarge} room={layout.height} />
      {size > 0 && (
        <View style={styles.deck}>
          <SwipeCardDeck
            cards={deck}
            sorted={sorted}
            size={size}
            isVertical={!isLarge && !isBeside}
            isLocked={isLocked}
            renderCard={(card) => <QuestionSwipeCardsCard card={card} size={size} position={position} />}
            onSwipe={swipe}
          />
        </View>
      )}
    </View>
  );

  // The buttons stand where the cards go: left and right of the deck on a phone held sideways,
  // above and below on an upright one. Large screens have both in a row underneath. The margin
  // keeps them clear of the stack: five cards on a roomy screen give 8 + 10 = 18, a single card
  // gives 0. The element keyed by the top card mounts anew for each card, and so announces each.
  return (
    <ScrollView
      bounces={false}
      contentContainerStyle={[
        styles.page,
        {
          paddingHorizontal: getInnerHorizontalPaddings(window),
          paddingVertical: isRoomy ? getInnerVerticalPaddings(window) : 16,
        },
      ]}
    >
      <View style={styles.content}>
        {isLarge && <QuizzTypeIcon quizz={quizz} />}
        {/* The cards say what it is about, to those who see them at a glance. */}
        <AccessibilityWrapper
          focusOnMount
          role="heading"
          aria-level={3}
          accessibilityLabel={[
            getSpokenQuestion(question),
            t('global-user:lesson.chapter.quizz.swipecards.swipeRules'),
          ].join(' ')}
          style={styles.instruction}
        >
          <QuestionInstruction question={question} />
        </AccessibilityWrapper>
        {isBeside ? (
          <View style={styles.row}>
            <View style={styles.beside}>{button(0)}</View>
            {deckArea}
            <View style={styles.beside}>{button(1)}</View>
          </View>
        ) : (
          <>
            {!isLarge && button(0)}
            {deckArea}
          </>
        )}
        {topCard && (
          <AccessibilityWrapper
            key={topCard._id}
            announceOnMount
            accessibilityLabel={`${topCardName}, ${position}`}
          />
        )}
        {isLarge && (
          <View style={[styles.buttons, { marginTop: stackRoom && (isSmallDesktop ? 4 : 8) + stackRoom }]}>
            {button(0)}
            <Body1>{t('global-user:or')}</Body1>
            {button(1)}
          </View>
        )}
        {!isLarge && !isBeside && (
          <View style={[styles.fullWidth, { marginTop: stackRoom }]}>{button(1)}</View>
        )}
        <APPLabelButtonDWQ
          size="medium"
          variant="ghost-default"
          color={design.mainColor}
          LeadingIcon={ArrowUUpLeftIcon}
          label={t('global-user:lesson.chapter.quizz.swipecards.revert')}
          isDisabled={isLocked || sorted.length === 0}
          onPress={() => change(sorted.slice(0, -1))}
        />
      </View>
    </ScrollView>
  );
};

/**
 * The heights limit the card: 440 leaves at most 400 for it, and 350 on large screens leaves 310.
 * Beside the buttons the full width is taken back, so that the flex values share the row. The
 * deck's layer takes no touches itself, only its cards do.
 */
const styles = StyleSheet.create({
  // Cards that have left must not make the page longer.
  page: { flexGrow: 1, alignItems: 'center', overflow: 'hidden' },
  content: {
    flexGrow: 1,
    width: '100%',
    maxWidth: CAPSULE_CONTENT_WIDTH,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
  },
  instruction: { width: '100%' },
  area: {
    flexGrow: 1,
    width: '100%',
    maxHeight: 440,
    alignItems: 'center',
    justifyContent: 'center',
  },
  largeArea: { maxHeight: 350 },
  row: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', gap: 16 },
  beside: { flex: 1 },
  areaBeside: { flex: 1.5, alignSelf: 'stretch', width: undefined },
  deck: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  buttons: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
  },
  fullWidth: { width: '100%' },
});
