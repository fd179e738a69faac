/*
 * Defines the one lesson that is played as a battle between two people. It is built like other
 * lessons, but its fields replace the standard play mode, and its single chapter has no pages, so
 * it goes straight to the questions.
 */
import { t } from '../authored';
import * as b from './builders';
import * as q from './questions';

/**
 * Exported so that other content can name this lesson without repeating the number, which also
 * sets its identifier, its rank and its barcode.
 */
export const BATTLE_LESSON = 57;

/**
 * In the choices, a true in second place marks a right answer and a missing one a wrong answer;
 * the multiple question has two right ones. The summary promises five questions in both languages,
 * so it has to change together with the list.
 */
export const battleLessons: readonly b.Lesson[] = [
  b.lesson({
    number: BATTLE_LESSON,
    title: t('Who knows the warehouse?', "Qui connaît l'entrepôt ?"),
    summary: t(
      'Five questions against a colleague. The better one wins.',
      'Cinq questions contre un collègue. Que le meilleur gagne.',
    ),
    sign: 'dice',
    colour: 'purple',
    categories: [1],
    minutes: 2,
    fields: { playMode: 'battle' },
    chapters: [
      b.chapter({
        title: t('Battle', 'Battle'),
        sign: 'dice',
        quizz: b.quizz([
          q.simple(t('Who has right of way in the aisle?', 'Qui a la priorité dans l’allée ?'), [
            [t('Whoever walks', 'Celui qui marche'), true],
            [t('The forklift', 'Le chariot')],
            [t('Whoever is in a hurry', 'Celui qui est pressé')],
          ]),
          q.trueFalse(
            t(
              'The heaviest boxes stand on the lowest shelf.',
              'Les cartons les plus lourds sont tout en bas.',
            ),
            true,
          ),
          q.simple(t('A pallet is broken. What now?', 'Une palette est cassée. Et maintenant ?'), [
            [t('Take it out of use', 'La retirer'), true],
            [t('Turn it over', 'La retourner')],
            [t('Load it lightly', 'La charger peu')],
          ]),
          q.multiple(t('What belongs on your feet and hands?', 'Que porte-t-on aux pieds et aux mains ?'), [
            [t('Safety shoes', 'Chaussures de sécurité'), true],
            [t('Gloves', 'Gants'), true],
            [t('Sandals', 'Sandales')],
          ]),
          q.trueFalse(
            t(
              'An emergency exit may be blocked for five minutes.',
              'Une issue peut être bloquée cinq minutes.',
            ),
            false,
          ),
        ]),
      }),
    ],
  }),
];
