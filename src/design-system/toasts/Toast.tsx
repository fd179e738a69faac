/*
 * Draws one toast card: an icon, the texts, then an action and a close button where they are
 * given. It holds no timer and no open state; whoever draws it decides when it goes, and presses
 * are handed straight to onPress and onClose. The texts take the width that is left, which pushes
 * the buttons to the far end.
 */
import { StyleSheet, View } from 'react-native';
import { BOIconButtonDWQ } from '@/design-system/buttons/BOIconButtonDWQ';
import { BOLabelButtonDWQ } from '@/design-system/buttons/BOLabelButtonDWQ';
import { XIcon } from '@/design-system/icons/general/XIcon';
import { typeLooks } from '@/design-system/messages/typeLooks';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import type { ToastOptions } from './toasts';

/**
 * These three settle when and where a toast is shown, so they are dealt with around the card.
 */
type ToastProps = Omit<ToastOptions, 'duration' | 'position' | 'alignment'>;

export const Toast = ({
  type,
  title,
  text,
  hasAction,
  actionLabel,
  onPress,
  onClose,
  containerStyle,
}: ToastProps) => {
  const t = useTranslate();
  // The look for errors is kept under 'danger', so that one type is renamed; the others are looked
  // up as they are.
  const { Icon, iconColor, textColor } = typeLooks[type === 'error' ? 'danger' : type];
  // The action button needs hasAction, a handler and a label together. Pressing it does not close
  // the toast here.
  return (
    <View style={[styles.toast, containerStyle]}>
      <Icon size={24} weight="fill" color={iconColor} />
      <View style={styles.texts}>
        {title !== undefined && (
          <Body type="bold-2" color={textColor}>
            {title}
          </Body>
        )}
        <Body type="medium-3" color={textColor}>
          {text}
        </Body>
      </View>
      {hasAction && onPress && actionLabel ? (
        <BOLabelButtonDWQ
          variant="secondary-default"
          size="small"
          label={actionLabel}
          onPress={onPress}
          containerStyle={styles.action}
        />
      ) : null}
      {onClose && (
        <BOIconButtonDWQ
          variant="ghost-default"
          size="small"
          Icon={XIcon}
          onPress={onClose}
          accessibilityLabel={t('design-system:close')}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  toast: {
    width: '100%',
    maxWidth: 360,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Tokens.spacing.md,
    padding: Tokens.spacing.lg,
    borderRadius: Tokens.radius.md,
    backgroundColor: Tokens.color.background.white,
    ...Tokens.shadow.strong,
  },
  texts: { flex: 1, justifyContent: 'center', padding: Tokens.spacing.xs },
  action: { marginStart: Tokens.spacing.sm },
});
