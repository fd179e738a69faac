/*
 * Plays a learner who works through one lesson on two devices, in one attempt after the other. The
 * steps dispatch into the store of a page, and the memory notes under the number of the attempt
 * what was answered and finished. In the end the check holds that memory against the unarchived
 * record of the service, and that record against what each page shows. Points are compared after
 * every step, because they may never fall on the way.
 */
import { merge } from 'rxjs';
import {
  addQuizzAnswer,
  buildQuizzNewAnswer,
  createActiveLesson,
  finishActiveLesson,
} from '@/core/learner-api/progress/actions';
import * as factory from '@/core/learner-api/progress/factory';
import { isFinished } from '@/core/model/progress/achievement';
import { getActiveLesson } from '@/core/model/progress/recordSelectors';
import type { Lesson } from '@/core/model/records/lessons';
import type { LessonActive } from '@/core/model/records/progress';
import { ARCHIVE_ACTIVE_LESSON, RESET_ACTIVE_LESSON } from '@/core/store/actions/generalActionTypes';
import { writeFor } from '../../../../demo-service/content/authored';
import { placedLessons } from '../../../../demo-service/content/tracks';
import { sumPoints } from '../../../../demo-service/rules/scoring';
import type { Page } from './devices';
import { type Kind, pick, type Random, type World } from './orders';

/**
 * Only a type, which vanishes when compiled. The module itself comes through loadTools, so that
 * each page gets its own.
 */
type Tools = typeof import('@/core/learner-api/progress/requests');

/**
 * Takes the first two lessons whose first chapter has at least three questions, so that an attempt
 * can stand half answered. The cast relies on the content having two of them.
 */
const [lesson, otherLesson] = placedLessons
  .filter(({ chapters }) => (chapters[0]?.quizz?.questions.length ?? 0) > 2)
  .map((authored) => writeFor({ language: 'en', start: 0 }, authored)) as [Lesson, Lesson];
const questions = lesson.chapters?.[0]?.quizz?.questions ?? [];

interface Memory {
  /** What was answered, and whether it was finished, in each attempt: the first, the second, … */
  readonly answered: Map<number, Set<string>>;
  readonly finished: Set<number>;
  points: number;
}

const getRecord = ({ getState }: Page): LessonActive | undefined => getActiveLesson(getState(), lesson._id);
const numberOf = ({ attemptNumber = 0 }: LessonActive): number => attemptNumber;
/**
 * An answer without results does not count as given, so its question can still be drawn.
 */
const getAnswered = (record: LessonActive | undefined): readonly string[] =>
  (record?.answers ?? []).filter(({ results }) => results.length).map(({ _questionId }) => _questionId);

/**
 * Gives undefined both when there is no attempt and when the attempt is finished, so callers need
 * one test only.
 */
const getRunning = (page: Page): LessonActive | undefined => {
  const record = getRecord(page);
  return record && !isFinished(record) ? record : undefined;
};

/**
 * Archived attempts are left out: after a new beginning just the new one should remain, and any
 * further one is reported by the check.
 */
const getKept = ({ service }: World) =>
  service.data.records.progress.filter(
    ({ _lessonId, isArchived }) => _lessonId === lesson._id && !isArchived,
  );

/**
 * The ids are sorted because two devices may hold the same answers in a different order. A missing
 * record becomes [null,null,[]], which differs from any record with a clientId.
 */
const describe = (record: LessonActive | undefined): string =>
  JSON.stringify([record?.clientId, record?.achieved, getAnswered(record).toSorted()]);

/**
 * A record that the page already has, finished or not, is left alone, so this can run before each
 * answer without beginning a second attempt.
 */
const open = (page: Page, opened = lesson): void => {
  const user = page.device.service.person;
  if (!getActiveLesson(page.getState(), opened._id))
    page.dispatch(createActiveLesson(factory.createActiveLesson({ user, lesson: opened })));
};

const answer = (page: Page, { answered }: Memory, random: Random): void => {
  const record = getRunning(page);
  // Draws among the open questions only. With none left the list is empty, pick gives undefined,
  // and the step does nothing.
  const question = pick(
    questions.filter(({ _id }) => !getAnswered(record).includes(_id)),
    random,
  );
  if (!record || !question) return;
  // Two values are in play, so the devices can answer one question differently. The memory keeps
  // only the question's id, and either value satisfies the check.
  const value = random() < 0.7 ? 1 : 2;
  const given = buildQuizzNewAnswer(record, question, [{ type: 'choice-ref', value }], 'quizz');
  page.dispatch(addQuizzAnswer(record, { ...given, endTimeStamp: Date.now() }, 'quizz'));
  const number = numberOf(record);
  answered.set(number, (answered.get(number) ?? new Set()).add(question._id));
};

export const attempts: Kind<Memory> = {
  name: 'attempts',
  begin: () => ({ answered: new Map(), finished: new Set(), points: 0 }),
  loadTools: () => require('@/core/learner-api/progress/requests'),
  fetch: (page) => (dispatch) => merge(dispatch((page.tools as Tools).fetchLessonsActive())),

  steps: {
    open: (page) => open(page),
    // A device that has just sent something else knows the service's list.
    'open another lesson': (page) => open(page, otherLesson),
    answer: (page, memory, random) => {
      open(page);
      answer(page, memory, random);
    },
    'answer all': (page, memory, random) => {
      open(page);
      // Each call answers one open question at most, so as many calls as questions are enough.
      // With three questions and one already answered, two calls answer and the third does
      // nothing.
      for (const _question of questions) answer(page, memory, random);
      // Read anew, because the answers above have changed the record in the store.
      const record = getRunning(page);
      if (!record) return;
      page.dispatch(finishActiveLesson(record, lesson));
      memory.finished.add(numberOf(record));
    },
    'begin again': (page) => {
      const record = getRecord(page);
      if (!record || !isFinished(record)) return;
      const timestamp = Date.now();
      page.dispatch({ type: ARCHIVE_ACTIVE_LESSON, activeLesson: record, timestamp });
      const activeLesson = factory.resetActiveLesson(lesson, record);
      page.dispatch({ type: RESET_ACTIVE_LESSON, activeLesson, oldActiveLesson: record, timestamp });
    },
  },

  // Empties just the running record with the clientId of the sent copy. A finished one keeps its
  // answers.
  forget: ({ data }, sent) => {
    data.records.progress = data.records.progress.map((record) =>
      isFinished(record) || record.clientId !== sent.clientId ? record : { ...record, answers: [] },
    );
  },

  // Equal points are fine: 30 after 30 passes, 20 after 30 is reported.
  checkAlways: ({ service }, memory) => {
    const points = sumPoints(service.data.records.progress, service.person._id);
    const hasFallen = points < memory.points;
    memory.points = points;
    return hasFallen ? ['Points fell'] : [];
  },

  check: (world, { answered, finished }) => {
    const pages = world.devices.flatMap((device) => [...device.pages]);
    const [kept, ...others] = getKept(world);
    // Without a record the service is right only if nobody has answered yet. The pages are not
    // compared then.
    if (!kept) return answered.size ? ['The service has no attempt'] : [];
    const number = numberOf(kept);
    // Looks only at the attempt that the service keeps, since answers to earlier ones went away
    // with the archive. If answers are remembered for attempts 0 and 1 but the service keeps 0,
    // the comparison of numbers below reports it.
    const lost = [...(answered.get(number) ?? [])].filter((id) => !getAnswered(kept).includes(id));
    return [
      ...(others.length ? ['The service has several attempts that run'] : []),
      ...(lost.length ? [`Lost answers to ${lost}`] : []),
      ...(finished.has(number) && !isFinished(kept) ? ['What was finished is open again'] : []),
      ...(Math.max(0, ...answered.keys()) > number
        ? ['An earlier attempt took the place of a later one']
        : []),
      ...pages
        .filter((page) => describe(getRecord(page)) !== describe(kept))
        .map((page) => `${page.device.name} shows ${describe(getRecord(page))}, not ${describe(kept)}`),
    ];
  },
};
