import type { NavigationHelpers, NavigationState, ParamListBase } from '@react-navigation/native';
import type { ReactNode } from 'react';
import type { NavigatorWrapper } from './types';

interface WithWrapperProps {
  readonly WrapperComponent?: NavigatorWrapper;
  /** The builder types its helpers by navigator; a wrapper needs what they share. */
  readonly navigation: unknown;
  readonly state: NavigationState;
  readonly children: ReactNode;
}

export const WithWrapper = ({ WrapperComponent, navigation, state, children }: WithWrapperProps) =>
  WrapperComponent ? (
    <WrapperComponent navigation={navigation as NavigationHelpers<ParamListBase>} state={state}>
      {children}
    </WrapperComponent>
  ) : (
    children
  );
