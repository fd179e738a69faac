/*
 * Sets up the stack of screens that edit a tip. The route's parameters are put into a context
 * around the whole navigator, so that the screens and the wrapper can find the tip without having
 * it passed to them. Two of the four routes draw the same video screen under different names.
 */
import { getUsableParams, type RouteParams } from '@/app/navigation/navigationService';
import { TIPS_EDITION_STACK_ROUTES as ROUTES } from '@/app/navigation/routes';
import { createCustomStackNavigator } from '@/app/navigators/createCustomStackNavigator';
import {
  TipsInformationEditTabNavigator,
  TipsQuestionEditTabNavigator,
  TipsWebVideoEditTabNavigator,
} from '../steps/stepNavigators';
import { TipsEditionRouteContext } from './editionContext';
import { TipsEditionStackWrapper } from './TipsEditionStackWrapper';

/**
 * Made once, outside the component: a stack made while drawing would be a new component type each
 * time, and its screens would lose their state.
 */
const Stack = createCustomStackNavigator();

/** The editor of one tip. All its screens know which. */
export default function TipsEditionStackNavigator({
  route,
}: {
  readonly route: { readonly params?: RouteParams };
}) {
  return (
    <TipsEditionRouteContext value={getUsableParams(route.params)}>
      <Stack.Navigator
        WrapperComponent={TipsEditionStackWrapper}
        initialRouteName={ROUTES.EditTipsVideo}
        screenOptions={{ animation: 'none' }}
      >
        <Stack.Screen name={ROUTES.EditTipsVideo} component={TipsWebVideoEditTabNavigator} />
        <Stack.Screen name={ROUTES.EditTipsQuestion} component={TipsQuestionEditTabNavigator} />
        <Stack.Screen name={ROUTES.EditTipsInformation} component={TipsInformationEditTabNavigator} />
        <Stack.Screen name={ROUTES.AddVideoTimelineWeb} component={TipsWebVideoEditTabNavigator} />
      </Stack.Navigator>
    </TipsEditionRouteContext>
  );
}
