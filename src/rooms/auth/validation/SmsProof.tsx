/*
 * Carries the proof by text message from end to end: asks for a code when it appears, takes the
 * typed digits, has them checked and tells the parent once they are accepted. Checking and sending
 * each have their own task, so each button shows its own progress. A request that fails ends in a
 * toast, while a code that the service refuses is explained by a text below the button. That text
 * lasts until the next edit or the next verdict.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { isSmallScreen } from '@/core/context/appContextSelectors';
import { isUserAccountSecured } from '@/core/model/user/users';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { palette } from '@/design-system/earlier/palette';
import { useKeyboardStatus } from '@/design-system/hooks/useKeyboardStatus';
import { defaultErrorToast } from '@/design-system/toasts/toasts';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import { answerOf } from '@/rooms/auth/answerOf';
import { useHasRoomForPictures } from '@/rooms/auth/login/frame/useWindowRoom';
import { LoginButton } from '@/rooms/auth/login/steps/LoginButton';
import { useTask } from '@/rooms/auth/useTask';
import { CodeInput } from './CodeInput';
import { CodePicto } from './pictos';
import {
  type CodeError,
  checkValidationCodeThenCreateUser,
  getCodeError,
  sendSMSValidationCode,
  ValidationCodeError,
} from './validationRequests';

interface SmsProofProps {
  readonly email: string;
  readonly password?: string;
  readonly cguVersion?: number;
  readonly mobileNumber: string;
  readonly mainColor: string;
  readonly onValidationSuccess: () => void;
}

/**
 * The check waits for exactly this many characters: with 4 typed, isComplete is false and neither
 * the button nor the field submits.
 */
const CODE_LENGTH = 5;

/** The user types the code that came by text message. */
export const SmsProof = ({
  email,
  password,
  cguVersion,
  mobileNumber,
  mainColor,
  onValidationSuccess,
}: SmsProofProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const isSmall = useAppSelector(isSmallScreen);
  const isSecured = useAppSelector(isUserAccountSecured);
  const isKeyboardShown = useKeyboardStatus();
  const hasRoom = useHasRoomForPictures();
  const [code, setCode] = useState('');
  // NO_ERROR is 0 and so hides the alert; the other values are strings that end the translation
  // key of the text to show.
  const [codeError, setCodeError] = useState<CodeError>(ValidationCodeError.NO_ERROR);
  const [isChecking, check] = useTask();
  const [isSending, send] = useTask();
  const text = (name: string): string => t(`global-user:login.secureAccount.validation.${name}`);

  // Serves both the first sending and the resend button, and does nothing for an account that is
  // secured already. The failure is caught inside, because the first call is not awaited and would
  // else leave an unhandled rejection.
  const sendCode = async (): Promise<void> => {
    if (isSecured) return;
    await answerOf(dispatch(sendSMSValidationCode({ login: email, password, cguVersion }))).catch(() =>
      defaultErrorToast(),
    );
  };
  // Reads the latest props without being a dependency, so the effect below can keep its empty list
  // and a changed prop does not send another message.
  const sendFirstCode = useEffectEvent(sendCode);
  useEffect(() => {
    sendFirstCode();
  }, []);

  const checkCode = async (): Promise<void> => {
    try {
      const answer = await answerOf(dispatch(checkValidationCodeThenCreateUser({ login: email, code })));
      // A refusal comes as an ordinary answer and not as a rejection, so it must be read out of
      // the answer here. The catch below is for requests that failed.
      const error = getCodeError(answer);
      setCodeError(error);
      // Tests the local value: the state set one line above only shows in the next render.
      if (error === ValidationCodeError.NO_ERROR) onValidationSuccess();
    } catch {
      defaultErrorToast();
    }
    // Runs after success, refusal and failure alike. The picture and the phone number are hidden
    // while the keyboard is up, so this also brings them back.
    Keyboard.dismiss();
  };
  const isComplete = code.length === CODE_LENGTH;
  const submit = (): void => {
    // The field submits through here as well, and the button's isDisabled does not hold it back,
    // so the length is tested again.
    if (isComplete) check(checkCode);
  };

  return (
    <View style={[styles.column, isSmall && styles.dense]}>
      {isKeyboardShown ? null : (
        <>
          {hasRoom && <CodePicto fill={mainColor} style={styles.picto} />}
          <Body type="regular-2" style={styles.text}>
            {text('SMSInfo')}
            {'\n'}
            <Body style={styles.strong}>{mobileNumber}</Body>
          </Body>
          <Body type="regular-3" style={styles.text}>
            {text('SMSValidity')}
          </Body>
        </>
      )}
      <CodeInput
        code={code}
        label={text('SMSEnterCode')}
        mainColor={mainColor}
        keyboardType="number-pad"
        onCodeChange={(typed) => {
          // A verdict belongs to the code that was checked, so the first edit takes it away.
          setCode(typed);
          setCodeError(ValidationCodeError.NO_ERROR);
        }}
        onSubmit={submit}
      />
      <LoginButton
        label={text('SMSValidateButton')}
        mainColor={mainColor}
        isDisabled={!isComplete}
        isLoading={isChecking}
        onPress={submit}
      />
      {codeError ? (
        <Body role="alert" type="bold-3" style={[styles.text, styles.error]}>
          {text(codeError)}
        </Body>
      ) : null}
      <Body type="bold-3" style={styles.text}>
        {text('SMSResendInfo')}
      </Body>
      <LoginButton
        label={text('SMSResendButton')}
        mainColor={mainColor}
        isSecondary
        isLoading={isSending}
        onPress={() => send(sendCode)}
      />
    </View>
  );
};

/**
 * In the alert, error comes after text, so its red replaces the blue and the centring stays.
 */
const styles = StyleSheet.create({
  column: { width: '100%', maxWidth: 400, alignSelf: 'center', alignItems: 'center', gap: 18 },
  dense: { gap: 10 },
  picto: { width: 110, height: 80 },
  text: { textAlign: 'center', color: palette.darkBlue500 },
  strong: { fontWeight: 'bold' },
  error: { color: palette.dangerousRed500 },
});
