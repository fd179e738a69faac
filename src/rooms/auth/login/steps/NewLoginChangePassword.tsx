/*
 * Puts a heading over the phone's new-password fields for a user who is replacing a password. The
 * state and handlers come from the parent and pass straight through; only the two texts are added
 * here, after the spread, so they win over anything of the same name.
 */
import { StyleSheet, View } from 'react-native';
import { palette } from '@/design-system/earlier/palette';
import { Look } from '@/design-system/tokens/look';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import { SmallNewPassword, type SmallNewPasswordProps } from './SmallNewPassword';
import { stepStyles } from './stepStyles';

export const NewLoginChangePassword = (props: SmallNewPasswordProps) => {
  const t = useTranslate();
  return (
    <View style={stepStyles.column}>
      <Body type="regular-2" role="heading" style={styles.title}>
        {t('global-user:login.chooseNewPasswordText')}
      </Body>
      <SmallNewPassword
        {...props}
        passwordLabel={t('global-user:login.loginConnect.passwordLabel')}
        buttonLabel={t('global-user:login.changePassword')}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  title: { ...Look.type.text, fontWeight: 'bold', color: palette.darkBlue500 },
});
