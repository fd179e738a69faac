import type {
  DefaultRouterOptions,
  NavigationHelpers,
  NavigationState,
  ParamListBase,
  RouteProp,
} from '@react-navigation/native';
import type { ComponentType, ReactElement, ReactNode } from 'react';

/** Drawn around a navigator's view: it knows where the navigator is and can move it. */
export type NavigatorWrapper = ComponentType<{
  readonly navigation: NavigationHelpers<ParamListBase>;
  readonly state: NavigationState;
  readonly children: ReactNode;
}>;

interface ScreenProps<Options> {
  readonly name: string;
  readonly component: ComponentType<never>;
  readonly options?: Options;
  readonly initialParams?: object;
  /** Params that give another id open a screen of their own, beside the one that is there. */
  readonly getId?: (entry: { readonly params?: Readonly<Record<string, unknown>> }) => string;
  /** Drawn around the screen. */
  readonly layout?: (props: { readonly children: ReactElement }) => ReactElement;
}

interface OptionsContext {
  readonly route: RouteProp<ParamListBase>;
  readonly navigation: NavigationHelpers<ParamListBase>;
}

export interface NavigatorProps<Options> extends DefaultRouterOptions {
  readonly id?: string;
  /** Its screens. */
  readonly children: ReactNode;
  readonly screenOptions?: Options | ((context: OptionsContext) => Options);
  readonly WrapperComponent?: NavigatorWrapper;
}

/** A navigator and the screens to fill it with. */
export interface NavigatorPair<Options, Props = NavigatorProps<Options>> {
  readonly Navigator: ComponentType<Props>;
  readonly Screen: ComponentType<ScreenProps<Options>>;
}
