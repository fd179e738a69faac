/*
 * Puts together lessons in which the type of a page decides which extra fields it carries: video,
 * audio, documentContent, webContentUrl and so on. Most of these fields hold addresses made by
 * file, while subtitles are read from disk and placed in the lesson as text. The packaged courses
 * differ in little but their texts and paths, so packagedCourse builds them from a short
 * description. Everything is built once, when the module loads.
 */
import { readFileSync } from 'node:fs';
import path from 'node:path';
import { type Text, t } from '../authored';
import { MEDIA, packageAddress, packageFile, picture } from '../media';
import * as b from './builders';
import * as q from './questions';

/**
 * Stands in for the body text on pages where the content itself is the page, such as a PDF, a
 * podcast or a packaged course, because b.page takes the body before the extra fields.
 */
const NONE = t('', '');
/**
 * The folder on disk, resolved from this module's own place and not from the directory the process
 * was started in. It leads from content/lessons up to demo-service and down into media/files, so
 * moving this module to another depth breaks the reading of subtitles.
 */
const FILES = path.join(__dirname, '../../media/files');

/**
 * Makes the address a client loads, not a path on disk. Name is appended as it stands:
 * file('house-rules.pdf') gives MEDIA followed by files/house-rules.pdf. No slash is put between
 * MEDIA and files, so MEDIA has to end with one. Nothing checks that the file exists, so a
 * misspelt name goes unnoticed here. One file may serve several pages: both pages of lesson 25
 * open emergency-plan.html, and lessons 29 and 36 share road-safety.html.
 */
const file = (name: string): string => `${MEDIA}files/${name}`;
/**
 * Returns the text of the subtitles, not an address, so the words travel inside the lesson. The
 * read is synchronous and happens while mediaPageLessons is being built: a missing .vtt file
 * throws at import, and with it fails every module that imports this one. A change to the file
 * shows only once the module is loaded anew.
 */
const readSubtitles = (name: string): string => readFileSync(path.join(FILES, name), 'utf8');

/**
 * What differs from one packaged course to the next. The picked fields keep the types that
 * b.lesson asks for and reach it unchanged through the rest spread, so a further lesson field,
 * such as minutes, needs only its name added to the Pick. Category 1, the maximum score of 10 and
 * the threshold of 0.5 are fixed in packagedCourse and the same for all. The title is used twice,
 * for the lesson and for its single page, and the sign for both the lesson and its chapter.
 */
interface Course
  extends Pick<Parameters<typeof b.lesson>[0], 'number' | 'title' | 'summary' | 'sign' | 'colour'> {
  /**
   * Title of the one chapter, kept apart from the title that lesson and page share: in lesson 27
   * the chapter is "Before you drive" and the other two are "Forklift check". Like folder and
   * start, it is taken out before the spread, so b.lesson never receives it as a field.
   */
  readonly chapter: Text;
  /** Where its package lies, and the file in it that opens first. */
  readonly folder: string;
  /**
   * A path inside the package, which may lead through folders of its own, as 'content/slides.html'
   * does in lesson 91. It goes into the address of the page to open, together with folder; the
   * address of the package file is made from folder alone. It has to match the layout of the
   * package, since nothing here looks inside.
   */
  readonly start: string;
}

/** A lesson that is one packaged course. */
const packagedCourse = ({ chapter, folder, start, ...lesson }: Course) =>
  b.lesson({
    ...lesson,
    categories: [1],
    chapters: [
      b.chapter({
        title: chapter,
        sign: lesson.sign,
        pages: [
          b.page('scorm-offline', lesson.title, NONE, {
            scormContent: {
              url: packageAddress(folder, start),
              file: { url: packageFile(folder) },
              scormMaxScore: 10,
              validationThreshold: 0.5,
            },
          }),
        ],
      }),
    ],
  });

/** Lessons whose pages play, show or open something. */
export const mediaPageLessons = [
  b.lesson({
    number: 22,
    title: t('Washing hands properly', 'Bien se laver les mains'),
    summary: t('Twenty seconds that keep you well.', 'Vingt secondes pour rester en bonne santé.'),
    sign: 'soap',
    colour: 'teal',
    categories: [3],
    minutes: 2,
    chapters: [
      b.chapter({
        title: t('Five steps', 'Cinq étapes'),
        sign: 'soap',
        fields: { backgroundSound: { value: file('soft-chords.mp3') } },
        pages: [
          b.page(
            'video',
            t('Washing hands', 'Se laver les mains'),
            t(
              'Watch it to the end: the next page asks for the third step.',
              "Regardez jusqu'à la fin : on vous demandera la troisième étape.",
            ),
            {
              icons: picture('soap', 'teal'),
              mustViewMediaContentFirstTime: true,
              video: [
                {
                  type: 'generic',
                  value: file('washing-hands.mp4'),
                  videoMetaData: {
                    duration: 20,
                    subtitleEnabled: true,
                    subtitles: readSubtitles('washing-hands.vtt'),
                  },
                },
                {
                  type: 'generic',
                  value: file('washing-hands-described.mp4'),
                  videoMetaData: { duration: 35, subType: 'audio-description' },
                },
              ],
            },
          ),
        ],
        quizz: b.quizz([
          q.simple(t('What comes third?', 'Que fait-on en troisième ?'), [
            [t('Rub for 20 seconds', 'Frotter 20 secondes'), true],
            [t('Rinse', 'Rincer')],
            [t('Dry well', 'Bien sécher')],
          ]),
        ]),
      }),
    ],
  }),
  b.lesson({
    number: 25,
    title: t('The emergency plan', "Le plan d'urgence"),
    summary: t('One page to know by heart.', 'Une page à connaître par cœur.'),
    sign: 'exit',
    colour: 'green',
    categories: [2],
    chapters: [
      b.chapter({
        title: t('The plan', 'Le plan'),
        sign: 'exit',
        pages: [
          b.page('web-content', t('The emergency plan', "Le plan d'urgence"), NONE, {
            webContentUrl: file('emergency-plan.html'),
            webContentMetadata: { xframeOptionsAllowed: true, isSecure: true },
          }),
          b.page(
            'web-content',
            t('To print', 'À imprimer'),
            t(
              'Open the plan in your browser, print it and hang it up beside your door.',
              'Ouvrez le plan dans votre navigateur, imprimez-le et accrochez-le près de votre porte.',
            ),
            {
              webContentUrl: file('emergency-plan.html'),
              webContentMetadata: { forceExternalBrowser: true },
            },
          ),
        ],
      }),
    ],
  }),
  packagedCourse({
    number: 27,
    title: t('Forklift check', 'Contrôle du chariot'),
    summary: t('Five things before you turn the key.', 'Cinq points avant de tourner la clé.'),
    sign: 'forklift',
    colour: 'yellow',
    chapter: t('Before you drive', 'Avant de conduire'),
    folder: 'forklift-check',
    start: 'story.html',
  }),
  packagedCourse({
    number: 91,
    title: t('Lock it, tag it', 'Verrouiller et étiqueter'),
    summary: t('Three steps before a repair.', 'Trois gestes avant une réparation.'),
    sign: 'padlock',
    colour: 'blue',
    chapter: t('Before a repair', 'Avant une réparation'),
    folder: 'lockout',
    start: 'content/slides.html',
  }),
  packagedCourse({
    number: 92,
    title: t('Safe on a ladder', 'En sécurité sur une échelle'),
    summary: t('Three rules before you climb.', 'Trois règles avant de monter.'),
    sign: 'ladder',
    colour: 'yellow',
    chapter: t('Before you climb', 'Avant de monter'),
    folder: 'ladder',
    start: 'index.html',
  }),
  packagedCourse({
    number: 93,
    title: t('A spill on the floor', 'Un produit renversé'),
    summary: t('What to do, and in which order.', 'Que faire, et dans quel ordre.'),
    sign: 'warning',
    colour: 'blue',
    chapter: t('Before you clean', 'Avant de nettoyer'),
    folder: 'spill',
    start: 'pages/part.html',
  }),
  b.lesson({
    number: 29,
    title: t('Road safety', 'Sécurité routière'),
    summary: t('A course of our partner Good Roads.', 'Un cours de notre partenaire Good Roads.'),
    sign: 'truck',
    colour: 'blue',
    categories: [1],
    chapters: [
      b.chapter({
        title: t('On the road', 'Sur la route'),
        sign: 'truck',
        pages: [
          b.page('external-wbt', t('Road safety', 'Sécurité routière'), NONE, {
            webContentUrl: file('road-safety.html'),
          }),
        ],
      }),
    ],
  }),
  b.lesson({
    number: 30,
    title: t('House rules', 'Règlement intérieur'),
    summary: t('Three pages, five minutes.', 'Trois pages, cinq minutes.'),
    sign: 'files',
    colour: 'purple',
    categories: [1],
    chapters: [
      b.chapter({
        title: t('To read', 'À lire'),
        sign: 'files',
        pages: [
          b.page('document', t('House rules', 'Règlement intérieur'), NONE, {
            documentContent: { type: 'pdf', file: { url: file('house-rules.pdf') } },
          }),
        ],
      }),
    ],
  }),
  b.lesson({
    number: 31,
    title: t('Calm on the phone', 'Rester calme au téléphone'),
    summary: t('To listen to on the way.', 'À écouter en chemin.'),
    sign: 'headset',
    colour: 'teal',
    categories: [5],
    minutes: 1,
    chapters: [
      b.chapter({
        title: t('One minute', 'Une minute'),
        sign: 'headset',
        pages: [
          b.page('podcast', t('Calm on the phone', 'Rester calme au téléphone'), NONE, {
            icons: picture('headset', 'teal'),
            mustViewMediaContentFirstTime: true,
            audio: [
              {
                type: 'generic',
                value: file('calm-on-the-phone.mp3'),
                duration: 38,
                audioMetaData: { subtitles: readSubtitles('calm-on-the-phone.vtt') },
              },
            ],
          }),
        ],
      }),
    ],
  }),
  b.lesson({
    number: 33,
    title: t('The first-aid box', 'La trousse de secours'),
    summary: t('Look at it from all sides.', 'Regardez-la sous tous les angles.'),
    sign: 'first-aid',
    colour: 'green',
    categories: [3],
    chapters: [
      b.chapter({
        title: t('Know your box', 'Connaître sa trousse'),
        sign: 'first-aid',
        pages: [
          b.page('model3d', t('The first-aid box', 'La trousse de secours'), NONE, {
            documentContent: { type: 'glb', file: { url: file('first-aid-box.glb') } },
            model3dConfig: {
              labels: [
                {
                  text: t('Two clips to open', 'Deux fermoirs à ouvrir'),
                  position: { x: 0.5, y: 0.22, z: 0.33 },
                  normal: { x: 0, y: 0, z: 1 },
                },
                {
                  text: t('Carry it to the person', 'Apportez-la à la personne'),
                  position: { x: 0, y: 0.68, z: 0 },
                  normal: { x: 0, y: 1, z: 0 },
                },
              ],
              labelsSize: 14,
              labelsPastilleColor: '#1D4E89',
              labelsTextColor: '#FFFFFF',
              lightColor: '#FFFFFF',
              backgroundColor: '#F5F6F8',
            },
          }),
        ],
      }),
    ],
  }),
  b.lesson({
    number: 34,
    title: t('Sort the steps', 'Remettez les étapes en ordre'),
    summary: t('How an extinguisher is used.', "Comment on se sert d'un extincteur."),
    sign: 'puzzle',
    colour: 'red',
    categories: [2],
    chapters: [
      b.chapter({
        title: t('In order', "Dans l'ordre"),
        sign: 'puzzle',
        pages: [
          b.page('h5p', t('Sort the steps', 'Remettez les étapes en ordre'), NONE, {
            h5pData: { contentId: 'steps', contentPlayerUrl: file('sort-the-steps.html') },
          }),
        ],
      }),
    ],
  }),
  b.lesson({
    number: 35,
    title: t('Partner course', 'Cours d’un partenaire'),
    summary: t('Opens in a window of its own.', 'S’ouvre dans sa propre fenêtre.'),
    sign: 'globe',
    colour: 'green',
    categories: [1],
    chapters: [
      b.chapter({
        title: t('At our partner', 'Chez notre partenaire'),
        sign: 'globe',
        pages: [
          b.page(
            'external',
            t('Partner course', 'Cours d’un partenaire'),
            t(
              'The course opens in your browser. Come back when you have finished: we will know.',
              'Le cours s’ouvre dans votre navigateur. Revenez quand vous avez fini : nous le saurons.',
            ),
          ),
        ],
      }),
    ],
    fields: { useExternalResults: true },
  }),
  b.lesson({
    number: 36,
    title: t('An article to read', 'Un article à lire'),
    summary: t('Two minutes about breaks.', 'Deux minutes sur les pauses.'),
    sign: 'newspaper',
    colour: 'yellow',
    categories: [3],
    chapters: [
      b.chapter({
        title: t('Read', 'Lire'),
        sign: 'newspaper',
        pages: [
          b.page(
            'edflex',
            t('An article', 'Un article'),
            t(
              'Open it, read it, and come back: Continue waits until you have read it.',
              "Ouvrez-le, lisez-le, puis revenez : « Continuer » attend que vous l'ayez lu.",
            ),
            {
              externalContent: {
                type: 'edflex',
                edflexInfos: {
                  id: 'breaks',
                  title: 'Why short breaks win',
                  url: file('road-safety.html'),
                },
              },
            },
          ),
        ],
      }),
    ],
  }),
];
