import type { ReactElement } from 'react';
import { getLaunchHome } from '@/common/navigation/launchHome';
import { createCustomStackNavigator } from '@/common/navigation/navigators/createCustomStackNavigator';
import { restBeneath } from '@/common/navigation/navigators/RestingBeneath';
import { MAIN_STACK_ROUTES, ROUTER_ID } from '@/common/navigation/routes';
import { useAppSelector } from '@/core/store/hooks';
import { mainStackScreens } from './mainStackScreens';

interface MainStackProps {
  readonly initialRouteName: string;
}

/** A lesson goes on beneath other screens: its time runs, and presenters lead on. */
const ALWAYS_AWAKE = 'Lesson';

/**
 * A stack that holds every screen of the signed-in app and starts on the given one. Home gives its place to the one lesson
 * or track of a locked start.
 */
export const createMainStackNavigator = ({ initialRouteName }: MainStackProps) => {
  const Stack = createCustomStackNavigator();
  return (): ReactElement => {
    const launchHome = useAppSelector(getLaunchHome);
    const isHome = initialRouteName === MAIN_STACK_ROUTES.Home;
    const start = (isHome && launchHome) || { name: initialRouteName, params: undefined };
    return (
      <Stack.Navigator id={ROUTER_ID.MAIN_STACK} initialRouteName={start.name}>
        {mainStackScreens.map(([name, component]) => (
          <Stack.Screen
            key={name}
            name={name}
            component={component}
            initialParams={name === start.name ? start.params : undefined}
            layout={name === ALWAYS_AWAKE ? undefined : restBeneath}
          />
        ))}
      </Stack.Navigator>
    );
  };
};
