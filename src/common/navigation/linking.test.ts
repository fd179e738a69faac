/*
 * Checks how addresses of the app become navigation state and how state becomes an address again.
 * The paths go through getStateOfPath with the app's own screenConfig, and describeState reduces
 * the nested result to a line of names that can be compared. Link prefixes and the name of the
 * focused screen are covered too.
 */
import { getPathFromState } from '@react-navigation/native';
import { getAddressParams } from '@/common/navigation/lesson/lessonParams';
import { getNavigationLinkingConfig, getStateOfPath } from './linking';
import { getCurrentRouteNameInner, getLastStateRoute, type NavigationStateLike } from './navigationState';
import { screenConfig } from './screenConfig';

const open = (path: string) => getStateOfPath(path, screenConfig) as NavigationStateLike | undefined;

/** Names along the focused routes, with each stack's entries joined. */
const describeState = (state: NavigationStateLike | undefined): string => {
  // The last route counts as the focused one, whatever the index says. Home and Lesson in one
  // stack, with a session screen inside the lesson, give 'Home+Lesson > LessonSession'.
  const routes = state?.routes ?? [];
  const inner = routes.at(-1)?.state;
  return routes.map(({ name }) => name).join('+') + (inner ? ` > ${describeState(inner)}` : '');
};

it.each([
  ['login', 'Login', {}],
  ['logged/settings', 'DrawerSettings > Settings', {}],
  ['logged/home/start?lessonId=X', 'DrawerHome > Home+LessonStart', { lessonId: 'X' }],
  ['logged/home/flux', 'DrawerHome > Home > Flux', {}],
  [
    'logged/home/capsule/L1/session/S1?forceRegister=true',
    'DrawerHome > Home+Lesson > LessonSession',
    { sessionId: 'S1', forceRegister: true },
  ],
  [
    'logged/home/capsule/L1/chapters/2/end-quizz/questions/3',
    'DrawerHome > Home+Lesson > LessonChapter > LessonEndQuizz',
    { questionIndex: 3 },
  ],
])('opens %s as %s, and finds its way back', (path, screens, params) => {
  const state = open(path);
  expect(describeState(state)).toBe(screens);
  expect(getLastStateRoute(state)?.params ?? {}).toMatchObject(params);

  const address = getPathFromState(state as Parameters<typeof getPathFromState>[0], screenConfig);
  // The address may be spelled otherwise than the path it came from, so the screens are compared
  // after opening it once more.
  expect(describeState(open(address))).toBe(screens);
});

it('hands what concerns the whole lesson to the lesson itself', () => {
  const state = open('logged/home/capsule/L1/chapters/0/start?soloMode=true');
  const lesson = state?.routes?.at(-1)?.state?.routes?.at(-1);
  expect(lesson?.params).toMatchObject({ lessonId: 'L1', soloMode: 'true' });
  // Every shared param is copied, also one that the address does not have, so sessionId exists
  // with the value undefined.
  expect(lesson?.params).toHaveProperty('sessionId', undefined);
});

it('goes on with a sprint and a battle where an address was opened again', () => {
  const played = {
    lessonId: 'L1',
    soloMode: false,
    selectedBattleId: 'B1',
    challenge: { start: 5, duration: 300_000 },
  };
  const query = new URLSearchParams(getAddressParams(played));
  const state = open(`logged/home/capsule/L1/chapters/0/start?${query}`);
  const lesson = state?.routes?.at(-1)?.state?.routes?.at(-1);
  // The challenge comes back as an object with numbers, because readChallenge reads it from the
  // query's text.
  expect(lesson?.params).toMatchObject({ selectedBattleId: 'B1', challenge: played.challenge });
});

// A domain without a scheme gets https, one with http keeps it, and the production address follows
// either. Without a domain the flavour alone decides.
it.each([
  [
    { domainUrl: 'learn.example.com' },
    ['vivezadovo://', 'https://learn.example.com', 'https://app.example.org'],
  ],
  [{ domainUrl: 'http://learn.local' }, ['vivezadovo://', 'http://learn.local', 'https://app.example.org']],
  [{}, ['vivezadovo://', 'https://app.example.org']],
])('answers links of %j', (settings, prefixes) => {
  expect(getNavigationLinkingConfig({ enabled: true, ...settings }).prefixes).toEqual(prefixes);
});

// A route without a state of its own is followed through its params: Home, then Flux, then Deep. A
// state without an index names no screen.
it.each([
  [undefined, ''],
  [{ index: 0, routes: [{ name: 'Home' }] }, 'Home'],
  [{ index: 0, routes: [{ name: 'Home', params: { screen: 'Flux', params: { screen: 'Deep' } } }] }, 'Deep'],
  [{ routes: [{ name: 'Home' }] }, ''],
])('names the focused screen of %j', (state, name) => {
  expect(getCurrentRouteNameInner(state)).toBe(name);
});
