/*
 * Draws the head of a question: the mark of its quiz on large screens, the title as a heading, and
 * the picture if the question has one to show here. The picture's frame is worked out from its
 * ratio before it is drawn, so that neither its width nor its height outgrows the column of
 * answers. The verdict from QuestionAreaContext switches the title's text inactive once the answer
 * was judged.
 */
import { use } from 'react';
import { StyleSheet, View } from 'react-native';
import { ImageWithZoom } from '@/common/content/media/ImageWithZoom';
import { MDRenderNative } from '@/common/content/rich-text/MDRenderNative';
import { CAPSULE_SIMPLE_QUESTION_WIDTH } from '@/common/page/capsuleLayout';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { selectQuestionImage } from '@/core/model/answers/questionAnswers';
import type { Quizz, QuizzQuestion } from '@/core/model/records/questions';
import { useAppSelector } from '@/core/store/hooks';
import { AccessibilityWrapper } from '@/design-system/accessibility/AccessibilityWrapper';
import { Look } from '@/design-system/tokens/look';
import { QuizzTypeIcon } from './QuizzTypeIcon';
import { QuestionAreaContext } from './questionArea';
import { getQuestionTitle } from './questionText';

interface QuestionTitleProps {
  /**
   * Any string may come in as the alignment; getAlignment narrows it.
   */
  readonly question: QuizzQuestion & { readonly titleAlignement?: string };
  readonly quizz?: Quizz;
  readonly hideQuizzType?: boolean;
}

const ALIGNMENTS = ['left', 'center', 'right'] as const;

/**
 * Exact matches only: 'Left' or a missing value ends up centred.
 */
const getAlignment = (wanted: string | undefined) =>
  ALIGNMENTS.find((alignment) => alignment === wanted) ?? 'center';

/**
 * Width over height, for pictures that bring no ratio or a ratio of 0.
 */
const USUAL_RATIO = 2;
/** At most: the answers are seen with it. */
const PICTURE_HEIGHT = CAPSULE_SIMPLE_QUESTION_WIDTH / 2;

/** These draw their picture themselves. */
const WITH_OWN_PICTURE: ReadonlySet<string> = new Set(['image-map', 'label-matching']);

export const QuestionTitle = ({ question, quizz, hideQuizzType = false }: QuestionTitleProps) => {
  const isLarge = useAppSelector(isLargeScreen);
  const { isJudged = false } = use(QuestionAreaContext);
  const picture = selectQuestionImage(question, 'site');
  const isStatement = question.type === 'truefalse';
  // The frame ends where the picture does, so that "enlarge" lies on it.
  const ownRatio = question.icons?.find((image) => image?.type === 'site')?.ratio;
  // A statement is shown in a square, whatever ratio its picture brings. The width limit below
  // follows from the ratio: 1 gives half the column, 2 gives the whole column, and 3 would ask for
  // one and a half columns but is held to one, which leaves a lower picture.
  const ratio = isStatement ? 1 : ownRatio || USUAL_RATIO;
  // For a statement a picture address is not enough: its contentType has to be 'image' as well.
  const hasPicture =
    picture && !WITH_OWN_PICTURE.has(question.type) && (!isStatement || question.contentType === 'image');
  return (
    <View style={styles.block}>
      {isLarge && !hideQuizzType && <QuizzTypeIcon quizz={quizz} />}
      <AccessibilityWrapper focusOnMount role="heading" aria-level={3} style={styles.title}>
        <MDRenderNative
          text={getQuestionTitle(question)}
          fontSize={isLarge ? 24 : 18}
          alignment={getAlignment(question.titleAlignement)}
          textStyle={styles.text}
          // The result and its explanation are heard then.
          isActive={!isJudged}
        />
      </AccessibilityWrapper>
      {hasPicture && (
        <ImageWithZoom
          url={picture}
          thumbnailUrl={selectQuestionImage(question, 'mobile')}
          ratio={ratio}
          maxWidth={Math.min(CAPSULE_SIMPLE_QUESTION_WIDTH, PICTURE_HEIGHT * ratio)}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: 14, width: '100%' },
  title: { width: '100%', margin: 0 },
  text: { fontWeight: 'bold', color: Look.color.text },
});
