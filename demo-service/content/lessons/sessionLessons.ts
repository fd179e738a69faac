import { t } from '../authored';
import * as b from './builders';
import * as q from './questions';

/** Lessons 72 and 73 are taken at a date; lesson 74 is played together. */
export const sessionLessons = [
  b.lesson({
    number: 72,
    title: t('First aid course', 'Formation aux premiers secours'),
    summary: t(
      'One morning with a paramedic: check, call, help. You practise everything yourself. Comfortable clothes are enough.',
      'Une matinée avec un secouriste : protéger, alerter, secourir. Vous pratiquez tout vous-même. Une tenue confortable suffit.',
    ),
    sign: 'first-aid',
    colour: 'red',
    categories: [4],
    minutes: 180,
    chapters: [],
    fields: { type: 'onsite', registrationMode: 'session' },
  }),
  b.lesson({
    number: 73,
    title: t('Data protection class', 'Atelier protection des données'),
    summary: t(
      'Bring a form or a list from your own work: together we find out what may stay in it.',
      'Apportez un formulaire ou une liste de votre travail : nous verrons ensemble ce qui peut y rester.',
    ),
    sign: 'padlock',
    colour: 'teal',
    categories: [7],
    minutes: 90,
    chapters: [],
    fields: { type: 'virtual-classroom', registrationMode: 'session' },
  }),
  b.lesson({
    number: 74,
    title: t('Safety day quiz', 'Quiz de la journée sécurité'),
    summary: t('Eight questions for a whole room.', 'Huit questions pour toute une salle.'),
    sign: 'shield',
    colour: 'blue',
    categories: [1],
    minutes: 15,
    chapters: [
      b.chapter({
        title: t('On the way', 'En chemin'),
        sign: 'exit',
        pages: [
          b.page(
            'standard',
            t('Eyes open', 'Les yeux ouverts'),
            t(
              '# Eyes open\n\nMost accidents happen on the way to something else.',
              '# Les yeux ouverts\n\nLa plupart des accidents arrivent sur le chemin vers autre chose.',
            ),
          ),
        ],
        quizz: b.quizz([
          q.simple(
            t('A puddle in the corridor. What first?', 'Une flaque dans le couloir. Que faire d’abord ?'),
            [
              [t('Block the spot', 'Barrer l’endroit'), true],
              [t('Look for a mop', 'Chercher une serpillière')],
              [t('Walk around it', 'La contourner')],
            ],
          ),
          q.trueFalse(
            t(
              'A fire door may stand open while somebody is near.',
              'Une porte coupe-feu peut rester ouverte si quelqu’un est à côté.',
            ),
            false,
          ),
          q.multiple(t('What keeps a staircase safe?', 'Qu’est-ce qui rend un escalier sûr ?'), [
            [t('A hand on the rail', 'Une main sur la rampe'), true],
            [t('Good light', 'Un bon éclairage'), true],
            [t('A parcel in both arms', 'Un colis dans les bras')],
          ]),
          q.freeNumber(
            t(
              'Which number calls help in all of Europe?',
              'Quel numéro appelle les secours dans toute l’Europe ?',
            ),
            112,
          ),
        ]),
      }),
      b.chapter({
        title: t('When it happens', 'Quand cela arrive'),
        sign: 'first-aid',
        pages: [
          b.page(
            'standard',
            t('Three steps', 'Trois étapes'),
            t('# Three steps\n\nCheck. Call. Help.', '# Trois étapes\n\nProtéger. Alerter. Secourir.'),
          ),
        ],
        quizz: b.quizz([
          q.order(t('In which order?', 'Dans quel ordre ?'), [
            t('Check', 'Protéger'),
            t('Call', 'Alerter'),
            t('Help', 'Secourir'),
          ]),
          q.swipeCards(
            t('At work or not?', 'Au travail ou non ?'),
            [t('Put it on', 'À porter'), t('Leave it', 'À laisser')],
            [
              [t('Ear muffs', 'Casque antibruit'), 0, 'ear-muffs'],
              [t('A broken cup', 'Une tasse cassée'), 1, 'broken-cup'],
            ],
          ),
          q.freeText(
            t(
              'What hangs beside every exit, red and heavy?',
              'Qu’est-ce qui pend près de chaque sortie, rouge et lourd ?',
            ),
            [t('fire extinguisher', 'extincteur'), t('extinguisher', 'un extincteur')],
          ),
          q.gapFill(
            t('One sentence to keep', 'Une phrase à garder'),
            t('When the alarm sounds, I {leave} at once.', 'Quand l’alarme sonne, je {leave} aussitôt.'),
            { leave: [[t('leave', 'sors'), true], [t('finish', 'termine')]] },
          ),
        ]),
      }),
    ],
    fields: { type: 'live' },
  }),
];
