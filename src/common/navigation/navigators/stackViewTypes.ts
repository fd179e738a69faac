/*
 * Describes what a stack's view is given: the state with its routes, a table that holds their
 * descriptors under string keys, and a function that makes a descriptor for a route handed to it.
 */
import type {
  Descriptor,
  NavigationHelpers,
  NavigationProp,
  ParamListBase,
  RouteProp,
  StackNavigationState,
} from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

export type StackScreenOptions = NativeStackNavigationOptions;

type StackDescriptor = Descriptor<
  StackScreenOptions,
  NavigationProp<ParamListBase>,
  RouteProp<ParamListBase>
>;

export interface StackViewProps {
  readonly state: StackNavigationState<ParamListBase>;
  readonly navigation: NavigationHelpers<ParamListBase>;
  readonly descriptors: Readonly<Record<string, StackDescriptor>>;
  readonly describe: (route: RouteProp<ParamListBase>, placeholder: boolean) => StackDescriptor;
}
