/*
 * Builds a tab navigator from React Navigation's parts: TabRouter governs the state,
 * MaterialTopTabView draws the pages, and WithWrapper takes the caller's WrapperComponent around
 * them. The factory at the end turns the component into what screens are declared with.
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
import type { ComponentProps } from 'react';
import type { NavigatorPair, NavigatorProps } from './types';
import { WithWrapper } from './WithWrapper';

type TabViewProps = ComponentProps<typeof MaterialTopTabView>;

interface TopTabNavigatorProps
  extends NavigatorProps<MaterialTopTabNavigationOptions>,
    Pick<TabViewProps, 'tabBar' | 'tabBarPosition' | 'initialLayout' | 'style' | 'keyboardDismissMode'> {
  readonly backBehavior?: TabRouterOptions['backBehavior'];
}

/**
 * What is not named here lands in view and goes to the tab view, so a further router option has to
 * be taken out by name and passed to the builder.
 */
const TopTabNavigator = ({
  WrapperComponent,
  id,
  initialRouteName,
  backBehavior,
  children,
  screenOptions,
  ...view
}: TopTabNavigatorProps) => {
  // The cast to never switches off type checks for these options: the compiler does not notice a
  // misspelt one.
  const { state, navigation, descriptors, render } = useNavigationBuilder<
    TabNavigationState<ParamListBase>,
    TabRouterOptions,
    TabActionHelpers<ParamListBase>,
    MaterialTopTabNavigationOptions,
    Record<string, never>
  >(TabRouter, { id, initialRouteName, backBehavior, children, screenOptions } as never);

  // The builder's values come after the spread, so that nothing in view can replace them.
  const viewProps = { ...view, state, navigation, descriptors } as unknown as TabViewProps;
  // The wrapper stands inside render, and so within what the builder puts around its content.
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
