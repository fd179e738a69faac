/*
 * Shows the content page that the session's status names and records the learner's progress
 * through it. The chapter is looked up first and the page inside it; when either is missing,
 * nothing is drawn. Progress is written from one effect: on opening for a chapter with a single
 * page, and on leaving for each page, also when the screen itself goes away.
 */
import { type ComponentProps, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getChapterContentPages } from '@/core/model/chapter/steps';
import { getChapterById, getContentPageById } from '@/core/model/lesson/getters';
import { useAppDispatch } from '@/core/store/hooks';
import { ChapterContentPage } from '@/rooms/player/content/ChapterContentPage';
import { markContentPageAsRead, markNotionAsRead } from '@/rooms/player/progress/progressTracking';
import type { LiveScreenProps } from '@/rooms/sessions/screen/types';

type ChapterContentPageProps = ComponentProps<typeof ChapterContentPage>;

const ignore = (): void => {};

/** Its slides and cards everybody leafs through alone. */
const LivePage = (page: Pick<ChapterContentPageProps, 'contentPage' | 'chapter' | 'lessonActive'>) => {
  // Kept on the device alone. The key given by the parent mounts a new LivePage for another page,
  // so the position starts at 0 again.
  const [position, setPosition] = useState(0);
  return (
    <ChapterContentPage
      {...page}
      isMovingForward={false}
      itemPosition={position}
      onSelectItem={setPosition}
      onMediaEnd={ignore}
      onNext={ignore}
    />
  );
};

/** The page that is on everybody's screen. Only the presenter leaves it. */
export const LiveContentPageScreen = ({ lesson, session }: LiveScreenProps) => {
  const dispatch = useAppDispatch();
  const { _currentChapterId, _currentContentPageId } = session.statusData ?? {};
  const { lessonActive } = lesson;
  const chapter = getChapterById(lesson, _currentChapterId ?? undefined);
  const page = getContentPageById(chapter, _currentContentPageId ?? undefined);
  // The effect depends on ids instead of objects, so a new session object with the same page
  // neither opens nor leaves it again.
  const chapterId = chapter?._id;
  const pageId = page?._id;

  // An effect event sees the latest lesson without being a dependency. It marks the chapter only
  // if the page carries the chapter's own id and there is no second page.
  const open = useEffectEvent(() => {
    if (chapter && pageId === chapterId && getChapterContentPages(chapter).length <= 1)
      dispatch(markNotionAsRead(lessonActive, chapter));
  });
  // Takes the id as an argument, because the screen already shows the next page when the cleanup
  // runs. From page a to page b, a is marked as read first and then b is opened.
  const leave = useEffectEvent((leftPageId: string) =>
    dispatch(markContentPageAsRead(lessonActive, leftPageId)),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each page of each chapter.
  useEffect(() => {
    if (!pageId) return undefined;
    open();
    return () => leave(pageId);
  }, [chapterId, pageId]);

  if (!chapter || !page) return null;
  return (
    <View style={styles.screen}>
      <LivePage key={page._id} contentPage={page} chapter={chapter} lessonActive={lessonActive} />
    </View>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1, overflow: 'hidden' } });
