/*
 * Opens the editor for the tip named in the route and holds the stack of its screens. The params
 * go into a context, the wrapper below it waits for the tip, and then the stack mounts and picks
 * its first screen from that tip. One instance serves one cid for its whole life: when the params
 * name another, it draws nothing and has itself replaced by a new one.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { getUsableParams, type RouteParams } from '@/common/navigation/navigationService';
import { createCustomStackNavigator } from '@/common/navigation/navigators/createCustomStackNavigator';
import { getSlideFromBottomAnimationConfig } from '@/common/navigation/navigators/stackOptions';
import { TIPS_EDITION_STACK_ROUTES as ROUTES } from '@/common/navigation/routes';
import { getEditionRoute } from '@/common/navigation/tipsEditorThunks';
import { InsertEditScreen } from '../film/InsertEditScreen';
import { OverlayEditScreen } from '../film/OverlayEditScreen';
import { RecordingScreen } from '../film/RecordingScreen';
import { TrimScreen } from '../film/TrimScreen';
import {
  TipsInformationEditTabNavigator,
  TipsQuestionEditTabNavigator,
  TipsVideoEditTabNavigator,
  TipsWebVideoEditTabNavigator,
} from '../steps/stepNavigators';
import { TipsEditionRouteContext, useEditedTip } from './editionContext';
import { TipsEditionStackWrapper } from './TipsEditionStackWrapper';

/**
 * Created once, outside the components: a navigator made during a render would be a new component
 * each time and lose its screens' state.
 */
const Stack = createCustomStackNavigator();
/**
 * Three of the film screens slide in from below; the others follow the stack's default and appear
 * without animation.
 */
const sheet = getSlideFromBottomAnimationConfig();

const EditionStack = () => {
  // This is a real tip and not the bare { cid } fallback, because the wrapper mounts its children
  // only once the store has the tip. The route is worked out in a state initializer, so later
  // edits to the tip don't choose another.
  const tip = useEditedTip();
  // A link may name the tip alone.
  const [initialRouteName] = useState(() => getEditionRoute(tip));
  return (
    <Stack.Navigator initialRouteName={initialRouteName} screenOptions={{ animation: 'none' }}>
      <Stack.Screen name={ROUTES.EditTipsVideo} component={TipsVideoEditTabNavigator} />
      <Stack.Screen name={ROUTES.EditTipsQuestion} component={TipsQuestionEditTabNavigator} />
      <Stack.Screen name={ROUTES.EditTipsInformation} component={TipsInformationEditTabNavigator} />
      <Stack.Screen name={ROUTES.AddVideoTimelineWeb} component={TipsWebVideoEditTabNavigator} />
      <Stack.Screen name={ROUTES.AddVideoTimeline} component={RecordingScreen as never} />
      <Stack.Screen name={ROUTES.EditVideoOverlay} component={OverlayEditScreen as never} options={sheet} />
      <Stack.Screen name={ROUTES.EditVideoInsert} component={InsertEditScreen as never} options={sheet} />
      <Stack.Screen name={ROUTES.EditVideoTimeline} component={TrimScreen as never} options={sheet} />
    </Stack.Navigator>
  );
};

/** The editor of one tip. All its screens know which. */
export default function TipsEditionStackNavigator({
  route: { name, params },
}: {
  readonly route: { readonly name: string; readonly params?: RouteParams };
}) {
  const navigation = useNavigation<{ readonly replace: (name: string, params?: RouteParams) => void }>();
  // The first cid is kept in state and compared with the current one. Opened with 'a' and then
  // given 'b', isOther becomes true; the replacing instance starts with 'b' as its openedCid, and
  // the two are equal again.
  const tipsCid = params?.tipsCid;
  const [openedCid] = useState(tipsCid);
  const isOther = tipsCid !== openedCid;
  // A link leads to another tip while this one is edited: nothing of its steps may stay.
  const startAnew = useEffectEvent(() => navigation.replace(name, params));
  // Navigating is a side effect and has to wait until the render is done. The effect event reads
  // the newest name and params without making them dependencies.
  useEffect(() => {
    if (isOther) startAnew();
  }, [isOther]);
  // Unmounts the old tip's screens before the context could hand them the new params, so their
  // cleanup still runs with the old cid.
  if (isOther) return null;
  return (
    <TipsEditionRouteContext value={getUsableParams(params)}>
      <TipsEditionStackWrapper>
        <EditionStack />
      </TipsEditionStackWrapper>
    </TipsEditionRouteContext>
  );
}
