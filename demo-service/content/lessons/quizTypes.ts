/*
 * Builds a list of demo lessons that differ mainly in how their quizzes run: against a time limit,
 * with a number of lives, as a survey, ahead of the pages, or with a few questions drawn from a
 * larger set. The question helpers return functions, not finished records, so the lists below hold
 * no identifiers; a question and its choices draw theirs from the numbering passed in when the
 * function is called. The settings given beside the questions choose the kind of quiz. Several
 * summaries repeat those settings in words, such as the number of questions, lives or seconds, so
 * a change to one needs the same change in the other, in English and in French.
 */
import { t } from '../authored';
import * as b from './builders';
import * as q from './questions';

/**
 * The three questions of the timed test in lesson 13, whose summary names both their count and the
 * two minutes set there as a `maxDelay` of 120. An answer without a flag counts as wrong, so each
 * right one must carry `true`. The right answer can stand first in each list because `q.simple`
 * marks the choices for random order. Values follow the written order: "Low" gets 1, "As high as
 * it goes" 2 and "At eye level" 3. The true or false question counts from 0 instead, so here the
 * choice with value 0 is the good one.
 */
const forklift = [
  q.trueFalse(
    t('You look behind you before you reverse.', 'Vous regardez derrière vous avant de reculer.'),
    true,
  ),
  q.simple(t('How do you carry a load?', 'Comment transportez-vous une charge ?'), [
    [t('Low', 'Basse'), true],
    [t('As high as it goes', 'Le plus haut possible')],
    [t('At eye level', 'À hauteur des yeux')],
  ]),
  q.simple(t('Who may ride along?', 'Qui peut monter avec vous ?'), [
    [t('Nobody', 'Personne'), true],
    [t('A colleague', 'Un collègue')],
    [t('Whoever holds the load', 'Celui qui tient la charge')],
  ]),
];

/**
 * Each row is a question, its right answer and its wrong answer, told apart by position alone:
 * swapping the last two still compiles but turns the marking round. `as const` keeps every row a
 * tuple of three, so that lesson 19 can unpack it by position. The first row becomes a simple
 * question with "Forward" as value 1, good, and "Back" as value 2, not good. Lesson 19 calls the
 * builder with its own `next`, then adds 15_000 as the delay, fifteen seconds in milliseconds,
 * while the delay of the whole quiz in lesson 13 is in seconds. Its summary counts eight rows, so
 * adding or removing one changes that text too.
 */
const firstAid = [
  [
    t('A nosebleed: head forward or back?', 'Un saignement de nez : tête en avant ou en arrière ?'),
    t('Forward', 'En avant'),
    t('Back', 'En arrière'),
  ],
  [
    t('A burn: cool it with what?', 'Une brûlure : refroidir avec quoi ?'),
    t('Running water', "De l'eau courante"),
    t('Butter', 'Du beurre'),
  ],
  [
    t('Something in the eye: rub or rinse?', "Un corps dans l'œil : frotter ou rincer ?"),
    t('Rinse', 'Rincer'),
    t('Rub', 'Frotter'),
  ],
  [
    t('A deep cut: press or look?', 'Une coupure profonde : appuyer ou regarder ?'),
    t('Press', 'Appuyer'),
    t('Look', 'Regarder'),
  ],
  [
    t('Someone faints: legs up or down?', 'Un malaise : jambes levées ou baissées ?'),
    t('Up', 'Levées'),
    t('Down', 'Baissées'),
  ],
  [
    t('A bee sting: pull or scrape?', "Une piqûre d'abeille : tirer ou racler ?"),
    t('Scrape', 'Racler'),
    t('Pull', 'Tirer'),
  ],
  [
    t('Call for help: before or after?', 'Appeler : avant ou après ?'),
    t('Before', 'Avant'),
    t('After', 'Après'),
  ],
  [t('Gloves: yes or no?', 'Des gants : oui ou non ?'), t('Yes', 'Oui'), t('No', 'Non')],
] as const;

/** Lessons 13 to 20: each shows one way of asking. */
export const quizTypeLessons = [
  b.lesson({
    number: 13,
    title: t('Forklift basics: the test', 'Chariot élévateur : le test'),
    summary: t('Two minutes, three questions, no hints.', 'Deux minutes, trois questions, aucun indice.'),
    sign: 'truck',
    categories: [3],
    chapters: [
      b.chapter({
        title: t('The test', 'Le test'),
        sign: 'truck',
        quizz: b.quizz(forklift, { type: 'evaluation', maxDelay: 120 }),
      }),
    ],
  }),
  b.lesson({
    number: 14,
    title: t('Three lives at the counter', 'Trois vies au guichet'),
    summary: t('Three mistakes and the queue is gone.', 'Trois erreurs et la file est partie.'),
    sign: 'heart',
    colour: 'purple',
    categories: [5],
    chapters: [
      b.chapter({
        title: t('At the counter', 'Au guichet'),
        sign: 'team',
        quizz: b.quizz(
          [
            q.simple(
              t(
                'A customer waits while you phone. You…',
                'Un client attend pendant que vous téléphonez. Vous…',
              ),
              [
                [t('look at them and nod', 'le regardez et hochez la tête'), true],
                [t('turn away', 'vous détournez')],
              ],
            ),
            q.simple(t('You do not know the answer. You…', 'Vous ne connaissez pas la réponse. Vous…'), [
              [t('say so, and ask a colleague', 'le dites et demandez à un collègue'), true],
              [t('guess', 'devinez')],
            ]),
            q.trueFalse(t('A smile can be heard on the phone.', "Un sourire s'entend au téléphone."), true),
          ],
          { type: 'life', lifeNumber: 3 },
        ),
      }),
    ],
  }),
  b.lesson({
    number: 15,
    title: t('Your workplace, your health', 'Votre poste, votre santé'),
    summary: t('A survey: there is no right or wrong.', 'Un sondage : ni juste ni faux.'),
    sign: 'flower',
    colour: 'green',
    categories: [1],
    chapters: [
      b.chapter({
        title: t('How are you?', 'Comment allez-vous ?'),
        sign: 'flower',
        quizz: b.quizz(
          [
            q.satisfaction(t('How is your chair?', 'Comment est votre chaise ?')),
            q.evaluation(t('I take a break when I need one.', "Je fais une pause quand j'en ai besoin.")),
          ],
          { type: 'survey' },
        ),
      }),
    ],
  }),
  b.lesson({
    number: 18,
    title: t('Do you know the house rules?', 'Connaissez-vous le règlement ?'),
    summary: t('First a look at what you know already.', "D'abord, voyons ce que vous savez déjà."),
    sign: 'clipboard',
    colour: 'teal',
    categories: [7],
    chapters: [
      b.chapter({
        title: t('House rules', 'Le règlement'),
        sign: 'clipboard',
        entryQuizz: b.quizz(
          [q.trueFalse(t('Visitors wear a badge.', 'Les visiteurs portent un badge.'), true)],
          { isPositioningQuiz: true },
        ),
        pages: [
          b.page(
            'standard',
            t('Three rules', 'Trois règles'),
            t(
              '# Three rules\n\nA badge for all, doors closed, desks clear at night.',
              '# Trois règles\n\nUn badge pour tous, portes fermées, bureaux rangés le soir.',
            ),
          ),
        ],
        quizz: b.quizz([
          q.trueFalse(
            t('Papers may stay on the desk over night.', 'Les papiers peuvent rester la nuit sur le bureau.'),
            false,
          ),
        ]),
      }),
    ],
  }),
  b.lesson({
    number: 19,
    title: t('Quick check: first aid', 'Contrôle éclair : premiers secours'),
    summary: t(
      'Three questions of eight, fifteen seconds each.',
      'Trois questions sur huit, quinze secondes chacune.',
    ),
    sign: 'clock',
    colour: 'red',
    categories: [4],
    chapters: [
      b.chapter({
        title: t('Quick check', 'Contrôle éclair'),
        sign: 'clock',
        quizz: b.quizz(
          firstAid.map(([title, right, wrong]) => (next) => ({
            ...q.simple(title, [[right, true], [wrong]])(next),
            maxDelay: 15_000,
            areBonusPointsEnabled: true,
          })),
          { random: true, questionNumber: 3 },
        ),
      }),
    ],
  }),
  b.lesson({
    number: 20,
    title: t('Before and after', 'Avant et après'),
    summary: t(
      'Two chapters, with a question on each side.',
      'Deux chapitres, avec une question de chaque côté.',
    ),
    sign: 'scales',
    categories: [1],
    coAuthors: [5],
    chapters: [
      b.chapter({
        title: t('Before', 'Avant'),
        sign: 'bulb',
        entryQuizz: b.quizz(
          [
            q.evaluation(
              t('I know what to do when a machine stops.', "Je sais quoi faire quand une machine s'arrête."),
            ),
          ],
          {
            isNeutral: true,
          },
        ),
        pages: [
          b.page(
            'standard',
            t('When a machine stops', "Quand une machine s'arrête"),
            t(
              '# Hands off\n\nSwitch it off, lock it, and only then look inside.',
              '# Ne touchez pas\n\nCoupez, verrouillez, et regardez seulement après.',
            ),
          ),
        ],
        quizz: b.quizz([
          q.trueFalse(t('You look inside first.', "Vous regardez d'abord à l'intérieur."), false),
        ]),
      }),
      b.chapter({
        title: t('After', 'Après'),
        sign: 'checklist',
        pages: [
          b.page(
            'standard',
            t('Before it runs again', 'Avant de redémarrer'),
            t(
              '# Everybody out\n\nCount your tools and your colleagues.',
              '# Tout le monde dehors\n\nComptez vos outils et vos collègues.',
            ),
          ),
        ],
        quizz: b.quizz([
          q.multiple(t('What do you count?', 'Que comptez-vous ?'), [
            [t('Tools', 'Les outils'), true],
            [t('Colleagues', 'Les collègues'), true],
            [t('Minutes', 'Les minutes')],
          ]),
        ]),
      }),
    ],
  }),
];
