/*
 * Shows a field's name and, beside it, a mark that the field is required. The row wraps, so the
 * mark moves to the next line when a long name leaves no room for it. The mark's words come from
 * the caller, or else from the translations.
 */
import { View } from 'react-native';
import { HStack } from '@/design-system/layout/HStack';
import { type ControlSize, Tokens } from '@/design-system/tokens/tokens';
import { BaseText } from '@/design-system/typography/BaseText';
import { Label } from '@/design-system/typography/Label';
import { labelStyles } from '@/design-system/typography/textStyles';
import { useTranslate } from '@/i18n/useTranslate';

const { text } = Tokens.color;

export interface FormLabelProps {
  /**
   * Only 'small' picks the smaller 'medium-3' style; any other size, or none, gets 'medium-2'.
   */
  readonly size?: ControlSize;
  readonly label?: string;
  /** Says in other words that the field is required. */
  readonly requiredLabel?: string;
  /**
   * Has no effect while `isDisabled` holds: a field that can't be filled in shows no mark.
   */
  readonly isRequired?: boolean;
  readonly isDisabled?: boolean;
}

/** Read whole, on as many lines as it needs. */
export const FormLabel = ({
  size,
  label,
  requiredLabel,
  isRequired = false,
  isDisabled = false,
}: FormLabelProps) => {
  const t = useTranslate();
  return (
    <HStack alignItems="center" flexWrap="wrap" spacing="sm">
      <View style={{ flexShrink: 1 }}>
        <BaseText
          style={[
            labelStyles[size === 'small' ? 'medium-3' : 'medium-2'],
            { color: isDisabled ? text.disabled : text.neutral.secondary },
          ]}
        >
          {label}
        </BaseText>
      </View>
      {isRequired && !isDisabled && (
        <Label type="regular-3" color={text.danger.secondary}>
          {requiredLabel || t('design-system:required')}
        </Label>
      )}
    </HStack>
  );
};
