/*
 * Covers both halves of replacing a forgotten password, choosing by flow.step. First
 * NewPasswordStep takes the new password, and its button sends the recovery e-mail. Once that
 * succeeds the flow changes step, and the confirmation card appears in its place.
 */
import { StyleSheet, View } from 'react-native';
import { Look } from '@/design-system/tokens/look';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import { ChangePasswordValidation } from '@/rooms/auth/login/steps/ChangePasswordValidation';
import { useInk } from '../ink';
import type { LegacySettings } from '../legacySettings';
import type { LegacyLogin } from '../useLegacyLogin';
import { NewPasswordStep } from './NewPasswordStep';

interface ChangePasswordStepProps {
  readonly flow: LegacyLogin;
  readonly settings: LegacySettings;
}

/** The new password counts once it is confirmed from the e-mail: then the user signs in here. */
export const ChangePasswordStep = ({ flow, settings }: ChangePasswordStepProps) => {
  const t = useTranslate();
  const color = useInk();
  // The password just chosen is still in the flow, so goOn here logs in with it and nothing is
  // typed again. Until the e-mail is confirmed, a refusal comes back as passwordError and the card
  // stays, ready for another try.
  if (flow.step === 'step2-login-password-changed')
    return (
      <View style={styles.card}>
        <ChangePasswordValidation
          email={flow.email}
          isLoading={flow.isLoading}
          mainColor={settings.colors.login}
          hasError={Boolean(flow.passwordError)}
          errorMessage={flow.passwordError}
          onPress={flow.goOn}
        />
      </View>
    );
  return (
    <NewPasswordStep
      flow={flow}
      settings={settings}
      buttonText={t('global-user:login.changePassword')}
      title={
        <Body type="regular-2" role="heading" style={[styles.title, { color }]}>
          {t('global-user:login.chooseNewPasswordText')}
        </Body>
      }
    />
  );
};

const styles = StyleSheet.create({
  card: { padding: 24, borderRadius: Look.corner.card, backgroundColor: 'white' },
  title: { ...Look.type.title, textAlign: 'center' },
});
