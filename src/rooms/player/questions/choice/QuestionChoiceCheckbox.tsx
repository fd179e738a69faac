import { StyleSheet, View } from 'react-native';
import { CheckIcon } from '@/design-system/icons/general/CheckIcon';
import { Look } from '@/design-system/tokens/look';

interface QuestionChoiceCheckboxProps {
  readonly isMultiple: boolean;
  readonly isSelected: boolean;
  readonly color?: string;
}

/** A box for several answers, a ring for one. */
export const QuestionChoiceCheckbox = ({ isMultiple, isSelected, color }: QuestionChoiceCheckboxProps) => (
  <View
    style={[
      styles.mark,
      { borderColor: color, borderRadius: isMultiple ? 6 : 12 },
      isMultiple && isSelected && { backgroundColor: color },
    ]}
  >
    {isSelected &&
      (isMultiple ? (
        <CheckIcon size={16} color="white" />
      ) : (
        <View style={[styles.dot, { backgroundColor: color }]} />
      ))}
  </View>
);

const styles = StyleSheet.create({
  mark: {
    width: 24,
    height: 24,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
  },
  // The border can't be seen, but fills the dot where the system's contrast theme takes backgrounds away.
  dot: {
    width: 12,
    height: 12,
    borderWidth: 6,
    borderColor: 'transparent',
    borderRadius: Look.corner.round,
  },
});
