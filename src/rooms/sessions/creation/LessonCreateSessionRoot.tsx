/*
 * Leads through the creation of a session for the lesson named in the route. The lesson is read
 * from the store and fetched if it isn't there, with a loader shown meanwhile. The type then
 * decides which form is seen: none yet shows the choice, and a known one shows the details. The
 * details form hands its finished request to create, and the id that comes back opens the new
 * session.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { goToLessonSession } from '@/common/navigation/lesson/routeActions';
import { goBack } from '@/common/navigation/navigationService';
import type { ScreenProps } from '@/common/navigation/screenParams';
import { PageHeader } from '@/common/page/PageHeader';
import { getMainColor } from '@/core/context/design/designSelectors';
import { getLessonOrFetch } from '@/core/learner-api/lessons/access';
import { getLessonFromId } from '@/core/model/lesson/sources';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { retryLost } from '@/core/store/request/retryLost';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { useNewStep } from '@/design-system/hooks/useNewStep';
import { defaultErrorToast } from '@/design-system/toasts/toasts';
import { Look } from '@/design-system/tokens/look';
import { translate } from '@/i18n/translator';
import { useTranslate } from '@/i18n/useTranslate';
import { LessonSessionChooseTypeForm } from './LessonSessionChooseTypeForm';
import { LessonSessionCreationForm } from './LessonSessionCreationForm';
import type { SessionType } from './sessionRequest';
import { useSessionCreation } from './useSessionCreation';

/** A new session of a lesson, in two steps: its type, then what it is called and how it goes. */
export default function LessonCreateSessionRoot({ route: { params } }: ScreenProps<'LessonSessionCreation'>) {
  const lessonId = params?.lessonId;
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const mainColor = useAppSelector(getMainColor);
  const lesson = useAppSelector((state) => getLessonFromId(state, lessonId));
  const [chosenType, setChosenType] = useState<SessionType>();

  // A live session needs a lesson that allows it here and has at least one notion; a missing count
  // is taken as 0.
  const canBeLive = Boolean(lesson && !lesson.disableLiveCreationInApp && (lesson.nbNotions ?? 0) > 0);
  // Where live is impossible the type is basic from the start, so the choice is skipped and no way
  // back is offered. Otherwise it stays undefined until one is chosen.
  const type = canBeLive ? chosenType : 'basic';
  useNewStep(type);
  const { isCreating, create } = useSessionCreation((sessionId) => {
    // Whoever has left this screen meanwhile comes back to where they were.
    const replaceNavigation = navigation.isFocused();
    if (lessonId) dispatch(goToLessonSession({ lessonId, sessionId, replaceNavigation }));
  });

  // The effect depends on this boolean instead of the lesson, so a later change to the stored
  // lesson doesn't start it again. When the lesson arrives, it turns false and the cleanup drops
  // the request.
  const isMissing = !lesson;
  useEffect(() => {
    if (!isMissing || !lessonId) return undefined;
    const request = dispatch(getLessonOrFetch(lessonId))
      .pipe(retryLost())
      .subscribe({
        // Reached once retryLost passes the error on: without a lesson there is nothing to show,
        // so the user is told and taken back.
        error: () => {
          defaultErrorToast({ text: translate('global-user:live.userHasNoAccess') });
          goBack();
        },
      });
    return () => request.unsubscribe();
  }, [isMissing, lessonId, dispatch]);

  if (!lesson)
    return (
      <View style={styles.page}>
        <PageHeader title={t('global-user:session.creation.header.title')} />
        <ActivityIndicator size="large" color={mainColor} style={styles.loader} />
      </View>
    );

  // Going back clears the chosen type, which unmounts the details form: what was typed there is
  // lost.
  return (
    <View style={styles.page}>
      <PageHeader title={t('global-user:session.creation.header.title')} />
      {type ? (
        <LessonSessionCreationForm
          lesson={lesson}
          sessionType={type}
          isLoading={isCreating}
          onSubmit={create}
          onBack={canBeLive ? () => setChosenType(undefined) : undefined}
        />
      ) : (
        <LessonSessionChooseTypeForm onSubmit={setChosenType} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Look.color.page },
  loader: { flex: 1 },
});
