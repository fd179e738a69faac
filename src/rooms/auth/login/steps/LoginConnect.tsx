/*
 * Asks for the password of an existing account. Typing goes into the flow's state, and the
 * keyboard's submit key and the button both call logIn, so its guards cover both ways in. A failed
 * sign-in comes back as passwordError, which marks the field and supplies its message.
 */
import { useTranslate } from '@/i18n/useTranslate';
import { PasswordInput } from '@/rooms/auth/password/PasswordInput';
import { AsteriskIcon } from './AsteriskIcon';
import { ForgottenPasswordLink } from './ForgottenPasswordLink';
import { LoginButton } from './LoginButton';
import { StepFrame, type StepProps } from './StepFrame';
import { stepStyles } from './stepStyles';

/**
 * The button is disabled for an empty password on phones only. In the large layout it stays
 * enabled, and logIn itself returns early when nothing was typed.
 */
export const LoginConnect = ({ flow, mainColor, isLarge }: StepProps) => {
  const t = useTranslate();
  return (
    <StepFrame
      isLarge={isLarge}
      mainColor={mainColor}
      picture={<AsteriskIcon fill={mainColor} style={stepStyles.passwordPicto} />}
      onBack={flow.backToEmail}
    >
      <PasswordInput
        value={flow.password}
        onChange={flow.changePassword}
        label={t('global-user:login.loginConnect.passwordLabel')}
        placeholder={t('global-user:login.loginConnect.passwordPlaceholder')}
        mainColor={mainColor}
        autoFocus
        error={Boolean(flow.passwordError)}
        errorMessage={flow.passwordError}
        onSubmitEditing={flow.logIn}
      />
      <ForgottenPasswordLink onPress={flow.forgetPassword} />
      <LoginButton
        label={t('global-user:login.connect')}
        onPress={flow.logIn}
        mainColor={mainColor}
        isDisabled={!(isLarge || flow.password)}
        isLoading={flow.isLoading}
      />
    </StepFrame>
  );
};
