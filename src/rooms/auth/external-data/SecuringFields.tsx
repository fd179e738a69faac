import { StyleSheet, View } from 'react-native';
import { isValidEmail } from '@/helpers/isValidEmail';
import { useTranslate } from '@/i18n/useTranslate';
import { LoginEmailInput } from '@/rooms/auth/login/steps/LoginEmailInput';
import { PasswordInput } from '@/rooms/auth/password/PasswordInput';
import { PasswordStrengthMobile } from '@/rooms/auth/password/PasswordStrengthMobile';
import type { DirectoryAccount } from './useDirectoryLogin';

interface SecuringFieldsProps {
  readonly account: DirectoryAccount;
  /**
   * False dims the whole column and makes both inputs uneditable, but what they hold stays
   * visible.
   */
  readonly isEnabled: boolean;
  /**
   * Judged by the caller. Here it only decides whether a password that isn't empty is marked as
   * wrong.
   */
  readonly isPasswordGood: boolean;
  readonly mainColor: string;
  readonly onChange: (part: Partial<DirectoryAccount>) => void;
}

/** An e-mail address and a password, with which the account can be got at later. */
export const SecuringFields = ({
  account: { email, password },
  isEnabled,
  isPasswordGood,
  mainColor,
  onChange,
}: SecuringFieldsProps) => {
  const t = useTranslate();
  const text = (name: string): string => t(`global-user:login.extData.secureAccount.${name}`);
  return (
    <View style={[styles.column, !isEnabled && styles.off]}>
      <LoginEmailInput
        value={email}
        onChange={(typed) => onChange({ email: typed.trim().toLowerCase() })}
        label={text('email')}
        placeholder={text('emailPlaceholder')}
        editable={isEnabled}
        error={email !== '' && !isValidEmail(email)}
        mainColor={mainColor}
      />
      <PasswordInput
        value={password}
        onChange={(typed) => onChange({ password: typed })}
        label={text('choosePassword')}
        placeholder={text('choosePasswordPlaceholder')}
        editable={isEnabled}
        error={password !== '' && !isPasswordGood}
        mainColor={mainColor}
        isNewPassword
      />
      {password ? <PasswordStrengthMobile password={password} /> : null}
    </View>
  );
};

const styles = StyleSheet.create({ column: { gap: 16 }, off: { opacity: 0.3 } });
