/*
 * Checks that the language readers return a chapter's or lesson's values in the asked language, in
 * the same nesting as the source. One chapter fixture, part translated and part not, serves all
 * the cases.
 */
import { getChapterLanguageContents, getLessonLanguageContents } from './languageContents';

const french = (value: unknown) => [{ lang: 'fr', value }];

/**
 * The gaps matter: content has no translation, the second film has an empty translation list and
 * the second question has no parts at all.
 */
const chapter = {
  name: 'Safety',
  name_i18n: french('Sécurité'),
  content: 'Never translated',
  video: [{ value: 'first' }, { value: 'second' }],
  video_i18n: [french({ value: 'premier' }), []],
  flashCards: [{ frontContent: { text: 'Front', text_i18n: french('Recto') } }],
  contentPages: [{ scormContent: { indexName: 'page.html' } }],
  quizz: {
    type: 'survey' as const,
    questions: [
      {
        freeText: {
          nbAnswersRequired: 1,
          acceptedAnswers: [{ value: 'door', value_i18n: french('porte'), acceptedDistance: 2 }],
        },
        choices: [{ name: 'Left', name_i18n: french('Gauche') }],
      },
      {},
    ],
  },
};

it('holds every text of a language where the lesson has it', () => {
  // The fixture is tagged 'fr' and asked for as 'FR', so the match must ignore case. No fallback
  // is given, which is why title and content come out empty.
  const contents = getLessonLanguageContents({ title: 'All', chapters: [chapter] }, 'FR');
  expect(contents).toMatchObject({
    title: '',
    chapters: [
      {
        name: 'Sécurité',
        content: '',
        flashCards: [
          {
            frontContent: { text: 'Recto', images: [] },
            backContent: { text: '', contentDraftRawContent: undefined, images: false },
          },
        ],
        quizz: {
          type: 'survey',
          questions: [
            {
              choices: [{ name: 'Gauche' }],
              freeText: { nbAnswersRequired: 1, acceptedAnswers: [{ value: 'porte', acceptedDistance: 2 }] },
            },
            { freeText: { value: '' }, gapFill: { text: '', gaps: [] }, freeNumber: { label: '' } },
          ],
        },
      },
    ],
  });
});

it('holds the default language where none is named', () => {
  expect(getChapterLanguageContents(chapter)).toMatchObject({
    name: 'Safety',
    content: 'Never translated',
    video: chapter.video,
    contentPages: [{ scormContent: { indexName: 'page.html' } }],
  });
});

it('translates each film by itself', () => {
  // The fallback language stays null, so the two reads differ by the last flag alone.
  const read = (defaultAsFallback: boolean) =>
    getChapterLanguageContents(chapter, 'fr', null, defaultAsFallback).video;
  expect(read(true)).toEqual([{ value: 'premier' }, { value: 'second' }]);
  // The untranslated film keeps its position as an empty object, so the films stay aligned with
  // the source.
  expect(read(false)).toEqual([{ value: 'premier' }, {}]);
});
