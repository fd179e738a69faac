/*
 * The top of a revision session: a close button, the titles of the lesson and chapter that the
 * question comes from, and the time left. Closing does not leave at once but opens the quit
 * dialog, which does the leaving.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { CloseButton } from '@/common/page/CloseButton';
import { HeaderBar } from '@/common/page/HeaderBar';
import { getDesign } from '@/core/context/design/designSelectors';
import { getLessonFromId } from '@/core/model/lesson/sources';
import type { RevisionQuestion } from '@/core/model/records/questions';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { MemorizeTimer } from './MemorizeTimer';
import { QuitMemoModal } from './QuitMemoModal';

/**
 * Without a question both titles are left out, while the close button and the timer remain, so the
 * learner can still get out.
 */
export const HeaderMemorisationFollow = ({ question }: { readonly question?: RevisionQuestion }) => {
  const t = useTranslate();
  const design = useAppSelector(getDesign);
  const lesson = useAppSelector((state) => getLessonFromId(state, question?._lessonId));
  // Opening the dialog doesn't unmount the timer below, so the session's time runs on while the
  // learner decides.
  const [isQuitting, setIsQuitting] = useState(false);
  return (
    <View style={styles.header}>
      <HeaderBar noElevation>
        <CloseButton
          design={design}
          accessibilityLabel={t('global-user:lesson.close.title')}
          onPress={() => setIsQuitting(true)}
          style={styles.side}
        />
        <View style={styles.texts}>
          {lesson && (
            <Text role="heading" numberOfLines={1} style={styles.title}>
              {lesson.title}
            </Text>
          )}
          {question?.chapter?.name && (
            <Text numberOfLines={1} style={styles.chapter}>
              {question.chapter.name}
            </Text>
          )}
        </View>
        <View style={styles.side} />
      </HeaderBar>
      <MemorizeTimer />
      <QuitMemoModal isVisible={isQuitting} closeModal={() => setIsQuitting(false)} />
    </View>
  );
};

/**
 * `side` is used twice, for the close button and for an empty view opposite it; equal widths keep
 * the titles in the middle. `zIndex` draws the header above the question that follows it on the
 * screen.
 */
const styles = StyleSheet.create({
  header: { zIndex: 1 },
  side: { width: 50, alignSelf: 'stretch' },
  texts: { flex: 1, alignItems: 'center' },
  title: { ...Look.type.text, fontWeight: 'bold', color: Look.color.text },
  chapter: { ...Look.type.fact, color: Look.color.hint },
});
