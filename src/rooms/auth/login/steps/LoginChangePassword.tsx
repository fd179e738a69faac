/*
 * Lets a user who forgot the password choose a new one, in either layout. The frame adds the way
 * back, the shared password fields do the typing and checking, and submitting calls the flow's
 * sendRecovery, which sends the address with the new password once the policy accepts it.
 */
import { StyleSheet } from 'react-native';
import { palette } from '@/design-system/earlier/palette';
import { Look } from '@/design-system/tokens/look';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import { NewPasswordFields } from './NewPasswordFields';
import { StepFrame, type StepProps } from './StepFrame';

export default function LoginChangePassword(props: StepProps) {
  const t = useTranslate();
  const { flow, mainColor, isLarge } = props;
  // The layouts differ in wording only: both texts are picked here as a pair, label first and
  // button second.
  const [passwordLabel, buttonLabel] = isLarge
    ? [t('global-user:login.chooseNewPasswordLabel'), t('global-user:login.confirm')]
    : [t('global-user:login.loginConnect.passwordLabel'), t('global-user:login.changePassword')];
  return (
    <StepFrame isLarge={isLarge} mainColor={mainColor} onBack={flow.backToEmail}>
      <Body type="regular-2" role="heading" style={[styles.title, isLarge && styles.largeTitle]}>
        {t('global-user:login.chooseNewPasswordText')}
      </Body>
      <NewPasswordFields
        {...props}
        passwordLabel={passwordLabel}
        buttonLabel={buttonLabel}
        onSubmit={flow.sendRecovery}
      />
    </StepFrame>
  );
}

const styles = StyleSheet.create({
  title: { ...Look.type.text, fontWeight: 'bold', color: palette.darkBlue500 },
  largeTitle: Look.type.headline,
});
