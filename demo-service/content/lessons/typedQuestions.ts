import { t } from '../authored';
import * as b from './builders';
import * as q from './questions';

/** Lessons 8 to 12: gaps, opinions, typed numbers and words. */
export const typedQuestionLessons = [
  b.lesson({
    number: 8,
    title: t('Answering a complaint', 'Répondre à une réclamation'),
    summary: t('Four small steps that keep a customer.', 'Quatre petits pas qui gardent un client.'),
    sign: 'chats',
    colour: 'purple',
    categories: [5],
    author: 5,
    chapters: [
      b.chapter({
        title: t('First, listen', "D'abord, écouter"),
        sign: 'headset',
        pages: [
          b.page(
            'standard',
            t('First, listen', "D'abord, écouter"),
            t(
              '# First, listen\n\nLet the caller finish. **Then** say that you are sorry, whoever is at fault: you are sorry that it happened.',
              "# D'abord, écouter\n\nLaissez la personne finir. Dites **ensuite** que vous êtes désolé, quel que soit le responsable : vous êtes désolé que cela soit arrivé.",
            ),
          ),
        ],
        quizz: b.quizz([
          q.gapFill(
            t('Complete the advice.', 'Complétez le conseil.'),
            t(
              'First {listen}, then say {sorry}, stay {oldCalm}, and answer within {days} working days.',
              "D'abord {listen}, puis dites {sorry}, restez {oldCalm} et répondez sous {days} jours ouvrés.",
            ),
            {
              listen: [
                [t('listen', 'écouter'), true],
                [t('explain', 'expliquer')],
                [t('defend', 'défendre')],
              ],
              sorry: t('sorry', 'désolé'),
              oldCalm: [[t('calm', 'calme'), true], [t('silent', 'muet')], [t('strict', 'strict')]],
              days: 2,
            },
            t(
              'Whoever is heard out is half content already.',
              "Qui a pu s'expliquer est déjà à moitié satisfait.",
            ),
          ),
          q.gapFill(
            t('And at the end?', 'Et à la fin ?'),
            t('Say {thanks} for the call.', 'Dites {thanks} pour cet appel.'),
            { thanks: t('thank you', 'merci') },
          ),
          q.gapFill(
            t('Your voice', 'Votre voix'),
            t('Speak {pace}, and {tone}.', 'Parlez {pace}, et {tone}.'),
            {
              pace: [[t('slowly', 'lentement'), true], [t('fast', 'vite')]],
              tone: [[t('with a smile', 'avec le sourire'), true], [t('loudly', 'fort')]],
            },
          ),
        ]),
      }),
    ],
  }),
  b.lesson({
    number: 9,
    title: t('Your opinion counts', 'Votre avis compte'),
    summary: t('Five faces to choose from.', 'Cinq visages au choix.'),
    sign: 'smile',
    colour: 'yellow',
    categories: [5],
    minutes: 1,
    chapters: [
      b.chapter({
        title: t('Tell us', 'Dites-nous'),
        sign: 'smile',
        pages: [
          b.page(
            'standard',
            t('No wrong answers', 'Aucune mauvaise réponse'),
            t(
              '# No wrong answers\n\nWe read every one.',
              '# Aucune mauvaise réponse\n\nNous les lisons toutes.',
            ),
          ),
        ],
        quizz: b.quizz(
          [
            q.satisfaction(t('How did you like this course?', 'Avez-vous aimé ce cours ?')),
            q.satisfaction(t('And the pictures?', 'Et les images ?')),
            q.satisfaction(t('And its length?', 'Et sa durée ?')),
          ],
          { type: 'survey' },
        ),
      }),
    ],
  }),
  b.lesson({
    number: 10,
    title: t('How sure do you feel?', 'Vous sentez-vous sûr de vous ?'),
    summary: t('A look at yourself, from one to five.', 'Un regard sur vous-même, de un à cinq.'),
    sign: 'gauge',
    colour: 'teal',
    categories: [1],
    minutes: 1,
    chapters: [
      b.chapter({
        title: t('From one to five', 'De un à cinq'),
        sign: 'gauge',
        pages: [
          b.page(
            'standard',
            t('Just for you', 'Juste pour vous'),
            t(
              '# Just for you\n\nOne means "not at all", five means "at any time".',
              '# Juste pour vous\n\nUn veut dire « pas du tout », cinq « à tout moment ».',
            ),
          ),
        ],
        quizz: b.quizz(
          [
            q.evaluation(
              t('I could use a fire extinguisher today.', "Je saurais utiliser un extincteur aujourd'hui."),
            ),
            q.evaluation(t('I know where the first-aid box is.', 'Je sais où est la trousse de secours.')),
            q.evaluation(t('I know the way out in the dark.', 'Je connais la sortie dans le noir.')),
          ],
          { type: 'survey' },
        ),
      }),
    ],
  }),
  b.lesson({
    number: 11,
    title: t('Right by numbers', 'Les bons chiffres'),
    summary: t('The numbers behind a heart that beats.', 'Les chiffres derrière un cœur qui bat.'),
    sign: 'heart',
    colour: 'red',
    categories: [4],
    chapters: [
      b.chapter({
        title: t('Thirty and two', 'Trente et deux'),
        sign: 'heart',
        pages: [
          b.page(
            'standard',
            t('Thirty and two', 'Trente et deux'),
            t(
              '# Thirty and two\n\n**Thirty** compressions, **two** breaths, and again. Press five centimetres deep, about a hundred times a minute.',
              '# Trente et deux\n\n**Trente** compressions, **deux** insufflations, et on recommence. Appuyez de cinq centimètres, environ cent fois par minute.',
            ),
          ),
        ],
        quizz: b.quizz([
          q.freeNumber(
            t(
              'How many chest compressions before two breaths?',
              'Combien de compressions avant deux insufflations ?',
            ),
            30,
          ),
          q.freeNumber(t('How deep, in centimetres?', 'De combien de centimètres ?'), 5, 1),
          q.freeNumber(t('How often a minute?', 'Combien de fois par minute ?'), 100, 20),
        ]),
      }),
    ],
  }),
  b.lesson({
    number: 12,
    title: t('Words of data protection', 'Les mots de la protection des données'),
    summary: t('Three words that everybody should know.', 'Trois mots que chacun devrait connaître.'),
    sign: 'fingerprint',
    colour: 'teal',
    categories: [7],
    chapters: [
      b.chapter({
        title: t('Whose data?', 'Les données de qui ?'),
        sign: 'padlock',
        pages: [
          b.page(
            'standard',
            t('Whose data?', 'Les données de qui ?'),
            t(
              '# Whose data?\n\nA name, a number plate, a voice: whatever leads to one person is **personal data**. It belongs to that person, not to us.',
              '# Les données de qui ?\n\nUn nom, une plaque, une voix : tout ce qui mène à une personne est une **donnée personnelle**. Elle appartient à cette personne, pas à nous.',
            ),
          ),
        ],
        quizz: b.quizz([
          q.freeText(
            t(
              'What do we call information about a person we can identify?',
              'Comment appelle-t-on une information sur une personne identifiable ?',
            ),
            [t('personal data', 'données personnelles')],
            2,
          ),
          q.freeText(
            t(
              'What opens your account, and nobody else may know?',
              'Qu’est-ce qui ouvre votre compte et que personne d’autre ne doit connaître ?',
            ),
            [t('password', 'mot de passe')],
          ),
          q.freeText(
            t(
              'What do you do with your screen when you leave the desk?',
              'Que faites-vous de votre écran en quittant le bureau ?',
            ),
            [t('lock it', 'verrouiller'), t('lock', 'je le verrouille')],
          ),
        ]),
      }),
    ],
  }),
];
