/*
 * Builds a drawer navigator from React Navigation's `DrawerRouter` and the bare `Drawer` layout.
 * The router's state is the one source of truth: whether the menu is open is read from its
 * history, and gestures of the layout come back as actions that change that state. Only the
 * focused entry is rendered, and it learns through `SideMenuContext` whether the menu is open.
 */
import {
  createNavigatorFactory,
  type DrawerActionHelpers,
  DrawerActions,
  type DrawerNavigationState,
  DrawerRouter,
  type DrawerRouterOptions,
  type NavigationHelpers,
  type ParamListBase,
  useNavigationBuilder,
} from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Drawer } from 'react-native-drawer-layout';
import { SideMenuContext } from './sideMenu';
import type { NavigatorPair, NavigatorProps } from './types';
import { WithWrapper } from './WithWrapper';

interface DrawerScreenOptions {
  readonly drawerWidth?: number;
  readonly overlayAccessibilityLabel?: string;
}

export interface DrawerContentProps {
  readonly state: DrawerNavigationState<ParamListBase>;
  readonly navigation: NavigationHelpers<ParamListBase>;
  readonly isOpen: boolean;
}

interface DrawerNavigatorProps extends NavigatorProps<DrawerScreenOptions> {
  readonly backBehavior?: DrawerRouterOptions['backBehavior'];
  readonly drawerContent: (props: DrawerContentProps) => ReactNode;
}

/**
 * The router keeps the menu's status as an entry in its history, next to the visited routes. With
 * `{ type: 'drawer', status: 'open' }` as the last drawer entry the menu is open; with no such
 * entry the state's default decides, which is `closed` here.
 */
const isDrawerOpen = ({ history, default: atStart }: DrawerNavigationState<ParamListBase>): boolean => {
  const last = history.findLast(({ type }) => type === 'drawer');
  return (last && 'status' in last ? last.status : atStart) === 'open';
};

const DrawerNavigator = ({ WrapperComponent, drawerContent, ...options }: DrawerNavigatorProps) => {
  // `defaultStatus` stands after the spread, so it wins over one a caller might pass.
  const { state, navigation, descriptors, render } = useNavigationBuilder<
    DrawerNavigationState<ParamListBase>,
    DrawerRouterOptions,
    DrawerActionHelpers<ParamListBase>,
    DrawerScreenOptions,
    Record<string, never>
  >(DrawerRouter, { ...options, defaultStatus: 'closed' } as never);

  const isOpen = isDrawerOpen(state);
  // Width and overlay label come from the focused entry's options, so they may differ from entry
  // to entry.
  const focused = state.routes[state.index];
  const descriptor = focused && descriptors[focused.key];
  const { drawerWidth, overlayAccessibilityLabel } = descriptor?.options ?? {};
  // Further in, a swipe belongs to the screen: the menu opens at the root of an entry alone.
  // A stack first tells of its screens when they change.
  const isAtRoot = (focused?.state?.routes.length ?? 1) === 1;
  // The target key addresses this drawer's own state, so that no other drawer in the tree answers
  // the action.
  const moveDrawer = (
    action: ReturnType<typeof DrawerActions.openDrawer | typeof DrawerActions.closeDrawer>,
  ) => navigation.dispatch({ ...action, target: state.key });

  return render(
    <WithWrapper WrapperComponent={WrapperComponent} navigation={navigation} state={state}>
      <Drawer
        open={isOpen}
        onOpen={() => moveDrawer(DrawerActions.openDrawer())}
        onClose={() => moveDrawer(DrawerActions.closeDrawer())}
        swipeEnabled={isAtRoot}
        drawerType="front"
        drawerStyle={{ width: drawerWidth }}
        overlayAccessibilityLabel={overlayAccessibilityLabel}
        renderDrawerContent={() =>
          drawerContent({
            state,
            isOpen,
            navigation: navigation as unknown as NavigationHelpers<ParamListBase>,
          })
        }
      >
        {/* Only the entry in use is drawn: one that is left starts afresh the next time. */}
        <View role="main" style={styles.page}>
          <SideMenuContext value={isOpen}>{descriptor?.render()}</SideMenuContext>
        </View>
      </Drawer>
    </WithWrapper>,
  );
};

/** A side menu whose entries each hold a navigator of their own. */
export const createCustomDrawerNavigator: () => NavigatorPair<DrawerScreenOptions, DrawerNavigatorProps> =
  createNavigatorFactory(DrawerNavigator);

const styles = StyleSheet.create({ page: { flex: 1 } });
