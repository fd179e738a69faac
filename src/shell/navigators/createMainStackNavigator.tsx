import type { ReactElement } from 'react';
import { createCustomStackNavigator } from '@/common/navigation/navigators/createCustomStackNavigator';
import { restBeneath } from '@/common/navigation/navigators/RestingBeneath';
import { ROUTER_ID } from '@/common/navigation/routes';
import { mainStackScreens } from './mainStackScreens';

interface MainStackProps {
  readonly initialRouteName: string;
}

/** A lesson goes on beneath other screens: its time runs, and presenters lead on. */
const ALWAYS_AWAKE = 'Lesson';

/** A stack that holds every screen of the signed-in app and starts on the given one. */
export const createMainStackNavigator = (props: MainStackProps) => {
  const Stack = createCustomStackNavigator();
  return (): ReactElement => (
    <Stack.Navigator id={ROUTER_ID.MAIN_STACK} {...props}>
      {mainStackScreens.map(([name, component]) => (
        <Stack.Screen
          key={name}
          name={name}
          component={component}
          layout={name === ALWAYS_AWAKE ? undefined : restBeneath}
        />
      ))}
    </Stack.Navigator>
  );
};
