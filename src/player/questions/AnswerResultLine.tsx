/*
 * Shows the verdict on an answer as one row: an icon that zooms in, a title beside it, and a tag
 * with the points earned. The title and the points text are worked out once, then used both for
 * the drawing and for the single label that a screen reader speaks. The explanation is spoken here
 * but not drawn, so a caller that wants it on the page has to show it elsewhere.
 */
import { StyleSheet, View } from 'react-native';
import { isLargeScreen } from '@/app/context/appContextSelectors';
import * as Animatable from '@/app/page/animatable';
import { AccessibilityWrapper } from '@/design-system/accessibility/AccessibilityWrapper';
import { TagItem } from '@/design-system/controls/TagItem';
import { colors } from '@/design-system/earlier/tokens';
import { CheckCircleIcon } from '@/design-system/icons/general/CheckCircleIcon';
import { XCircleIcon } from '@/design-system/icons/general/XCircleIcon';
import { Heading } from '@/design-system/typography/Heading';
import { useTranslate } from '@/i18n/useTranslate';
import { useAppSelector } from '@/store/hooks';

interface AnswerResultLineProps {
  readonly isCorrect: boolean;
  readonly points: number;
  readonly hidePoints?: boolean;
  readonly explanation?: string;
}

/** Right or wrong, and what it earned. Screen readers hear it at once, with the explanation. */
export const AnswerResultLine = ({
  isCorrect,
  points,
  hidePoints = false,
  explanation,
}: AnswerResultLineProps) => {
  const t = useTranslate();
  const isLarge = useAppSelector(isLargeScreen);
  const texts = 'global-user:lesson.chapter.quizz';
  const title = t(`${texts}.${isCorrect ? 'goodAnswerTitle' : 'badAnswerTitle'}`);
  // Zero points give an empty string, which both keeps the tag away and falls out of the spoken
  // label.
  const pointText = points ? t('global-user:pointsAdded', { count: points }) : '';
  // Empty parts are filtered out before joining, so no stray separators are read. A right answer
  // with 0 points and no explanation is spoken as the title alone.
  const spoken = [
    title,
    pointText,
    explanation && `${t(`${texts}.accessibility.explanation`)} . ${explanation}`,
  ].filter(Boolean);
  const Icon = isCorrect ? CheckCircleIcon : XCircleIcon;

  // The tag waits 350 ms, as long as the icon's zoom lasts, so one movement follows the other. The
  // ternary ends in null because an empty pointText must not land in a View as a bare string:
  // React Native wants strings inside Text.
  return (
    <AccessibilityWrapper focusOnMount accessible accessibilityLabel={spoken.join('. ')} style={styles.row}>
      <View style={styles.title}>
        <Animatable.View animation="zoomIn" duration={350}>
          <Icon
            size={isLarge ? 32 : 26}
            weight="fill"
            color={isCorrect ? colors.success.dark : colors.error.normal}
          />
        </Animatable.View>
        <Heading namespace="Vedo" level={isLarge ? 3 : 5}>
          {title}
        </Heading>
      </View>
      {isCorrect && pointText && !hidePoints ? (
        <Animatable.View animation="fadeInUp" delay={350} duration={400}>
          <TagItem size="small" variant="primary-success" label={pointText} />
        </Animatable.View>
      ) : null}
    </AccessibilityWrapper>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    outlineWidth: 0,
  },
  title: { flexDirection: 'row', alignItems: 'center', gap: 10 },
});
