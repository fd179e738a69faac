import { t } from '../authored';
import * as b from './builders';
import * as q from './questions';

/** What is to be seen on each, without what it means: that is the question. */
const signs = {
  exit: t('Green: somebody runs to a door', 'Vert : quelqu’un court vers une porte'),
  cross: t('Green: a white cross', 'Vert : une croix blanche'),
  cigarette: t('Red circle: a cigarette, crossed out', 'Cercle rouge : une cigarette barrée'),
  helmet: t('Blue: a head with a helmet', 'Bleu : une tête avec un casque'),
};

/** Lessons 5 to 7: questions that are answered on pictures. */
export const pictureQuestionLessons = [
  b.lesson({
    number: 5,
    title: t('Sorting waste', 'Trier les déchets'),
    summary: t('Recycling or general waste?', 'Recyclage ou ordures ménagères ?'),
    sign: 'recycle',
    colour: 'green',
    categories: [8],
    chapters: [
      b.chapter({
        title: t('Two bins', 'Deux bacs'),
        sign: 'recycle',
        pages: [
          b.page(
            'standard',
            t('Clean and empty', 'Propre et vide'),
            t(
              '# Clean and empty\n\nWhat goes into the yellow bin must be **empty**, not spotless. One greasy box spoils a whole bag.',
              '# Propre et vide\n\nCe qui va dans le bac jaune doit être **vide**, pas impeccable. Une boîte grasse gâche tout un sac.',
            ),
          ),
        ],
        quizz: b.quizz([
          q.swipeCards(
            t('Where does it go?', 'Où est-ce que cela va ?'),
            [t('Recycling', 'Recyclage'), t('General waste', 'Ordures')],
            [
              [t('Cardboard box', 'Carton'), 0, 'parcel'],
              [t('Glass bottle', 'Bouteille en verre'), 0, 'bottle'],
              [t('Drinks can', 'Canette'), 0, 'can'],
              [t('Used tissue', 'Mouchoir usagé'), 1, 'tissue'],
              [t('Broken cup', 'Tasse cassée'), 1, 'broken-cup'],
            ],
          ),
          q.swipeCards(
            t('Paper or not?', 'Papier ou non ?'),
            [t('Paper', 'Papier'), t('Not paper', 'Pas du papier')],
            [
              [t('Newspaper', 'Journal'), 0, 'newspaper'],
              [t('Envelope', 'Enveloppe'), 0, 'envelope'],
              [t('Coffee cup', 'Gobelet à café'), 1, 'cup'],
            ],
            t(
              'Cups for coffee have a film of plastic inside.',
              'Les gobelets ont un film plastique à l’intérieur.',
            ),
          ),
          q.swipeCards(
            t('On or off at night?', 'Allumé ou éteint la nuit ?'),
            [t('On', 'Allumé'), t('Off', 'Éteint')],
            [
              [t('Emergency light', 'Éclairage de secours'), 0, 'bulb'],
              [t('Coffee machine', 'Machine à café'), 1, 'cup'],
            ],
          ),
        ]),
      }),
    ],
  }),
  b.lesson({
    number: 6,
    title: t('Spot the hazards', 'Repérer les dangers'),
    summary: t('A storeroom, and what is wrong with it.', 'Une réserve, et ce qui n’y va pas.'),
    sign: 'warning',
    colour: 'yellow',
    categories: [1],
    chapters: [
      b.chapter({
        title: t('Look around', 'Regardez autour de vous'),
        sign: 'warehouse',
        colour: 'yellow',
        pages: [
          b.page(
            'standard',
            t('Three looks', 'Trois regards'),
            t(
              '# Three looks\n\nBefore you start, look at the **way out**, at the **floor** and **up**.\n\nWhat you notice takes a minute to put right. What nobody notices takes weeks to heal.',
              '# Trois regards\n\nAvant de commencer, regardez la **sortie**, le **sol** et **en haut**.\n\nCe que vous remarquez se corrige en une minute. Ce que personne ne remarque met des semaines à guérir.',
            ),
          ),
        ],
        quizz: b.quizz([
          q.imageMap({
            title: t('Touch the two hazards.', 'Touchez les deux dangers.'),
            scene: 'storeroom',
            allowedAttempt: 2,
            places: [
              [t('Blocked exit', 'Sortie bloquée'), true, [205, 50, 90, 166]],
              [t('Cable on the floor', 'Câble au sol'), true, [0, 222, 230, 46]],
              [t('Tidy shelf', 'Étagère rangée'), false, [14, 54, 110, 162]],
            ],
            explanation: t(
              'Parcels hold up whoever must get out, and a cable trips whoever runs.',
              'Les cartons retiennent ceux qui doivent sortir, un câble fait tomber ceux qui courent.',
            ),
          }),
          q.imageMap({
            title: t('What stands here?', "Qu'est-ce qui se trouve ici ?"),
            scene: 'storeroom',
            named: [[t('ladder', 'échelle'), [132, 72, 74, 140]]],
            explanation: t(
              'It leans without a hold: lay it down, or hang it up.',
              'Elle est appuyée sans être fixée : posez-la ou accrochez-la.',
            ),
          }),
          q.imageMap({
            title: t('Where would you leave this room?', 'Par où quitteriez-vous cette pièce ?'),
            scene: 'storeroom',
            places: [[t('Exit', 'Sortie'), true, [205, 20, 90, 196]]],
          }),
        ]),
      }),
    ],
  }),
  b.lesson({
    number: 7,
    title: t('Safety signs', 'Panneaux de sécurité'),
    summary: t('Four signs that you pass every day.', 'Quatre panneaux que vous croisez chaque jour.'),
    sign: 'prohibited',
    colour: 'red',
    categories: [1],
    chapters: [
      b.chapter({
        title: t('Colours speak', 'Les couleurs parlent'),
        sign: 'exit',
        colour: 'green',
        pages: [
          b.page(
            'standard',
            t('Colours speak', 'Les couleurs parlent'),
            t(
              '# Colours speak\n\n- **Green** shows the way.\n- **Red** forbids, or marks what fights fire.\n- **Blue** tells what you must wear.\n- **Yellow** warns.',
              '# Les couleurs parlent\n\n- Le **vert** montre le chemin.\n- Le **rouge** interdit, ou signale la lutte contre le feu.\n- Le **bleu** dit ce qu’il faut porter.\n- Le **jaune** avertit.',
            ),
          ),
        ],
        quizz: b.quizz([
          q.labelMatching(
            t('What does each sign say?', 'Que dit chaque panneau ?'),
            'signs',
            [
              [t('Emergency exit', 'Sortie de secours'), [20, 20, 120, 120], signs.exit],
              [t('First aid', 'Premiers secours'), [160, 20, 120, 120], signs.cross],
              [t('No smoking', 'Défense de fumer'), [20, 160, 120, 120], signs.cigarette],
              [t('Wear a helmet', 'Casque obligatoire'), [160, 160, 120, 120], signs.helmet],
            ],
            [t('Staff only', 'Réservé au personnel')],
          ),
          q.labelMatching(t('What does each colour do?', 'Que fait chaque couleur ?'), 'signs', [
            [
              t('It shows the way', 'Elle montre le chemin'),
              [20, 20, 260, 120],
              t('The green signs', 'Les panneaux verts'),
            ],
            [t('It forbids', 'Elle interdit'), [20, 160, 120, 120], signs.cigarette],
            [t('It tells what to wear', "Elle dit ce qu'il faut porter"), [160, 160, 120, 120], signs.helmet],
          ]),
          q.labelMatching(
            t('Where do you look for help?', "Où cherchez-vous de l'aide ?"),
            'signs',
            [[t('Here', 'Ici'), [160, 20, 120, 120], signs.cross]],
            [t('Nowhere', 'Nulle part')],
          ),
        ]),
      }),
    ],
  }),
];
