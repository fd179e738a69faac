/*
 * Checks that a page which merely waits is replaced by the page it leads to, instead of staying
 * behind it in the history. Three stacks are nested, with the waiting page innermost, and each
 * case leads on in a different way. The test then goes back once and expects to be home.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { goBack, navigate, navigationRef } from '@/common/navigation/navigationService';
import { createCustomStackNavigator } from '@/common/navigation/navigators/createCustomStackNavigator';
import { buildReducers } from '@/core/store/reducers';
import { configureStore } from '@/core/store/store';
import { useRouteGuard } from './useRouteGuard';

const Main = createCustomStackNavigator();
const Lesson = createCustomStackNavigator();
const Chapter = createCustomStackNavigator();

/**
 * Each case sets this before rendering. Waiting reads it through a closure when the guard calls
 * it, so the components can be defined once for all cases.
 */
let leadOn = (): void => {};
const Waiting = () => {
  useRouteGuard(() => () => leadOn());
  return null;
};
const Page = ({ route }: { readonly route: { readonly name: string } }) => <Text>{route.name}</Text>;
/**
 * Waiting comes first, which makes it the page the stack opens with.
 */
const ChapterSteps = () => (
  <Chapter.Navigator>
    <Chapter.Screen name="Waiting" component={Waiting} />
    <Chapter.Screen name="LessonEndQuizz" component={Page} />
  </Chapter.Navigator>
);
const LessonScreens = () => (
  <Lesson.Navigator>
    <Lesson.Screen name="LessonChapter" component={ChapterSteps} />
    <Lesson.Screen name="LessonFinish" component={Page} />
  </Lesson.Navigator>
);

it.each([
  ['in the same navigator', 'LessonEndQuizz', () => navigate('LessonEndQuizz')],
  [
    'given to the navigator around it',
    'LessonEndQuizz',
    () => navigate('LessonChapter', { screen: 'LessonEndQuizz' }),
  ],
  ['outside its navigator', 'LessonFinish', () => navigate('LessonFinish')],
])('a page that only waits gives its place to what it leads to, %s', async (_where, name, lead) => {
  leadOn = lead;
  // Called for a navigation action that no navigator handles, so a lead that gets lost fails the
  // test even if the right page is on screen.
  const onLost = jest.fn();
  render(
    <Provider store={configureStore()(buildReducers())}>
      <NavigationContainer ref={navigationRef} onUnhandledAction={onLost}>
        <Main.Navigator>
          <Main.Screen name="Home" component={Page} />
          <Main.Screen name="Lesson" component={LessonScreens} />
        </Main.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  // Starting from Home leaves it beneath the lesson, as the place to return to.
  act(() => navigate('Lesson'));
  expect(await screen.findByText(name)).toBeTruthy();
  expect(onLost).not.toHaveBeenCalled();
  // A single step back has to reach Home. If the waiting page were still in a stack, the step
  // would end there and it could lead on again.
  act(() => goBack());
  expect(screen.queryByText(name)).toBeNull();
  expect(navigationRef.getCurrentRoute()?.name).toBe('Home');
});
