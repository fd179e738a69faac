/*
 * Introduces a chapter before its first step, with picture, title, figures and description, and a
 * button that leads into it. A route guard first decides whether the page may stand at all: it
 * closes the lesson when there is nothing to show, and passes over the page for lessons that hide
 * their notions. The button and the Next key share one way on. The chapter itself is found by its
 * index in the lesson, and the learner's record decides what the button says.
 */
import { useRef } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { MDRenderNative } from '@/common/content/rich-text/MDRenderNative';
import { closeLesson } from '@/common/navigation/lesson/closeLesson';
import {
  goToFirstAvailableLessonContent,
  goToNextContent,
} from '@/common/navigation/lesson/lessonNavigation';
import {
  CAPSULE_BOTTOM_BAR_HEIGHT,
  CAPSULE_CONTENT_WIDTH,
  CAPSULE_MEDIUM_QUESTION_WIDTH,
} from '@/common/page/capsuleLayout';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { isPreviewEnvironment } from '@/core/context/appParamsSelectors';
import { getDesign } from '@/core/context/design/designSelectors';
import { shouldHideNotions } from '@/core/learner-api/display/activityLists';
import { getContentPageImage } from '@/core/model/chapter/contentPages';
import {
  getPoints,
  isChapterCompleted,
  isChapterStarted,
  isCurrentChapterToValidate,
} from '@/core/model/chapter/progress';
import { getReadableChapterDuration } from '@/core/model/chapter/readableDuration';
import { getChapterDescription, getNotionMainImage } from '@/core/model/chapter/rules';
import { getAllChapterContentsAndQuestions } from '@/core/model/lesson/progression';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { TagItem } from '@/design-system/controls/TagItem';
import { alpha } from '@/design-system/design/colorRules';
import { ACTION_KEYS, KEY_PRESSED_DELAY, useKeyPress } from '@/design-system/hooks/useKeyPress';
import { CardsIcon } from '@/design-system/icons/general/CardsIcon';
import { ImageBackgroundWrapper } from '@/design-system/media/ImageBackgroundWrapper';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { Heading } from '@/design-system/typography/Heading';
import { useLanguage } from '@/i18n/useLanguage';
import { useTranslate } from '@/i18n/useTranslate';
import { useRouteGuard } from '@/rooms/player/guards/useRouteGuard';
import { useLessonChapterScreenProps, useLessonScreenProps } from '@/rooms/player/stack/lessonContext';
import { ChapterStartMetrics } from './ChapterStartMetrics';

/** Wide windows are low for so large a picture: they open further down, where the words are. */
const LARGE_OFFSET = 230;

/** What a chapter is about, before its first step. */
export const LessonChapterStartPage = () => {
  const t = useTranslate();
  const language = useLanguage();
  const dispatch = useAppDispatch();
  const {
    lesson,
    lessonId,
    lessonActive,
    challenge,
    selectedBattleId,
    sessionId,
    reviewedUserId,
    reviewedLessonActiveId,
  } = useLessonScreenProps();
  // Counts from 0; the fallback title below adds 1 for the reader.
  const { chapterIndex } = useLessonChapterScreenProps();
  const { mainColor } = useAppSelector(getDesign);
  const isLarge = useAppSelector(isLargeScreen);
  const isPreview = useAppSelector(isPreviewEnvironment);
  // Undefined when the lesson is absent or the index lies beyond its chapters. Both the guard and
  // the early return below rest on this.
  const chapter = lesson?.chapters?.[chapterIndex];
  const scrollView = useRef<ScrollViewInstance>(null);
  // A ref and not a state: noting the scroll must not cause another render.
  const hasScrolled = useRef(false);

  useRouteGuard(() => {
    // Tested first, so that the redirect below has a lesson id and a chapter to work with.
    if (!lessonId || !chapter) return closeLesson();
    // In a preview the page stays even where notions are hidden. Undefined means that the guard
    // has nowhere to send the learner.
    return shouldHideNotions(lesson) && !isPreview
      ? goToFirstAvailableLessonContent({ lessonId, challenge, selectedBattleId, sessionId })
      : undefined;
  });

  // Shared by the button and the key, so both leave the page in the same way.
  const start = (): void => {
    // Session and battle are taken from the record here, while the guard uses those of the screen;
    // without a record both are undefined. The skip flag is needed because this page is itself a
    // chapter's start page: the way on must not end here again.
    dispatch(
      goToNextContent({
        lessonId,
        sessionId: lessonActive?._lessonSessionId,
        selectedBattleId: lessonActive?.battleId,
        chapterIndex,
        skipChapterStartPage: true,
        reviewedUserId,
        reviewedLessonActiveId,
      }),
    );
  };
  // Stands before the early return because React needs the same hooks in the same order at every
  // render, with or without a chapter.
  useKeyPress(ACTION_KEYS.NEXT, start, { delay: KEY_PRESSED_DELAY });
  // Nothing is drawn for a missing chapter; closing the lesson is left to the guard. Below this
  // line the chapter is certain.
  if (!chapter) return null;

  // Runs whenever the size of the content changes, since there is nothing to scroll before the
  // content has been laid out. Later changes, such as a description that grows, must not pull the
  // reader back, so the first call is the one that counts.
  const showWords = (): void => {
    if (isLarge && !hasScrolled.current) scrollView.current?.scrollTo({ y: LARGE_OFFSET, animated: false });
    // Set on small screens too: a window that is widened later does not jump.
    hasScrolled.current = true;
  };
  // Used in the title when the chapter has no name of its own.
  const notion = t('global-user:lesson.chapter.coverPage.notion').toUpperCase();
  // Empty names are skipped as well as missing ones. The chapter at index 0 without a name is
  // called by the translated word in capitals and "1".
  const title = chapter.mainTitle || chapter.name || `${notion} ${chapterIndex + 1}`;
  // The second source is asked when the first gives null or undefined. If neither has a picture, a
  // tinted area with an icon keeps the same place and proportions.
  const picture = getNotionMainImage(chapter, 'site') ?? getContentPageImage(chapter, 'site', 'original');
  // When this is empty, the whole block goes, together with its "before you start" heading and the
  // lines beside it.
  const description = getChapterDescription(chapter);
  // The last part of a translation key. Completion is asked before the start, so a chapter that
  // counts as both offers a review and not a continuation.
  const button = isChapterCompleted(chapter, lessonActive)
    ? 'reviewNotion'
    : isChapterStarted(chapter, lessonActive)
      ? 'continueNotion'
      : 'startNotion';

  // The footer stands outside the scroll view, so the button stays in sight however long the
  // description is. The picture is drawn twice: as a background that fills the area, and on top in
  // full with `contain`, so nothing of it is cut off.
  return (
    <View style={styles.page}>
      <ScrollView ref={scrollView} onContentSizeChange={showWords} contentContainerStyle={styles.content}>
        {picture ? (
          <ImageBackgroundWrapper imageUrl={picture} style={styles.picture}>
            <CachedImage url={picture} resizeMode="contain" style={styles.wholePicture} />
          </ImageBackgroundWrapper>
        ) : (
          <View
            aria-hidden
            style={[styles.picture, styles.noPicture, { backgroundColor: alpha(mainColor, 0.1) }]}
          >
            <CardsIcon size={72} color={mainColor} />
          </View>
        )}
        <View style={styles.titleBox}>
          <Heading namespace="Vedo" level={isLarge ? 2 : 4} selectable style={styles.title}>
            {title}
          </Heading>
        </View>
        {isCurrentChapterToValidate(lesson, chapter._id) && (
          <TagItem
            variant="secondary-client"
            color={mainColor}
            label={t('global-user:lesson.chapter.chapterToValidate')}
          />
        )}
        <ChapterStartMetrics
          duration={getReadableChapterDuration(chapter, language)}
          activities={getAllChapterContentsAndQuestions(chapter, lessonActive).length}
          points={getPoints(chapter)}
        />
        {description ? (
          <View style={styles.description}>
            <View style={styles.beforeRow}>
              <View style={styles.line} />
              <Text role="heading" aria-level={2} style={styles.before}>
                {t('global-user:lesson.chapter.coverPage.beforeStart')}
              </Text>
              <View style={styles.line} />
            </View>
            <MDRenderNative text={description} selectable />
          </View>
        ) : null}
      </ScrollView>
      <View style={styles.footer}>
        <View style={[styles.footerContent, isLarge && styles.atEnd]}>
          <APPLabelButtonDWQ
            size="large"
            variant="primary-default"
            color={mainColor}
            label={t(`global-user:lesson.chapter.button.${button}`)}
            onPress={start}
            containerStyle={isLarge ? styles.largeButton : styles.button}
            style={styles.button}
          />
        </View>
      </View>
    </View>
  );
};

/**
 * The title box is pulled up over the picture: its margin of -48 against the gap of 20 leaves an
 * overlap of 28. The picture is half as high as it is wide, so at a width of 600 it takes 300, and
 * LARGE_OFFSET skips most of that.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Look.color.page },
  content: {
    width: '100%',
    maxWidth: CAPSULE_MEDIUM_QUESTION_WIDTH,
    alignSelf: 'center',
    alignItems: 'center',
    gap: 20,
    paddingBottom: 32,
  },
  picture: { width: '100%', aspectRatio: 2 },
  wholePicture: { width: '100%', height: '100%' },
  noPicture: { alignItems: 'center', justifyContent: 'center' },
  titleBox: {
    alignSelf: 'stretch',
    marginTop: -48,
    marginHorizontal: 16,
    padding: 18,
    borderRadius: Look.corner.card,
    backgroundColor: 'white',
    ...Tokens.shadow.soft,
  },
  title: { textAlign: 'center' },
  description: { alignSelf: 'stretch', gap: 14, paddingHorizontal: 16 },
  beforeRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 16 },
  line: { flex: 1, maxWidth: 164, height: 1, backgroundColor: Look.color.line },
  before: { ...Look.type.text, fontWeight: '600', textAlign: 'center' },
  footer: {
    minHeight: CAPSULE_BOTTOM_BAR_HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderTopWidth: 1,
    borderTopColor: Look.color.line,
    backgroundColor: 'white',
  },
  // Where the way on stands on every other step.
  footerContent: { width: '100%', maxWidth: CAPSULE_CONTENT_WIDTH, alignSelf: 'center' },
  atEnd: { alignItems: 'flex-end' },
  button: { width: '100%' },
  largeButton: { width: 268 },
});
