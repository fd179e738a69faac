/*
 * Asks for a second factor by e-mail and signs in once the service reports it as validated. The
 * pending proof is named by `MFATokenId`, which the parent holds: checking and signing in send the
 * present id, and sending the e-mail again may replace it. `EmailProof` draws the view and calls
 * back into `confirm` and `resend`.
 */
import { useState } from 'react';
import { isSession } from '@/core/learner-api/sign-in/loginResponse';
import { doLoginMobile } from '@/core/learner-api/sign-in/requests';
import { useAppDispatch } from '@/core/store/hooks';
import { defaultErrorToast } from '@/design-system/toasts/toasts';
import { useTranslate } from '@/i18n/useTranslate';
import { answerOf } from '@/rooms/auth/answerOf';
import { LoginLoader } from '@/rooms/auth/login/frame/LoginLoader';
import { ValidationFrame } from '@/rooms/auth/login/frame/ValidationViewsWrapper';
import { EmailProof } from './EmailProof';
import { evaluateMFATokenStatus, sendMFAValidationCode } from './validationRequests';

interface MfaValidationProps {
  readonly email: string;
  readonly password?: string;
  readonly step?: number;
  readonly nbrSteps?: number;
  readonly hideTabs?: boolean;
  readonly mainColor: string;
  readonly backgroundImage?: string;
  readonly onGoBack?: () => void;
  readonly MFATokenId: string;
  /**
   * Must lead to a new `MFATokenId` prop, since no copy of the id is kept here.
   */
  readonly setMFATokenId: (id: string) => void;
}

/** The second factor. Its first e-mail went out with the answer that asked for it. */
export default function MfaValidation({
  email,
  password = '',
  step = 1,
  MFATokenId,
  setMFATokenId,
  ...frameProps
}: MfaValidationProps) {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const [isFinishing, setIsFinishing] = useState(false);
  const { mainColor } = frameProps;

  const finish = async (): Promise<void> => {
    setIsFinishing(true);
    // A failed request is turned into undefined, so it takes the same way as an answer without a
    // session.
    const session = await answerOf(dispatch(doLoginMobile(email, password, MFATokenId))).catch(
      () => undefined,
    );
    // With a session the loader stays up, so the e-mail view does not show again after signing in.
    // Otherwise that view returns with a toast.
    if (isSession(session)) return;
    setIsFinishing(false);
    defaultErrorToast();
  };

  const confirm = async (): Promise<boolean> => {
    const answer = await answerOf(dispatch(evaluateMFATokenStatus({ login: email, password, MFATokenId })));
    // False makes `EmailProof` show its message; a failed request rejects and is described there.
    if (!answer?.isMFAValidated) return false;
    // Not awaited: `finish` raises the loader at once, which unmounts `EmailProof`, and it deals
    // with a failed sign-in itself.
    finish();
    return true;
  };

  const resend = async (): Promise<void> => {
    const answer = await answerOf(dispatch(sendMFAValidationCode({ login: email, password })));
    // A new e-mail can come with a new id. Without passing it on, the next confirmation would ask
    // about the former one.
    if (answer?.MFATokenId) setMFATokenId(answer.MFATokenId);
  };

  if (isFinishing) return <LoginLoader loaderColor={mainColor} />;
  return (
    <ValidationFrame
      {...frameProps}
      currentStep={step}
      label={t('global-user:login.mfaConnection.validation.title')}
    >
      <EmailProof
        email={email}
        mainColor={mainColor}
        purpose="mfaConnection"
        onConfirm={confirm}
        onResend={resend}
      />
    </ValidationFrame>
  );
}
