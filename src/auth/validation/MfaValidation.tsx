/*
 * Confirms a login by a code sent by e-mail, then logs in with the confirmed token. EmailProof
 * collects the code and calls confirm, which asks the service for the token's status and, once it
 * is validated, starts finish. The token id is owned by the parent, since a resend may replace it,
 * and the requests for status and login both rely on the current one.
 */
import { useState } from 'react';
import { answerOf } from '@/auth/answerOf';
import { LoginLoader } from '@/auth/login/frame/LoginLoader';
import { ValidationFrame } from '@/auth/login/frame/ValidationViewsWrapper';
import { isSession } from '@/auth/loginResponse';
import { doLoginMobile } from '@/auth/requests';
import { defaultErrorToast } from '@/design-system/toasts/toasts';
import { useTranslate } from '@/i18n/useTranslate';
import { useAppDispatch } from '@/store/hooks';
import { EmailProof } from './EmailProof';
import { evaluateMFATokenStatus, sendMFAValidationCode } from './validationRequests';

interface MfaValidationProps {
  readonly email: string;
  readonly password: string;
  readonly step?: number;
  readonly nbrSteps?: number;
  readonly hideTabs?: boolean;
  readonly mainColor: string;
  readonly backgroundImage?: string;
  readonly onGoBack: () => void;
  readonly MFATokenId: string;
  readonly setMFATokenId: (id: string) => void;
}

/** The second factor. Its first e-mail went out with the answer that asked for it. */
export default function MfaValidation({
  email,
  password,
  step = 1,
  MFATokenId,
  setMFATokenId,
  ...frameProps
}: MfaValidationProps) {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const [isFinishing, setIsFinishing] = useState(false);
  const { mainColor } = frameProps;

  // Repeats the login, this time with the token id. A failed request is turned into undefined, so
  // failure and an answer that is no session take the same path below.
  const finish = async (): Promise<void> => {
    setIsFinishing(true);
    const session = await answerOf(dispatch(doLoginMobile(email, password, MFATokenId))).catch(
      () => undefined,
    );
    // The loader stays up after success: taking it down would bring the code form back for a
    // moment.
    if (isSession(session)) return;
    // Without a session the user returns to the code form and is told by a toast.
    setIsFinishing(false);
    defaultErrorToast();
  };

  // The result tells EmailProof whether the token counts as validated; an empty answer counts as
  // not validated.
  const confirm = async (): Promise<boolean> => {
    const answer = await answerOf(dispatch(evaluateMFATokenStatus({ login: email, password, MFATokenId })));
    if (!answer?.isMFAValidated) return false;
    // Not awaited on purpose of the result: true reports the proof itself, while the login runs on
    // and handles its own failed request.
    finish();
    return true;
  };

  // A new token id must reach the parent, or confirm would go on asking about the old one. An
  // answer without an id leaves the present one in place.
  const resend = async (): Promise<void> => {
    const answer = await answerOf(dispatch(sendMFAValidationCode({ login: email, password })));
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
