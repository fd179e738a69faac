import { NavigationContainer } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { navigate, navigationRef } from '@/common/navigation/navigationService';
import { createCustomStackNavigator } from '@/common/navigation/navigators/createCustomStackNavigator';
import { useRouteGuard } from './useRouteGuard';

const Main = createCustomStackNavigator();
const Lesson = createCustomStackNavigator();
const Chapter = createCustomStackNavigator();

const Locked = () => {
  useRouteGuard(() => navigate('Finish'));
  return null;
};
const ChapterSteps = () => (
  <Chapter.Navigator>
    <Chapter.Screen name="Locked" component={Locked} />
  </Chapter.Navigator>
);
const Finish = () => <Text>The end</Text>;
const LessonScreens = () => (
  <Lesson.Navigator>
    <Lesson.Screen name="Chapter" component={ChapterSteps} />
    <Lesson.Screen name="Finish" component={Finish} />
  </Lesson.Navigator>
);

it('leads elsewhere also from a screen that comes together with its navigators', async () => {
  const onLost = jest.fn();
  render(
    <NavigationContainer ref={navigationRef} onUnhandledAction={onLost}>
      <Main.Navigator>
        <Main.Screen name="Home" component={() => null} />
        <Main.Screen name="Lesson" component={LessonScreens} />
      </Main.Navigator>
    </NavigationContainer>,
  );
  act(() => navigate('Lesson'));
  expect(await screen.findByText('The end')).toBeTruthy();
  expect(onLost).not.toHaveBeenCalled();
});
