/** A navigation state as far as we read it; one made from an address may lack its index. */
export interface NavigationStateLike {
  readonly routes?: readonly NavigationRouteLike[];
  readonly index?: number;
  readonly routeNames?: readonly string[];
  readonly state?: NavigationStateLike;
}

export interface NavigationRouteLike {
  readonly name: string;
  readonly key?: string;
  readonly params?: Readonly<Record<string, unknown>>;
  readonly state?: NavigationStateLike;
}

const getFocusedRoute = (state: NavigationStateLike): NavigationRouteLike | undefined =>
  state.index === undefined ? undefined : state.routes?.[state.index];

/** The states along the focused routes, from the outermost one inwards. */
const getStateChain = (state: NavigationStateLike | undefined): readonly NavigationStateLike[] => {
  if (!state) return [];
  const focused = getFocusedRoute(state) ?? state.routes?.at(-1);
  return [state, ...getStateChain(focused?.state)];
};

/** The deepest of the focused states that holds a route of that name. */
export const getStateUntilRoute = (
  state: NavigationStateLike | undefined,
  routeName: string,
): NavigationStateLike | undefined =>
  getStateChain(state)
    .filter(({ routes = [] }) => routes.some(({ name }) => name === routeName))
    .at(-1);

export const getLastState = (state: NavigationStateLike | undefined): NavigationStateLike | undefined =>
  getStateChain(state).at(-1);

export const getLastStateRoute = (
  state: NavigationStateLike | undefined,
): NavigationRouteLike | undefined => {
  const last = getLastState(state);
  return last && (getFocusedRoute(last) ?? last.routes?.at(-1));
};

export const getLastIndexOfRoute = (
  routes: readonly NavigationRouteLike[] | undefined,
  routeName: string,
): number => routes?.findLastIndex(({ name }) => name === routeName) ?? -1;

/** Params for a navigator that has not been shown yet name its screen, and may nest. */
const getAddressedScreen = ({ name, params }: NavigationRouteLike): string => {
  let innermost = params;
  while (innermost?.params) innermost = innermost.params as Readonly<Record<string, unknown>>;
  return typeof innermost?.screen === 'string' ? innermost.screen : name;
};

/** Name of the focused route at the very end. */
export const getCurrentRouteNameInner = (
  state: NavigationStateLike | undefined,
  route?: NavigationRouteLike,
): string => {
  const index = state?.index ?? state?.state?.index;
  const routes = state?.routes ?? state?.state?.routes;
  const focused = index === undefined ? undefined : routes?.[index];
  if (!focused) return route ? getAddressedScreen(route) : '';
  return getCurrentRouteNameInner(focused.state, focused);
};
