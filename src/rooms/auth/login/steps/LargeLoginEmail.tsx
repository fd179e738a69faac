/*
 * Draws the e-mail step for large screens, with a heading and a way back where the caller wants
 * them. The caller holds the address and judges it; the step only shows the outcome.
 */
import { View } from 'react-native';
import { Body } from '@/design-system/typography/Body';
import { LargeBackLink } from './LoginBackLink';
import { LoginButton } from './LoginButton';
import { LoginEmailInput } from './LoginEmailInput';
import { stepStyles } from './stepStyles';

interface LargeLoginEmailProps {
  readonly emailValue: string;
  readonly onEmailChange: (text: string) => void;
  readonly emailLabel: string;
  readonly buttonLabel: string;
  /**
   * The field's submit gets it too, and validEmail goes to the button alone, so the handler may
   * run with an address that isn't valid.
   */
  readonly onButtonPress: () => void;
  readonly error?: boolean;
  readonly errorMessage?: string;
  readonly loading: boolean;
  readonly validEmail: boolean;
  readonly mainColor: string;
  /**
   * Undefined or empty leaves out the whole heading, so screen readers don't meet an empty one.
   */
  readonly title?: string;
  /**
   * Without it no back link is drawn.
   */
  readonly onBackPress?: () => void;
}

export const LargeLoginEmail = ({
  emailValue,
  onEmailChange,
  emailLabel,
  buttonLabel,
  onButtonPress,
  error,
  errorMessage,
  loading,
  validEmail,
  mainColor,
  title,
  onBackPress,
}: LargeLoginEmailProps) => (
  <View style={stepStyles.column}>
    {title ? (
      <Body type="regular-2" role="heading" style={stepStyles.largeTitle}>
        {title}
      </Body>
    ) : null}
    <LoginEmailInput
      value={emailValue}
      onChange={onEmailChange}
      label={emailLabel}
      error={error}
      errorMessage={errorMessage}
      mainColor={mainColor}
      onSubmitEditing={onButtonPress}
    />
    <LoginButton
      label={buttonLabel}
      onPress={onButtonPress}
      mainColor={mainColor}
      isDisabled={!validEmail}
      isLoading={loading}
    />
    {onBackPress ? <LargeBackLink onPress={onBackPress} mainColor={mainColor} /> : null}
  </View>
);
