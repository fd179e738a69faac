import {
  type CommonNavigationAction,
  type ParamListBase,
  type Router,
  type StackActionType,
  type StackNavigationState,
  StackRouter,
  type StackRouterOptions,
} from '@react-navigation/native';
import { onNextFrame } from '@/platform/scheduler/scheduler';

type State = StackNavigationState<ParamListBase>;
type StackAction = CommonNavigationAction | StackActionType;

interface PageNavigation {
  getState(): { readonly index?: number; readonly routes: readonly { readonly key: string }[] } | undefined;
  getParent(): PageNavigation | undefined;
}

let passed: ReadonlySet<string | undefined> = new Set();

/** The page in front, and the navigators around it that hold nothing else. */
const getPageWithHolders = (navigation: PageNavigation): readonly (string | undefined)[] => {
  const { routes = [], index = 0 } = navigation.getState() ?? {};
  const parent = routes.length === 1 ? navigation.getParent() : undefined;
  return [routes[index]?.key, ...(parent ? getPageWithHolders(parent) : [])];
};

/**
 * Leads on from a page that has nothing to show itself. What it leads to takes its place in the history: the way back
 * would end there, and lead on again.
 */
export const passOn = (navigation: PageNavigation, lead: () => void): void => {
  passed = new Set(getPageWithHolders(navigation));
  lead();
  // Navigators inside others take their part of the way when they are drawn.
  onNextFrame(() => {
    passed = new Set();
  });
};

const withoutPassed = (state: State): State => {
  const top = state.routes[state.index];
  const routes = state.routes.filter((route) => route === top || !passed.has(route.key));
  return top && routes.length < state.routes.length
    ? { ...state, routes, index: routes.indexOf(top) }
    : state;
};

/** A stack that doesn't keep the pages that were only passed. */
export const ForgetfulStackRouter = (options: StackRouterOptions): Router<State, StackAction> => {
  const router = StackRouter(options);
  return {
    ...router,
    getStateForAction: (state, action, context) => {
      const next = router.getStateForAction(state, action, context);
      return next?.stale === false ? withoutPassed(next as State) : next;
    },
  };
};
