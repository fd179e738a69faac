/*
 * Draws the last step of securing an account, by text message or by e-mail, and carries on once
 * the proof succeeds. Both proofs lead to `finish`, which runs `finishValidation` behind a loader.
 * Either that call or the e-mail's own check can bring an `MFATokenId`; it is kept in
 * `AccountProof`, and its presence puts the second factor in the place of the proof.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { fetchUser } from '@/core/learner-api/profile/requests';
import type { LoginResponse } from '@/core/learner-api/sign-in/loginResponse';
import { doLoginMobile } from '@/core/learner-api/sign-in/requests';
import { isUserAccountSecured, isUserLogged } from '@/core/model/user/users';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { defaultErrorToast } from '@/design-system/toasts/toasts';
import { useTranslate } from '@/i18n/useTranslate';
import { answerOf } from '@/rooms/auth/answerOf';
import { LoginLoader } from '@/rooms/auth/login/frame/LoginLoader';
import { ValidationFrame, type ValidationFrameProps } from '@/rooms/auth/login/frame/ValidationViewsWrapper';
import { EmailProof } from './EmailProof';
import { finishValidation } from './finishValidation';
import MfaValidation from './MfaValidation';
import { SmsProof } from './SmsProof';
import { sendEmailValidationCode, sendSecureAccountEmail } from './validationRequests';

export type ValidationMode = 'sms' | 'email';

interface AccountProofProps
  extends Pick<
    ValidationFrameProps,
    'hideTabs' | 'nbrSteps' | 'mainColor' | 'backgroundImage' | 'onGoBack' | 'currentStep'
  > {
  readonly email: string;
  readonly password?: string;
  readonly cguVersion?: number;
  readonly mobileNumber: string;
  readonly validationMode: ValidationMode;
}

/**
 * Sends the e-mail when it is mounted and again on request, and asks the service on confirmation
 * whether the account is secured now. The requests differ by whether somebody is signed in, for
 * without a session the address and password must go along.
 */
const AccountEmailProof = ({
  email,
  password,
  cguVersion,
  mainColor,
  onValidationSuccess,
  onSecondFactor,
}: Pick<AccountProofProps, 'email' | 'password' | 'cguVersion' | 'mainColor'> & {
  readonly onValidationSuccess: () => void;
  readonly onSecondFactor: (MFATokenId: string) => void;
}) => {
  const dispatch = useAppDispatch();
  const isLogged = useAppSelector(isUserLogged);
  const isSecured = useAppSelector(isUserAccountSecured);

  const sendEmail = async (): Promise<void> => {
    // An account that is secured already needs no e-mail; the user can confirm straight away.
    if (isSecured) return;
    const request = isLogged
      ? sendSecureAccountEmail()
      : sendEmailValidationCode({ login: email, password, cguVersion });
    await answerOf(dispatch(request));
  };
  // An effect event reads the current props and session, so the effect below can have no
  // dependencies and still not send another e-mail whenever one of them changes.
  const sendFirstEmail = useEffectEvent(() => {
    // The button below sends it again.
    sendEmail().catch(() => {});
  });
  useEffect(() => sendFirstEmail(), []);

  const confirm = async (): Promise<boolean> => {
    // Signed in, the profile is read afresh; otherwise the proof is a try at signing in. Both
    // answers are read for the same two fields.
    const request = isLogged ? fetchUser() : doLoginMobile(email, password ?? '');
    const user = await answerOf<LoginResponse | undefined>(dispatch(request));
    // The second factor is looked at before `isAccountSecured`. True is returned although nobody
    // is in yet, because false would make `EmailProof` show its error.
    if (user?.MFATokenId) {
      onSecondFactor(user.MFATokenId);
      return true;
    }
    if (!user?.isAccountSecured) return false;
    onValidationSuccess();
    return true;
  };

  return (
    <EmailProof
      email={email}
      mainColor={mainColor}
      purpose="secureAccount"
      onConfirm={confirm}
      onResend={sendEmail}
    />
  );
};

/** The last step: the proof itself, then the way into the app. */
export const AccountProof = ({
  email,
  password,
  cguVersion,
  mobileNumber,
  validationMode,
  ...frameProps
}: AccountProofProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const isLogged = useAppSelector(isUserLogged);
  // Keeps the value of the first drawing, so that `finishValidation` learns how the user came here
  // even if the proof itself changes the session.
  const [wasLogged] = useState(isLogged);
  const [isFinishing, setIsFinishing] = useState(false);
  /** The account exists now, and wants a second factor before it lets its owner in. */
  const [MFATokenId, setMFATokenId] = useState<string>();
  const { mainColor } = frameProps;

  const finish = async (): Promise<void> => {
    setIsFinishing(true);
    // A failure becomes a toast and an undefined answer, so the lines below still run and the
    // proof comes back in place of the loader.
    const answer = await dispatch(finishValidation({ email, password, wasLogged })).catch(() => {
      defaultErrorToast();
    });
    // Set before the loader goes, so that the next view is the second factor and not the proof
    // again.
    if (answer?.MFATokenId) setMFATokenId(answer.MFATokenId);
    setIsFinishing(false);
  };

  // The loader comes before the other views, so the proof is unmounted while `finish` runs.
  if (isFinishing) return <LoginLoader loaderColor={mainColor} />;
  if (MFATokenId)
    return (
      <MfaValidation
        {...frameProps}
        {...{ email, password, MFATokenId, setMFATokenId }}
        step={frameProps.currentStep}
      />
    );
  const proofProps = { email, password, cguVersion, mainColor, onValidationSuccess: finish };
  return (
    <ValidationFrame {...frameProps} label={t('global-user:login.secureAccount.validation.title')}>
      {validationMode === 'sms' ? (
        <SmsProof {...proofProps} mobileNumber={mobileNumber} />
      ) : (
        <AccountEmailProof {...proofProps} onSecondFactor={setMFATokenId} />
      )}
    </ValidationFrame>
  );
};
