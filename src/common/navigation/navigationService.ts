import {
  CommonActions,
  createNavigationContainerRef,
  DrawerActions,
  getPathFromState,
  type NavigationState,
  type PartialState,
  StackActions,
} from '@react-navigation/native';
import type { Thunk } from '@/core/store/types';
import { getLaunchHome, standOnLaunchHome } from './launchHome';
import { getStateOfPath } from './linking';
import { getCurrentRouteNameInner, type NavigationStateLike } from './navigationState';
import {
  DRAWER_ROUTES_VALUES,
  type DrawerRoute,
  getDrawerStart,
  MAIN_STACK_SIZE,
  type RouteName,
} from './routes';
import { screenConfig } from './screenConfig';
import type { ParamsOf } from './screenParams';

export type RouteParams = Readonly<Record<string, unknown>>;
type ResetState = PartialState<NavigationState> | NavigationState;

/** The one navigation container. What is asked of it before it is ready is dropped, not kept for later. */
export const navigationRef = createNavigationContainerRef<Record<string, object | undefined>>();

const dispatch = (action: Parameters<typeof navigationRef.dispatch>[0]): void => {
  if (navigationRef.isReady()) navigationRef.dispatch(action);
};

const open = (name: string, params?: object): void =>
  dispatch(CommonActions.navigate(name, params, { pop: true }));

/** Opens a screen by its name; a stack that holds it already returns to it. */
export const navigate = <Route extends RouteName>(name: Route, params?: ParamsOf<Route>): void =>
  open(name, params);

export const setParams = (params: object): void => dispatch(CommonActions.setParams(params));

interface StackEntry {
  readonly name: string;
  readonly key?: string;
  readonly params?: object;
}

const findStackWith = (
  state: NavigationState | undefined,
  key: string | undefined,
): NavigationState | undefined => {
  if (!state || !key) return undefined;
  if (state.routes.some((route) => route.key === key)) return state;
  for (const route of state.routes) {
    const found = findStackWith(route.state as NavigationState | undefined, key);
    if (found) return found;
  }
  return undefined;
};

/** Returns to that very entry, and leaves all that was opened after it. */
export const goBackTo = ({ name, key, params }: StackEntry): void => {
  if (!navigationRef.isReady()) return;
  const stack = findStackWith(navigationRef.getRootState(), key);
  if (!stack) {
    open(name, params);
    return;
  }
  const index = stack.routes.findIndex((route) => route.key === key);
  const routes = stack.routes
    .slice(0, index + 1)
    .map((route) => (route.key === key ? { ...route, params } : route));
  dispatch({ ...CommonActions.reset({ ...stack, index, routes }), target: stack.key });
};

/** Puts a fresh screen of the same name in the place of that entry, and leaves all that was opened after it. */
export const reopen = ({ name, key }: StackEntry, params?: object): void => {
  const stack = findStackWith(navigationRef.getRootState(), key);
  if (!stack) {
    open(name, params);
    return;
  }
  const index = stack.routes.findIndex((route) => route.key === key);
  const routes = [...stack.routes.slice(0, index), { name, params }];
  dispatch({ ...CommonActions.reset({ ...stack, index, routes } as ResetState), target: stack.key });
};

export const replace = <Route extends RouteName>(name: Route, params?: ParamsOf<Route>): void =>
  dispatch(StackActions.replace(name, params));

/** Opens a screen anew, also when the stack holds one of that name. */
export const pushPage = <Route extends RouteName>(name: Route, params?: ParamsOf<Route>): void =>
  dispatch(StackActions.push(name, params));

export const reset = (state: ResetState): void => dispatch(CommonActions.reset(state));

export const resetRoot = (state: ResetState): void => {
  if (navigationRef.isReady()) navigationRef.resetRoot(state);
};

export const goBack = (): void => {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
};

export const toggleDrawer = (): void => dispatch(DrawerActions.toggleDrawer());

export const openDrawer = (): void => dispatch(DrawerActions.openDrawer());

export const closeDrawer = (): void => dispatch(DrawerActions.closeDrawer());

/** Opens a screen inside another one. A stack that holds it already returns to it, there too. */
export const navigateInside = <Route extends RouteName>(
  name: RouteName,
  screen: Route,
  params?: ParamsOf<Route>,
): void => open(name, { screen, params, pop: true });

/** Opens an entry of the side menu on the screen that it starts with. */
export const drawerNavigate = (drawerRoute: DrawerRoute, params: object = {}): void =>
  open(drawerRoute, { screen: getDrawerStart(drawerRoute), params: { ...params }, pop: true });

/** A screen's own params, without those meant for a navigator inside it. */
export const getUsableParams = (params: RouteParams = {}): RouteParams => {
  const { params: _innerParams, screen: _innerScreen, ...usable } = params;
  return usable;
};

export const getCurrentRouteName = (): string =>
  navigationRef.isReady()
    ? getCurrentRouteNameInner(navigationRef.getRootState() as NavigationStateLike)
    : '';

/** The address of the screen that is open; phones show none. */
export const getScreenAddress = (): string => {
  const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  return state ? getPathFromState(state, screenConfig) : '';
};

interface ScreenNavigation {
  getState():
    | { readonly routeNames?: readonly string[]; readonly routes?: readonly { readonly name: string }[] }
    | undefined;
  getParent(): ScreenNavigation | undefined;
}

/** Is this screen the first one of a side-menu entry? It shows the menu button then, else the way back. */
export const isDrawerRoute = ({
  routeName,
  navigation,
}: {
  readonly routeName: string;
  readonly navigation: ScreenNavigation | undefined;
}): boolean => {
  let holder = navigation;
  while (holder && holder.getState()?.routeNames?.length !== MAIN_STACK_SIZE) holder = holder.getParent();
  return (
    DRAWER_ROUTES_VALUES.has(`Drawer${routeName}`) && holder?.getState()?.routes?.[0]?.name === routeName
  );
};

/** Opens the screen at an address of the app. An address without a screen changes nothing. */
export const goToUrl =
  (path: string): Thunk =>
  (_dispatch, getState) => {
    const state = standOnLaunchHome(getStateOfPath(path, screenConfig), getLaunchHome(getState()));
    if (state) reset(state);
  };
