/*
 * Judges a page, which is the chapter itself or one of its content pages, one aspect at a time.
 * Most builders give checkPage a function from page to finding; the check it returns adds the
 * place through buildPageLine. A finding may name its own edit type and so point the editor
 * elsewhere than the content page. Which checks suit a given type of page is for the caller to
 * decide, as hardly any of them look at the type.
 */
import type { AuthoredChapter } from '../records';
import {
  buildQualityReportLine,
  error,
  type Finding,
  holds,
  judgeText,
  needs,
  type QualityCheck,
  type QualityReportLine,
  VALID,
  warning,
} from './reportLines';
import { isAbsoluteAddress } from './webAddress';

export interface PagePlace {
  readonly chapterIndex?: number;
  readonly contentPageIndex?: number;
}

export interface PageArgument extends PagePlace {
  /** The page: the chapter itself or one of its content pages. */
  readonly chapter: AuthoredChapter;
}
type PageCheck = QualityCheck<PageArgument>;

interface LeastItems {
  readonly minItemCount: number;
}

/**
 * The finding is spread last so that its own edit type replaces CONTENT_PAGE. Spread first, the
 * lines marked with ON_CHAPTER would lose their mark.
 */
export const buildPageLine = (
  { chapterIndex, contentPageIndex }: PagePlace,
  finding: Finding,
): QualityReportLine =>
  buildQualityReportLine({ editType: 'CONTENT_PAGE', chapterIndex, contentPageIndex, ...finding });

/**
 * Whatever comes with the chapter is passed on as the place, of which buildPageLine takes the two
 * indexes.
 */
const checkPage =
  (judge: (page: AuthoredChapter) => Finding): PageCheck =>
  ({ chapter, ...place }) =>
    buildPageLine(place, judge(chapter));

const ON_CHAPTER = { editType: 'CHAPTER' } as const;

/** Pages that bring their own text. */
const TYPES_WITHOUT_TEXT: ReadonlySet<string | null | undefined> = new Set([
  'scorm-offline',
  'scorm',
  'web-content',
  'scorm-multi-sco-chapter',
]);

/**
 * A name of one space isn't empty and passes.
 */
export const buildChapterNameCheck = (limits: { readonly maxLength: number }): PageCheck =>
  checkPage(({ name }) =>
    judgeText(name, limits, {
      empty: error('CHAPTER_NAME_EMPTY'),
      tooLong: warning('CHAPTER_NAME_TOO_LONG'),
    }),
  );

export const buildChapterContentCheck = ({
  maxWordCount,
  minWordCount,
}: {
  readonly maxWordCount: number;
  readonly minWordCount: number;
}): PageCheck =>
  checkPage(({ type, content }) => {
    // Has to come before the test for empty content, or a page of these types would be reported
    // for having no text.
    if (TYPES_WITHOUT_TEXT.has(type)) return VALID;
    if (!content) return error('CHAPTER_CONTENT_EMPTY');
    // Splits at single spaces only: two spaces in a row count as one word more, and words parted
    // by a line break alone count as one.
    const wordCount = content.split(' ').length;
    if (wordCount > maxWordCount) return warning('CHAPTER_CONTENT_TEXT_TOO_LONG');
    if (wordCount < minWordCount) return warning('CHAPTER_CONTENT_TEXT_TOO_SHORT');
    return { ...VALID, ...ON_CHAPTER };
  });

export const buildEmptyChapterCheck =
  ({ minItemCount }: LeastItems): QualityCheck<Pick<PageArgument, 'chapter' | 'chapterIndex'>> =>
  ({ chapter, chapterIndex }) => {
    // Keeps the first truthy value, not a boolean. A chapter with just a type already counts as
    // begun.
    const isBegun =
      holds(chapter.entryQuizz?.questions, minItemCount) ||
      holds(chapter.quizz?.questions, minItemCount) ||
      chapter.hasContent ||
      chapter.type;
    // A begun chapter gives a valid line on the lesson, an empty one an error on the chapter.
    return buildQualityReportLine({
      ...needs(isBegun, error('CHAPTER_EMPTY')),
      editType: isBegun ? 'LESSON' : 'CHAPTER',
      chapterIndex,
    });
  };

/**
 * Switching the images off excuses their absence here, but not in the infographics check below,
 * where the image is the content.
 */
export const buildChapterIconCheck = ({ minItemCount }: LeastItems): PageCheck =>
  checkPage(({ icons, iconsDisabled }) =>
    needs(iconsDisabled || holds(icons, minItemCount), error('CHAPTER_CONTENT_NO_IMAGE')),
  );

export const buildChapterInfographieCheck = ({ minItemCount }: LeastItems): PageCheck =>
  checkPage(({ icons }) => needs(holds(icons, minItemCount), error('CHAPTER_CONTENT_INFOGRAPHICS_NO_IMAGE')));

export const buildChapterFlashCardsCheck = ({ minItemCount }: LeastItems): PageCheck =>
  checkPage(({ flashCards }) =>
    needs(holds(flashCards, minItemCount), error('CHAPTER_FLASH_CARD_NO_FLASHCARD')),
  );

export const buildChapterVideoCheck = ({ minItemCount }: LeastItems): PageCheck =>
  checkPage(({ video }) => needs(holds(video, minItemCount), error('CHAPTER_CONTENT_VIDEO_EMPTY')));

export const buildChapterH5PCheck = (): PageCheck =>
  checkPage(({ h5pData }) => needs(h5pData?.contentId, error('CHAPTER_CONTENT_H5P_EMPTY')));

export const buildChapterSlideshowCheck = ({ minItemCount }: LeastItems): PageCheck =>
  checkPage(({ slideshow }) =>
    needs(holds(slideshow, minItemCount), error('CHAPTER_CONTENT_SLIDESHOW_NO_SLIDE')),
  );

/**
 * A missing address and a malformed one have separate codes. Without a scheme, as in example.org,
 * an address is malformed.
 */
export const buildChapterWebContentUrlCheck = (): PageCheck =>
  checkPage(({ webContentUrl }) =>
    webContentUrl
      ? needs(isAbsoluteAddress(webContentUrl), error('CHAPTER_CONTENT_WEB_URLINVALID'))
      : error('CHAPTER_CONTENT_WEB_EMPTY'),
  );

/**
 * Gives two lines each time, the secure connection first and the frame second. Missing metadata
 * gives a warning for both.
 */
export const buildChapterWebContentMetadataCheck =
  (): QualityCheck<PageArgument, readonly QualityReportLine[]> =>
  ({ chapter: { webContentMetadata }, ...place }) =>
    [
      needs(webContentMetadata?.isSecure, warning('CHAPTER_CONTENT_WEB_URL_UNSECURED')),
      needs(webContentMetadata?.xframeOptionsAllowed, warning('CHAPTER_CONTENT_WEB_URL_WILL_OPEN_IN_POPUP')),
    ].map((finding) => buildPageLine(place, finding));

/**
 * Goes by the name of the index alone; other fields of the content aren't read.
 */
export const buildChapterScormContentCheck = (): PageCheck =>
  checkPage(({ scormContent }) => needs(scormContent?.indexName, error('CONTENT_PAGE_SCORM_NO_FILE_FOUND')));

/** A file that is being sent has no address yet, and counts. */
export const buildChapterDocumentContentCheck = (): PageCheck =>
  checkPage(({ documentContent }) =>
    needs(Object.hasOwn(documentContent?.file ?? {}, 'url'), error('CHAPTER_DOCUMENT_EMPTY')),
  );

export const buildChapterAudioContentCheck = ({ minItemCount }: LeastItems): PageCheck =>
  checkPage(({ audio }) => needs(holds(audio, minItemCount), error('CHAPTER_AUDIO_EMPTY')));

/**
 * The valid line points to the chapter, while the error stays on the content page.
 */
export const buildChapterTodListCheck = ({ minItemCount }: LeastItems): PageCheck =>
  checkPage(({ todoList }) =>
    holds(todoList?.tasks, minItemCount)
      ? { ...VALID, ...ON_CHAPTER }
      : error('CHAPTER_CONTENT_TODO_LIST_NO_TASK'),
  );

/**
 * Reports the error without looking at any type, so it must be called only for a page already
 * known to have none.
 */
export const checkMissingType: QualityCheck<PagePlace> = (place) =>
  buildPageLine(place, error('CHAPTER_TYPE_EMPTY'));
