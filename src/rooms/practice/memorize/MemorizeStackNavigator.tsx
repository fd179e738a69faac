/*
 * Holds the three pages of a revision: the start with its choice of time, the questions, and the
 * score. The pages pass each other no parameters here; they share the session through the store.
 */
import { createCustomStackNavigator } from '@/common/navigation/navigators/createCustomStackNavigator';
import { MEMORIZE_STACK_ROUTES } from '@/common/navigation/routes';
import { startMemorizeActivity } from '@/core/activity/activityActions';
import { useScreenActivity } from '@/core/activity/useActivity';
import { MemorizeFinish } from './MemorizeFinish';
import { MemorizeFollowScreen } from './MemorizeFollowScreen';
import { MemorizeStartScreen } from './MemorizeStartScreen';

/**
 * Made once, outside the component: a navigator created during render would be a new type each
 * time and would lose its screens' state.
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
