import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { startTeachingActivity } from '@/core/activity/activityActions';
import { useScreenActivity } from '@/core/activity/useActivity';
import { isDesktop } from '@/core/context/appContextSelectors';
import { coachingEnabled } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { CoachingPage } from './CoachingPage';
import { type CoachingParams, toPair } from './coachingSelectors';

interface CoachingContentPageProps {
  readonly route: { readonly params?: CoachingParams };
}

const NO_PARAMS: CoachingParams = {};

/** One person's page, from the list of a small window or from a notification. */
export default function CoachingContentPage({ route: { params = NO_PARAMS } }: CoachingContentPageProps) {
  const navigation = useNavigation();
  const isWide = useAppSelector(isDesktop);
  const isEnabled = useAppSelector(coachingEnabled);
  // A large window has a screen for everybody. Whoever is here when it grows stays, with what they were doing.
  const [cameToLargeWindow] = useState(isWide);
  const belongsToList = isEnabled && (cameToLargeWindow || !toPair(params));

  useScreenActivity(startTeachingActivity, !isEnabled);
  useEffect(() => {
    if (!belongsToList) return;
    const { routes, index } = navigation.getState() ?? { routes: [], index: 0 };
    // Whoever came from the list finds it where it was, and not a second time above itself.
    const move = routes[index - 1]?.name === 'Coaching' ? StackActions.popTo : StackActions.replace;
    navigation.dispatch(move('Coaching', params));
  }, [belongsToList, navigation, params]);
  return belongsToList ? null : <CoachingPage params={params} isOfPerson />;
}
