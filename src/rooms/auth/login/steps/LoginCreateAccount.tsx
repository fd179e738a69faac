/*
 * Lets a new user choose a password for the address entered before, which is shown above the
 * fields. The frame handles the picture and the way back, while the shared password fields report
 * to the flow and submit through createAccount. That may lead to the account validation step
 * instead of sending the request at once.
 */
import { StyleSheet, View } from 'react-native';
import { palette } from '@/design-system/earlier/palette';
import { useKeyboardStatus } from '@/design-system/hooks/useKeyboardStatus';
import { Look } from '@/design-system/tokens/look';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import { HEIGHT_WITH_RULES } from '../frame/useWindowRoom';
import { AsteriskIcon } from './AsteriskIcon';
import { NewPasswordFields } from './NewPasswordFields';
import { StepFrame, type StepProps } from './StepFrame';
import { stepStyles } from './stepStyles';

export default function LoginCreateAccount(props: StepProps) {
  const t = useTranslate();
  // The whole props object is kept as well, because the password fields take the same flow, colour
  // and layout. The keyboard hook below stands first in its condition, so it runs on each render
  // whatever the layout is.
  const { flow, mainColor, isLarge } = props;
  // The large title gives way to the keyboard.
  const hasTitle = !(useKeyboardStatus() && isLarge);
  return (
    <StepFrame
      isLarge={isLarge}
      mainColor={mainColor}
      picture={<AsteriskIcon fill={mainColor} style={stepStyles.passwordPicto} />}
      pictureMinHeight={HEIGHT_WITH_RULES}
      onBack={flow.backToEmail}
    >
      <View style={isLarge && stepStyles.column}>
        {hasTitle && (
          <Body type="regular-2" role="heading" style={isLarge ? stepStyles.title : styles.smallTitle}>
            {t('global-user:login.accountCreateMessage')}
          </Body>
        )}
        <Body type="regular-2" style={stepStyles.email}>
          {flow.email}
        </Body>
      </View>
      <NewPasswordFields
        {...props}
        passwordLabel={t('global-user:login.passwordChooseLabel')}
        buttonLabel={t(isLarge ? 'global-user:login.confirm' : 'global-user:login.createAccount')}
        onSubmit={flow.createAccount}
      />
    </StepFrame>
  );
}

/**
 * For phones only; the large layout takes its title from the shared step styles.
 */
const styles = StyleSheet.create({
  smallTitle: { ...Look.type.hint, fontWeight: 'bold', color: palette.darkBlue500 },
});
