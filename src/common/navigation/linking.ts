import type { getStateFromPath, LinkingOptions } from '@react-navigation/native';
import { readChallenge } from '@/common/navigation/lesson/lessonParams';
import { getWebAppUrlOfFlavour, PRODUCTION_WEB_APP_URL, withScheme } from '@/core/context/appParamsSelectors';
import { LAUNCH_PARAMS } from './addressInStep';
import { type LaunchHome, standOnLaunchHome } from './launchHome';
import {
  getLastStateRoute,
  getStateUntilRoute,
  type NavigationRouteLike,
  type NavigationStateLike,
} from './navigationState';
import { readAddress } from './readAddress';
import { screenConfig } from './screenConfig';

const CUSTOM_SCHEME = 'vivezadovo://';

/** Params of a lesson's address that concern every screen of the lesson. */
const LESSON_PARAMS = [
  'selectedBattleId',
  'soloMode',
  'sessionId',
  'challenge',
  'reviewedUserId',
  'reviewedLessonActiveId',
] as const;

const withLessonParams = (route: NavigationRouteLike): NavigationRouteLike => {
  const leaf = route.state && getLastStateRoute(route.state);
  if (route.name !== 'Lesson' || !leaf?.params) return route;
  const shared = Object.fromEntries(LESSON_PARAMS.map((name) => [name, leaf.params?.[name]]));
  return { ...route, params: { ...route.params, ...shared, challenge: readChallenge(shared.challenge) } };
};

const copyLessonParams = (state: NavigationStateLike): NavigationStateLike => ({
  ...state,
  routes: state.routes?.map((route) => {
    const copied = withLessonParams(route);
    return copied.state ? { ...copied, state: copyLessonParams(copied.state) } : copied;
  }),
});

/** Parts of an address that say how the app was started. No screen is to take them for its own params. */
const withoutLaunchParams = (path: string): string => {
  const [route = '', query = ''] = path.split('?');
  const params = query
    .split('&')
    .filter((param) => !LAUNCH_PARAMS.some((name) => param.startsWith(`${name}=`)));
  return params.some(Boolean) ? `${route}?${params.join('&')}` : route;
};

/** The screens that an address of the app stands for; nothing for an address without any. */
export const getStateOfPath: typeof getStateFromPath = (path, options) => {
  const state = readAddress(withoutLaunchParams(path), options);
  if (!state || !getStateUntilRoute(state as NavigationStateLike, 'Lesson')) return state;
  return copyLessonParams(state as NavigationStateLike) as typeof state;
};

interface LinkingSettings {
  /** Where a locked start is at home. */
  readonly home?: LaunchHome;
  readonly enabled: boolean;
  readonly appFlavour?: string;
  readonly domainUrl?: string;
}

export const getNavigationLinkingConfig = ({
  home,
  enabled,
  appFlavour,
  domainUrl,
}: LinkingSettings): LinkingOptions<Record<string, object | undefined>> => ({
  enabled,
  prefixes: [
    CUSTOM_SCHEME,
    ...(domainUrl ? [withScheme(domainUrl), PRODUCTION_WEB_APP_URL] : [getWebAppUrlOfFlavour(appFlavour)]),
  ],
  getStateFromPath: (path, options) => standOnLaunchHome(getStateOfPath(path, options), home),
  config: screenConfig,
});
