/*
 * Checks with a real navigation container when openLesson keeps the mounted Lesson screen and when
 * it puts a fresh one in its place. The screen reports its params once on mounting, so the number
 * of reports equals the number of fresh screens.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, render } from '@testing-library/react';
import { useEffect } from 'react';
import { navigationRef } from '@/common/navigation/navigationService';
import { createCustomStackNavigator } from '@/common/navigation/navigators/createCustomStackNavigator';
import { openLesson } from './openLesson';

const Stack = createCustomStackNavigator();
const opened = jest.fn();
const Lesson = ({ route }: { readonly route: { readonly params?: object } }) => {
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each fresh screen
  useEffect(() => opened(route.params), []);
  return null;
};
const Home = () => null;

it('goes on in the lesson that is open, and starts another one or another record of it afresh', () => {
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator initialRouteName="Home">
        <Stack.Screen name="Home" component={Home} />
        <Stack.Screen name="Lesson" component={Lesson} />
        <Stack.Screen name="LessonStart" component={Home} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const open = (params: object) => act(() => openLesson({ screen: 'LessonChapter', ...params }));
  const getRoutes = () => navigationRef.getRootState()?.routes.map(({ name }) => name);

  open({ lessonId: 'fire' });
  open({ lessonId: 'fire', soloMode: true });
  // soloMode is not among the params that tell records apart, so the second call stays on the
  // screen that is there.
  expect(opened).toHaveBeenCalledTimes(1);
  open({ lessonId: 'fire', selectedBattleId: 'battle' });
  expect(opened).toHaveBeenCalledTimes(2);
  act(() => navigationRef.navigate('LessonStart'));
  open({ lessonId: 'ice' });
  expect(opened).toHaveBeenCalledTimes(3);
  // Of Home, Lesson and LessonStart the reopening keeps the entries before index 1 and adds the
  // new Lesson, so two are left.
  expect(getRoutes()).toEqual(['Home', 'Lesson']);
});
