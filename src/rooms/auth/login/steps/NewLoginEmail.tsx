/*
 * Phone view for entering the e-mail address, with no state of its own: the parent supplies the
 * value, its validity and any message, and decides what submitting does.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '@/i18n/useTranslate';
import { useHasRoomForPictures } from '../frame/useWindowRoom';
import { LettrePicto } from './LettrePicto';
import { LoginButton } from './LoginButton';
import { LoginEmailInput } from './LoginEmailInput';
import { stepStyles } from './stepStyles';

interface NewLoginEmailProps {
  readonly email: string;
  readonly onChange: (text: string) => void;
  readonly mainColor: string;
  readonly isLoading: boolean;
  /**
   * Shared by the button and the keyboard's submit key. The key is not held back by validEmail, so
   * an invalid address can arrive here.
   */
  readonly onPressButton: () => void;
  /**
   * Governs the button only. It does not mark the field, so a half-typed address disables the
   * button without showing an error.
   */
  readonly validEmail: boolean;
  /**
   * Its presence is what marks the field as wrong; there is no separate flag.
   */
  readonly errorMessage?: string;
}

export const NewLoginEmail = ({
  email,
  onChange,
  mainColor,
  isLoading,
  onPressButton,
  validEmail,
  errorMessage,
}: NewLoginEmailProps) => {
  const t = useTranslate();
  const hasRoom = useHasRoomForPictures();
  // Used twice: as the visible label, which is itself not accessible here, and as the field's
  // accessibility label.
  const label = t('global-user:login.loginConnect.emailLabel');
  return (
    <View style={stepStyles.column}>
      {hasRoom && <LettrePicto fill={mainColor} size={72} style={styles.picto} />}
      <LoginEmailInput
        value={email}
        onChange={onChange}
        label={label}
        accessibilityLabel={label}
        isLabelAccessible={false}
        placeholder={t('global-user:login.loginConnect.emailPlaceholder')}
        error={Boolean(errorMessage)}
        errorMessage={errorMessage}
        mainColor={mainColor}
        onSubmitEditing={onPressButton}
      />
      <LoginButton
        label={t('global-user:validate')}
        onPress={onPressButton}
        mainColor={mainColor}
        isDisabled={!validEmail}
        isLoading={isLoading}
      />
    </View>
  );
};

const styles = StyleSheet.create({ picto: { alignSelf: 'center' } });
