import { NavigationContainer } from '@react-navigation/native';
import { act, screen } from '@testing-library/react';
import { Text } from 'react-native';
import type { AppCreationParams } from '@/core/context/build/types';
import { SAVE_APP_PARAMS } from '@/core/store/actions/appActionTypes';
import { AuthStackNavigator } from './AuthStackNavigator';
import { openPage, startService } from './testing/signInService';

/**
 * The service is started before the page is mounted, and the dispatch is wrapped in act so that
 * React applies the resulting updates before the test goes on.
 */
const open = (parameters: AppCreationParams) => {
  startService({});
  const { store } = openPage(
    <NavigationContainer>
      <AuthStackNavigator />
    </NavigationContainer>,
  );
  act(() => {
    store.dispatch({ type: SAVE_APP_PARAMS, payload: parameters });
  });
};

const overrides = { Login: () => <Text>Our own way in</Text> };
const appConfig = {} as AppCreationParams['appConfig'];

it("opens with the build's own sign-in, unless the organisation has the new one", async () => {
  open({ appConfig, overrides });
  expect(await screen.findByText('Our own way in')).toBeTruthy();
});

it('prefers the new sign-in where the organisation has it', async () => {
  open({ appConfig, overrides, memberConfig: { design: { memberOptions: ['new-login-app'] } } });
  expect(await screen.findByText('Enter your email address')).toBeTruthy();
  // queryByText gives null where the find and get queries would fail, which is what a check for
  // absence needs.
  expect(screen.queryByText('Our own way in')).toBeNull();
});
