/*
 * Joins a stack router to the `StackView` that draws it. The builder turns the screens into state
 * and descriptors, which go to the view unchanged, inside the optional wrapper.
 */
import {
  createNavigatorFactory,
  type ParamListBase,
  type StackActionHelpers,
  type StackNavigationState,
  type StackRouterOptions,
  useNavigationBuilder,
} from '@react-navigation/native';
import { ForgetfulStackRouter } from './passedPages';
import { StackView } from './StackView';
import { getDefaultStackScreenOptions } from './stackOptions';
import type { StackScreenOptions, StackViewProps } from './stackViewTypes';
import type { NavigatorPair, NavigatorProps } from './types';
import { WithWrapper } from './WithWrapper';

const StackNavigator = ({
  WrapperComponent,
  screenOptions,
  ...options
}: NavigatorProps<StackScreenOptions>) => {
  const { state, navigation, descriptors, describe, render } = useNavigationBuilder<
    StackNavigationState<ParamListBase>,
    StackRouterOptions,
    StackActionHelpers<ParamListBase>,
    StackScreenOptions,
    Record<string, never>
  >(ForgetfulStackRouter, {
    ...options,
    // Called with the context of a screen, so options given as a function can depend on its route.
    // The defaults are spread first: a navigator that sets only `animation` keeps the other
    // defaults.
    screenOptions: (context) => ({
      ...getDefaultStackScreenOptions(),
      ...(typeof screenOptions === 'function' ? screenOptions(context as never) : screenOptions),
    }),
  });

  // The cast bridges the builder's types and the view's own; the compiler therefore won't report a
  // prop that no longer fits.
  const viewProps = { state, navigation, descriptors, describe } as unknown as StackViewProps;
  return render(
    <WithWrapper WrapperComponent={WrapperComponent} navigation={navigation} state={state}>
      <StackView {...viewProps} />
    </WithWrapper>,
  );
};

/** A stack of screens, drawn by the phone's own stack or by the browser. */
export const createCustomStackNavigator: () => NavigatorPair<StackScreenOptions> =
  createNavigatorFactory(StackNavigator);
