import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import type { Quizz } from '@/core/model/records/questions';
import { useAppSelector } from '@/core/store/hooks';
import { Tag } from '@/design-system/earlier/Tag';
import { colors } from '@/design-system/earlier/tokens';
import { useBooleanState } from '@/design-system/hooks/useBooleanState';
import { PathIcon } from '@/design-system/icons/general/PathIcon';
import { TvlDiagnosticQuizzIcon } from '@/design-system/icons/product/TvlDiagnosticQuizzIcon';
import { TvlEvaluationIcon } from '@/design-system/icons/product/TvlEvaluationIcon';
import { TvlLifeQuizzIcon } from '@/design-system/icons/product/TvlLifeQuizzIcon';
import { TvlSurveyQuizzIcon } from '@/design-system/icons/product/TvlSurveyQuizzIcon';
import type { IconComponent } from '@/design-system/icons/types';
import { Look } from '@/design-system/tokens/look';
import { Tooltip } from '@/design-system/tooltip/Tooltip';
import { useTranslate } from '@/i18n/useTranslate';

interface MarkLook {
  readonly Icon: IconComponent;
  readonly ink: string;
  readonly ground: string;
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
    ink: colors.green.$100,
    ground: colors.green.$00,
    tooltip: 'quizz.diagnostic',
  },
  survey: {
    Icon: TvlSurveyQuizzIcon,
    ink: colors.yellow.$100,
    ground: colors.yellow.$00,
    tooltip: 'quizz.survey',
  },
  life: {
    Icon: TvlLifeQuizzIcon,
    ink: colors.red.$100,
    ground: colors.red.$00,
    tooltip: 'quizz.quizzWithLives',
  },
  iterative: { Icon: PathIcon, ink: colors.neutral.$100, ground: 'white', tooltip: 'quizz.iterative' },
};

interface QuizzTypeIconProps {
  readonly quizz?: Quizz;
  readonly hideLabel?: boolean;
  readonly style?: StyleProp<ViewStyle>;
}

/** What kind of quiz this is; pressed, or under a pointer, it explains itself. Plain quizzes have no mark. */
export const QuizzTypeIcon = ({ quizz, hideLabel = false, style }: QuizzTypeIconProps) => {
  const t = useTranslate();
  const isLarge = useAppSelector(isLargeScreen);
  const { value: isOpen, toggleValue, setFalse: close } = useBooleanState();
  const { value: isUnderPointer, setTrue: enter, setFalse: leave } = useBooleanState();
  const look = LOOKS[quizz?.type ?? ''];
  if (!look) return null;

  const { Icon, ink, ground, tooltip } = look;
  return (
    <Tooltip
      isVisible={isOpen || isUnderPointer}
      variant="primary"
      position="bottom"
      textSize="small"
      width={isLarge ? 300 : 230}
      content={t(`global-user:lesson.chapter.${tooltip}.tooltipMessage`)}
    >
      <Pressable
        role="button"
        aria-label={t(`global-user:lesson.chapter.quizz.types.${quizz?.type}`)}
        hitSlop={10}
        // Under a pointer it is open already.
        onPress={isUnderPointer ? undefined : toggleValue}
        onBlur={close}
        onHoverIn={isLarge ? enter : undefined}
        onHoverOut={leave}
        style={style}
      >
        {hideLabel ? (
          <View style={[styles.badge, { borderColor: ink, backgroundColor: ground }]}>
            <Icon size={18} color={ink} />
          </View>
        ) : (
          <Tag variant="secondary" color={ink} Icon={Icon}>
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
