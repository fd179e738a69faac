import { BOIconButtonDWQ } from '@/design-system/buttons/BOIconButtonDWQ';
import { XCircleIcon } from '@/design-system/icons/general/XCircleIcon';
import type { IconProps } from '@/design-system/icons/types';
import { type ControlSize, Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import { FIELD_SIZES } from './fieldStyles';

interface ClearButtonProps {
  readonly size: ControlSize;
  readonly isDisabled?: boolean;
  readonly onPress: () => void;
}

/** Drawn as large as the field's other icons, and in their colour even while it is disabled. */
const Cross = ({ size = 24, style }: IconProps) => (
  <XCircleIcon
    weight="fill"
    size={Math.max(size - 4, Tokens.size.icon.sm)}
    color={Tokens.color.icon.neutral.secondary}
    style={style}
  />
);

export const ClearButton = ({ size, isDisabled, onPress }: ClearButtonProps) => {
  const t = useTranslate();
  const { clearButton: side } = FIELD_SIZES[size];
  return (
    <BOIconButtonDWQ
      variant="ghost-default"
      size={size}
      Icon={Cross}
      isDisabled={isDisabled}
      onPress={onPress}
      accessibilityLabel={t('clear')}
      // The area to hit reaches beyond the room that the button takes in the field.
      containerStyle={{ marginHorizontal: (side - Tokens.size.pressable) / 2 }}
      style={{ width: side, height: side }}
    />
  );
};
