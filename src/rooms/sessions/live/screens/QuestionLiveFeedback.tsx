/*
 * Shows how the answers to a live question are spread, one line with a bar for each possible
 * outcome. The question type decides what a line stands for: types listed in JUDGED get just two
 * lines, right and wrong, and the others get one line per choice. Both ways build the same Line
 * records from the session's statistics, so StatsEntryItem can draw them without knowing the
 * question. Statistics may be absent, and are then handed on as undefined to the counting
 * functions.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { CAPSULE_CONTENT_WIDTH } from '@/common/page/capsuleLayout';
import { selectAnswerImage } from '@/core/model/answers/questionAnswers';
import { getImageUrlWithType } from '@/core/model/images';
import type { Choice, QuizzQuestion } from '@/core/model/records/questions';
import * as live from '@/core/model/session/live';
import { ProgressBar } from '@/design-system/controls/ProgressBar';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

const GOOD = Look.kind.green;
const BAD = Look.color.danger;
/**
 * For questions without right or wrong, where green or red would pass a judgement.
 */
const NEUTRAL = Look.color.hint;

/** Answers of these types can be counted only as right or wrong. Where their texts are. */
const JUDGED: Readonly<Record<string, string>> = {
  'gap-fill': 'gapfill',
  order: 'order',
  swipecards: 'swipecards',
  'image-map': 'imagemap',
  'label-matching': 'imagemap',
  'free-number': 'freeNumber',
  'free-text': 'freeText',
};

/**
 * One drawn row, already translated and coloured. A choice has either a label or an image, never
 * both filled in by describeChoice.
 */
interface Line {
  /**
   * Must differ between the lines of one question, as React tells the rows apart by it: 'good' and
   * 'bad', or the choice's value as a string.
   */
  readonly key: string;
  readonly label?: string;
  readonly image?: string | null;
  readonly color: string;
  readonly count: number;
  /**
   * Printed with a percent sign and given unchanged to the progress bar, so both read it on the
   * same scale.
   */
  readonly percentage: number;
}

interface QuestionLiveFeedbackProps {
  readonly question: QuizzQuestion;
  readonly stats?: live.SessionAnswerStats;
  /**
   * Affects only the colours of choices; the two lines of a judged type stay green and red.
   */
  readonly isNeutral: boolean;
}

/** How many gave which answer. */
export const QuestionLiveFeedback = ({ question, stats, isNeutral }: QuestionLiveFeedbackProps) => {
  const t = useTranslate();
  const quizz = 'global-user:lesson.chapter.quizz';
  const isStatement = question.type === 'truefalse';
  // Undefined for a type outside the table, which leads to one line per choice. Some types share
  // their texts: 'label-matching' finds 'imagemap', just as 'image-map' does.
  const judged = JUDGED[question.type];

  const describeChoice = (choice: Choice): Line => {
    const { value, good, name } = choice;
    // A true/false question keeps its words even when its content type is 'image'; its picture is
    // drawn once, above the card.
    const hasPicture = question.contentType === 'image' && !isStatement;
    // For a statement the value decides the word: 0 reads as true, any other value as false.
    // Whether that choice was the right one is told by the colour alone.
    const text = isStatement ? t(`${quizz}.trueFalse.${value === 0 ? 'true' : 'false'}`) : name;
    return {
      key: String(value),
      label: hasPicture ? undefined : text,
      image: hasPicture ? selectAnswerImage(choice, 'mobile') : undefined,
      color: isNeutral ? NEUTRAL : good ? GOOD : BAD,
      count: live.getNbAnswerForValue(stats, value),
      percentage: live.getPercentagePerAnswer(stats, value),
    };
  };
  // A question without choices gives an empty list here, and the card then holds only its title.
  const lines: readonly Line[] = judged
    ? [
        {
          key: 'good',
          label: t(`${quizz}.${judged}.liveStats.good`),
          color: GOOD,
          count: live.getNbCorrectAnswers(stats),
          percentage: live.getPercentageCorrectAnswers(stats),
        },
        {
          key: 'bad',
          label: t(`${quizz}.${judged}.liveStats.bad`),
          color: BAD,
          count: live.getNbIncorrectAnswers(stats),
          percentage: live.getPercentageIncorrectAnswers(stats),
        },
      ]
    : (question.choices ?? []).map(describeChoice);
  const picture = isStatement ? getImageUrlWithType(question.icons, 'mobile') : undefined;
  return (
    <ScrollView contentContainerStyle={styles.content}>
      {picture && <CachedImage url={picture} style={styles.picture} />}
      <View style={styles.card}>
        <Text role="heading" aria-level={2} style={styles.title}>
          {t('global-user:live.results.answers')}
        </Text>
        {lines.map((line) => (
          <StatsEntryItem key={line.key} line={line} />
        ))}
      </View>
    </ScrollView>
  );
};

/**
 * The count is printed and also picks the singular or plural of the word after it. A line with a
 * picture leaves its label empty, but the label's box still stretches and keeps the figures at the
 * right edge.
 */
const StatsEntryItem = ({ line }: { readonly line: Line }) => {
  const t = useTranslate();
  const { label, image, color, count, percentage } = line;
  return (
    <View style={styles.line}>
      {image && <CachedImage url={image} style={styles.choicePicture} />}
      <View style={styles.figures}>
        <View style={styles.texts}>
          <Text numberOfLines={2} style={styles.label}>
            {label}
          </Text>
          <Text
            style={styles.count}
          >{`${percentage}% • ${count} ${t('global-user:answer', { count })}`}</Text>
        </View>
        <ProgressBar progress={percentage} color={color} barSize={16} />
      </View>
    </View>
  );
};

/**
 * The column is capped at the content width and centred, and grows to the window's height so that
 * short results sit in the middle.
 */
const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    width: '100%',
    maxWidth: CAPSULE_CONTENT_WIDTH,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    padding: 16,
  },
  picture: { width: 200, height: 200, borderRadius: Look.corner.field },
  card: {
    width: '100%',
    gap: 22,
    padding: 20,
    borderWidth: 1,
    borderColor: Look.color.line,
    borderRadius: Look.corner.card,
    backgroundColor: 'white',
  },
  title: { ...Look.type.title, fontWeight: 'bold', color: Look.color.text },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  choicePicture: { width: 48, height: 48, borderRadius: Look.corner.chip },
  figures: { flex: 1, gap: 6 },
  texts: { flexDirection: 'row', alignItems: 'flex-end', gap: 12 },
  label: { flex: 1, ...Look.type.text, fontWeight: '600', color: Look.color.text },
  count: { ...Look.type.hint, color: Look.color.text },
});
