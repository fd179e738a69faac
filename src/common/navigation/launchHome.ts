import { createSelector } from 'reselect';
import { getLaunchedContent } from '@/core/context/launch/launch';
import type { NavigationRouteLike, NavigationStateLike } from './navigationState';
import { DRAWER_INITIAL_ROUTE, MAIN_STACK_ROUTES } from './routes';

/** Where a start that is locked on one lesson or track is at home; nothing in an open one, where home is home. */
export const getLaunchHome = createSelector([getLaunchedContent], (content) => {
  if (!content) return undefined;
  return content.kind === 'track'
    ? { name: MAIN_STACK_ROUTES.TrackPage, params: { trackId: content.id } }
    : { name: MAIN_STACK_ROUTES.LessonStart, params: { lessonId: content.id } };
});

export type LaunchHome = NonNullable<ReturnType<typeof getLaunchHome>>;

const isSameScreen = (route: NavigationRouteLike | undefined, home: LaunchHome): boolean =>
  route?.name === home.name &&
  Object.entries(home.params).every(([name, value]) => route.params?.[name] === value);

/** Puts the launch's home beneath the screens that an address stands for, where the app's own home would lie. */
export const standOnLaunchHome = <State extends object | undefined>(
  state: State,
  home: LaunchHome | undefined,
): State => {
  if (!home || !state) return state;
  const stand = (route: NavigationRouteLike): NavigationRouteLike => {
    if (route.name !== DRAWER_INITIAL_ROUTE || !route.state?.routes) return route;
    const screens = route.state.routes.filter(({ name }) => name !== MAIN_STACK_ROUTES.Home);
    const routes = isSameScreen(screens[0], home) ? screens : [home, ...screens];
    return { ...route, state: { ...route.state, routes, index: routes.length - 1 } };
  };
  const { routes } = state as NavigationStateLike;
  return { ...state, routes: routes?.map(stand) };
};
