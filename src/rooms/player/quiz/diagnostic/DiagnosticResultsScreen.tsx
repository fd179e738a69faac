/*
 * Shows the learner's attempts at a diagnostic as graphs or as analysis, with a footer button that
 * leads from the first view to the second and then out. The attempts are read from the store, and
 * a request made on opening brings in the history. The tab and the chosen theme are kept here: the
 * tab decides what the slides show and what the button does, and a theme opens the modal until its
 * overlay is pressed. Button and keyboard share one handler, so both take the same path.
 */
import { useEffect, useState } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CAPSULE_BOTTOM_BAR_HEIGHT, CAPSULE_CONTENT_WIDTH } from '@/common/page/capsuleLayout';
import { PillTabs } from '@/common/page/tabs/PillTabs';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { fetchLessonsActiveHistory } from '@/core/learner-api/lessons/requests';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { getLessonsActiveHistory } from '@/core/model/progress/recordSelectors';
import type { Design } from '@/core/model/records/organisation';
import type { Quizz } from '@/core/model/records/questions';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { AppButton } from '@/design-system/earlier/buttons';
import { AppHeading3, AppHeading4, Body2 } from '@/design-system/earlier/typography';
import { ACTION_KEYS, KEY_PRESSED_DELAY, useKeyPress } from '@/design-system/hooks/useKeyPress';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { restPresses } from '@/platform/userInput/pressRest';
import { useLessonScreenProps } from '@/rooms/player/stack/lessonContext';
import { DiagnosticGraphFeedback } from './DiagnosticGraphFeedback';
import { DiagnosticThemeModal } from './DiagnosticThemeModal';
import type { Theme } from './diagnosticFigures';

interface DiagnosticResultsScreenProps {
  readonly lesson: DecoratedLesson;
  /** One quiz, or all of the lesson in one graph. */
  readonly quizz: Quizz | readonly Quizz[];
  readonly design: Design;
  /**
   * Called from the analysis tab; from the graph, the button opens the analysis first.
   */
  readonly onPress: () => void;
  /**
   * Replaces the default label, which speaks of quitting; a step within a chapter passes its own.
   */
  readonly btnLabel?: string;
  /**
   * Goes to the scrolling part, not to the screen around it, so the footer is left as it is.
   */
  readonly style?: StyleProp<ViewStyle>;
}

/**
 * The limit given to the selector for the history, which also bounds the number of slides and
 * dots.
 */
const SHOWN_ATTEMPTS = 6;

/** What a self-evaluation says about the learner, beside the last times. */
export const DiagnosticResultsScreen = ({
  lesson,
  quizz,
  design,
  onPress,
  btnLabel,
  style,
}: DiagnosticResultsScreenProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const isLarge = useAppSelector(isLargeScreen);
  const { userId: ownUserId, reviewedUserId } = useLessonScreenProps();
  // When somebody's work is being reviewed, the history is that person's and not the reader's own.
  // Both the selector and the request use this id, so they ask about the same user.
  const userId = reviewedUserId ?? ownUserId;
  const lessonId = lesson._id;
  const attempts = useAppSelector((state) =>
    getLessonsActiveHistory(state, lessonId, SHOWN_ATTEMPTS, userId),
  );
  const [tab, setTab] = useState('graph');
  // Undefined means that no modal is open.
  const [theme, setTheme] = useState<Theme>();

  useEffect(() => {
    // Without a user there is no history to ask for. The subscription has no handler for values,
    // because the attempts reach the screen through the selector above.
    if (!userId) return undefined;
    // Without a line the screen shows what the device knows.
    const request = dispatch(fetchLessonsActiveHistory(lessonId, userId)).subscribe({ error: () => {} });
    // Drops the request when the screen closes or when the lesson or user changes, so an old one
    // doesn't run on beside the new.
    return () => request.unsubscribe();
  }, [lessonId, userId, dispatch]);

  const isAnalysis = tab === 'analysis';
  // The button keeps its place while its meaning changes, as the next press calls onPress.
  // restPresses is called in the same step as the change of tab.
  const showAnalysis = (): void => {
    setTab('analysis');
    restPresses();
  };
  // Depends on the tab in view, not on how it was reached. Who opened the analysis by its tab
  // leaves with the first press; who went back to the graph is led to the analysis again.
  const goOn = isAnalysis ? onPress : showAnalysis;
  // Turned off while a theme is open, or the key would change the tab or leave the screen behind
  // the modal.
  useKeyPress(ACTION_KEYS.NEXT, goOn, { isEnabled: !theme, delay: KEY_PRESSED_DELAY });

  const Title = isLarge ? AppHeading3 : AppHeading4;
  // The footer stands outside the scroll view and so stays in sight however long the analysis is.
  // The modal comes between the two and needs a theme to be drawn.
  return (
    <View style={styles.screen}>
      <ScrollView style={[styles.page, style]} contentContainerStyle={styles.content}>
        <Title style={styles.text}>{t('global-user:lesson.chapter.quizz.diagnostic.diagnosticEnd')}</Title>
        <View style={styles.tabs}>
          <PillTabs
            tabs={[
              { key: 'graph', title: t('global-user:lesson.chapter.quizz.diagnostic.results') },
              { key: 'analysis', title: t('global-user:lesson.chapter.quizz.diagnostic.analysis') },
            ]}
            activeKey={tab}
            onChange={setTab}
          />
        </View>
        <Body2 style={styles.text}>
          {t('global-user:lesson.chapter.quizz.diagnostic.diagnosticEndDetails')}
        </Body2>
        <DiagnosticGraphFeedback
          quizz={quizz}
          lessonsActive={attempts}
          design={design}
          showAnalysisScreen={isAnalysis}
          onTooltipPress={setTheme}
        />
      </ScrollView>
      {theme && (
        <DiagnosticThemeModal theme={theme} design={design} onOverlayPress={() => setTheme(undefined)} />
      )}
      <View style={styles.footer}>
        <View style={[styles.footerColumn, isLarge && styles.atEnd]}>
          <AppButton
            size="medium"
            color={design.mainColor}
            onPress={goOn}
            containerStyle={isLarge ? styles.largeButton : styles.button}
          >
            {btnLabel ?? t('global-user:lesson.chapter.button.quit')}
          </AppButton>
        </View>
      </View>
    </View>
  );
};

/**
 * The page takes the height that the footer leaves, and its content stops growing at 1000. On a
 * large screen the button is 255 wide at the end of the footer column; elsewhere it fills the
 * column. The bar height is a minimum, so a taller button can still stretch the footer.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { flex: 1, backgroundColor: Look.color.page },
  content: { width: '100%', maxWidth: 1000, alignSelf: 'center', paddingVertical: 20, gap: 14 },
  text: { textAlign: 'center', paddingHorizontal: 16 },
  tabs: { width: '100%', maxWidth: 392, alignSelf: 'center', paddingHorizontal: 16 },
  footer: {
    minHeight: CAPSULE_BOTTOM_BAR_HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderTopColor: Look.color.line,
    backgroundColor: 'white',
  },
  footerColumn: { width: '100%', maxWidth: CAPSULE_CONTENT_WIDTH, alignSelf: 'center' },
  atEnd: { alignItems: 'flex-end' },
  button: { width: '100%' },
  largeButton: { width: 255 },
});
