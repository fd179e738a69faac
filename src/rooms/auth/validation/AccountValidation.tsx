/*
 * Leads a user through the terms, the choice between text message and e-mail, and the proof,
 * leaving out what does not apply. No step is stored as such: the view follows from
 * `hasReadTerms`, `mobileNumber` and `validationMode`, checked in that order. The version of the
 * accepted terms is kept on the way and handed to `AccountProof`. Going back means resetting one
 * of these states, or ending the session for somebody who is signed in.
 */
import { useEffect, useState } from 'react';
import { goToDefaultHomeRoute } from '@/common/navigation/navigationThunks';
import { useWayBack } from '@/common/navigation/useWayBack';
import { logout } from '@/common/session/sessionThunks';
import { getDesign } from '@/core/context/design/designSelectors';
import { fallbackDesign } from '@/core/context/design/fallbackDesign';
import { isUserLogged } from '@/core/model/user/users';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useNewStep } from '@/design-system/hooks/useNewStep';
import { LoginLoader } from '@/rooms/auth/login/frame/LoginLoader';
import { Cgu } from '@/rooms/auth/terms/Cgu';
import { AccountProof, type ValidationMode } from './AccountProof';
import { SecuringChoice } from './SecuringChoice';
import { fetchUser4LastMobileNumberDigit } from './validationRequests';

interface AccountValidationProps {
  readonly email?: string;
  readonly password?: string;
  readonly mainColor?: string;
  readonly backgroundImage?: string;
  readonly onGoBack?: () => void;
  /** It begins with the terms. */
  readonly needsCGUValidation?: boolean;
  /** After the terms the account is secured. */
  readonly needsAccountValidation?: boolean;
}

/** The end of the number that a code could be sent to; none when the account has no number. */
const useMobileNumber = (email: string | undefined) => {
  const dispatch = useAppDispatch();
  // The address is stored with the result, so that a number found for a former address is not
  // taken for that of the present one.
  const [known, setKnown] = useState<{ readonly email?: string; readonly mobileNumber: string }>();
  useEffect(() => {
    if (!email) return undefined;
    // Filled by `next` and stored at the end. A failed request ends like an account without a
    // number, so the user can go on by e-mail.
    let mobileNumber = '';
    const finish = (): void => setKnown({ email, mobileNumber });
    const subscription = dispatch(fetchUser4LastMobileNumberDigit(email)).subscribe({
      next: ({ body }) => {
        // Digits `42` become `XX-XX-XX-42`; without digits the text stays empty.
        if (body?.digits) mobileNumber = `XX-XX-XX-${body.digits}`;
      },
      complete: finish,
      error: finish,
    });
    return () => subscription.unsubscribe();
  }, [dispatch, email]);
  // An empty text means that there is no number to use, undefined that the answer is still
  // awaited. Callers must keep the two apart.
  if (!email) return '';
  return known?.email === email ? known.mobileNumber : undefined;
};

/** What stands between a user and the app: the terms, then the proof of whose account it is. */
export const AccountValidation = ({
  email: givenEmail,
  password,
  mainColor,
  backgroundImage,
  onGoBack = () => {},
  needsCGUValidation = true,
  needsAccountValidation = true,
}: AccountValidationProps) => {
  const dispatch = useAppDispatch();
  const design = useAppSelector(getDesign);
  const isLogged = useAppSelector(isUserLogged);
  const profileEmail = useAppSelector(({ userProfile }) => userProfile.email);
  const email = givenEmail ?? profileEmail;
  // Whoever only has the terms to read waits for nothing else.
  const mobileNumber = useMobileNumber(needsAccountValidation ? email : undefined);
  const [cguVersion, setCguVersion] = useState<number>();
  // Without terms to accept, this starts as true and the first view is the choice or the proof.
  const [hasReadTerms, setHasReadTerms] = useState(!needsCGUValidation);
  const [validationMode, setValidationMode] = useState<ValidationMode>();

  useNewStep(hasReadTerms ? (validationMode ?? 'choice') : 'terms');

  const color = mainColor ?? design.mainColor ?? fallbackDesign.mainColor;
  const background = backgroundImage ?? design.backgroundImageUrl;

  /** Who is signed in reaches the app only through here: every other way out ends the session. */
  const leave = (otherwise: () => void) => (): void => {
    if (isLogged) dispatch(logout());
    else otherwise();
  };

  // The condition holds for a signed-out user who is still at the terms; the later steps get their
  // way back through `onGoBack`.
  useWayBack(onGoBack, !isLogged && !hasReadTerms);

  // Strictly undefined: an empty text must pass, or an account without a number would wait
  // forever.
  if (mobileNumber === undefined) return <LoginLoader loaderColor={color} />;
  // With a number the steps are terms, choice and proof; without one the choice falls away and two
  // are left.
  const nbrSteps = mobileNumber ? 3 : 2;

  if (!hasReadTerms)
    return (
      <Cgu
        step={1}
        nbrSteps={nbrSteps}
        hideTabs={!needsAccountValidation || isLogged}
        mainColor={color}
        backgroundImage={background}
        onCugAccepted={(version) => {
          // Kept for the sign-in and e-mail requests of the proof. If the account needs no
          // securing, accepting the terms leads straight to the home route and `hasReadTerms`
          // stays false.
          setCguVersion(version);
          if (needsAccountValidation) setHasReadTerms(true);
          else dispatch(goToDefaultHomeRoute());
        }}
        onCguRefused={leave(onGoBack)}
      />
    );

  // Goes back to the terms if they were part of this run, otherwise out through `onGoBack`. A
  // signed-in user is logged out in both cases.
  const leaveSecuring = leave(() => (needsCGUValidation ? setHasReadTerms(false) : onGoBack()));
  const common = {
    email: email ?? '',
    // The account belongs to the organisation, whatever colour its sign-in has.
    mainColor: design.mainColor ?? color,
    backgroundImage: background,
    hideTabs: !needsCGUValidation,
  };
  // Without a number there is nothing to choose, and the e-mail proof below is drawn at once.
  if (mobileNumber && !validationMode)
    return (
      <SecuringChoice
        {...common}
        mobileNumber={mobileNumber}
        onGoBack={leaveSecuring}
        onSmsChoosed={() => setValidationMode('sms')}
        onEmailChoosed={() => setValidationMode('email')}
      />
    );
  // With a number, going back clears the mode, which brings the choice back; without one it leaves
  // the securing steps. `currentStep` equals `nbrSteps` because the proof comes last.
  return (
    <AccountProof
      {...common}
      password={password}
      cguVersion={cguVersion}
      mobileNumber={mobileNumber}
      validationMode={validationMode ?? 'email'}
      currentStep={nbrSteps}
      nbrSteps={nbrSteps}
      onGoBack={mobileNumber ? () => setValidationMode(undefined) : leaveSecuring}
    />
  );
};

export default AccountValidation;
