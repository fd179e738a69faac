import type { Page } from '@/core/model/chapter/contentPages';
import type { Chapter } from '@/core/model/records/lessons';
import type { LessonActive } from '@/core/model/records/progress';

/** What every viewer of a content page gets. */
export interface ContentPageProps {
  readonly contentPage: Page;
  readonly chapter: Chapter;
  readonly lessonActive?: LessonActive | null;
  /** Which slide or card shows, on pages that have some. Next goes through them first. */
  readonly itemPosition: number;
  readonly onSelectItem: (position: number) => void;
  readonly onMediaEnd: () => void;
  /** Its film or sound can't be played, though there is a line: nobody has to wait for its end. */
  readonly onMediaLost?: () => void;
  /** For content that knows itself when it is finished. */
  readonly onNext: () => void;
}
