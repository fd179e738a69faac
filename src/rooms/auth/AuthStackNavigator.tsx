/*
 * Sets up the screens that can be reached before signing in, together with a notice about unsent
 * work above them. Which sign-in is shown depends on the store: the new one, the build's own or
 * the legacy one. The build can also replace the terms page and add an external login route. Apart
 * from what the user opens, an error code in the store leads to the page for accounts that are not
 * activated.
 */
import { useEffect } from 'react';
import { lazyScreen } from '@/common/navigation/lazyScreen';
import { navigate } from '@/common/navigation/navigationService';
import { createCustomStackNavigator } from '@/common/navigation/navigators/createCustomStackNavigator';
import { NOT_LOGGED_STACK_ROUTES } from '@/common/navigation/routes';
import { getErrorCodesContainerCode } from '@/core/context/appInfoSelectors';
import { getBuildScreens, getLoginConfig } from '@/core/context/appParamsSelectors';
import { canUseNewLogin } from '@/core/context/configuration/newLogin';
import { useAppSelector } from '@/core/store/hooks';
import { Login } from './login/LoginScreen';
import type { AssociationTokens } from './login/signInThunks';
import { UnsentWorkNotice } from './UnsentWorkNotice';

const Stack = createCustomStackNavigator();
/**
 * Loaded by dynamic import, as are the three below, while the new Login is imported directly.
 */
const CguPage = lazyScreen(() => import('./terms/CguPage'));
const RecoverIdentifierPage = lazyScreen(() => import('./recovery/RecoverIdentifierPage'));
const LegacyLoginScreen = lazyScreen(() => import('./legacy-login/LegacyLoginScreen'));
const UserNotActivated = lazyScreen(() => import('./not-activated/UserNotActivated'));

/**
 * The choice is made while rendering and not by registering different routes, so the route keeps
 * its name and the page changes when the configuration arrives. The new login comes first, then
 * the build's own screen, then the legacy one. Only the new login receives the association tokens.
 */
const LoginRoute = ({ route }: { readonly route: { readonly params?: AssociationTokens } }) => {
  const loginConfig = useAppSelector(getLoginConfig);
  const OwnLogin = useAppSelector(getBuildScreens)?.Login ?? LegacyLoginScreen;
  return useAppSelector(canUseNewLogin) ? (
    <Login
      customLoginConfig={loginConfig}
      wechatAssociationToken={route.params?.wechatAssociationToken}
      teamsAssociationToken={route.params?.teamsAssociationToken}
    />
  ) : (
    <OwnLogin />
  );
};

const NOTICE_DELAY = 100;

/** The service has refused somebody whose account is deactivated: the page that explains it opens. */
const useDeactivationNotice = (): void => {
  const code = useAppSelector(getErrorCodesContainerCode);
  useEffect(() => {
    if (!code) return undefined;
    // The route is passed as an extra argument, which setTimeout hands to navigate. Cleaning up
    // cancels a pending move when the code changes or the navigator unmounts, so a new code starts
    // the delay afresh.
    const timer = setTimeout(navigate, NOTICE_DELAY, NOT_LOGGED_STACK_ROUTES.UserNotActivated);
    return () => clearTimeout(timer);
  }, [code]);
};

/** What can be reached without a session. */
export const AuthStackNavigator = () => {
  useDeactivationNotice();
  // The terms page falls back to CguPage when the build gives none. LoginExternal has no default,
  // so without one its route is not registered at all.
  const { LoginExternal, Cgus = CguPage } = useAppSelector(getBuildScreens) ?? {};
  return (
    <>
      <UnsentWorkNotice />
      <Stack.Navigator>
        <Stack.Screen name={NOT_LOGGED_STACK_ROUTES.Login} component={LoginRoute} />
        <Stack.Screen name={NOT_LOGGED_STACK_ROUTES.RecoverIdentifier} component={RecoverIdentifierPage} />
        {LoginExternal && (
          <Stack.Screen name={NOT_LOGGED_STACK_ROUTES.LoginExternal} component={LoginExternal} />
        )}
        <Stack.Screen name={NOT_LOGGED_STACK_ROUTES.Cgus} component={Cgus} />
        <Stack.Screen
          name={NOT_LOGGED_STACK_ROUTES.UserNotActivated}
          component={UserNotActivated}
          // It has no button to leave by.
          options={{ gestureEnabled: true }}
        />
      </Stack.Navigator>
    </>
  );
};
