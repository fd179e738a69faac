/*
 * Makes a series of near-identical small lessons that differ in the rule for seeing, starting or
 * repeating them. Small helpers return fragments of lesson fields, which are combined by spreading
 * and handed to withRule. From there they reach b.lesson, which applies them last, so they replace
 * its defaults of always visible and always startable. Some rules point at other lessons by
 * number, so lessons 1, 2 and 5 have to keep theirs.
 */
import type { Sign } from '../../media/drawings';
import { inDays, type Text, t } from '../authored';
import { id } from '../ids';
import * as b from './builders';
import * as q from './questions';

/**
 * Lists the lessons that a rule depends on. The same shape serves both modes, completion and
 * success; the mode alone tells them apart. needs(1, 2) gives two entries, one for each lesson.
 */
const needs = (...numbers: readonly number[]) => ({
  completion: { capsules: numbers.map((number) => ({ _id: id('lesson', number) })) },
});
/**
 * Counted from today, so the demo does not age: lesson 53 uses -1 and lesson 56 uses 3.
 */
const after = (days: number) => ({ startDate: inDays(days) });

/**
 * One page and one question are enough, as only the rule matters here. Lesson times are given in
 * minutes and stored in seconds, whereas the minimum time of lesson 61 is in milliseconds: 120_000
 * for two minutes.
 */
const withRule = (number: number, sign: Sign, title: Text, fields: object) =>
  b.lesson({
    number,
    title,
    summary: t('It shows how a capsule opens.', "Elle montre comment une capsule s'ouvre."),
    sign,
    colour: number % 2 ? 'blue' : 'yellow',
    categories: [7],
    minutes: 1,
    fields: { ...fields },
    chapters: [
      b.chapter({
        title: t('You are in', 'Vous y êtes'),
        sign: 'exit',
        pages: [
          b.page('standard', t('Open', 'Ouvert'), t('# You are in\n\nWell done.', '# Vous y êtes\n\nBravo.')),
        ],
        quizz: b.quizz([q.trueFalse(t('This capsule was locked.', 'Cette capsule était fermée.'), true)]),
      }),
    ],
  });

/**
 * Decides who sees the lesson; startable() below decides who may begin it. Setting one leaves the
 * other at its default, so a lesson with a start rule still shows in lists.
 */
const visible = (mode: string, condition?: object) => ({
  visibilityMode: mode,
  visibilityCondition: condition,
});
const startable = (mode: string, condition?: object) => ({
  activationMode: mode,
  activationCondition: condition,
});
/**
 * Replaces the whole barcodes list, so the lesson no longer carries the usual code made from its
 * number.
 */
const code = (value: string) => ({ barcodes: [{ barCodeType: 'qr', value }] });

/** Lessons 38 to 60: who sees them, who may start them, how often. */
export const accessRuleLessons = [
  withRule(38, 'key', t('Shown with a code', 'Visible avec un code'), {
    ...visible('code'),
    ...code('NIGHT7'),
  }),
  withRule(40, 'key', t('Opens with a code', "S'ouvre avec un code"), {
    ...startable('code'),
    ...code('WORK24'),
  }),
  withRule(
    42,
    'buildings',
    t('Opens in your company’s platform', "S'ouvre sur la plateforme de l'entreprise"),
    startable('lms'),
  ),
  withRule(44, 'megaphone', t('Opens in a live session', "S'ouvre en session en direct"), startable('live')),
  withRule(
    47,
    'checklist',
    t('Opens after “Protecting your hearing”', "S'ouvre après « Protéger son ouïe »"),
    startable('completion', needs(2)),
  ),
  withRule(
    48,
    'checklist',
    t('Opens after “Sorting waste”', "S'ouvre après « Trier les déchets »"),
    startable('completion', needs(5)),
  ),
  withRule(
    51,
    'medal',
    t('Opens after a success', "S'ouvre après une réussite"),
    startable('success', needs(1)),
  ),
  withRule(
    52,
    'medal',
    t('Opens after two successes', "S'ouvre après deux réussites"),
    startable('success', needs(1, 2)),
  ),
  withRule(53, 'calendar', t('Here since yesterday', 'Là depuis hier'), visible('date', after(-1))),
  withRule(56, 'calendar', t('Opens in three days', "S'ouvre dans trois jours"), startable('date', after(3))),
  withRule(60, 'dice', t('Three tries', 'Trois essais'), {
    maxRetry: 3,
    scheduledActions: { unpublish: { at: inDays(20) } },
  }),
  withRule(61, 'clock', t('Two minutes at least', 'Deux minutes au moins'), {
    timeManagement: { hasMinimumTimeToFinish: true, duration: 120_000 },
    scheduledActions: { unpublish: { at: inDays(3) } },
  }),
];
