/*
 * Runs a real stack inside a real drawer navigator and checks that swiping the menu open is
 * allowed only while the stack holds a single screen. The drawer layout is replaced by a stub that
 * notes the `swipeEnabled` it was last given.
 */
import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { act, render } from '@testing-library/react';
import { createCustomDrawerNavigator } from './createCustomDrawerNavigator';
import { createCustomStackNavigator } from './createCustomStackNavigator';

/**
 * The `mock` prefix is what lets Jest's hoisted factory refer to this variable.
 */
let mockCanSwipe: boolean | undefined;
jest.mock('react-native-drawer-layout', () => ({
  Drawer: ({ swipeEnabled, children }: { swipeEnabled: boolean; children: React.ReactNode }) => {
    mockCanSwipe = swipeEnabled;
    return children;
  },
}));

const Drawer = createCustomDrawerNavigator();
const Stack = createCustomStackNavigator();
const Screen = () => null;
const Entry = () => (
  <Stack.Navigator>
    <Stack.Screen name="Home" component={Screen} />
    <Stack.Screen name="Lesson" component={Screen} />
  </Stack.Navigator>
);

it('lets people swipe the side menu open on the first screen of an entry alone', () => {
  const navigation = createNavigationContainerRef<Record<string, object | undefined>>();
  render(
    <NavigationContainer ref={navigation}>
      <Drawer.Navigator drawerContent={() => null}>
        <Drawer.Screen name="DrawerHome" component={Entry} />
      </Drawer.Navigator>
    </NavigationContainer>,
  );
  // Nothing has been pushed yet, so the entry counts as being at its root.
  expect(mockCanSwipe).toBe(true);
  // Two routes in the stack now; going back leaves one and allows the swipe again.
  act(() => navigation.dispatch(StackActions.push('Lesson')));
  expect(mockCanSwipe).toBe(false);
  act(() => navigation.goBack());
  expect(mockCanSwipe).toBe(true);
});
