/*
 * Draws the step that useDirectoryLogin names, from the identifier to the terms. The hook holds
 * the identifier, the account being filled in and the current step, and the step components get
 * these with callbacks to change them. The password step and the password change send their own
 * requests; the identifier check and the sign-in after the terms go through the hook.
 */
import { useWayBack } from '@/common/navigation/useWayBack';
import { BrandHeader } from '@/rooms/auth/login/frame/BrandHeader';
import { CommonLoginViewsWrapper } from '@/rooms/auth/login/frame/CommonLoginViewsWrapper';
import { LoginLoader } from '@/rooms/auth/login/frame/LoginLoader';
import type { Logo } from '@/rooms/auth/login/frame/LoginLogo';
import { Cgu } from '@/rooms/auth/terms/Cgu';
import { CheckIdentifier } from './CheckIdentifier';
import { ExtdataChangePassword } from './ExtdataChangePassword';
import { LoginAndSecuring } from './LoginAndSecuring';
import { LoginWithPass } from './LoginWithPass';
import { useDirectoryLogin } from './useDirectoryLogin';

interface ExtdataLoginProps {
  readonly logo?: Logo;
  readonly mainColor: string;
  readonly mainColorText: string;
  readonly backgroundImage?: string;
  /**
   * Serves the frame, a refusal of the terms and, while the terms are up, the way back.
   */
  readonly onGoBack: () => void;
}

/** Sign-in with an employee number and what else the organisation knows of its people. */
export default function ExtdataLogin({ mainColorText, ...frameProps }: ExtdataLoginProps) {
  // Held above the steps, so that what was typed outlives a change of step: after a password
  // change the password step still has its identifier.
  const login = useDirectoryLogin();
  const { logo, mainColor, backgroundImage, onGoBack } = frameProps;
  // The answer to the identifier check decides what follows; in the tests MUST_ASK_PASSWORD leads
  // to the password and isSecureRequired to the securing fields. Only the turn to a forgotten
  // password and the return from it are steered here, through goTo.
  const { step, identifier, account } = login;
  // The terms have no button for it.
  useWayBack(onGoBack, step === 'terms');

  // Tested before the step, so that the loader replaces whichever step is current, the terms
  // included.
  if (login.isSigningIn) return <LoginLoader loaderColor={mainColor} />;
  if (step === 'terms')
    return (
      <Cgu
        hideTabs
        mainColor={mainColor}
        backgroundImage={backgroundImage}
        onCugAccepted={login.signIn}
        onCguRefused={onGoBack}
      />
    );
  // One frame holds the remaining steps and stays in place while they change. The brand header
  // stands in where no logo is given.
  return (
    <CommonLoginViewsWrapper
      {...frameProps}
      HeaderComponent={logo ? undefined : <BrandHeader color={mainColorText} />}
    >
      {step === 'check_identifier' && (
        <CheckIdentifier
          identifier={identifier}
          isUnknown={login.isUnknown}
          mainColor={mainColor}
          onChange={login.changeIdentifier}
          onValidate={login.checkIdentifier}
        />
      )}
      {step === 'login_with_extdata' && (
        <LoginAndSecuring
          {...login.needs}
          account={account}
          mainColor={mainColor}
          onChange={login.changeAccount}
          onValidate={login.validate}
        />
      )}
      {step === 'login_with_pass' && (
        <LoginWithPass
          identifier={identifier}
          password={account.password}
          mainColor={mainColor}
          onPasswordChange={(password) => login.changeAccount({ password })}
          onForgetPassword={() => login.goTo('change_password')}
        />
      )}
      {step === 'change_password' && (
        <ExtdataChangePassword
          identifier={identifier}
          mainColor={mainColor}
          onValidate={() => login.goTo('login_with_pass')}
        />
      )}
    </CommonLoginViewsWrapper>
  );
}
