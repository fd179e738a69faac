/*
 * Draws the card of one chapter: picture, duration or level, title, and tags for its state.
 * Colours come in two layers: being current brings in the main colour and a thicker border, and a
 * result then replaces the border and ground colours with its own tone. Success is not judged
 * here, as the result arrives from the parent; only without one is the chapter asked whether it
 * has been started. Without onPress the same card becomes a group that cannot be pressed.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { getMainColor } from '@/core/context/design/designSelectors';
import { getContentPageImage } from '@/core/model/chapter/contentPages';
import { isChapterStarted, isCurrentChapterToValidate } from '@/core/model/chapter/progress';
import { getReadableChapterDuration } from '@/core/model/chapter/readableDuration';
import { getNotionMainImage } from '@/core/model/chapter/rules';
import { isAdaptiveLesson } from '@/core/model/lesson/getters';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { Chapter } from '@/core/model/records/lessons';
import type { LessonActive } from '@/core/model/records/progress';
import { useAppSelector } from '@/core/store/hooks';
import { TagItem } from '@/design-system/controls/TagItem';
import { alpha } from '@/design-system/design/colorRules';
import { CardsIcon } from '@/design-system/icons/general/CardsIcon';
import { ChecksIcon } from '@/design-system/icons/general/ChecksIcon';
import { alignStart } from '@/design-system/layoutDirection';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';

/**
 * Undefined stands for a chapter without a verdict; the card then shows either 'inProgress' or no
 * state tag.
 */
export type ChapterResult = 'success' | 'failure' | undefined;

interface LessonSummaryChapterCardProps {
  readonly lesson: DecoratedLesson;
  readonly chapter: Chapter;
  readonly index: number;
  readonly isCurrent: boolean;
  readonly result: ChapterResult;
  readonly lessonActive?: LessonActive | null;
  /** Absent where the service leads through the lesson. */
  readonly onPress?: () => void;
}

/**
 * Shared by the picture and its placeholder, so the texts start at the same place with or without
 * an image.
 */
const PICTURE = 72;
const { background, border } = Tokens.color;

/**
 * The keys are the possible values of `state` and also end the translation key of the tag, so a
 * new state needs a variant here and a text there.
 */
const TAGS = {
  success: 'primary-success',
  failure: 'primary-danger',
  inProgress: 'secondary-neutral',
} as const;

/** A chapter in the summary: what it is, how long it takes, how it went. */
export const LessonSummaryChapterCard = ({
  lesson,
  chapter,
  index,
  isCurrent,
  result,
  lessonActive,
  onPress,
}: LessonSummaryChapterCardProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  const texts = 'global-user:lesson.chapter';
  // Uses || so that empty strings fall through as well. A chapter at index 2 with neither title
  // nor name is called by the translated word for chapter followed by 3.
  const title = chapter.mainTitle || chapter.name || `${t(`${texts}.chapter`)} ${index + 1}`;
  // The content page image is tried only when the first lookup gives null or undefined; if both
  // give nothing, the cards icon stands in.
  const picture =
    getNotionMainImage(chapter, 'site-low-res') ?? getContentPageImage(chapter, 'site-low-res', 'mobile');
  // A result wins over 'inProgress'. A chapter with no result that has not been started has no
  // state, so both the tag and its spoken words are left out.
  const state = result ?? (isChapterStarted(chapter, lessonActive) ? 'inProgress' : undefined);
  const stateText = state && t(`${texts}.tag.${state}`);
  // Either the text or a falsy value; the latter hides the tag and is filtered out of the spoken
  // label.
  const toValidate = isCurrentChapterToValidate(lesson, chapter._id) && t(`${texts}.chapterToValidate`);
  // Translates the result into the names used by the colour tokens, where 'failure' is 'danger'.
  // Undefined leaves the colours to `ground` and `line`.
  const tone = result && (result === 'success' ? 'success' : 'danger');
  const ground = isCurrent ? alpha(mainColor, 0.06) : Look.color.surface;
  // Used only without a tone. A current chapter that was passed keeps the border width of 2, but
  // in the secondary success colour instead of the main one.
  const line = isCurrent ? mainColor : Look.color.line;
  return (
    <Pressable
      role={onPress ? 'button' : 'group'}
      aria-label={[title, toValidate, stateText].filter(Boolean).join(', ')}
      disabled={!onPress}
      onPress={onPress}
      style={[
        styles.card,
        {
          borderWidth: isCurrent ? 2 : 1,
          borderColor: tone ? border[tone][isCurrent ? 'secondary' : 'tertiary'] : line,
          backgroundColor: tone ? background[tone].default : ground,
        },
      ]}
    >
      {toValidate && (
        <TagItem variant="secondary-neutral" Icon={ChecksIcon} label={toValidate} style={styles.atStart} />
      )}
      <View style={styles.row}>
        {picture ? (
          <CachedImage url={picture} accessibilityLabel="" style={styles.picture} />
        ) : (
          <View style={[styles.picture, styles.noPicture, { backgroundColor: alpha(mainColor, 0.1) }]}>
            <CardsIcon size={28} color={mainColor} />
          </View>
        )}
        <View style={styles.texts}>
          <View style={styles.facts}>
            <Text style={styles.fact}>
              {isAdaptiveLesson(lesson)
                ? t(`${texts}.adaptiveLevel`, { level: index + 1 })
                : getReadableChapterDuration(chapter)}
            </Text>
            {state && stateText && <TagItem variant={TAGS[state]} label={stateText} />}
          </View>
          <Text numberOfLines={3} style={styles.title}>
            {title}
          </Text>
        </View>
      </View>
    </Pressable>
  );
};

const styles = StyleSheet.create({
  card: { gap: 8, padding: 12, borderRadius: Look.corner.card },
  atStart: { alignSelf: 'flex-start' },
  row: { flexDirection: 'row', gap: 12 },
  picture: { width: PICTURE, height: PICTURE, borderRadius: Look.corner.field },
  noPicture: { alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, gap: 4 },
  facts: {
    minHeight: 24,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 4,
  },
  fact: { ...Look.type.fact, color: Look.color.hint },
  title: { ...alignStart, ...Look.type.text, fontWeight: 'bold', color: Look.color.text },
});
