/*
 * An info button with a modal behind it that receives the password as typed so far. Whether it is
 * open is known only here: the button opens it, and the modal asks to be closed through
 * onModalClose.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { AccessibleTouchable } from '@/design-system/base/AccessibleTouchable';
import { InfoIcon } from '@/design-system/icons/general/InfoIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { PasswordStrengthModal } from '@/rooms/auth/password/PasswordStrengthModal';

interface PasswordPolicyTooltipProps {
  readonly password: string;
  readonly mainColor: string;
}

/** Reminds of the rules that the password was made up by. */
export const PasswordPolicyTooltip = ({ password, mainColor }: PasswordPolicyTooltipProps) => {
  const t = useTranslate();
  const [isOpen, setIsOpen] = useState(false);
  // One text names both the button and the modal. The button shows only an icon, so without this
  // label a screen reader would have no words for it.
  const label = t('global-user:login.passwordStrengthGroup.title');
  return (
    <>
      <AccessibleTouchable
        accessibilityRole="button"
        accessibilityLabel={label}
        onPress={() => setIsOpen(true)}
        customWrapperStyle={styles.button}
      >
        <InfoIcon size={24} color={mainColor} />
      </AccessibleTouchable>
      <PasswordStrengthModal
        label={label}
        password={password}
        visible={isOpen}
        onModalClose={() => setIsOpen(false)}
      />
    </>
  );
};

const styles = StyleSheet.create({ button: { alignItems: 'flex-end', justifyContent: 'center' } });
