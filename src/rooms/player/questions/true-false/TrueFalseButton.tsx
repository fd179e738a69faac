/*
 * Draws one answer of a true-or-false pair as a radio button that looks like a key to be pushed
 * down. Its colours come from the feedback mark if there is one, otherwise from the selection. The
 * store supplies the main colours, the parent the state of the answer.
 */
import { StyleSheet } from 'react-native';
import { getDesign } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { ContrastEdge } from '@/design-system/accessibility/ContrastEdge';
import { colors, shadows } from '@/design-system/earlier/tokens';
import { Button1 } from '@/design-system/earlier/typography';
import { useHover } from '@/design-system/hooks/useHover';
import { CheckIcon } from '@/design-system/icons/general/CheckIcon';
import { XIcon } from '@/design-system/icons/general/XIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { BounceTouchable } from '../BounceTouchable';
import { getChoiceMark } from '../choiceMarks';

interface TrueFalseButtonProps {
  readonly isTrue: boolean;
  readonly label: string;
  readonly isSelected: boolean;
  readonly isGood?: boolean;
  readonly isDisabled: boolean;
  readonly isFeedbackVisible?: boolean;
  readonly onPress: () => void;
}

export const TrueFalseButton = ({
  isTrue,
  label,
  isSelected,
  isGood,
  isDisabled,
  isFeedbackVisible,
  onPress,
}: TrueFalseButtonProps) => {
  const { mainColor = '', mainColorText = '' } = useAppSelector(getDesign);
  const usual = isSelected
    ? { ink: mainColorText, ground: mainColor }
    : { ink: colors.neutral.$60, ground: 'white' };
  const t = useTranslate();
  const mark = getChoiceMark({ isFeedbackVisible, isGood, isSelected });
  // A mark replaces ink and ground together, so the two stay matched. The label then turns
  // neutral, and the icon alone keeps the mark's ink.
  const { ink, ground } = mark ?? usual;
  const { isHover, ...pointer } = useHover({ disableHover: isDisabled });
  // Pushed in means without a bottom edge. A selected button stays down; with feedback the good
  // answer goes down too, chosen or not, and hover counts only without feedback.
  const isPressedIn = isSelected || (isFeedbackVisible ? isGood : isHover);
  const Icon = isTrue ? CheckIcon : XIcon;
  return (
    <BounceTouchable
      role="radio"
      aria-checked={isSelected}
      aria-label={mark ? `${label}, ${t(mark.spokenKey)}` : label}
      disabled={isDisabled}
      onPress={onPress}
      {...pointer}
      bounceEffectIn={0.9}
      bounceVelocityOut={0.92}
      containerStyle={styles.area}
      style={[styles.button, { backgroundColor: ground, borderBottomWidth: isPressedIn ? 0 : 4 }]}
    >
      {isSelected && <ContrastEdge radius={Look.corner.card} />}
      <Icon size={24} color={ink} />
      <Button1 color={mark ? colors.neutral.$100 : ink} style={styles.label}>
        {label}
      </Button1>
    </BounceTouchable>
  );
};

/**
 * The height of 72 includes the bottom edge, so when that goes from 4 to 0 the button keeps its
 * size and its centred content sinks by 2.
 */
const styles = StyleSheet.create({
  area: { width: '45%', maxWidth: 150 },
  button: {
    height: 72,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    borderRadius: Look.corner.card,
    borderBottomColor: colors.neutral.$10,
    ...shadows.soft,
  },
  label: { fontWeight: '700' },
});
