/*
 * Joins the field for a new password with the advice on its strength. The parent owns the text:
 * typing goes out through onPasswordChange and comes back as password, which feeds both the field
 * and the advice.
 */
import { View } from 'react-native';
import { useTranslate } from '@/i18n/useTranslate';
import { PasswordInput } from './PasswordInput';
import { PasswordStrengthMobile } from './PasswordStrengthMobile';

interface PasswordInputWithStrengthBarProps {
  readonly password: string;
  readonly onPasswordChange: (text: string) => void;
  readonly mainColor: string;
  readonly passwordLabel?: string;
  readonly passwordPlaceholder?: string;
}

export const PasswordInputWithStrengthBar = ({
  password,
  onPasswordChange,
  mainColor,
  passwordLabel,
  passwordPlaceholder,
}: PasswordInputWithStrengthBarProps) => {
  const t = useTranslate();
  // The advice appears with the first character, even a space, and goes when the field is emptied.
  // The field stays mounted throughout, so it keeps its own state.
  return (
    <View style={{ gap: 12 }}>
      <PasswordInput
        value={password}
        onChange={onPasswordChange}
        label={passwordLabel ?? t('global-user:login.newPassword')}
        placeholder={passwordPlaceholder ?? t('global-user:login.passwordChooseLabel')}
        mainColor={mainColor}
        isNewPassword
      />
      {password ? <PasswordStrengthMobile password={password} /> : null}
    </View>
  );
};
