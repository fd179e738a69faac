/*
 * Three lessons are put together here when the module loads, each validated by the same notions
 * threshold of 0.5. The first scores its answers against the themes in conflict, which its quiz
 * receives beside the questions. The second pairs a neutral, iterative quiz, in which no answer is
 * marked right, with an ordinary true-or-false chapter. The third turns each row of warehouseNight
 * into a question in the order of the rows, with the row's second text as the right answer and one
 * shared wrong answer, and is played adaptively.
 */
import { t } from '../authored';
import * as b from './builders';
import { diagnostic, diagnosticChoice } from './diagnosticQuestions';
import * as q from './questions';

/**
 * The order of both lists is what the number triples in lesson 16 point to: axis 0 is work and 1
 * is customers; theme 0 is listening, 1 speaking up and 2 finding a way out. So [2, 1, 4] on
 * "offer two ways out" gives 4 points to the third theme with customers. The best answers add up
 * to 10 points for listening (4 + 4 + 2) and 12 for each of the others, so changing a triple or
 * dropping a question also shifts what a theme can reach. New entries belong at the end, or the
 * triples must be renumbered.
 */
const conflict = diagnostic(
  [t('At work', 'Au travail'), t('With customers', 'Avec les clients')],
  [
    {
      name: t('Listening', 'Écoute'),
      description: t('Hearing the other one out.', "Laisser l'autre s'exprimer."),
      under: t(
        'Let the other one **finish**, then say in your own words what you heard.',
        "Laissez l'autre **terminer**, puis redites avec vos mots ce que vous avez entendu.",
      ),
      over: t('People feel heard by you. Keep asking.', 'On se sent écouté par vous. Continuez.'),
    },
    {
      name: t('Speaking up', 'Affirmation de soi'),
      description: t('Saying what you need.', 'Dire ce dont vous avez besoin.'),
      under: t(
        'Start with one sentence that begins with **"I need"**.',
        'Commencez par une phrase avec **« J’ai besoin »**.',
      ),
      over: t('You say what you need, early and clearly.', 'Vous dites vos besoins, tôt et clairement.'),
    },
    {
      name: t('Finding a way out together', 'Trouver une issue ensemble'),
      description: t('Looking for what helps both.', 'Chercher ce qui aide les deux.'),
      under: t('Ask: **what would help you?**', 'Demandez : **qu’est-ce qui vous aiderait ?**'),
      over: t('You look for what helps both sides.', 'Vous cherchez ce qui aide les deux côtés.'),
    },
  ],
);

/** The easiest first. */
const warehouseNight = [
  [t('The light fails. What first?', 'La lumière tombe. Que faire ?'), t('Stand still', 'Rester immobile')],
  [t('You smell gas. What now?', 'Ça sent le gaz. Et maintenant ?'), t('Get out', 'Sortir')],
  [t('Who has the keys at night?', 'Qui a les clés la nuit ?'), t('The guard', 'Le gardien')],
  [t('The gate is open. Whom do you call?', 'Le portail est ouvert. Qui appeler ?'), t('Guard', 'Gardien')],
  [t('How many exits has the hall?', 'Combien de sorties a le hall ?'), t('Four', 'Quatre')],
  [t('Where is the main switch?', "Où est l'interrupteur général ?"), t('By gate 2', 'Près du portail 2')],
] as const;

/** Lessons that look at the learner, or that go their own way with each one. */
export const guidedLessons = [
  b.lesson({
    number: 16,
    title: t('How do you handle conflict?', 'Comment gérez-vous les conflits ?'),
    summary: t('Four questions, and a picture of yourself.', 'Quatre questions et un portrait de vous.'),
    sign: 'scales',
    colour: 'purple',
    categories: [5],
    fields: { validationParams: { type: 'notions-success-with-threshold', threshold: 0.5 } },
    chapters: [
      b.chapter({
        title: t('You and the others', 'Vous et les autres'),
        sign: 'scales',
        quizz: b.quizz(
          [
            diagnosticChoice(t('A colleague complains. You …', 'Un collègue se plaint. Vous …'), [
              [t('let them finish', 'le laissez terminer'), [0, 0, 4], [2, 0, 1]],
              [t('say how you see it', 'dites votre point de vue'), [1, 0, 3]],
              [t('look for the exit', 'cherchez la sortie'), [0, 0, 0]],
            ]),
            diagnosticChoice(t('You need quiet. You …', 'Vous avez besoin de calme. Vous …'), [
              [t('say so', 'le dites'), [1, 0, 4]],
              [t('look for a time that suits all', 'cherchez un moment pour tous'), [2, 0, 4]],
              [t('wait until it stops', 'attendez que ça passe'), [1, 0, 0]],
            ]),
            diagnosticChoice(t('A customer shouts. You …', 'Un client crie. Vous …'), [
              [t('ask what happened', 'demandez ce qui s’est passé'), [0, 1, 4]],
              [t('offer two ways out', 'proposez deux solutions'), [2, 1, 4]],
              [t('ask for another tone', 'demandez un autre ton'), [1, 1, 3]],
            ]),
            diagnosticChoice(t('You were wrong. You …', 'Vous aviez tort. Vous …'), [
              [t('say so and make it good', 'le dites et réparez'), [2, 0, 3], [1, 0, 2]],
              [t('listen, and say nothing', 'écoutez sans rien dire'), [0, 0, 2]],
            ]),
          ],
          { type: 'diagnostic', diagnostic: conflict },
        ),
      }),
    ],
  }),
  b.lesson({
    number: 17,
    title: t('A small reminder', 'Un petit rappel'),
    summary: t('Answer it now, and again later.', 'Répondez maintenant, puis plus tard.'),
    sign: 'cup',
    colour: 'teal',
    categories: [1],
    fields: { validationParams: { type: 'notions-success-with-threshold', threshold: 0.5 } },
    chapters: [
      b.chapter({
        title: t('My week', 'Ma semaine'),
        sign: 'cup',
        quizz: b.quizz(
          [
            q.simple(
              t('How often did you take a real break?', 'Combien de vraies pauses avez-vous prises ?'),
              [
                [t('Every day', 'Chaque jour')],
                [t('Now and then', 'De temps en temps')],
                [t('Never', 'Jamais')],
              ],
            ),
            q.simple(t('What do you want to change next week?', 'Que changer la semaine prochaine ?'), [
              [t('Leave on time', "Partir à l'heure")],
              [t('Ask for help earlier', "Demander de l'aide plus tôt")],
              [t('Nothing', 'Rien')],
            ]),
          ],
          { type: 'iterative', iterativeMaxRetry: 2, isNeutral: true },
        ),
      }),
      b.chapter({
        title: t('Before you go', 'Avant de partir'),
        sign: 'checklist',
        quizz: b.quizz([
          q.trueFalse(t('A break is part of the work.', 'Une pause fait partie du travail.'), true),
        ]),
      }),
    ],
  }),
  b.lesson({
    number: 58,
    title: t('Night shift: only what you need', "Équipe de nuit : juste ce qu'il faut"),
    summary: t('The questions follow your answers.', 'Les questions suivent vos réponses.'),
    sign: 'moon',
    categories: [1],
    fields: {
      playMode: 'adaptive',
      bonusPoints: 10,
      forumDisable: true,
      validationParams: { type: 'notions-success-with-threshold', threshold: 0.5 },
    },
    chapters: [
      b.chapter({
        title: t('At night', 'La nuit'),
        sign: 'moon',
        quizz: b.quizz(
          warehouseNight.map(([title, right]) =>
            q.simple(title, [[right, true], [t('Nobody knows', 'Personne ne sait')]]),
          ),
        ),
      }),
    ],
  }),
];
