/*
 * Maps kinds of badge rules to an icon, a colour and sometimes a count, from which BadgeDrawing
 * makes its pictures. Colour stands for the theme of a rule, the icon for what is asked within it,
 * and the count tells steps of the same task apart. The keys have to match a rule's type exactly:
 * a type that is not listed is drawn as a medal instead.
 */
import { BrainIcon } from '@/design-system/icons/general/BrainIcon';
import { CalendarCheckIcon } from '@/design-system/icons/general/CalendarCheckIcon';
import { CalendarIcon } from '@/design-system/icons/general/CalendarIcon';
import { CardsIcon } from '@/design-system/icons/general/CardsIcon';
import { CheckCircleIcon } from '@/design-system/icons/general/CheckCircleIcon';
import { ChecksIcon } from '@/design-system/icons/general/ChecksIcon';
import { HandshakeIcon } from '@/design-system/icons/general/HandshakeIcon';
import { HeartIcon } from '@/design-system/icons/general/HeartIcon';
import { QuestionIcon } from '@/design-system/icons/general/QuestionIcon';
import { RocketLaunchIcon } from '@/design-system/icons/general/RocketLaunchIcon';
import { StarIcon } from '@/design-system/icons/general/StarIcon';
import { TargetIcon } from '@/design-system/icons/general/TargetIcon';
import { TrophyIcon } from '@/design-system/icons/general/TrophyIcon';
import { UsersThreeIcon } from '@/design-system/icons/general/UsersThreeIcon';
import { TvlBattleIcon } from '@/design-system/icons/product/TvlBattleIcon';
import type { IconComponent } from '@/design-system/icons/types';
import { Look } from '@/design-system/tokens/look';

interface BadgePicture {
  readonly Icon: IconComponent;
  /**
   * Fills the hexagon once the badge is won, and colours the rim and number of the count; until
   * then grey takes its place.
   */
  readonly color: string;
  /** How often, for badges that differ in nothing else. */
  readonly count?: string;
}

/**
 * One colour per theme, named here so that badges of a theme stay alike. Two entries with the same
 * icon and colour need different counts: the stars for points differ only in "1k" and "50k", the
 * rockets only in "3" and "10".
 */
const LEARNING = Look.kind.cyan;
const POINTS = Look.kind.ochre;
const REGULARITY = Look.kind.violet;
const MEMORY = Look.kind.purple;
const BATTLES = Look.kind.brick;
/**
 * Perfect battles take this colour rather than that of battles. Within it the icon parts a count
 * from a streak: both battlePerfectCount3 and battlePerfectStreak3 show a 3, one with a target,
 * the other with a check mark.
 */
const PERFECTION = Look.kind.green;
const QUESTIONS = Look.kind.blue;

/**
 * Shared by two rule types, which therefore look the same.
 */
const QUESTION_WRITER: BadgePicture = { Icon: QuestionIcon, color: QUESTIONS, count: '5' };

/** By kind of rule, for organisations that bring no pictures of their own. */
export const badges: Readonly<Record<string, BadgePicture>> = {
  lessonFinishedCount: { Icon: CardsIcon, color: LEARNING },
  lessonFinishedCount5: { Icon: ChecksIcon, color: LEARNING, count: '5' },
  pointsWon1000: { Icon: StarIcon, color: POINTS, count: '1k' },
  pointsWon50000: { Icon: StarIcon, color: POINTS, count: '50k' },
  regularityDay: { Icon: CalendarCheckIcon, color: REGULARITY },
  regularityWeek: { Icon: CalendarIcon, color: REGULARITY, count: '7' },
  memoryMaster: { Icon: BrainIcon, color: MEMORY },
  battleWonStreak3: { Icon: RocketLaunchIcon, color: BATTLES, count: '3' },
  battleWonStreak10: { Icon: RocketLaunchIcon, color: BATTLES, count: '10' },
  battleWonCount5: { Icon: TrophyIcon, color: BATTLES, count: '5' },
  battleLostStreak5: { Icon: HeartIcon, color: BATTLES, count: '5' },
  battlePerfect: { Icon: TargetIcon, color: PERFECTION },
  battlePerfectCount3: { Icon: TargetIcon, color: PERFECTION, count: '3' },
  battlePerfectStreak3: { Icon: CheckCircleIcon, color: PERFECTION, count: '3' },
  battlePerfectStreak5: { Icon: CheckCircleIcon, color: PERFECTION, count: '5' },
  dailyBattleStreak3: { Icon: CalendarCheckIcon, color: BATTLES, count: '3' },
  battleDifferentOpponent15: { Icon: UsersThreeIcon, color: BATTLES, count: '15' },
  fiveQuestionPublished: QUESTION_WRITER,
  quizzSuggestionCount5: QUESTION_WRITER,
  battleDraw: { Icon: HandshakeIcon, color: BATTLES },
  battleFinishedCount5: { Icon: TvlBattleIcon, color: BATTLES, count: '5' },
};
