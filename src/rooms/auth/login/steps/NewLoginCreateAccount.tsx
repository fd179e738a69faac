/*
 * Phone view for creating an account: the message and the chosen address stand above the
 * new-password fields. It holds no state; all but the address is handed on to those fields, which
 * call the parent back.
 */
import { StyleSheet, View } from 'react-native';
import { palette } from '@/design-system/earlier/palette';
import { Look } from '@/design-system/tokens/look';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import { HEIGHT_WITH_RULES, useHasRoomForPictures } from '../frame/useWindowRoom';
import { AsteriskIcon } from './AsteriskIcon';
import { SmallNewPassword, type SmallNewPasswordProps } from './SmallNewPassword';
import { stepStyles } from './stepStyles';

interface NewLoginCreateAccountProps extends SmallNewPasswordProps {
  /**
   * Only displayed. It is taken out of the props before the rest is spread into the password
   * fields.
   */
  readonly email: string;
}

export const NewLoginCreateAccount = ({ email, ...passwordProps }: NewLoginCreateAccountProps) => {
  const t = useTranslate();
  // Asks for more than the default check by naming its own height, the same one that the
  // flow-driven view of this step gives to its frame.
  const hasRoom = useHasRoomForPictures(HEIGHT_WITH_RULES);
  return (
    <View style={stepStyles.column}>
      {hasRoom && <AsteriskIcon fill={passwordProps.mainColor} style={stepStyles.passwordPicto} />}
      <View>
        <Body type="regular-2" style={styles.message}>
          {t('global-user:login.accountCreateMessage')}
        </Body>
        <Body type="regular-2" style={stepStyles.email}>
          {email}
        </Body>
      </View>
      <SmallNewPassword
        {...passwordProps}
        passwordLabel={t('global-user:login.passwordChooseLabel')}
        buttonLabel={t('global-user:login.createAccount')}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  message: { ...Look.type.hint, fontWeight: 'bold', color: palette.darkBlue500 },
});
