/*
 * Sets up the stack of screens for one lesson and provides the usable route params to them through
 * a context. The chapter screen comes first and is part of this bundle; the others are loaded
 * lazily. The wrapper given to the navigator lies around the screens and does the work they have
 * in common.
 */
import { useState } from 'react';
import { lazyScreen } from '@/app/navigation/lazyScreen';
import { getUsableParams, type RouteParams } from '@/app/navigation/navigationService';
import { LESSON_STACK_ROUTES, ROUTER_ID } from '@/app/navigation/routes';
import { createCustomStackNavigator } from '@/app/navigators/createCustomStackNavigator';
import { getAddressParams } from '@/player/navigation/lessonParams';
import { LessonChapterStackNavigator } from './LessonChapterStackNavigator';
import { LessonStackWrapper } from './LessonStackWrapper';
import { LessonRoutesContext } from './lessonContext';

/**
 * Made once, outside the component: a navigator created during a render would be a new component
 * type each time, and its screens would lose their state.
 */
const Stack = createCustomStackNavigator();

/**
 * Of these lazy screens this is the one fetched ahead. The preload below sits in a state
 * initialiser, so it starts once per mount, and its failure is swallowed because it is no more
 * than a head start.
 */
const LessonFinishWrapper = lazyScreen(() => import('@/player/end-page/LessonFinishWrapper'));
const LessonDiagnosticSummary = lazyScreen(() => import('@/player/quiz/diagnostic/LessonDiagnosticSummary'));
const LessonSessionRoot = lazyScreen(() => import('@/sessions/screen/LessonSessionRoot'));
const BattleStartRoot = lazyScreen(() => import('@/practice/battle/start/BattleStartRoot'));

/** The screens of one open lesson. All of them know its params. */
export default function LessonStackNavigator({
  route,
}: {
  readonly route: { readonly params?: RouteParams };
}) {
  // Both the context and the initial params of the finish screen are drawn from this one value, so
  // they begin with the same lesson.
  const params = getUsableParams(route.params);
  // The end of a lesson must open at once, also when the line has gone meanwhile.
  useState(() => LessonFinishWrapper.preload().catch(() => {}));
  return (
    <LessonRoutesContext value={params}>
      <Stack.Navigator
        id={ROUTER_ID.LESSON_STACK}
        initialRouteName={LESSON_STACK_ROUTES.Chapter}
        WrapperComponent={LessonStackWrapper}
        screenOptions={{ animation: 'none' }}
      >
        <Stack.Screen name={LESSON_STACK_ROUTES.Chapter} component={LessonChapterStackNavigator} />
        <Stack.Screen
          name={LESSON_STACK_ROUTES.Finish}
          component={LessonFinishWrapper}
          initialParams={getAddressParams(params)}
        />
        <Stack.Screen name={LESSON_STACK_ROUTES.BattleStart} component={BattleStartRoot} />
        <Stack.Screen name={LESSON_STACK_ROUTES.DiagnosticSummary} component={LessonDiagnosticSummary} />
        <Stack.Screen name={LESSON_STACK_ROUTES.Session} component={LessonSessionRoot} />
      </Stack.Navigator>
    </LessonRoutesContext>
  );
}
