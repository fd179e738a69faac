/*
 * Asks the user to confirm a new password from an e-mail, and offers the button to go on
 * afterwards. It holds no state: loading, errors and the press belong to the caller. The picture
 * gives way when room is short, while the texts and the button stay.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { palette } from '@/design-system/earlier/palette';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import { useHasRoomForPictures } from '../frame/useWindowRoom';
import { EmailSentIcon } from './EmailSentIcon';
import { InvalidPasswordText } from './InvalidPasswordText';
import { LoginButton } from './LoginButton';

interface ChangePasswordValidationProps {
  readonly email: string;
  readonly isLoading?: boolean;
  readonly mainColor: string;
  /**
   * Decides alone whether an error shows; an errorMessage without it stays hidden.
   */
  readonly hasError?: boolean;
  /**
   * An empty message counts as none, and the general text about confirming takes its place.
   */
  readonly errorMessage?: string;
  readonly label?: string;
  /**
   * Without it the button still shows, but a press does nothing.
   */
  readonly onPress?: () => void;
  readonly containerStyle?: StyleProp<ViewStyle>;
}

/** A new password counts once it is confirmed from the e-mail: then the user signs in here. */
export const ChangePasswordValidation = ({
  email,
  isLoading,
  mainColor,
  hasError,
  errorMessage,
  label,
  onPress = () => {},
  containerStyle,
}: ChangePasswordValidationProps) => {
  const t = useTranslate();
  // No height is passed, so the usual limit of 500 holds. A window 600 high has room at normal
  // letter size, but at a font scale counted as 1.3 it comes to about 461 and the picture goes.
  const hasRoom = useHasRoomForPictures();
  return (
    <View style={[styles.column, containerStyle]}>
      {hasRoom && <EmailSentIcon fill={mainColor} />}
      <Body type="regular-2" style={styles.text}>
        {t('global-user:login.emailTo')}
        {'\n'}
        <Body style={styles.email}>{email}</Body>
        {'\n'}
        {t('global-user:login.emailConfirm')}
      </Body>
      <Body type="regular-2" style={styles.hint}>
        {t('global-user:login.spamWarning')}
        {'\n'}
        {t('global-user:login.canTakeMinutesWarning')}
      </Body>
      <View style={styles.button}>
        <LoginButton
          label={label ?? t('global-user:login.connect')}
          onPress={onPress}
          mainColor={mainColor}
          isLoading={isLoading}
        />
      </View>
      {hasError ? (
        <InvalidPasswordText text={errorMessage || t('global-user:login.changePasswordEmailConfirm')} />
      ) : null}
    </View>
  );
};

/**
 * The type tokens are spread first, so the alignment and colour after them win. The button is 250
 * wide and shrinks in a narrower column.
 */
const styles = StyleSheet.create({
  column: { width: '100%', alignItems: 'center', gap: Tokens.spacing.lg },
  text: { ...Look.type.text, textAlign: 'center', color: palette.darkBlue500 },
  email: { fontWeight: '500' },
  hint: { ...Look.type.hint, textAlign: 'center', color: palette.darkBlue400 },
  button: { width: 250, maxWidth: '100%' },
});
