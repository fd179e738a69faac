/*
 * Shows a moving bar at the top edge, steered by two separate questions to the store: whether this
 * user and launch get a bar at all, and whether something is loading now. The first decides if
 * anything is rendered, the second only drives the slide in and the fade out.
 */
import { StyleSheet } from 'react-native';
import { getIntegrationType, isPreviewEnvironment } from '@/core/context/appParamsSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import { fallbackDesign } from '@/core/context/design/fallbackDesign';
import { isLoadingCategories } from '@/core/model/category/categories';
import { LESSON_LOCKED_INTEGRATION_TYPE } from '@/core/model/integrationTypes';
import { isLoadingAnyLessons } from '@/core/model/learner/loading';
import { isLoadingTracks } from '@/core/model/track/learnerTracks';
import { isUserLogged } from '@/core/model/user/users';
import { useAppSelector } from '@/core/store/hooks';
import type { AppState } from '@/core/store/state/AppState';
import * as Animatable from './animatable';
import { IndeterminateProgressBar } from './IndeterminateProgressBar';

/** A launch that shows one track alone never fetches categories: waiting for them would have no end. */
const WITHOUT_CATEGORIES: ReadonlySet<string | undefined> = new Set(['sco-track', 'sco-track-standalone']);

const LOCKED_LAUNCHES: ReadonlySet<string | undefined> = new Set(LESSON_LOCKED_INTEGRATION_TYPE);

/**
 * For a launch of type 'sco-track' a loading flag on categories is left out of account, while
 * lessons, tips and tracks still count.
 */
const isAnythingLoading = (state: AppState): boolean =>
  isLoadingAnyLessons(state) ||
  state.tips.tipsLoading ||
  isLoadingTracks(state) ||
  (!WITHOUT_CATEGORIES.has(getIntegrationType(state)) && isLoadingCategories(state));

/**
 * All three must hold: someone is signed in, it is no preview, and the launch is not one of the
 * locked types.
 */
const isBarWanted = (state: AppState): boolean =>
  isUserLogged(state) && !isPreviewEnvironment(state) && !LOCKED_LAUNCHES.has(getIntegrationType(state));

/** Lies over every screen while the learner's data is being fetched. */
export const GlobalLoadingBar = () => {
  const isWanted = useAppSelector(isBarWanted);
  const isLoading = useAppSelector(isAnythingLoading);
  const mainColor = useAppSelector(getMainColor);
  // Here the bar vanishes without an animation. The end of loading must go through `mounted`
  // instead, as the fade out needs the view to be still there.
  if (!isWanted) return null;
  return (
    <Animatable.View
      mounted={isLoading}
      animation="slideInDown"
      duration={375}
      unmountAnimation="fadeOut"
      unmountDuration={375}
      style={styles.bar}
    >
      <IndeterminateProgressBar color={mainColor ?? fallbackDesign.mainColor} />
    </Animatable.View>
  );
};

/**
 * The bar lies over the page, so it lets touches through to what is under it.
 */
const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
});
