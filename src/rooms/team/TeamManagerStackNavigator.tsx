/*
 * Sets up the navigation for managers: one stack whose eight screens cover the home page,
 * learners, lessons, reports and registrations. Each route name comes from the shared route table
 * and is tied here to the component that draws it, so a route needs an entry in this stack before
 * a screen can navigate to it. The stack opens on the home route.
 */
import { createCustomStackNavigator } from '@/common/navigation/navigators/createCustomStackNavigator';
import { TEAM_MANAGEMENT_STACK_ROUTES as ROUTES } from '@/common/navigation/routes';
import { startTeachingActivity } from '@/core/activity/activityActions';
import { useScreenActivity } from '@/core/activity/useActivity';
import { TeamManagementHomeScreen } from './home/TeamManagementHomeScreen';
import { TeamManagerCapsuleList } from './learner/TeamManagerCapsuleList';
import { TeamUserStatsScreen } from './learner/TeamUserStatsScreen';
import { RegistrationsRoot } from './registrations/RegistrationsRoot';
import { TeamManagerDistributedLessonStats } from './report/TeamManagerDistributedLessonStats';
import { TeamManagerLessonRanking } from './report/TeamManagerLessonRanking';
import { TeamManagerTrackInfo } from './report/TeamManagerTrackInfo';
import { TeamManagerUserLessonStats } from './report/TeamManagerUserLessonStats';

/**
 * Created once, outside of the component. Inside it, each render would make new component types,
 * and React would mount the whole stack afresh.
 */
const Stack = createCustomStackNavigator();

/** How managers follow the learners of their groups. */
export default function TeamManagerStackNavigator() {
  // Called in the navigator rather than in a screen, so one call spans moves from screen to screen
  // within the stack.
  useScreenActivity(startTeachingActivity);
  return (
    <Stack.Navigator initialRouteName={ROUTES.Home}>
      <Stack.Screen name={ROUTES.Home} component={TeamManagementHomeScreen} />
      <Stack.Screen name={ROUTES.UserStats} component={TeamUserStatsScreen} />
      <Stack.Screen name={ROUTES.LessonList} component={TeamManagerCapsuleList} />
      <Stack.Screen name={ROUTES.UserLessonStats} component={TeamManagerUserLessonStats} />
      <Stack.Screen name={ROUTES.RankingLesson} component={TeamManagerLessonRanking} />
      <Stack.Screen name={ROUTES.DistributedLessonStats} component={TeamManagerDistributedLessonStats} />
      <Stack.Screen name={ROUTES.Registrations} component={RegistrationsRoot} />
      <Stack.Screen name={ROUTES.TrackList} component={TeamManagerTrackInfo} />
    </Stack.Navigator>
  );
}
