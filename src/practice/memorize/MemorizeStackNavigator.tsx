/*
 * Registers the start, follow and finish screens of a revision session and begins with the start
 * screen. The memorize activity is tied to the navigator as a whole, not to one of its screens.
 */
import { startMemorizeActivity } from '@/app/activity/activityActions';
import { useScreenActivity } from '@/app/activity/useActivity';
import { MEMORIZE_STACK_ROUTES } from '@/app/navigation/routes';
import { createCustomStackNavigator } from '@/app/navigators/createCustomStackNavigator';
import { MemorizeFinish } from './MemorizeFinish';
import { MemorizeFollowScreen } from './MemorizeFollowScreen';
import { MemorizeStartScreen } from './MemorizeStartScreen';

/**
 * Kept outside the component, so that a new render does not make another navigator and remount its
 * screens.
 */
const Stack = createCustomStackNavigator();

/** Revises, against the clock, the questions of the lessons that the learner has done. */
export default function MemorizeStackNavigator() {
  useScreenActivity(startMemorizeActivity);
  return (
    <Stack.Navigator initialRouteName={MEMORIZE_STACK_ROUTES.Start}>
      <Stack.Screen name={MEMORIZE_STACK_ROUTES.Start} component={MemorizeStartScreen} />
      <Stack.Screen name={MEMORIZE_STACK_ROUTES.Follow} component={MemorizeFollowScreen} />
      <Stack.Screen name={MEMORIZE_STACK_ROUTES.Finish} component={MemorizeFinish} />
    </Stack.Navigator>
  );
}
