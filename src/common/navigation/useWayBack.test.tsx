/*
 * Checks that the web hook holds the way back only while its own screen is in front. The mocked
 * `takeWayBack` keeps each claim in a set until the function it returned is called, so the size of
 * the set after each step of navigation tells whether the sign-in holds a claim.
 */
import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { act, render } from '@testing-library/react';
import { createCustomStackNavigator } from '@/common/navigation/navigators/createCustomStackNavigator';
import { useWayBack } from './useWayBack.web';

/**
 * Jest lifts `jest.mock` above the imports, and its factory may only refer to outer variables
 * whose names begin with `mock`.
 */
const mockLayers = new Set<() => void>();
jest.mock('@/platform/wayBack/wayBack.web', () => ({
  takeWayBack: (leave: () => void) => {
    mockLayers.add(leave);
    return () => mockLayers.delete(leave);
  },
}));

const SignIn = () => {
  useWayBack(() => {}, true);
  return null;
};
const Terms = () => null;

it('leaves the way back to the page that lies over the sign-in', () => {
  const Stack = createCustomStackNavigator();
  const navigation = createNavigationContainerRef();
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="SignIn" component={SignIn} />
        <Stack.Screen name="Terms" component={Terms} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  expect(mockLayers.size).toBe(1);
  act(() => navigation.dispatch(StackActions.push('Terms')));
  expect(mockLayers.size).toBe(0);
  act(() => navigation.goBack());
  expect(mockLayers.size).toBe(1);
});
