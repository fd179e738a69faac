/*
 * Lays the steps of a sign-in over one another and shows the one that useLegacyLogin names. The
 * login config is read into settings, the flow is built from both, and flow.step then decides
 * which panels are open, which page is in front and which colour the safe area takes. The first
 * page stays mounted beneath the panels, whereas the second factor replaces the whole screen. The
 * step components get the flow itself, so they move it on without callbacks from here.
 */
import { useEffect } from 'react';
import { Image, type ImageStyle, StyleSheet, View } from 'react-native';
import { lazyView } from '@/common/navigation/lazyView';
import { goToLogin } from '@/common/navigation/navigationThunks';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { getBuildScreens, getLoginConfig } from '@/core/context/appParamsSelectors';
import type { LoginConfig } from '@/core/context/build/types';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { useKeyboardRoom } from '@/design-system/hooks/useKeyboardRoom';
import { useChangeSafeAreaBackgroundColor } from '@/design-system/provider/safeAreaTheme';
import { BackgroundImageCarousel } from '@/rooms/auth/login/frame/BackgroundImageCarousel';
import { BrandHeader } from '@/rooms/auth/login/frame/BrandHeader';
import { getImageSource, type Logo } from '@/rooms/auth/login/frame/LoginLogo';
import LoginModeChooser from '@/rooms/auth/login/modes/LoginModeChooser';
import { useLoginLook } from '@/rooms/auth/login/useLoginLook';
import { ExternalLogin } from './external/ExternalLogin';
import { GrowingPanel } from './GrowingPanel';
import { getInk } from './ink';
import { readLegacySettings } from './legacySettings';
import { PANEL_BUTTON } from './PanelButton';
import { PanelPage } from './PanelPage';
import { ChangePasswordStep } from './steps/ChangePasswordStep';
import { CreateAccountStep } from './steps/CreateAccountStep';
import { EmailStep } from './steps/EmailStep';
import { PasswordStep } from './steps/PasswordStep';
import { type LegacyStep, useLegacyLogin } from './useLegacyLogin';

const MfaValidation = lazyView(() => import('@/rooms/auth/validation/MfaValidation'));

/**
 * One object for all renders, so that a missing config doesn't look like a changed one each time.
 */
const NO_CONFIG: LoginConfig = {};

/**
 * Which colour stands in front at each step. A step that isn't listed, such as step2-login, takes
 * the login colour. The panels below get their colours separately, so a change has to be made in
 * both places, or the safe area no longer matches the panel.
 */
const PANEL_COLORS: Readonly<Partial<Record<LegacyStep, 'create' | 'password'>>> = {
  'step2-create': 'create',
  'step2-login-change-password': 'password',
  'step2-login-password-changed': 'password',
  'external-login': 'password',
};

/** The way in of organisations that keep the earlier sign-in: one screen, over which each step lays its panel. */
export default function LegacyLoginScreen() {
  const config = useAppSelector(getLoginConfig) ?? NO_CONFIG;
  const OwnPart = useAppSelector(getBuildScreens)?.customLoginComponent;
  const isLarge = useAppSelector(isLargeScreen);
  const dispatch = useAppDispatch();
  const bgImage = config.bgImage as Logo | undefined;
  // The build's picture lies behind the first step; beside the panels stand those of the organisation.
  const look = useLoginLook({ ...config, bgImage: undefined });
  const { logo, backgroundImage, backgroundImageUrls } = look;
  const settings = readLegacySettings(config);
  const { colors, ways, isExternal } = settings;
  const flow = useLegacyLogin(settings, config);
  const { step, isOutsider } = flow;
  // Lifts the panels above the keyboard. The pictures beside them don't get this margin.
  const marginBottom = useKeyboardRoom();
  const changeSafeAreaColor = useChangeSafeAreaBackgroundColor();
  const frontColor = colors[PANEL_COLORS[step] ?? 'login'];
  // The colour of the panel goes on behind the status bar.
  useEffect(() => {
    changeSafeAreaColor(frontColor);
    // Runs when the screen goes away and also before each new colour, which the effect then sets
    // at once.
    return () => changeSafeAreaColor('white');
  }, [changeSafeAreaColor, frontColor]);

  // Has to stay below the hooks: a return above one of them would change the number of hooks
  // between renders, which React doesn't allow.
  if (step === 'mfa-validation')
    return (
      <MfaValidation
        {...{ email: flow.email, password: flow.password, backgroundImage }}
        mainColor={colors.login}
        onGoBack={flow.goBack}
        nbrSteps={1}
        MFATokenId={flow.MFATokenId}
        setMFATokenId={flow.changeMFATokenId}
      />
    );

  // With an external config the first page offers the chooser until the user goes on as an
  // outsider. Then the e-mail step takes its place, and going back calls leaveEmail.
  const isChoosing = isExternal && !isOutsider;
  // Both steps share one panel, so it doesn't close and grow again once the password has been
  // changed.
  const isChanging = step === 'step2-login-change-password' || step === 'step2-login-password-changed';
  // Matters only for the e-mail step, since the chooser has the picture in any case. With an
  // external config that lets outsiders in, for example, the picture lies behind the chooser and
  // is gone once the outsider types an e-mail.
  const hasBackdrop = !(isExternal && config.allowOutsiderLogin) && !config.alternateLogins?.length;
  // Without addCustomBack this is undefined, and PanelPage then draws no back button.
  const leaveStart = config.addCustomBack ? () => dispatch(goToLogin()) : undefined;
  // On a large screen with neither logo nor pictures the name stands beside the panels. The panels
  // then leave it out, so that it isn't there twice.
  const isGreeted = isLarge && !logo && !backgroundImage && !backgroundImageUrls?.length;
  // For the panels that grow. The first page isn't given these, as its way back is another one.
  const panelProps = { logo, hasName: !isGreeted, onBack: flow.goBack };
  // While the flow is loading, a loader replaces the buttons, so no second way can be chosen
  // meanwhile.
  const chooser = flow.isLoading ? (
    <ActivityIndicator size="large" color={getInk(colors.login)} />
  ) : (
    <LoginModeChooser
      {...PANEL_BUTTON}
      authConfigs={ways}
      allowOutsiderLogin={config.allowOutsiderLogin}
      outsiderStyle={config.outsiderStyle}
      onSelectOutsider={flow.chooseEmail}
      onSelectAuthConfig={flow.choose}
    />
  );

  // The panels fill the same box, so their order here is their order in depth. The password panel
  // stays open beneath while the password is being changed, so ChangePasswordStep has to come
  // after it; going back then uncovers a page that is already there. isInFront is true for the
  // upper one alone, which keeps the covered fields out of reach. The build's own part comes last,
  // whatever the step.
  return (
    <View style={styles.page}>
      <View style={[styles.panels, { marginBottom }]}>
        <PanelPage
          color={colors.login}
          isInFront={step === 'step1-create'}
          logo={logo}
          hasName={!isGreeted}
          onBack={isExternal && isOutsider ? flow.leaveEmail : leaveStart}
          backdrop={
            bgImage && (isChoosing || hasBackdrop) ? (
              <Image
                source={getImageSource(bgImage)}
                resizeMode="contain"
                aria-hidden
                style={[styles.backdrop, config.bgImageStyle as ImageStyle | undefined]}
              />
            ) : null
          }
        >
          {isChoosing ? (
            chooser
          ) : (
            <EmailStep flow={flow} footerImage={config.footerImage as Logo | undefined} />
          )}
        </PanelPage>
        <GrowingPanel
          {...panelProps}
          color={colors.create}
          isOpen={step === 'step2-create'}
          isInFront={step === 'step2-create'}
        >
          <CreateAccountStep flow={flow} settings={settings} />
        </GrowingPanel>
        <GrowingPanel
          {...panelProps}
          color={colors.login}
          isOpen={step === 'step2-login' || isChanging}
          isInFront={step === 'step2-login'}
        >
          <PasswordStep flow={flow} />
        </GrowingPanel>
        <GrowingPanel
          {...panelProps}
          color={colors.password}
          isOpen={step === 'external-login'}
          isInFront={step === 'external-login'}
          isLogoSmall
        >
          <ExternalLogin flow={flow} config={config} mainColor={colors.login} />
        </GrowingPanel>
        <GrowingPanel {...panelProps} color={colors.password} isOpen={isChanging} isInFront={isChanging}>
          <ChangePasswordStep flow={flow} settings={settings} />
        </GrowingPanel>
        {OwnPart && (
          <OwnPart
            sendLogin={flow.sendLogin}
            goToNextPage={flow.goToNextPage}
            err={flow.lastFailure}
            error={flow.hasEntryError}
          />
        )}
      </View>
      {isLarge && (
        <View style={styles.pictures}>
          <BackgroundImageCarousel
            imageUrl={backgroundImage}
            imagesUrls={backgroundImageUrls}
            mainColor={colors.login}
          />
          {isGreeted && <BrandHeader color={getInk(colors.login)} isLarge />}
        </View>
      )}
    </View>
  );
}

/**
 * The hidden overflow keeps a growing panel inside its column. Panels and pictures share the row
 * by 1 to 1.5, and without the pictures the panels have all of it.
 */
const styles = StyleSheet.create({
  page: { flex: 1, flexDirection: 'row' },
  panels: { flex: 1, overflow: 'hidden' },
  pictures: { flex: 1.5, justifyContent: 'center', paddingHorizontal: '6%', overflow: 'hidden' },
  backdrop: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    maxWidth: 400,
    height: '40%',
    alignSelf: 'center',
    opacity: 0.4,
  },
});
