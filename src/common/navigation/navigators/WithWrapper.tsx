import type { NavigationHelpers, NavigationState, ParamListBase } from '@react-navigation/native';
import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import type { NavigatorWrapper } from './types';

interface WithWrapperProps {
  readonly WrapperComponent?: NavigatorWrapper;
  /** The builder types its helpers by navigator; a wrapper needs what they share. */
  readonly navigation: unknown;
  readonly state: NavigationState;
  readonly children: ReactNode;
}

const Listening = createContext(true);

/**
 * Do the navigators around this screen hear what is asked of them? One that has only just been drawn doesn't yet: what a
 * screen asks for in that very moment would be heard by nobody, and would lead home.
 */
export const useListeningNavigators = (): boolean => useContext(Listening);

export const WithWrapper = ({ WrapperComponent, navigation, state, children }: WithWrapperProps) => {
  const areOthersListening = useContext(Listening);
  const [isListening, setIsListening] = useState(false);
  // Drawn again once every navigator of this moment has begun to listen.
  useEffect(() => setIsListening(true), []);
  return (
    <Listening value={areOthersListening && isListening}>
      {WrapperComponent ? (
        <WrapperComponent navigation={navigation as NavigationHelpers<ParamListBase>} state={state}>
          {children}
        </WrapperComponent>
      ) : (
        children
      )}
    </Listening>
  );
};
