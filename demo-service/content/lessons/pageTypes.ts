/*
 * Builds a list of bilingual sample lessons as plain data when the module loads, so the calls to
 * inDays run at import and not when a lesson is read. Every text goes through t with English first
 * and French second. A lesson holds chapters, and a chapter holds pages and sometimes a closing
 * quizz. A page gets its type, title and body by position, then an object with what its type
 * needs, such as cards, slides, tasks or icons. The constants and helpers must stand above the
 * exported list, because its initialiser uses them at once and a const can't be read before its
 * own line has run.
 */
import type { Sign } from '../../media/drawings';
import { inDays, type Text, t } from '../authored';
import { picture, squarePicture } from '../media';
import * as b from './builders';
import * as q from './questions';

/**
 * Stands in the body position of pages whose content travels in the last argument instead: flash
 * cards, infographics, the slideshow, the scratch cards and the to-do list. The body comes third
 * and the options fourth, so it can't simply be dropped: without it the options object would land
 * in the body's place. t runs once here and its result is handed to six pages, so treat it as
 * read-only. A page that needs words of its own should get a fresh t(...) in this position, as the
 * two 'standard' pages of lesson 21 do.
 */
const NONE = t('', '');

/**
 * Makes one two-sided card. The sign and colour go to the front only; the back still carries an
 * images key with an empty list, so both sides have the same shape and a reader needs no special
 * case. For example, the first call below gives a front with 'Hazard' / 'Danger' and the picture
 * from squarePicture('warning', 'yellow'), and a back with just the explanation. The compiler
 * checks sign against Sign, but colour is a plain string here, so a misspelt colour passes the
 * type check of this function.
 */
const card = (front: Text, back: Text, sign: Sign, colour: string) => ({
  frontContent: { text: front, images: squarePicture(sign, colour) },
  backContent: { text: back, images: [] },
});

/**
 * Shared by two lessons, so an edit here shows in both. Lesson 23 takes the whole list, and its
 * title promises ten words: adding or removing a card means changing that title too. Lesson 28
 * takes slice(0, 4), which is Hazard, Risk, Near miss and Lockout, so the order matters: a card
 * inserted at the front would push Lockout out of the scratch cards. slice copies the list but not
 * the cards, so both lessons point to the same four objects. The quizz of lesson 23 asks about the
 * near miss and offers the hazard as the wrong answer, so keep those two in step with it.
 */
const SAFETY_WORDS = [
  card(
    t('Hazard', 'Danger'),
    t('Something that can do harm.', 'Ce qui peut faire du mal.'),
    'warning',
    'yellow',
  ),
  card(
    t('Risk', 'Risque'),
    t('How likely it is, and how bad.', 'La probabilité, et la gravité.'),
    'dice',
    'red',
  ),
  card(
    t('Near miss', 'Presque-accident'),
    t('Nothing happened. Report it all the same.', "Rien n'est arrivé. Signalez-le quand même."),
    'target',
    'purple',
  ),
  card(
    t('Lockout', 'Consignation'),
    t(
      'Nobody can switch it on while you work on it.',
      'Personne ne peut remettre en marche pendant que vous y travaillez.',
    ),
    'padlock',
    'blue',
  ),
  card(
    t('Assembly point', 'Point de rassemblement'),
    t('Where everybody is counted.', 'Là où tout le monde est compté.'),
    'team',
    'green',
  ),
  card(
    t('Protective equipment', 'Équipement de protection'),
    t('The last line, when all else is done.', 'Le dernier rempart, quand tout le reste est fait.'),
    'helmet',
    'yellow',
  ),
  card(
    t('Emergency exit', 'Sortie de secours'),
    t('Always free, never locked.', 'Toujours libre, jamais verrouillée.'),
    'exit',
    'green',
  ),
  card(
    t('Evacuation', 'Évacuation'),
    t('Everybody leaves, nobody runs.', 'Tout le monde sort, personne ne court.'),
    'bell',
    'red',
  ),
  card(
    t('First-aider', 'Secouriste'),
    t('Somebody near you who knows what to do.', 'Quelqu’un près de vous qui sait quoi faire.'),
    'first-aid',
    'red',
  ),
  card(
    t('Briefing', 'Point sécurité'),
    t(
      'Two minutes before work that save hours.',
      'Deux minutes avant le travail qui en épargnent des heures.',
    ),
    'megaphone',
    'teal',
  ),
];

/**
 * Makes one step of the slideshow in lesson 26. The caption goes under value, not text as on a
 * card, and the picture comes from picture, not squarePicture, under icons, the key that pages use
 * for theirs as well. The function sets no position or time: the sequence is just the order of the
 * calls in the slideshow list, and the hour is part of the caption. Keep both languages on the
 * same hour when editing, since English counts to twelve and French to twenty-four: 'One' pairs
 * with 'Treize heures', 'Five' with 'Dix-sept heures'. The lesson's summary speaks of five
 * pictures, which matches the five calls.
 */
const slide = (text: Text, sign: Sign, colour: string) => ({ value: text, icons: picture(sign, colour) });

/** Lessons 21 to 36: each shows one kind of page. */
export const pageTypeLessons = [
  b.lesson({
    number: 21,
    title: t('Welcome to the site', 'Bienvenue sur le site'),
    summary: t('Everything for your first day.', 'Tout pour votre premier jour.'),
    sign: 'hand',
    colour: 'teal',
    categories: [1],
    fields: { featuredDate: inDays(30) },
    chapters: [
      b.chapter({
        title: t('Your first day', 'Votre premier jour'),
        sign: 'hand',
        pages: [
          b.page(
            'standard',
            t('Good to have you here', 'Ravis de vous accueillir'),
            t(
              '# Good to have you here\n\nYour **badge** opens the main door, the changing room and the canteen.\n\n## Your day\n\n| When | What |\n| --- | --- |\n| 8:00 | Meet your team |\n| 10:00 | Round of the site |\n| 12:00 | Lunch together |\n\n1. Put on your shoes with the steel cap.\n2. Take a vest.\n3. Follow the green line.\n\nAny question? Ask *anybody* in a green vest.\n\nNext: [Fire: the first minutes](lesson-5eed05000000000000000001)',
              "# Ravis de vous accueillir\n\nVotre **badge** ouvre la porte principale, le vestiaire et la cantine.\n\n## Votre journée\n\n| Quand | Quoi |\n| --- | --- |\n| 8 h | Rencontrer l'équipe |\n| 10 h | Tour du site |\n| 12 h | Déjeuner ensemble |\n\n1. Mettez vos chaussures de sécurité.\n2. Prenez un gilet.\n3. Suivez la ligne verte.\n\nUne question ? Demandez à *n'importe qui* en gilet vert.\n\nEnsuite : [Incendie : les premières minutes](lesson-5eed05000000000000000001)",
            ),
            { icons: picture('buildings', 'teal') },
          ),
          b.page(
            'standard',
            t('Where things are', 'Où se trouvent les choses'),
            t(
              '# Where things are\n\nThe first-aid box hangs beside the canteen door.\n\n![audio](media:/files/soft-chords.mp3)\n\nHow loud is it? Twice as far is a quarter as strong: $I = \\frac{P}{4 \\pi r^2}$\n\n```\nGate 1: 1100\nFire:   1122\n```\n\n@[tavolen-capsule](5eed05000000000000000001)',
              '# Où se trouvent les choses\n\nLa trousse de secours est à côté de la porte de la cantine.\n\n![audio](media:/files/soft-chords.mp3)\n\nQuel bruit ? Deux fois plus loin, quatre fois moins fort : $I = \\frac{P}{4 \\pi r^2}$\n\n```\nPortail 1 : 1100\nIncendie  : 1122\n```\n\n@[tavolen-capsule](5eed05000000000000000001)',
            ),
            { icons: picture('map', 'green') },
          ),
        ],
        quizz: b.quizz([
          q.simple(t('Who can you ask?', 'À qui pouvez-vous demander ?'), [
            [t('Anybody in a green vest', "N'importe qui en gilet vert"), true],
            [t('Only the manager', 'Seulement au responsable')],
          ]),
        ]),
      }),
    ],
  }),
  b.lesson({
    number: 23,
    title: t('Ten words of safety', 'Dix mots de sécurité'),
    summary: t('Turn the cards.', 'Retournez les cartes.'),
    sign: 'cards',
    colour: 'purple',
    categories: [1],
    chapters: [
      b.chapter({
        title: t('Turn the cards', 'Retournez les cartes'),
        sign: 'cards',
        pages: [b.page('flashCards', t('Words', 'Mots'), NONE, { flashCards: SAFETY_WORDS })],
        quizz: b.quizz([
          q.simple(
            t(
              'Nothing happened, but it was close. What is that?',
              "Rien n'est arrivé, mais de peu. Qu'est-ce ?",
            ),
            [[t('A near miss', 'Un presque-accident'), true], [t('A hazard', 'Un danger')]],
          ),
        ]),
      }),
    ],
  }),
  b.lesson({
    number: 24,
    title: t('Fire extinguishers at a glance', "Les extincteurs d'un coup d'œil"),
    summary: t('Two pictures say it all.', 'Deux images suffisent.'),
    sign: 'extinguisher',
    colour: 'red',
    categories: [2],
    fields: { featuredDate: inDays(20) },
    chapters: [
      b.chapter({
        title: t('Pull, aim, squeeze, sweep', 'Tirer, viser, presser, balayer'),
        sign: 'extinguisher',
        pages: [
          b.page('infographie', t('How to hold it', 'Comment le tenir'), NONE, {
            icons: picture('extinguisher', 'red'),
          }),
          b.page('infographie', t('Where to aim', 'Où viser'), NONE, { icons: picture('target', 'red') }),
        ],
      }),
    ],
  }),
  b.lesson({
    number: 26,
    title: t('A day at the counter', 'Une journée au guichet'),
    summary: t('Five pictures of an ordinary day.', "Cinq images d'une journée ordinaire."),
    sign: 'slides',
    colour: 'purple',
    categories: [5],
    fields: { featuredDate: inDays(40) },
    chapters: [
      b.chapter({
        title: t('From nine to five', 'De neuf à dix-sept heures'),
        sign: 'cup',
        pages: [
          b.page('slideshow', t('The day', 'La journée'), NONE, {
            slideshow: [
              slide(
                t(
                  'Nine: the doors open. A smile costs nothing.',
                  'Neuf heures : on ouvre. Un sourire ne coûte rien.',
                ),
                'exit',
                'green',
              ),
              slide(
                t(
                  'Eleven: the queue grows. One after the other.',
                  "Onze heures : la file s'allonge. Chacun son tour.",
                ),
                'team',
                'yellow',
              ),
              slide(
                t('One: lunch, away from the counter.', 'Treize heures : on déjeune, loin du guichet.'),
                'cup',
                'teal',
              ),
              slide(
                t(
                  'Three: the phone never stops. Breathe.',
                  'Quinze heures : le téléphone ne cesse pas. Respirez.',
                ),
                'phone',
                'purple',
              ),
              slide(
                t(
                  'Five: done. Thank your neighbour.',
                  "Dix-sept heures : c'est fini. Remerciez votre voisin.",
                ),
                'handshake',
                'blue',
              ),
            ],
          }),
        ],
      }),
    ],
  }),
  b.lesson({
    number: 28,
    title: t('Guess the symbol', 'Devinez le symbole'),
    summary: t('Scratch, and see if you were right.', 'Grattez, et voyez si vous aviez raison.'),
    sign: 'puzzle',
    colour: 'green',
    categories: [1],
    chapters: [
      b.chapter({
        title: t('Scratch', 'Grattez'),
        sign: 'puzzle',
        pages: [
          b.page('scratch-card', t('Symbols', 'Symboles'), NONE, { flashCards: SAFETY_WORDS.slice(0, 4) }),
        ],
      }),
    ],
  }),
  b.lesson({
    number: 32,
    title: t('Before you start work', 'Avant de commencer'),
    summary: t(
      'Three things to do, one of them if you like.',
      'Trois choses à faire, dont une si vous voulez.',
    ),
    sign: 'checklist',
    colour: 'teal',
    categories: [1],
    chapters: [
      b.chapter({
        title: t('To do', 'À faire'),
        sign: 'checklist',
        pages: [
          b.page('todo-list', t('Three things', 'Trois choses'), NONE, {
            todoList: {
              tasks: [
                { guid: 'badge', label: t('Fetch your badge', 'Récupérer votre badge') },
                { guid: 'shoes', label: t('Try on your shoes', 'Essayer vos chaussures') },
                { guid: 'coffee', label: t('Have a coffee', 'Prendre un café'), optional: true },
              ],
            },
          }),
        ],
      }),
    ],
  }),
];
