import { navigate, navigationRef, reopen } from '@/common/navigation/navigationService';
import {
  getLastIndexOfRoute,
  getLastStateRoute,
  getStateUntilRoute,
  type NavigationStateLike,
} from '@/common/navigation/navigationState';
import { LESSON_STACK_ROUTES, MAIN_STACK_ROUTES, type RouteName } from '@/common/navigation/routes';
import type { LessonParams } from './lessonParams';

const RECORD_PARAMS = [
  'lessonId',
  'sessionId',
  'selectedBattleId',
  'reviewedUserId',
  'reviewedLessonActiveId',
] as const satisfies readonly (keyof LessonParams)[];

type OpeningParams = LessonParams & { readonly screen: RouteName; readonly params?: object };

/**
 * Opens a place in a lesson. Where another lesson is open, or another record of the same one, it makes way: its screens
 * would go on beneath, and count for the new one. Only the choice of an opponent stays, for the way back.
 */
export const openLesson = (params: OpeningParams): void => {
  const { Lesson } = MAIN_STACK_ROUTES;
  const stack = navigationRef.isReady()
    ? getStateUntilRoute(navigationRef.getRootState() as NavigationStateLike, Lesson)
    : undefined;
  const open = stack?.routes?.[getLastIndexOfRoute(stack.routes, Lesson)];
  const isSame = RECORD_PARAMS.every((name) => open?.params?.[name] === params[name]);
  const isChoosing = open?.state && getLastStateRoute(open.state)?.name === LESSON_STACK_ROUTES.BattleStart;
  if (open && !isSame && !isChoosing) reopen(open, params);
  else navigate(Lesson, params);
};
