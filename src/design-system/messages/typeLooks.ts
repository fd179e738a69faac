/*
 * Ties each type of notice to an icon and four colours taken from the tokens. Alert derives its
 * type prop from the keys of typeLooks, so an entry added there is at once a type it accepts.
 */
import { CheckCircleIcon } from '@/design-system/icons/general/CheckCircleIcon';
import { InfoIcon } from '@/design-system/icons/general/InfoIcon';
import { QuestionIcon } from '@/design-system/icons/general/QuestionIcon';
import { WarningIcon } from '@/design-system/icons/general/WarningIcon';
import { WarningOctagonIcon } from '@/design-system/icons/general/WarningOctagonIcon';
import { Tokens } from '@/design-system/tokens/tokens';

const { background, border, icon, text } = Tokens.color;

/**
 * Serves the four tones that share one pattern: default for the ground, secondary for the rest.
 * Neutral is written out because its icon and text use primary.
 */
const lookOf = (tone: 'info' | 'success' | 'warning' | 'danger') => ({
  backgroundColor: background[tone].default,
  borderColor: border[tone].secondary,
  iconColor: icon[tone].secondary,
  textColor: text[tone].secondary,
});

/** Icon and colours of a notice, by what it says. */
export const typeLooks = {
  neutral: {
    Icon: QuestionIcon,
    backgroundColor: background.neutral.default,
    borderColor: border.neutral.secondary,
    iconColor: icon.neutral.primary,
    textColor: text.neutral.primary,
  },
  info: { Icon: InfoIcon, ...lookOf('info') },
  success: { Icon: CheckCircleIcon, ...lookOf('success') },
  warning: { Icon: WarningIcon, ...lookOf('warning') },
  danger: { Icon: WarningOctagonIcon, ...lookOf('danger') },
} as const;
