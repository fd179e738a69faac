import { id } from './ids';
import { squarePicture } from './media';
import { t } from './text';

const START = '2025-01-06T08:00:00.000Z';

const LEVELS = [
  [0, t('Seed', 'Graine')],
  [100, t('Sprout', 'Pousse')],
  [250, t('Leaf', 'Feuille')],
  [500, t('Branch', 'Branche')],
  [1000, t('Bush', 'Buisson')],
  [2000, t('Sapling', 'Arbrisseau')],
  [4000, t('Tree', 'Arbre')],
  [8000, t('Star tree', 'Arbre étoilé')],
] as const;

const SIGNS = ['plant', 'leaf', 'flower-lotus', 'lightbulb', 'medal', 'rocket-launch', 'tree', 'trophy'];

export const avatars = LEVELS.map(([points, name], index) => ({
  _id: id('avatar', index + 1),
  rank: index + 1,
  points,
  name,
  description: t('You grow with every capsule.', 'Vous grandissez à chaque capsule.'),
  lastUpdate: START,
  images: squarePicture(SIGNS[index] ?? 'star', index < 3 ? 'green' : 'yellow'),
}));

const rule = (number: number, ruleType: string, name: ReturnType<typeof t>, sign: string, data = {}) => ({
  _id: id('badgeRule', number),
  name,
  description: t('Won by learning a little, often.', 'Gagné en apprenant un peu, souvent.'),
  lastDate: START,
  ruleType,
  images: squarePicture(sign, 'yellow'),
  imagesDisabled: squarePicture(sign, 'blue'),
  data,
});

export const badgeRules = [
  rule(1, 'lessonFinishedCount5', t('Five capsules', 'Cinq capsules'), 'book-open'),
  rule(2, 'pointsWon1000', t('A thousand points', 'Mille points'), 'star'),
  rule(3, 'regularityDay', t('Every day', 'Chaque jour'), 'calendar-check'),
  rule(4, 'regularityWeek', t('Every week', 'Chaque semaine'), 'timer'),
  rule(5, 'memoryMaster', t('Memory master', 'Maître de la mémoire'), 'lightbulb'),
  rule(6, 'battleWonCount5', t('Five battles won', 'Cinq battles gagnées'), 'trophy'),
  {
    ...rule(7, 'certifCapsule', t('Fire warden', 'Équipier incendie'), 'fire-extinguisher', {
      _lessonIds: [id('lesson', 1), id('lesson', 4)],
    }),
    type: 'certification',
  },
];

export const skills = (
  [
    [1, t('Listening', 'Écoute')],
    [2, t('Planning', 'Planification')],
    [3, t('First aid', 'Premiers secours')],
    [4, t('Safe lifting', 'Manutention sûre')],
    [5, t('Data protection', 'Protection des données')],
    [6, t('Teamwork', "Travail d'équipe")],
  ] as const
).map(([number, name]) => ({ _id: id('skill', number), name, description: name, updatedAt: START }));
