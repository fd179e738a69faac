/*
 * Draws the inside of a toast: a coloured edge, an icon, title over description, and a cross to
 * close it. The three exported variants differ just in the accent and icon they hand to the shared
 * MessageToast. Nothing here shows, hides or times the toast; pressing the cross calls onClose and
 * leaves the rest to the owner.
 */
import { StyleSheet, Text, View } from 'react-native';
import { palette } from '@/design-system/earlier/palette';
import { CheckCircleIcon } from '@/design-system/icons/general/CheckCircleIcon';
import { WarningIcon } from '@/design-system/icons/general/WarningIcon';
import { XCircleIcon } from '@/design-system/icons/general/XCircleIcon';
import { XIcon } from '@/design-system/icons/general/XIcon';
import type { IconComponent } from '@/design-system/icons/types';
import { PressableIconButton } from '@/design-system/selects/inline/PressableIconButton';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';

interface MessageToastProps {
  readonly title?: string;
  readonly description?: string;
  /**
   * The cross is drawn whether or not this is given.
   */
  readonly onClose?: () => void;
}

/**
 * Accent and Icon are added to the props here and are absent from the exported type, so callers
 * choose a variant and not a colour. The accent paints both the edge and the icon.
 */
const MessageToast = ({
  title,
  description,
  onClose,
  accent,
  Icon,
}: MessageToastProps & { readonly accent: string; readonly Icon: IconComponent }) => {
  const t = useTranslate();
  return (
    <View style={[styles.row, { borderStartColor: accent }]}>
      <View style={styles.message}>
        <Icon color={accent} weight="fill" style={styles.icon} />
        <View style={styles.texts}>
          <Text style={styles.title}>{title}</Text>
          <Text style={styles.description}>{description}</Text>
        </View>
      </View>
      <PressableIconButton
        Icon={XIcon}
        iconSize={14}
        style={styles.close}
        onPress={onClose}
        accessibilityLabel={t('design-system:close')}
      />
    </View>
  );
};

/**
 * Accent and icon follow the spread in all three variants, so nothing in toastProps can replace
 * them.
 */
export const MessageToastSuccess = (toastProps: MessageToastProps) => (
  <MessageToast {...toastProps} accent={palette.validationGreen500} Icon={CheckCircleIcon} />
);
export const MessageToastWarning = (toastProps: MessageToastProps) => (
  <MessageToast {...toastProps} accent={palette.tavolenBrown500} Icon={WarningIcon} />
);
export const MessageToastError = (toastProps: MessageToastProps) => (
  <MessageToast {...toastProps} accent={palette.dangerousRed500} Icon={XCircleIcon} />
);

/**
 * Message and texts may shrink, so a long description wraps instead of pushing the cross out of
 * the row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 15,
    paddingVertical: 10,
    borderStartWidth: 6,
  },
  message: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  icon: { marginEnd: 10 },
  texts: { flexShrink: 1 },
  title: { fontFamily: Tokens.font.family.inter, fontWeight: '600' },
  description: { fontFamily: Tokens.font.family.inter },
  close: { marginStart: 50 },
});
