/*
 * Edits the flash cards and slides that a page carries. The operations find their page through
 * changePage and return a new page with a new list. Two factories, sideOperation and
 * slideOperation, hold the walk down to one card side or one slide, so that the small functions
 * given to them see just that piece and the values to set. withNewFlashCard and withNewSlide work
 * on a bare page, which lets other code add a first item while it builds a page.
 */
import { createObjectId } from '@/platform/identifiers/identifiers';
import type {
  AuthoredCardSide,
  AuthoredFlashCard,
  AuthoredImages,
  AuthoredLesson,
  AuthoredPage,
  AuthoredSlide,
} from '../records';
import { changePage } from './changes';
import { editOperation } from './lessonChanges';
import { changeItem, removeFromList } from './lists';
import { withoutFields } from './paths';

// The flash cards of a page, also those to scratch, and its slides.

type PageIndex = number | undefined;
type RawContent = AuthoredCardSide['contentDraftRawContent'];

/**
 * A function and not a shared constant, so that each side gets its own draft objects.
 */
const createCardSide = (): AuthoredCardSide => ({
  text: '',
  contentDraftRawContent: {},
  contentDraftRawContent_i18n: [],
});

/**
 * Adds the card at the end, and starts the list if the page has none. The type parameter hands
 * back the same kind of page that came in.
 */
export const withNewFlashCard = <Page extends AuthoredPage>(page: Page): Page => ({
  ...page,
  flashCards: [...(page.flashCards ?? []), { frontContent: createCardSide(), backContent: createCardSide() }],
});

/**
 * A new slide gets an identifier at once, whereas a new card gets none and is addressed by its
 * index.
 */
export const withNewSlide = <Page extends AuthoredPage>(page: Page): Page => ({
  ...page,
  slideshow: [...(page.slideshow ?? []), { value: '', _id: createObjectId() }],
});

export const addAFlashCard = editOperation(
  (lesson: AuthoredLesson, notionIndex: number, contentPageIndex?: PageIndex) =>
    changePage(lesson, notionIndex, contentPageIndex, withNewFlashCard),
);

/**
 * A page without cards ends up with an empty list.
 */
export const removeFlashCard = editOperation(
  (lesson: AuthoredLesson, notionIndex: number, contentPageIndex: PageIndex, cardIndex: number) =>
    changePage(lesson, notionIndex, contentPageIndex, (page) => ({
      ...page,
      flashCards: removeFromList(page.flashCards ?? [], cardIndex),
    })),
);

/** Makes the operation that changes one side of a card. */
const sideOperation = <Values extends readonly unknown[]>(
  side: keyof Pick<AuthoredFlashCard, 'frontContent' | 'backContent'>,
  change: (content: AuthoredCardSide, ...values: Values) => AuthoredCardSide,
) =>
  editOperation(
    (
      lesson: AuthoredLesson,
      notionIndex: number,
      contentPageIndex: PageIndex,
      cardIndex: number,
      ...values: Values
    ) =>
      changePage(lesson, notionIndex, contentPageIndex, (page) => ({
        ...page,
        flashCards: changeItem(page.flashCards, cardIndex, (card) => ({
          ...card,
          [side]: change(card[side] ?? {}, ...values),
        })),
      })),
  );

/**
 * The draft is replaced along with the text, and becomes undefined when the caller gives none, so
 * that the two can't drift apart. Images on the side are kept.
 */
const setText = (
  content: AuthoredCardSide,
  text: string,
  contentDraftRawContent?: RawContent,
): AuthoredCardSide => ({ ...content, text, contentDraftRawContent });
/**
 * The images are replaced as a whole and not merged with the earlier ones; text and draft stay.
 */
const setImages = (content: AuthoredCardSide, images: AuthoredImages): AuthoredCardSide => ({
  ...content,
  images,
});
const removeImages = (content: AuthoredCardSide): AuthoredCardSide => withoutFields(content, ['images']);

/**
 * The arguments are the lesson, the notion, the page and the card, followed by whatever the change
 * function takes after the content: here the text and, optionally, its draft.
 */
export const updateFrontFlashCard = sideOperation('frontContent', setText);
export const updateBackFlashCard = sideOperation('backContent', setText);
export const updateFrontFlashCardImageAndCredit = sideOperation('frontContent', setImages);
export const updateBackFlashCardImageAndCredit = sideOperation('backContent', setImages);
export const removeFrontFlashCardImage = sideOperation('frontContent', removeImages);
export const removeBackFlashCardImage = sideOperation('backContent', removeImages);

export const addASlide = editOperation(
  (lesson: AuthoredLesson, notionIndex: number, contentPageIndex?: PageIndex) =>
    changePage(lesson, notionIndex, contentPageIndex, withNewSlide),
);

/**
 * The counterpart of sideOperation for slides, one level less deep: the change function gets the
 * whole slide, followed by the extra arguments of the call.
 */
const slideOperation = <Values extends readonly unknown[]>(
  change: (slide: AuthoredSlide, ...values: Values) => AuthoredSlide,
) =>
  editOperation(
    (
      lesson: AuthoredLesson,
      notionIndex: number,
      contentPageIndex: PageIndex,
      slideIndex: number,
      ...values: Values
    ) =>
      changePage(lesson, notionIndex, contentPageIndex, (page) => ({
        ...page,
        slideshow: changeItem(page.slideshow, slideIndex, (slide) => change(slide, ...values)),
      })),
  );

/**
 * Takes away the picture and keeps the text and the identifier of the slide.
 */
const withoutIcons = (slide: AuthoredSlide): AuthoredSlide => withoutFields(slide, ['icons']);

/** A slideshow keeps its first slide, without its picture. */
export const removeSlide = editOperation(
  (lesson: AuthoredLesson, notionIndex: number, contentPageIndex: PageIndex, slideIndex: number) =>
    changePage(lesson, notionIndex, contentPageIndex, ({ slideshow = [], ...page }) => ({
      ...page,
      slideshow:
        slideIndex === 0
          ? changeItem(slideshow, slideIndex, withoutIcons)
          : removeFromList(slideshow, slideIndex),
    })),
);

/**
 * Works on a slide at any index. On the first slide it has the same effect as removeSlide, which
 * spares that slide and takes just its icons.
 */
export const removeSlideImage = slideOperation(withoutIcons);
/**
 * The type written on value also sets the last argument of the finished operation, as Values is
 * inferred from it.
 */
export const updateSlide = slideOperation((slide, value: string) => ({ ...slide, value }));
/**
 * The new icons replace the earlier ones completely; the slide's text is not touched.
 */
export const updateSlideImageAndCredit = slideOperation((slide, icons: AuthoredImages) => ({
  ...slide,
  icons,
}));

/**
 * The list handed over replaces the whole slideshow, so it must hold every slide that is to
 * remain, in the order wanted; one left out is gone.
 */
export const orderSlideshowImage = editOperation(
  (
    lesson: AuthoredLesson,
    notionIndex: number,
    contentPageIndex: PageIndex,
    _order: unknown,
    slideshow: readonly AuthoredSlide[],
  ) => changePage(lesson, notionIndex, contentPageIndex, (page) => ({ ...page, slideshow })),
);
