/*
 * Takes the e-mail address that opens the flow. The button and the keyboard both call goOn, which
 * tests the form of the address, then asks the service whether the account exists and moves to
 * log-in or creation.
 */
import { Image, StyleSheet } from 'react-native';
import { useTranslate } from '@/i18n/useTranslate';
import { getImageSource, type Logo } from '@/rooms/auth/login/frame/LoginLogo';
import { PanelButton } from '../PanelButton';
import { PanelError } from '../PanelError';
import { PanelField } from '../PanelField';
import type { LegacyLogin } from '../useLegacyLogin';

interface EmailStepProps {
  readonly flow: LegacyLogin;
  readonly footerImage?: Logo;
}

/**
 * The field shows the address in the case it was typed; the flow lowers it only for its requests.
 * A malformed address sets hasEmailError and sends nothing.
 */
export const EmailStep = ({ flow, footerImage }: EmailStepProps) => {
  const t = useTranslate();
  return (
    <>
      <PanelField
        label={t('global-user:login.emailChoosePlaceholder')}
        value={flow.email}
        onChange={flow.changeEmail}
        onSubmitEditing={flow.goOn}
        keyboardType="email-address"
        autoComplete="email"
        returnKeyType="next"
      />
      <PanelError text={flow.hasEmailError ? t('global-user:login.invalidEmail') : undefined} />
      <PanelButton text={t('global-user:login.confirm')} isLoading={flow.isLoading} onPress={flow.goOn} />
      {footerImage ? (
        <Image source={getImageSource(footerImage)} resizeMode="contain" style={styles.footer} aria-hidden />
      ) : null}
    </>
  );
};

const styles = StyleSheet.create({
  footer: { width: '100%', maxWidth: 300, height: 120, alignSelf: 'center' },
});
