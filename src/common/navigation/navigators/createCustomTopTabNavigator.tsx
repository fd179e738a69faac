/*
 * Builds a tab navigator from `TabRouter` and draws it with `MaterialTopTabView`. Before the
 * descriptors reach that view, each one's `render` is wrapped in a `Page`, which makes hidden
 * pages inert and puts off drawing the content of a page opened later.
 */
import {
  type MaterialTopTabNavigationOptions,
  MaterialTopTabView,
} from '@react-navigation/material-top-tabs';
import {
  createNavigatorFactory,
  type ParamListBase,
  type TabActionHelpers,
  type TabNavigationState,
  TabRouter,
  type TabRouterOptions,
  useNavigationBuilder,
} from '@react-navigation/native';
import { type ComponentProps, type ReactNode, useDeferredValue, useRef, useState } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { useInert } from '@/design-system/accessibility/useInert';
import type { NavigatorPair, NavigatorProps } from './types';
import { WithWrapper } from './WithWrapper';

type TabViewProps = ComponentProps<typeof MaterialTopTabView>;

interface TopTabNavigatorProps
  extends NavigatorProps<MaterialTopTabNavigationOptions>,
    Pick<TabViewProps, 'tabBarPosition' | 'initialLayout' | 'style' | 'keyboardDismissMode'> {
  /** Browsers have no other. */
  readonly tabBar: NonNullable<TabViewProps['tabBar']>;
  readonly backBehavior?: TabRouterOptions['backBehavior'];
}

interface PageProps {
  /**
   * Matters only when the page mounts, as the initial value of the deferred flag.
   */
  readonly isShown: boolean;
  /** It comes with the navigator, not with a press. */
  readonly isFirst: boolean;
  readonly children: ReactNode;
}

/** Pages that were seen stay beside the one shown, out of the keyboard's reach. */
const Page = ({ isShown, isFirst, children }: PageProps) => {
  // Gives `useInert` the element to act on.
  const page = useRef<ViewInstance>(null);
  // A pressed tab answers at once, however much its page has to draw.
  const isDrawn = useDeferredValue(true, isFirst);
  useInert(page, !isShown);
  return (
    <View ref={page} aria-hidden={!isShown} style={styles.page}>
      {isDrawn && children}
    </View>
  );
};

const TopTabNavigator = ({
  WrapperComponent,
  id,
  initialRouteName,
  backBehavior,
  children,
  screenOptions,
  ...view
}: TopTabNavigatorProps) => {
  // The router's options are named one by one, so that the rest, such as `tabBar` and `style`,
  // goes to the view alone. A new router option has to be added in both places.
  const { state, navigation, descriptors, render } = useNavigationBuilder<
    TabNavigationState<ParamListBase>,
    TabRouterOptions,
    TabActionHelpers<ParamListBase>,
    MaterialTopTabNavigationOptions,
    Record<string, never>
  >(TabRouter, { id, initialRouteName, backBehavior, children, screenOptions } as never);

  const shownKey = state.routes[state.index]?.key;
  // Keeps the key from the first render and never updates it. If the navigator opens on tab A and
  // B is pressed later, A's page draws its children straight away, while B's mounts empty and
  // fills in a deferred render.
  const [firstKey] = useState(shownKey);
  // Copies each descriptor and replaces only `render`; options and the rest stay as the builder
  // made them.
  const pages = Object.fromEntries(
    Object.entries(descriptors).map(([key, descriptor]) => [
      key,
      {
        ...descriptor,
        render: () => (
          <Page isShown={key === shownKey} isFirst={key === firstKey}>
            {descriptor.render()}
          </Page>
        ),
      },
    ]),
  );
  // State, navigation and descriptors follow the spread, so the caller's view props can't replace
  // them.
  const viewProps = { ...view, state, navigation, descriptors: pages } as unknown as TabViewProps;
  return render(
    <WithWrapper WrapperComponent={WrapperComponent} navigation={navigation} state={state}>
      <MaterialTopTabView {...viewProps} />
    </WithWrapper>,
  );
};

/** Pages side by side, with their names on top; phones swipe between them. */
export const createCustomTopTabNavigator: () => NavigatorPair<
  MaterialTopTabNavigationOptions,
  TopTabNavigatorProps
> = createNavigatorFactory(TopTabNavigator);

const styles = StyleSheet.create({ page: { flex: 1 } });
