/*
 * Asks for the password of an account that the service knows. The button and the keyboard both
 * call goOn, which logs in; the link leads to choosing a new password and empties the field on the
 * way.
 */
import { StyleSheet } from 'react-native';
import { palette } from '@/design-system/earlier/palette';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { ForgottenPasswordLink } from '@/rooms/auth/login/steps/ForgottenPasswordLink';
import { useInk } from '../ink';
import { PanelButton } from '../PanelButton';
import { PanelError } from '../PanelError';
import { PanelField } from '../PanelField';
import type { LegacyLogin } from '../useLegacyLogin';

/**
 * After a 401 the flow sets isRefused, and the link stands out in red on white. The refused style
 * comes last in the list so that its colour overrides the ink. Typing a password again clears the
 * flag and the error.
 */
export const PasswordStep = ({ flow }: { readonly flow: LegacyLogin }) => {
  const t = useTranslate();
  const ink = useInk();
  return (
    <>
      <PanelField
        label={t('global-user:login.passwordEnterPlaceholder')}
        value={flow.password}
        onChange={flow.changePassword}
        onSubmitEditing={flow.goOn}
        autoComplete="current-password"
        returnKeyType="next"
        isPassword
        isFirst
      />
      <PanelError text={flow.passwordError} />
      <ForgottenPasswordLink
        onPress={flow.forgetPassword}
        textStyle={[{ color: ink }, flow.isRefused && styles.refused]}
      />
      <PanelButton text={t('global-user:login.connect')} isLoading={flow.isLoading} onPress={flow.goOn} />
    </>
  );
};

const styles = StyleSheet.create({
  refused: {
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: Look.corner.chip,
    color: palette.dangerousRed500,
    backgroundColor: 'white',
  },
});
