/*
 * Plays a learner's use of one single tip across pages: answering its questions, finishing it and
 * reacting to it. The steps dispatch to a page's store and note in the shared memory what must not
 * get lost. Reactions can be taken back, so they aren't noted: the check reads them from the
 * service and wants each page to show exactly those.
 */
import { merge } from 'rxjs';
import { addTipsMetricsAction } from '@/core/learner-api/tips/metrics';
import { updateActiveTips } from '@/core/learner-api/tips/requests';
import type { ActiveTip } from '@/core/model/records/tips';
import { makeAnswer } from '@/core/model/testing/makers';
import { getActiveTips, isTipComplete } from '@/core/model/tip/activity';
import { createClientId } from '@/platform/identifiers/identifiers';
import type { Page } from './devices';
import { type Kind, pick } from './orders';

type Tools = typeof import('@/core/learner-api/tips/metrics') &
  typeof import('@/core/learner-api/tips/requests');

interface Memory {
  /**
   * Questions answered on whichever page. The same question answered on two pages counts once, so
   * the set never holds more than two.
   */
  readonly answered: Set<string>;
  isComplete: boolean;
}

const TIP = { _id: 'tip', cid: 'tip' };
const MOODS = ['like', 'usefull'];

const getRecord = ({ getState }: Page): ActiveTip | undefined => getActiveTips(getState(), TIP._id);

/**
 * Reuses the page's record if it has one, so that later steps build on the same clientId. Pages
 * that don't know of each other's record yet each create their own for the same tip.
 */
const open = (page: Page): ActiveTip => {
  const known = getRecord(page);
  if (known) return known;
  const record: ActiveTip = { clientId: createClientId(), _tipsId: TIP._id, answers: [] };
  page.dispatch(updateActiveTips(record));
  return record;
};

/**
 * Moods that were taken back may stay in the map with a count of 0, so only those still held are
 * listed, as in [["like",1]].
 */
const getMoods = ({ getState }: Page): string =>
  JSON.stringify([...(getState().tipsMetrics.metrics.get(TIP._id) ?? [])].filter(([, held]) => held));

const getAnswered = (record: ActiveTip | undefined): readonly string[] =>
  (record?.answers ?? []).map(({ _questionId }) => _questionId).toSorted();

/** What a learner does with one tip, and says of it. */
export const tipUse: Kind<Memory> = {
  name: 'progress on a tip, and reactions',
  begin: ({ data }) => {
    data.keep('tip', TIP.cid, { ...TIP, status: 'completed', validationStatus: 'validated' });
    return { answered: new Set(), isComplete: false };
  },
  loadTools: () => ({
    ...require('@/core/learner-api/tips/metrics'),
    ...require('@/core/learner-api/tips/requests'),
  }),
  fetch: (page) => (dispatch) => {
    const { fetchActiveTips, fetchUserTipsMetrics } = page.tools as Tools;
    return merge(dispatch(fetchActiveTips()), dispatch(fetchUserTipsMetrics()));
  },

  steps: {
    open,
    answer: (page, { answered }, random) => {
      const record = open(page);
      const question = pick(['one', 'two'], random) ?? '';
      // A page answers a question once; a second pick of it changes nothing and isn't noted.
      if (getAnswered(record).includes(question)) return;
      page.dispatch(updateActiveTips({ ...record, answers: [...record.answers, makeAnswer(question)] }));
      answered.add(question);
    },
    finish: (page, memory) => {
      page.dispatch(updateActiveTips({ ...open(page), completion: 100 }));
      memory.isComplete = true;
    },
    react: (page, _memory, random) => {
      const type = random() < 0.7 ? 'ADD_MOOD' : 'REMOVE_MOOD';
      const mood = { type, moodType: pick(MOODS, random) ?? '', tipsId: TIP._id, tipsCid: TIP.cid } as const;
      page.dispatch(addTipsMetricsAction(mood));
    },
  },

  check: ({ service, devices }, memory) => {
    const pages = devices.flatMap((device) => [...device.pages]);
    // A mood is held if the service has a record under the tip, the person and the mood. The
    // result follows the order of MOODS, and it is compared as text, so that order matters.
    const held = MOODS.filter((mood) => service.data.find('mood', `tip/${service.person._id}/${mood}`));
    const expected = JSON.stringify(held.map((mood) => [mood, 1]));
    // Answers and completion may only grow: a page with more answers than were noted passes, one
    // with fewer fails.
    return pages.flatMap((page) => [
      ...(getAnswered(getRecord(page)).length < memory.answered.size ? ['Answers are lost'] : []),
      ...(memory.isComplete && !isTipComplete(getRecord(page)) ? ['A tip that was read is open again'] : []),
      ...(getMoods(page) === expected ? [] : [`Shows ${getMoods(page)}, not ${expected}`]),
    ]);
  },
};
