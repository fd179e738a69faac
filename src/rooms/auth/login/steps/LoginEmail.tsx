/*
 * First step of the sign-in: takes the e-mail address and has the flow check whether an account
 * exists. The answer changes the flow's step, not anything held here.
 */
import { StyleSheet } from 'react-native';
import { useTranslate } from '@/i18n/useTranslate';
import { LettrePicto } from './LettrePicto';
import { LoginButton } from './LoginButton';
import { LoginEmailInput } from './LoginEmailInput';
import { StepFrame, type StepProps } from './StepFrame';

interface LoginEmailProps extends StepProps {
  /**
   * Without it the large layout shows no back link. The phone layout makes no use of it.
   */
  readonly onLeave?: () => void;
}

/**
 * The button needs a valid address, but the keyboard's submit key calls checkAccount regardless.
 * That is how a malformed address gets its error shown, since the disabled button cannot ask for
 * it.
 */
export const LoginEmail = ({ flow, mainColor, isLarge, onLeave }: LoginEmailProps) => {
  const t = useTranslate();
  return (
    <StepFrame
      isLarge={isLarge}
      mainColor={mainColor}
      picture={<LettrePicto fill={mainColor} size={72} style={styles.picto} />}
      onBack={onLeave}
    >
      <LoginEmailInput
        value={flow.email}
        onChange={flow.changeEmail}
        label={t('global-user:login.loginConnect.emailLabel')}
        // The field says it already.
        isLabelAccessible={false}
        placeholder={isLarge ? undefined : t('global-user:login.loginConnect.emailPlaceholder')}
        error={flow.hasEmailError}
        errorMessage={t('global-user:login.invalidEmail')}
        mainColor={mainColor}
        onSubmitEditing={flow.checkAccount}
      />
      <LoginButton
        label={t(isLarge ? 'global-user:login.confirm' : 'global-user:validate')}
        onPress={flow.checkAccount}
        mainColor={mainColor}
        isDisabled={!flow.isEmailValid}
        isLoading={flow.isLoading}
      />
    </StepFrame>
  );
};

const styles = StyleSheet.create({ picto: { alignSelf: 'center' } });
