/*
 * Shows a mark for the kind of quiz, with a tooltip that explains it. The tooltip is open while
 * either of two states holds: one toggled by pressing, one that follows the pointer. Leaving with
 * the pointer closes it only after a delay, and the mark and the tooltip share the same hover
 * function, so that coming back to either in time keeps it open. A press outside ends both states.
 */
import { useEffect, useRef } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewInstance, type ViewStyle } from 'react-native';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import type { Quizz } from '@/core/model/records/questions';
import { useAppSelector } from '@/core/store/hooks';
import { announce } from '@/design-system/accessibility/screenReader';
import { Tag } from '@/design-system/earlier/Tag';
import { colors } from '@/design-system/earlier/tokens';
import { useBooleanState } from '@/design-system/hooks/useBooleanState';
import { PathIcon } from '@/design-system/icons/general/PathIcon';
import { TvlDiagnosticQuizzIcon } from '@/design-system/icons/product/TvlDiagnosticQuizzIcon';
import { TvlEvaluationIcon } from '@/design-system/icons/product/TvlEvaluationIcon';
import { TvlLifeQuizzIcon } from '@/design-system/icons/product/TvlLifeQuizzIcon';
import { TvlSurveyQuizzIcon } from '@/design-system/icons/product/TvlSurveyQuizzIcon';
import type { IconComponent } from '@/design-system/icons/types';
import { usePressOutside } from '@/design-system/press-outside/pressOutside';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { Tooltip } from '@/design-system/tooltip/Tooltip';
import { useTranslate } from '@/i18n/useTranslate';

interface MarkLook {
  readonly Icon: IconComponent;
  readonly ink: string;
  readonly ground: string;
  /**
   * The middle part of a translation key: 'quizz.survey' becomes
   * 'global-user:lesson.chapter.quizz.survey.tooltipMessage'.
   */
  readonly tooltip: string;
}

const LOOKS: Readonly<Record<string, MarkLook>> = {
  evaluation: {
    Icon: TvlEvaluationIcon,
    ink: colors.purple.$100,
    ground: colors.purple.$00,
    tooltip: 'evaluation',
  },
  diagnostic: {
    Icon: TvlDiagnosticQuizzIcon,
    ink: Tokens.color.text.success.secondary,
    ground: colors.green.$00,
    tooltip: 'quizz.diagnostic',
  },
  survey: {
    Icon: TvlSurveyQuizzIcon,
    ink: Tokens.color.text.warning.secondary,
    ground: colors.yellow.$00,
    tooltip: 'quizz.survey',
  },
  life: {
    Icon: TvlLifeQuizzIcon,
    ink: colors.red.$100,
    ground: colors.red.$00,
    tooltip: 'quizz.quizzWithLives',
  },
  iterative: {
    Icon: PathIcon,
    ink: colors.neutral.$100,
    ground: colors.neutral.$00,
    tooltip: 'quizz.iterative',
  },
};

/** The pointer leaves the mark before it reaches what it says. */
const WAY_TO_BUBBLE = 250;

interface QuizzTypeIconProps {
  readonly quizz?: Quizz;
  readonly hideLabel?: boolean;
  readonly style?: StyleProp<ViewStyle>;
}

/** What kind of quiz this is; pressed, or under a pointer, it explains itself. Plain quizzes have no mark. */
export const QuizzTypeIcon = ({ quizz, hideLabel = false, style }: QuizzTypeIconProps) => {
  const t = useTranslate();
  const isLarge = useAppSelector(isLargeScreen);
  // Set by pressing, and cleared when the mark loses focus or on a press outside.
  const { value: isOpen, toggleValue, setFalse: close } = useBooleanState();
  const { value: isUnderPointer, setTrue: enter, setFalse: leave } = useBooleanState();
  const button = useRef<ViewInstance>(null);
  // The pending close after the pointer left. It is a ref because changing it must not draw
  // anything again.
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Each call first drops the pending close. If the pointer leaves the mark and is reported over
  // the tooltip 100 ms later, the timer is gone and the tooltip stays; if nothing is reported, it
  // closes after 250 ms.
  const hover = (isOver: boolean): void => {
    clearTimeout(leaving.current);
    if (isOver) enter();
    else leaving.current = setTimeout(leave, WAY_TO_BUBBLE);
  };
  // Without this the timer could still set state after the mark has gone.
  useEffect(() => () => clearTimeout(leaving.current), []);
  const isShown = isOpen || isUnderPointer;
  // Both have to go: either one alone would keep the tooltip open.
  const dismiss = (): void => {
    close();
    leave();
  };
  usePressOutside([button], dismiss, isShown);
  // Comes after the hooks, since they have to run in the same order even when there is no mark to
  // draw. A missing quiz and a type without an entry both end here.
  const look = LOOKS[quizz?.type ?? ''];
  if (!look) return null;

  const { Icon, ink, ground, tooltip } = look;
  const explanation = t(`global-user:lesson.chapter.${tooltip}.tooltipMessage`);
  const press = (): void => {
    // Under a pointer it is open already.
    if (isUnderPointer) return;
    // isOpen is still the state before the toggle, so the explanation is announced on opening and
    // not on closing.
    if (!isOpen) announce(explanation);
    toggleValue();
  };
  return (
    <Tooltip
      isVisible={isShown}
      onHover={isLarge ? hover : undefined}
      variant="primary"
      // In wide windows the question stands right below.
      position={isLarge ? 'top' : 'bottom'}
      textSize="small"
      width={isLarge ? 300 : 230}
      content={explanation}
    >
      <Pressable
        role="button"
        aria-label={t(`global-user:lesson.chapter.quizz.types.${quizz?.type}`)}
        hitSlop={10}
        ref={button}
        onPress={press}
        onBlur={close}
        onHoverIn={isLarge ? () => hover(true) : undefined}
        onHoverOut={() => hover(false)}
        style={style}
      >
        {hideLabel ? (
          <View style={[styles.badge, { borderColor: ink, backgroundColor: ground }]}>
            <Icon size={18} color={ink} />
          </View>
        ) : (
          <Tag variant="secondary" color={ink} backgroundColor={ground} Icon={Icon}>
            {t(`global-user:lesson.chapter.quizz.types.${quizz?.type}`)}
          </Tag>
        )}
      </Pressable>
    </Tooltip>
  );
};

const styles = StyleSheet.create({
  badge: {
    width: 28,
    height: 28,
    borderWidth: 1,
    borderRadius: Look.corner.round,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
