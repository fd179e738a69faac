/*
 * Sets up the outer stack of an open lesson: its chapters, its finish screen, and the battle,
 * diagnostic and session screens. The usable route params go into a context, from which the
 * wrapper and the chapter stack read them instead of from their own routes. The stack opens on the
 * chapter route, and `LessonStackWrapper` lies around its screens.
 */
import { lazyScreen } from '@/common/navigation/lazyScreen';
import { getAddressParams } from '@/common/navigation/lesson/lessonParams';
import { getUsableParams, type RouteParams } from '@/common/navigation/navigationService';
import { createCustomStackNavigator } from '@/common/navigation/navigators/createCustomStackNavigator';
import { restBeneath } from '@/common/navigation/navigators/RestingBeneath';
import { LESSON_STACK_ROUTES, ROUTER_ID } from '@/common/navigation/routes';
import { LessonChapterStackNavigator } from './LessonChapterStackNavigator';
import { LessonStackWrapper } from './LessonStackWrapper';
import { LessonRoutesContext } from './lessonContext';
import { LessonFinishWrapper } from './lessonScreens';

const Stack = createCustomStackNavigator();

/**
 * These three come in by dynamic import, so their code isn't loaded together with this navigator.
 */
const LessonDiagnosticSummary = lazyScreen(
  () => import('@/rooms/player/quiz/diagnostic/LessonDiagnosticSummary'),
);
const LessonSessionRoot = lazyScreen(() => import('@/rooms/sessions/screen/LessonSessionRoot'));
const BattleStartRoot = lazyScreen(() => import('@/rooms/practice/battle/start/BattleStartRoot'));

/** The screens of one open lesson. All of them know its params. */
export default function LessonStackNavigator({
  route,
}: {
  readonly route: { readonly params?: RouteParams };
}) {
  // One value feeds both the context and the finish screen's initial params, so the two agree on
  // which lesson is open.
  const params = getUsableParams(route.params);
  // The provider has to enclose the navigator, because the wrapper reads the context too. A
  // chapter route without params gets the id '0', the same as one with `chapterIndex` 0, which
  // matches the default in `LessonChapterStackNavigator`; index 1 gets '1' and thus a screen of
  // its own.
  return (
    <LessonRoutesContext value={params}>
      <Stack.Navigator
        id={ROUTER_ID.LESSON_STACK}
        initialRouteName={LESSON_STACK_ROUTES.Chapter}
        WrapperComponent={LessonStackWrapper}
        screenOptions={{ animation: 'none' }}
      >
        <Stack.Screen
          name={LESSON_STACK_ROUTES.Chapter}
          component={LessonChapterStackNavigator}
          // Each chapter keeps its steps to itself: the way back from the second one leads to the end of the first.
          getId={({ params }) => String(params?.chapterIndex ?? 0)}
          layout={restBeneath}
        />
        <Stack.Screen
          name={LESSON_STACK_ROUTES.Finish}
          component={LessonFinishWrapper}
          initialParams={getAddressParams(params)}
        />
        <Stack.Screen name={LESSON_STACK_ROUTES.BattleStart} component={BattleStartRoot} />
        <Stack.Screen name={LESSON_STACK_ROUTES.DiagnosticSummary} component={LessonDiagnosticSummary} />
        <Stack.Screen name={LESSON_STACK_ROUTES.Session} component={LessonSessionRoot} />
      </Stack.Navigator>
    </LessonRoutesContext>
  );
}
