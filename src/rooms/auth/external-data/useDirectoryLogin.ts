/*
 * Keeps the state of a sign-in by identifier and moves it from step to step. checkIdentifier asks
 * the service about the identifier, and its answer or refusal lands in needs and picks the next
 * step. validate then either turns to the terms or calls signIn, which sends the account, the
 * owner and the identifier together.
 */
import { useState } from 'react';
import { getCurrentOwnerMemberId } from '@/core/context/appContextSelectors';
import { checkLoginWithLms, doLoginExtData, type LmsAccountCheck } from '@/core/learner-api/sign-in/requests';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { defaultErrorToast } from '@/design-system/toasts/toasts';
import type { RequestFailure } from '@/platform/network/types';
import { answerOf } from '@/rooms/auth/answerOf';
import { describeFailure } from '@/rooms/auth/describeFailure';
import { findRefusal } from '@/rooms/auth/findRefusal';

type DirectoryStep =
  'check_identifier' | 'login_with_extdata' | 'login_with_pass' | 'change_password' | 'terms';

export interface DirectoryAccount {
  readonly email: string;
  readonly password: string;
  /** What the user has told of themselves, by the name of the field. */
  readonly fields: Readonly<Record<string, string>>;
}

const NO_ACCOUNT: DirectoryAccount = { email: '', password: '', fields: {} };

/** An identifier that the service does not take at once still may lead on. */
const STEP_OF_REFUSAL: Readonly<Record<string, DirectoryStep>> = {
  MUST_ASK_PASSWORD: 'login_with_pass',
  NO_SUCH_LMS_ACCOUNT: 'login_with_extdata',
};

/** The way from an employee number to a session. */
export const useDirectoryLogin = () => {
  const dispatch = useAppDispatch();
  const ownerId = useAppSelector(getCurrentOwnerMemberId) ?? undefined;
  const [step, setStep] = useState<DirectoryStep>('check_identifier');
  const [identifier, setIdentifier] = useState('');
  // Set by an INVALID_IDENTIFIER refusal, and cleared as soon as the identifier is edited.
  const [isUnknown, setIsUnknown] = useState(false);
  // The latest answer about the identifier, whether it was accepted or refused. validate reads
  // askToValidateCgu from it.
  const [needs, setNeeds] = useState<LmsAccountCheck>({});
  const [account, setAccount] = useState(NO_ACCOUNT);
  const [isSigningIn, setIsSigningIn] = useState(false);

  // Merges into the current state, not that of the last render, so two calls in a row both count.
  // The merge is shallow: a part with fields replaces the whole record, so it has to hold the
  // earlier entries too.
  const changeAccount = (part: Partial<DirectoryAccount>): void =>
    setAccount((current) => ({ ...current, ...part }));

  // Empties e-mail and password, so that what was typed on one step isn't carried into another.
  // The other fields stay.
  const goTo = (next: DirectoryStep): void => {
    changeAccount({ email: '', password: '' });
    setStep(next);
  };

  const refuse = (failure: RequestFailure): void => {
    // A failure without a response gives an empty answer, which matches no step and ends in the
    // toast.
    const answer = (failure.response?.body ?? {}) as LmsAccountCheck;
    const next = STEP_OF_REFUSAL[answer.message ?? ''];
    setNeeds(answer);
    if (next) goTo(next);
    else if (answer.message === 'INVALID_IDENTIFIER') setIsUnknown(true);
    else defaultErrorToast(failure.isNetworkError ? { text: describeFailure(failure, '') } : {});
  };

  // refuse is the second argument of then, so it gets a refused check but not an error thrown by
  // the success handler.
  const checkIdentifier = (): Promise<void> =>
    answerOf(dispatch(checkLoginWithLms(identifier.trim()))).then((answer) => {
      setNeeds(answer ?? {});
      goTo('login_with_extdata');
    }, refuse);

  /** With a session the app takes over: until it shows, the loader stays. */
  const signIn = async (acceptedCguVersion?: number): Promise<void> => {
    setIsSigningIn(true);
    const request = doLoginExtData({
      ...account,
      ownerId,
      identifier: identifier.trim(),
      acceptedCguVersion,
    });
    const failure = await findRefusal(answerOf(dispatch(request)), 'loginInvalid');
    // findRefusal gives undefined for a session, an empty string for a deactivated account and a
    // text for the rest. An empty string therefore leads back to the first step without a toast.
    if (failure === undefined) return;
    if (failure) defaultErrorToast({ text: failure });
    setIsSigningIn(false);
    setStep('check_identifier');
  };

  return {
    step,
    identifier,
    isUnknown,
    needs,
    account,
    isSigningIn,
    changeAccount,
    goTo,
    checkIdentifier,
    signIn,
    changeIdentifier: (text: string): void => {
      setIdentifier(text);
      setIsUnknown(false);
    },
    validate: (): void => {
      // setStep and not goTo, which would empty the e-mail and password that signIn still has to
      // send.
      if (needs.askToValidateCgu) setStep('terms');
      else signIn();
    },
  };
};
