/*
 * Draws the view for a proof by e-mail: the address, a button to say that the link was followed,
 * and one to send the e-mail again. It knows nothing of the requests, which come in as `onConfirm`
 * and `onResend`, and takes its texts by `purpose`. The outcome of a confirmation decides what is
 * shown: false or a failure becomes a message, while on true the caller is expected to change the
 * view.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isSmallScreen } from '@/core/context/appContextSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { palette } from '@/design-system/earlier/palette';
import { defaultErrorToast } from '@/design-system/toasts/toasts';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import type { RequestFailure } from '@/platform/network/types';
import { describeFailure } from '@/rooms/auth/describeFailure';
import { useHasRoomForPictures } from '@/rooms/auth/login/frame/useWindowRoom';
import { EmailSentIcon } from '@/rooms/auth/login/steps/EmailSentIcon';
import { LoginButton } from '@/rooms/auth/login/steps/LoginButton';
import { useTask } from '@/rooms/auth/useTask';

interface EmailProofProps {
  readonly email: string;
  readonly mainColor: string;
  /** Whose texts: of the second factor, or of a new account. */
  readonly purpose: 'mfaConnection' | 'secureAccount';
  /** True when the service knows that the e-mail's link was followed. */
  readonly onConfirm: () => Promise<boolean>;
  /**
   * A rejection is shown as a toast, apart from the message that belongs to confirming.
   */
  readonly onResend: () => Promise<unknown>;
}

/** The user follows the link of an e-mail, then says so here. */
export const EmailProof = ({ email, mainColor, purpose, onConfirm, onResend }: EmailProofProps) => {
  const t = useTranslate();
  const isSmall = useAppSelector(isSmallScreen);
  const hasRoom = useHasRoomForPictures();
  // Holds the finished, translated message; an empty text means that there is none.
  const [error, setError] = useState('');
  // Two separate tasks, so each button shows its own loading and ignores a second press while it
  // is busy, yet an e-mail can be sent again while a confirmation runs.
  const [isConfirming, confirm] = useTask();
  const [isResending, resend] = useTask();
  // `EmailInfo` for a new account gives the key
  // `global-user:login.secureAccount.validation.EmailInfo`. The names used here must exist for
  // both purposes.
  const text = (name: string): string => t(`global-user:login.${purpose}.validation.${name}`);

  return (
    <View style={[styles.column, isSmall && error !== '' && styles.dense]}>
      {hasRoom && <EmailSentIcon fill={mainColor} style={styles.picto} />}
      <View>
        <Body type="regular-2" style={styles.text}>
          {text('EmailInfo')}
        </Body>
        <Body type="bold-2" style={styles.text}>
          {email}
        </Body>
      </View>
      <LoginButton
        label={text('EmailValidateButton')}
        mainColor={mainColor}
        isLoading={isConfirming}
        onPress={() =>
          confirm(async () => {
            // Failures are caught inside the work because `useTask` resets its state but does not
            // handle a rejection. A plain false means that the service answered and the link was
            // not followed yet.
            try {
              if (!(await onConfirm())) setError(text('EmailValidateError'));
            } catch (failure) {
              // `describeFailure` gets the key without the `global-user:login.` prefix that `text`
              // adds.
              setError(
                describeFailure(failure as RequestFailure, `${purpose}.validation.EmailValidateError`),
              );
            }
          })
        }
      />
      {error ? (
        <Body role="alert" type="bold-3" style={[styles.text, styles.error]}>
          {error}
        </Body>
      ) : null}
      <Body type="regular-3" style={styles.text}>
        {text('EmailResendInfo')}
      </Body>
      <LoginButton
        label={text('EmailResendButton')}
        mainColor={mainColor}
        isSecondary
        isLoading={isResending}
        onPress={() => resend(() => onResend().catch(() => defaultErrorToast()))}
      />
    </View>
  );
};

/**
 * `dense` halves the gap from 20 to 10 on a small screen once a message takes up room.
 */
const styles = StyleSheet.create({
  column: { width: '100%', maxWidth: 400, alignSelf: 'center', alignItems: 'center', gap: 20 },
  dense: { gap: 10 },
  picto: { width: 100, height: 100 },
  text: { textAlign: 'center', color: palette.darkBlue500 },
  error: { textDecorationLine: 'underline', color: palette.dangerousRed500 },
});
