/*
 * Lets one learner play a single battle on two devices. One device creates it, and both add
 * answers to the learner's own part, each time by dispatching the whole changed record. The memory
 * is shared by the devices and says how many questions must have arrived and whether the battle
 * must be over. The check compares this with the learner's part at the service, and that part with
 * every page.
 */
import { createBattle } from '@/core/learner-api/battles/createBattle';
import { finishActiveLesson, updateActiveLesson } from '@/core/learner-api/progress/actions';
import { isFinished } from '@/core/model/progress/achievement';
import type { LessonActive } from '@/core/model/records/progress';
import type { Battle } from '@/core/model/records/tracks';
import { makeAnswer, makeLesson } from '@/core/model/testing/makers';
import { CREATE_BATTLE } from '@/core/store/actions/generalActionTypes';
import type { Page } from './devices';
import type { Kind } from './orders';

type Tools = typeof import('@/core/learner-api/battles/requests');

interface Memory {
  hasBegun: boolean;
  readonly answered: Set<string>;
  isFinished: boolean;
}

const lesson = makeLesson();
const QUESTIONS = ['one', 'two', 'three'];

const findOwn = (battle: Battle | undefined, { device }: Page): LessonActive | undefined =>
  battle?.users.find(({ _userId }) => _userId === device.service.person._id)?.lessonActive;

/** The one battle of the test, as this page shows the learner's part in it. */
const getRecord = (page: Page): LessonActive | undefined => {
  // The order matters: an update that is kept apart goes before the listed battle, and a battle
  // from the list before one that is still temporary. Otherwise a page would seem to lack the
  // answers just given on it.
  const { battles, tempBattles, battleActiveLessonUpdates } = page.getState().battles;
  return battleActiveLessonUpdates.first() ?? findOwn(battles.first() ?? tempBattles.first(), page);
};

const getAnswered = (record: LessonActive | undefined): readonly string[] =>
  (record?.answers ?? []).map(({ _questionId }) => _questionId).toSorted();

const answer = (page: Page, { answered }: Memory): void => {
  const record = getRecord(page);
  // Goes through the questions in their fixed order, so two devices that have not heard of each
  // other answer the same one first.
  const question = QUESTIONS.find((id) => !getAnswered(record).includes(id));
  if (!record || isFinished(record) || !question) return;
  const given = {
    ...makeAnswer(question, { value: 1 }),
    startTimeStamp: Date.now(),
    endTimeStamp: Date.now(),
  };
  // Carries all former answers along with the new one, because the record is handed over as a
  // whole.
  page.dispatch(updateActiveLesson({ ...record, answers: [...(record.answers ?? []), given] }));
  // A set, so a question that both devices answered counts once.
  answered.add(question);
};

export const battles: Kind<Memory> = {
  name: 'battles',
  begin: () => ({ hasBegun: false, answered: new Set(), isFinished: false }),
  loadTools: () => require('@/core/learner-api/battles/requests'),
  fetch: (page) => (page.tools as Tools).fetchBattles(),
  forget: ({ data, person }, { battleId }) => {
    // Undefined when the service has no such battle, and then nothing is written. Otherwise only
    // this person's running part loses its answers; the opponent's part and a finished one stay.
    const battle = data.find('battle', String(battleId)) as unknown as Battle | undefined;
    const users = battle?.users.map((user) =>
      user._userId === person._id && user.lessonActive && !isFinished(user.lessonActive)
        ? { ...user, lessonActive: { ...user.lessonActive, answers: [] } }
        : user,
    );
    if (battle) data.keep('battle', battle.clientId, { users });
  },

  steps: {
    challenge: (page, memory) => {
      // Holds for both devices: a second challenge does nothing, and so taking the first battle is
      // enough everywhere.
      if (memory.hasBegun) return;
      memory.hasBegun = true;
      const battle = createBattle(lesson, page.device.service.person, { _id: 'colleague' });
      page.dispatch({ type: CREATE_BATTLE, battle, timestamp: Date.now() });
    },
    answer,
    'answer all': (page, memory) => {
      for (const _question of QUESTIONS) answer(page, memory);
      // Read again after the loop, since the record from before would lack the answers just given.
      const record = getRecord(page);
      if (!record || isFinished(record)) return;
      page.dispatch(finishActiveLesson({ ...record, achieved: 100 }, lesson));
      memory.isFinished = true;
    },
  },

  check: ({ service, devices }, memory) => {
    const pages = devices.flatMap((device) => [...device.pages]);
    const kept = (service.data.getKept('battle') as unknown as readonly Battle[])[0];
    // Undefined when there is no battle. It then counts as no answers, which is right as long as
    // none are remembered.
    const own = kept && pages[0] && findOwn(kept, pages[0]);
    const describe = (record: LessonActive | undefined) =>
      JSON.stringify([record?.achieved, getAnswered(record)]);
    // Compares numbers, not ids: with two questions remembered and one answer kept, answers are
    // lost.
    return [
      ...(getAnswered(own).length < memory.answered.size ? ['Answers are lost'] : []),
      ...(memory.isFinished && !isFinished(own) ? ['A battle that is over goes on'] : []),
      ...pages
        .filter((page) => describe(getRecord(page)) !== describe(own))
        .map((page) => `${page.device.name} shows ${describe(getRecord(page))}, not ${describe(own)}`),
    ];
  },
};
