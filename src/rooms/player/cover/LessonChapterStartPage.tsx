import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { MDRenderNative } from '@/common/content/rich-text/MDRenderNative';
import { closeLesson } from '@/common/navigation/lesson/closeLesson';
import {
  goToFirstAvailableLessonContent,
  goToNextContent,
} from '@/common/navigation/lesson/lessonNavigation';
import { CAPSULE_BOTTOM_BAR_HEIGHT, CAPSULE_MEDIUM_QUESTION_WIDTH } from '@/common/page/capsuleLayout';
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
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { Heading } from '@/design-system/typography/Heading';
import { useTranslate } from '@/i18n/useTranslate';
import { useRouteGuard } from '@/rooms/player/guards/useRouteGuard';
import { useLessonChapterScreenProps, useLessonScreenProps } from '@/rooms/player/stack/lessonContext';
import { ChapterStartMetrics } from './ChapterStartMetrics';

/** What a chapter is about, before its first step. */
export const LessonChapterStartPage = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const { lesson, lessonId, lessonActive, challenge, selectedBattleId, sessionId } = useLessonScreenProps();
  const { chapterIndex } = useLessonChapterScreenProps();
  const { mainColor } = useAppSelector(getDesign);
  const isLarge = useAppSelector(isLargeScreen);
  const isPreview = useAppSelector(isPreviewEnvironment);
  const chapter = lesson?.chapters?.[chapterIndex];

  useRouteGuard(() => {
    if (!lessonId || !chapter) dispatch(closeLesson());
    else if (shouldHideNotions(lesson) && !isPreview)
      dispatch(goToFirstAvailableLessonContent({ lessonId, challenge, selectedBattleId, sessionId }));
  });

  const start = (): void => {
    dispatch(
      goToNextContent({
        lessonId,
        sessionId: lessonActive?._lessonSessionId,
        selectedBattleId: lessonActive?.battleId,
        chapterIndex,
        skipChapterStartPage: true,
      }),
    );
  };
  useKeyPress(ACTION_KEYS.NEXT, start, { delay: KEY_PRESSED_DELAY });
  if (!chapter) return null;

  const notion = t('global-user:lesson.chapter.coverPage.notion').toUpperCase();
  const title = chapter.mainTitle || chapter.name || `${notion} ${chapterIndex + 1}`;
  const picture = getNotionMainImage(chapter, 'site') ?? getContentPageImage(chapter, 'site', 'original');
  const description = getChapterDescription(chapter);
  const button = isChapterCompleted(chapter, lessonActive)
    ? 'reviewNotion'
    : isChapterStarted(chapter, lessonActive)
      ? 'continueNotion'
      : 'startNotion';

  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        {picture ? (
          <CachedImage url={picture} resizeMode="contain" style={styles.picture} />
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
          duration={getReadableChapterDuration(chapter)}
          activities={getAllChapterContentsAndQuestions(chapter, lessonActive).length}
          points={getPoints(chapter)}
        />
        {description ? (
          <View style={styles.description}>
            <Text role="heading" {...{ 'aria-level': 2 }} style={styles.before}>
              {t('global-user:lesson.chapter.coverPage.beforeStart')}
            </Text>
            <MDRenderNative text={description} selectable />
          </View>
        ) : null}
      </ScrollView>
      <View style={[styles.footer, isLarge && styles.largeFooter]}>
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
  );
};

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
  picture: { width: '100%', aspectRatio: 1.8 },
  noPicture: { alignItems: 'center', justifyContent: 'center' },
  titleBox: {
    marginTop: -48,
    width: '88%',
    padding: 18,
    borderRadius: Look.corner.card,
    backgroundColor: 'white',
    ...Tokens.shadow.soft,
  },
  title: { textAlign: 'center' },
  description: { alignSelf: 'stretch', gap: 14, paddingHorizontal: 20 },
  before: { ...Look.type.text, fontWeight: '600', textAlign: 'center' },
  footer: {
    minHeight: CAPSULE_BOTTOM_BAR_HEIGHT,
    padding: 10,
    borderTopWidth: 1,
    borderTopColor: Look.color.line,
    backgroundColor: 'white',
  },
  largeFooter: { alignItems: 'center' },
  button: { width: '100%' },
  largeButton: { width: 260 },
});
