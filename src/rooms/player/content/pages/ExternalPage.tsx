/*
 * Asks the service for the address of a partner's course, hands it to OpenOutside, and polls the
 * learner's progress until the course is achieved. The launch state leads the page: undefined
 * means asking, 'failed' shows a message with a button, an object holds the address. Setting it
 * back to undefined is all the button does, since the first effect then asks again. The resource
 * id in the answer starts the second effect, which calls onNext once this attempt stands at 100.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { type ExternalContentLaunch, fetchExternalContent } from '@/core/learner-api/lessons/requests';
import { pollOnExternalTrackingUpdateForOneContent } from '@/core/learner-api/progress/requests';
import { getContentPageContent } from '@/core/model/chapter/contentPages';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { retryLost } from '@/core/store/request/retryLost';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import type { ContentPageProps } from '../contentPageProps';
import { OpenOutside } from './OpenOutside';

type Launch = ExternalContentLaunch | 'failed' | undefined;

/** A partner's course runs in a window of its own. The service hears how it goes, and we ask the service. */
export const ExternalPage = ({ contentPage, lessonActive, onNext }: ContentPageProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const [launch, setLaunch] = useState<Launch>();
  const lessonId = lessonActive?._lessonId;
  const clientId = lessonActive?.clientId;
  const isAsked = launch === undefined;

  // Until both ids are there nothing is asked and the spinner stays; the effect runs again when
  // they arrive.
  useEffect(() => {
    if (!lessonId || !clientId || !isAsked) return undefined;
    const asking = dispatch(fetchExternalContent({ lessonId, lessonActiveCid: clientId })).subscribe({
      // An answer without an address counts as a failure, so a stored object has one.
      next: ({ body }) => setLaunch(body.url ? body : 'failed'),
      error: () => setLaunch('failed'),
    });
    return () => asking.unsubscribe();
  }, [dispatch, lessonId, clientId, isAsked]);

  // Undefined while asking and after a failure, which keeps the polling from starting before the
  // course can be opened.
  const resourceId = typeof launch === 'object' ? launch.resourceId : undefined;
  // A course that was achieved before is not polled, so opening it again doesn't push the learner
  // on to the next page.
  const isDone = lessonActive?.achieved === 100;
  // An effect event calls the latest onNext without being a dependency: a new callback from the
  // parent doesn't restart the polling.
  const goOn = useEffectEvent(() => onNext());
  useEffect(() => {
    if (!lessonId || !clientId || !resourceId || isDone) return undefined;
    const polling = dispatch(pollOnExternalTrackingUpdateForOneContent(lessonId, resourceId, clientId))
      .pipe(retryLost())
      .subscribe({
        next: ({ body }) => {
          // The results may hold records of other attempts. Only the one with this clientId
          // counts: another attempt at 100 leaves the learner here.
          const isFinished = body.results?.some(
            (record) => record.clientId === clientId && record.achieved === 100,
          );
          if (isFinished) goOn();
        },
        // An error that gets past retryLost ends the polling and leaves the page as it is. Without
        // a handler RxJS would throw it as an uncaught error.
        error: () => {},
      });
    return () => polling.unsubscribe();
  }, [dispatch, lessonId, clientId, resourceId, isDone]);

  if (typeof launch === 'object' && launch.url) {
    return <OpenOutside url={launch.url} text={getContentPageContent(contentPage)} />;
  }
  return (
    <View style={styles.page}>
      {isAsked ? (
        <>
          <ActivityIndicator size="large" color={mainColor} />
          <Text role="status" style={styles.text}>
            {t('global-user:lesson.externalContent.loading')}
          </Text>
        </>
      ) : (
        <>
          <Text role="alert" style={styles.text}>
            {t('global-user:lesson.externalContent.fallbackButtonMessage')}
          </Text>
          <APPLabelButtonDWQ
            size="large"
            variant="primary-default"
            color={mainColor}
            label={t('global-user:lesson.externalContent.fallbackButtonText')}
            onPress={() => setLaunch(undefined)}
          />
        </>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  text: { maxWidth: 420, ...Look.type.text, textAlign: 'center', color: Look.color.hint },
});
