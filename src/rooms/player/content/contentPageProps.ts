import type { Page } from '@/core/model/chapter/contentPages';
import type { Chapter } from '@/core/model/records/lessons';
import type { LessonActive } from '@/core/model/records/progress';

/** What every viewer of a content page gets. */
export interface ContentPageProps {
  readonly contentPage: Page;
  readonly chapter: Chapter;
  readonly lessonActive?: LessonActive | null;
  readonly onMediaEnd: () => void;
  readonly onAllContentSeen: (isSeen: boolean) => void;
  /** Takes the function that shows the page's next item: Next goes through them first. */
  readonly onNavigateNextInnerContent: (showNext: () => void) => void;
}
