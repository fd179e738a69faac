/*
 * Defines what learning can earn: avatars by points, badges by rule, certificates and skills, and
 * then which badges two people have already won. Short tuples hold the content, and small builders
 * turn them into records whose ids come from their position or a fixed number. The order in the
 * module matters, because the won badges are built at load and look up their type in the finished
 * list of rules.
 */
import type { Avatar, BadgeRule, Skill, UserBadge } from '../../src/core/model/records/organisation';
import type { Sign } from '../media/drawings';
import { type Authored, inDays, type Text, t } from './authored';
import { id } from './ids';
import { squarePicture } from './media';

/**
 * A fixed date for the definitions, unlike the won badges, whose dates are relative.
 */
const START = '2025-01-06T08:00:00.000Z';

/**
 * Keep the points ascending: rank and id follow the position, so a level inserted in the middle
 * changes both for all that come after it.
 */
const LEVELS: readonly (readonly [points: number, name: Text, sign: Sign, colour: string])[] = [
  [0, t('Seed', 'Graine'), 'cup', 'yellow'],
  [100, t('Sprout', 'Pousse'), 'sprout', 'green'],
  [250, t('Leaf', 'Feuille'), 'leaf', 'green'],
  [500, t('Flower', 'Fleur'), 'flower', 'purple'],
  [1000, t('Tree', 'Arbre'), 'tree', 'teal'],
  [2000, t('Sun', 'Soleil'), 'sun', 'blue'],
  [4000, t('Star', 'Étoile'), 'star', 'purple'],
  [8000, t('Rocket', 'Fusée'), 'rocket', 'red'],
];

/**
 * The fifth line, at index 4, becomes rank 5 with 1000 points and avatar id number 5.
 */
export const avatars: readonly Authored<Avatar>[] = LEVELS.map(([points, name, sign, colour], index) => ({
  _id: id('avatar', index + 1),
  rank: index + 1,
  points,
  name,
  description: t('You grow with everything you learn.', 'Vous grandissez avec tout ce que vous apprenez.'),
  lastUpdate: START,
  images: squarePicture(sign, colour),
}));

type RuleLine = readonly [ruleType: string, name: Text, description: Text, sign: Sign, colour: string];

/**
 * The position gives the badge its number, starting at 1, and won refers to these numbers. Add new
 * rules at the end, or badges already won will point to another rule. The 21 lines leave 22 to 30
 * free before the certificates begin at 31.
 */
const RULES: readonly RuleLine[] = [
  [
    'lessonFinishedCount',
    t('First capsule', 'Première capsule'),
    t('Finish a capsule.', 'Terminez une capsule.'),
    'book',
    'blue',
  ],
  [
    'lessonFinishedCount5',
    t('Five capsules', 'Cinq capsules'),
    t('Finish five capsules.', 'Terminez cinq capsules.'),
    'books',
    'blue',
  ],
  [
    'pointsWon1000',
    t('A thousand points', 'Mille points'),
    t('Win 1,000 points.', 'Gagnez 1 000 points.'),
    'star',
    'blue',
  ],
  [
    'pointsWon50000',
    t('Fifty thousand points', 'Cinquante mille points'),
    t('Win 50,000 points.', 'Gagnez 50 000 points.'),
    'rocket',
    'blue',
  ],
  [
    'regularityDay',
    t('Every day', 'Chaque jour'),
    t('Learn on five days in a row.', 'Apprenez cinq jours de suite.'),
    'sun',
    'teal',
  ],
  [
    'regularityWeek',
    t('Every week', 'Chaque semaine'),
    t('Learn in four weeks in a row.', 'Apprenez quatre semaines de suite.'),
    'calendar',
    'teal',
  ],
  [
    'memoryMaster',
    t('Memory master', 'Maître de la mémoire'),
    t('Answer twenty old questions right.', 'Répondez juste à vingt anciennes questions.'),
    'bulb',
    'teal',
  ],
  [
    'battleWonStreak3',
    t('Three in a row', 'Trois de suite'),
    t('Win three battles in a row.', 'Gagnez trois battles de suite.'),
    'trophy',
    'purple',
  ],
  [
    'battleWonStreak10',
    t('Ten in a row', 'Dix de suite'),
    t('Win ten battles in a row.', 'Gagnez dix battles de suite.'),
    'trophy',
    'red',
  ],
  [
    'battleWonCount5',
    t('Five battles won', 'Cinq battles gagnées'),
    t('Win five battles.', 'Gagnez cinq battles.'),
    'medal',
    'purple',
  ],
  [
    'battleLostStreak5',
    t('Never give up', 'Ne jamais abandonner'),
    t('Lose five battles in a row, and go on.', 'Perdez cinq battles de suite, et continuez.'),
    'plaster',
    'purple',
  ],
  [
    'battlePerfect',
    t('Without a mistake', 'Sans faute'),
    t('Win a battle without a mistake.', 'Gagnez une battle sans faute.'),
    'target',
    'purple',
  ],
  [
    'battlePerfectCount3',
    t('Three without a mistake', 'Trois sans faute'),
    t('Win three battles without a mistake.', 'Gagnez trois battles sans faute.'),
    'target',
    'teal',
  ],
  [
    'battlePerfectStreak3',
    t('Sharp eye', 'Œil de lynx'),
    t('Three perfect battles in a row.', 'Trois battles parfaites de suite.'),
    'target',
    'green',
  ],
  [
    'battlePerfectStreak5',
    t('Sharper eye', 'Œil d’aigle'),
    t('Five perfect battles in a row.', 'Cinq battles parfaites de suite.'),
    'target',
    'red',
  ],
  [
    'dailyBattleStreak3',
    t('Three battles a day', 'Trois battles par jour'),
    t('Play three battles in one day.', 'Jouez trois battles en un jour.'),
    'clock',
    'purple',
  ],
  [
    'battleDifferentOpponent15',
    t('Known by all', 'Connu de tous'),
    t('Play against fifteen people.', 'Jouez contre quinze personnes.'),
    'team',
    'purple',
  ],
  [
    'battleDraw',
    t('A draw', 'Match nul'),
    t('End a battle with equal points.', 'Terminez une battle à égalité.'),
    'scales',
    'purple',
  ],
  [
    'battleFinishedCount5',
    t('Five battles', 'Cinq battles'),
    t('Finish five battles.', 'Terminez cinq battles.'),
    'dice',
    'purple',
  ],
  [
    'fiveQuestionPublished',
    t('Good questions', 'Bonnes questions'),
    t('Publish five questions.', 'Publiez cinq questions.'),
    'question',
    'green',
  ],
  [
    'quizzSuggestionCount5',
    t('Full of ideas', "Plein d'idées"),
    t('Suggest five subjects.', 'Proposez cinq sujets.'),
    'chats',
    'green',
  ],
];

/**
 * Draws the sign twice, in its colour and in grey for imagesDisabled. The empty data is a default
 * that certificate replaces.
 */
const rule = (
  number: number,
  [ruleType, name, description, sign, colour]: RuleLine,
): Authored<BadgeRule> => ({
  _id: id('badgeRule', number),
  name,
  description,
  lastDate: START,
  ruleType,
  images: squarePicture(sign, colour),
  imagesDisabled: squarePicture(sign, 'grey'),
  data: {},
});

/**
 * Takes a plain rule and overrides it: type and data come after the spread, so they win. Lesson
 * numbers become ids, as in the fire warden's [1, 4]; without lessons the list is empty but
 * present, which is the case for the 'certifSkill' one.
 */
const certificate = (
  number: number,
  ruleType: 'certifCapsule' | 'certifSkill',
  name: Text,
  sign: Sign,
  lessons: readonly number[] = [],
): Authored<BadgeRule> => ({
  ...rule(number, [
    ruleType,
    name,
    t('A certificate of the company.', "Un certificat de l'entreprise."),
    sign,
    'yellow',
  ]),
  type: 'certification',
  data: { _lessonIds: lessons.map((lesson) => id('lesson', lesson)) },
});

/**
 * Certificates have fixed numbers above those of the rules, so that a growing RULES doesn't
 * renumber them. They would clash once RULES had 31 lines.
 */
const FIRST_AIDER = 31;
const FIRE_WARDEN = 32;
const EVACUATION_GUIDE = 33;

/**
 * Must stand before wonBadges, which searches this list while the module loads.
 */
export const badgeRules: readonly Authored<BadgeRule>[] = [
  ...RULES.map((line, index) => rule(index + 1, line)),
  certificate(FIRST_AIDER, 'certifCapsule', t('First-aider', 'Secouriste'), 'first-aid', [65]),
  certificate(FIRE_WARDEN, 'certifCapsule', t('Fire warden', 'Équipier incendie'), 'extinguisher', [1, 4]),
  certificate(EVACUATION_GUIDE, 'certifSkill', t('Evacuation guide', "Guide d'évacuation"), 'exit'),
];

/**
 * The id joins person and badge: person 1 with badge 32 gives 8,001,032. Badge numbers must
 * therefore stay below 1000, and the same badge won twice by one person would get the same id. The
 * rule type is copied from badgeRules, and is undefined for a number not found there. What is
 * passed in more wins over the defaults, such as acknowledged: false for a badge not yet seen.
 */
const won = (
  person: number,
  number: number,
  daysAgo: number,
  more: Partial<Authored<UserBadge>> = {},
): Authored<UserBadge> => ({
  _id: id('other', 8_000_000 + person * 1000 + number),
  _badgeId: id('badgeRule', number),
  ruleType: badgeRules.find(({ _id }) => _id === id('badgeRule', number))?.ruleType,
  acknowledged: true,
  creationDate: inDays(-daysAgo),
  ...more,
});

/**
 * Plain numbers, not ids, because won calculates with them.
 */
const ALEX = 1;
const MIA = 6;

/** What people have won, by their id. */
export const wonBadges: Readonly<Record<string, readonly Authored<UserBadge>[]>> = {
  [id('person', ALEX)]: [
    won(ALEX, 1, 58),
    won(ALEX, 2, 21),
    won(ALEX, 5, 40),
    won(ALEX, 6, 14),
    won(ALEX, 10, 9),
    won(ALEX, 7, 1, { acknowledged: false }),
    won(ALEX, FIRE_WARDEN, 30, { type: 'certification', expires: inDays(20) }),
    won(ALEX, EVACUATION_GUIDE, 400, { type: 'certification', expires: inDays(-35) }),
  ],
  [id('person', MIA)]: [won(MIA, 1, 50), won(MIA, FIRST_AIDER, 12, { type: 'certification' })],
};

/**
 * The position makes the id, counted from 1, and milestones refer to skills by that number, so add
 * at the end. The const keeps each entry a pair; otherwise it would be a list of any length, and
 * name and description would lose their certain places.
 */
const SKILLS = [
  [t('Listening', 'Écoute'), t('Lets people finish, and asks back', 'Laisse finir et reformule')],
  [t('Planning', 'Planification'), t('Knows what comes first', 'Sait ce qui passe en premier')],
  [
    t('First aid', 'Premiers secours'),
    t('Keeps calm and does the right thing', 'Garde son calme et agit juste'),
  ],
  [t('Safe lifting', 'Manutention sûre'), t('Lifts with the legs', 'Porte avec les jambes')],
  [
    t('Data protection', 'Protection des données'),
    t('Shares no more than needed', 'Ne partage que le nécessaire'),
  ],
  [t('Teamwork', "Travail d'équipe"), t('Helps before being asked', "Aide avant qu'on le demande")],
] as const;

/**
 * All skills share the fixed date. The first line becomes number 1, the sixth number 6.
 */
export const skills: readonly Authored<Skill>[] = SKILLS.map(([name, description], index) => ({
  _id: id('skill', index + 1),
  name,
  description,
  updatedAt: START,
}));
