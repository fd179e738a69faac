/*
 * Gives signed-out users a navigation stack with the login page as its one screen. That page is
 * fed from two sources: its configuration comes from the store, the association tokens from the
 * parameters of the route.
 */
import { getLoginConfig } from '@/app/context/appParamsSelectors';
import { NOT_LOGGED_STACK_ROUTES } from '@/app/navigation/routes';
import { createCustomStackNavigator } from '@/app/navigators/createCustomStackNavigator';
import { useAppSelector } from '@/store/hooks';
import { Login } from './login/LoginScreen';
import type { AssociationTokens } from './login/signInThunks';

const Stack = createCustomStackNavigator();

/**
 * A route without parameters leaves both tokens undefined, which `signIn` takes as an ordinary
 * login.
 */
const LoginRoute = ({ route }: { readonly route: { readonly params?: AssociationTokens } }) => (
  <Login
    customLoginConfig={useAppSelector(getLoginConfig)}
    wechatAssociationToken={route.params?.wechatAssociationToken}
    teamsAssociationToken={route.params?.teamsAssociationToken}
  />
);

/** What can be reached without a session. */
export const AuthStackNavigator = () => (
  <Stack.Navigator>
    <Stack.Screen name={NOT_LOGGED_STACK_ROUTES.Login} component={LoginRoute} />
  </Stack.Navigator>
);
