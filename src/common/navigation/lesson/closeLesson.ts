import { getLaunchHome } from '@/common/navigation/launchHome';
import { goBackTo, navigate, navigationRef } from '@/common/navigation/navigationService';
import {
  getLastIndexOfRoute,
  getStateUntilRoute,
  type NavigationStateLike,
} from '@/common/navigation/navigationState';
import { LESSON_STACK_ROUTES, MAIN_STACK_ROUTES } from '@/common/navigation/routes';
import type { Thunk } from '@/core/store/types';

const { Lesson, LessonStart, TrackPage } = MAIN_STACK_ROUTES;

/** Back to the screen from which the learner came: not to the lesson's start page, but to what lies before it. */
export const closeLesson =
  ({ forceClose = false }: { readonly forceClose?: boolean } = {}): Thunk =>
  (_dispatch, getState) => {
    if (!navigationRef.isReady()) return;
    const stack = getStateUntilRoute(navigationRef.getRootState() as NavigationStateLike, Lesson);
    const routes = stack?.routes ?? [];
    const position = getLastIndexOfRoute(routes, Lesson);
    if (position < 0) return;

    const launchHome = getLaunchHome(getState());
    if (launchHome?.name === TrackPage) {
      navigate(TrackPage, launchHome.params);
      return;
    }
    const lessonRoutes = routes[position]?.state?.routes ?? [];
    const [first] = lessonRoutes;
    if (lessonRoutes.length > 1 && first?.name === LESSON_STACK_ROUTES.Session && !forceClose) {
      goBackTo(first);
      return;
    }
    const before = routes[position - 1];
    const target = before?.name === LessonStart ? (routes[position - 2] ?? before) : before;
    if (target) goBackTo(target);
    // Opened by its address, a lesson has nothing before it.
    else navigate(launchHome?.name ?? MAIN_STACK_ROUTES.Home, launchHome?.params);
  };
