/*
 * Plays an author who writes, publishes, abandons and deletes tips on several pages. Each text is
 * a new word that remembers which text it replaced, so the checks can tell an informed change from
 * one that overwrote something unseen. One check compares the service's tips with how they looked
 * the time before; the other wants each page to list the same tips as the service. Clashes are
 * answered on the way, by a random choice between both versions.
 */
import { lastValueFrom } from 'rxjs';
import {
  editNotion,
  finishEditing,
  keepChanges,
  setOpenTip,
} from '@/core/learner-api/tips-writing/editTipActions';
import { chooseTipVersion, dropTipChanges, leaveTip } from '@/core/learner-api/tips-writing/tipChoices';
import { getEditTipList } from '@/core/model/tip/editTips';
import { getTipPlan, hasOpenChanges } from '@/core/model/tip/marks';
import { createNewTip } from '@/core/model/tip/newTip';
import { CREATE_TIP_LOCAL } from '@/core/store/actions/generalActionTypes';
import type { EditableTip } from '@/core/store/state/tips';
import type { Page } from './devices';
import { type Kind, pick, type Random, type World } from './orders';
import { createWords, type Words } from './words';

type Tools = typeof import('@/core/learner-api/tips-writing/requests') &
  typeof import('@/core/learner-api/tips-writing/deleteTips');

// These tips have no films.
jest.mock('@/core/learner-api/tips-writing/keptClips', () => ({ takeClips: async () => [] }));

const FIELDS = ['name', 'content'] as const;
type Field = (typeof FIELDS)[number];

interface Memory {
  readonly words: Words;
  /** How the service showed each tip last. */
  readonly shown: Map<string, EditableTip>;
  /**
   * Filled only once a deletion has succeeded; from then on the service must not have the tip
   * again.
   */
  readonly deleted: Set<string>;
}

const read = (tip: EditableTip | undefined, field: Field): string => tip?.notion?.[field] ?? '';

/**
 * Leaves out tips of other people and those whose context has a type, so that what remains can be
 * compared with a page's own list.
 */
const getKept = ({ service }: World): readonly EditableTip[] =>
  (service.data.getKept('tip') as readonly unknown[] as readonly EditableTip[]).filter(
    ({ _creatorId, context }) => _creatorId === service.person._id && !context?.type,
  );

/**
 * Sorted, so that two lists with the same tips in another order give the same text.
 */
const describe = (tips: Iterable<EditableTip>): string =>
  JSON.stringify(
    [...tips].map((tip) => [tip.cid, tip.status, ...FIELDS.map((field) => read(tip, field))]).sort(),
  );

/**
 * A tip that is already due for deletion can't be picked. Gives undefined if no other is left.
 */
const chooseOwn = ({ getState }: Page, random: Random): EditableTip | undefined =>
  pick(
    [...getEditTipList(getState()).values()].filter((tip) => getTipPlan(tip) !== 'delete'),
    random,
  );

/** Whoever opens a tip that met another version is asked, and reads both. */
const answerClash = (page: Page, { cid, clash }: EditableTip, { words }: Memory, random: Random): void => {
  const { tempTips, tips } = page.getState().memberTips;
  // With the tip gone from the service there are no two versions to choose from, so the page's
  // changes are dropped.
  if (clash === 'deleted') {
    page.dispatch(dropTipChanges(cid));
    return;
  }
  // Has to come before the choice: if "word 3" wins over "word 4", it counts as following it only
  // because its author is noted as having seen "word 4".
  for (const field of FIELDS) words.see(read(tempTips.get(cid), field), read(tips.get(cid), field));
  page.dispatch(chooseTipVersion(cid, random() < 0.5 ? 'mine' : 'theirs'));
  page.dispatch(finishEditing(cid, '_canBeSaved'));
};

const write = (page: Page, memory: Memory, random: Random, end: (cid: string) => void): void => {
  const tip = chooseOwn(page, random);
  if (!tip) return;
  // A clash takes up the whole step: it is answered, and nothing new is written.
  if (tip.clash) {
    answerClash(page, tip, memory, random);
    return;
  }
  const field = pick(FIELDS, random) ?? 'name';
  page.dispatch(setOpenTip(tip.cid));
  // The new word gets the text it replaces as its predecessor. "word 3" written over "word 1"
  // follows "word 1", and whatever "word 1" followed.
  page.dispatch(editNotion(tip.cid, { [field]: memory.words.write(read(tip, field)) }));
  // Runs while the tip is still open. A callback that does nothing leaves the changes unfinished,
  // for decide to deal with later.
  end(tip.cid);
  page.dispatch(leaveTip(tip.cid));
};

export const tips: Kind<Memory> = {
  name: 'tips',
  begin: () => ({ words: createWords(), shown: new Map(), deleted: new Set() }),
  loadTools: () => ({
    ...require('@/core/learner-api/tips-writing/requests'),
    ...require('@/core/learner-api/tips-writing/deleteTips'),
  }),
  fetch: (page) => (page.tools as Tools).fetchEditTips(),

  steps: {
    begin: (page, { words }) => {
      const notion = { name: words.write(), content: words.write() };
      const tip = createNewTip({ tipsType: 'information', notion });
      page.dispatch({ type: CREATE_TIP_LOCAL, tip });
      page.dispatch(finishEditing(tip.cid, '_canBeSaved'));
    },
    'save a draft': (page, memory, random) =>
      write(page, memory, random, (cid) => page.dispatch(finishEditing(cid, '_canBeSaved'))),
    publish: (page, memory, random) =>
      write(page, memory, random, (cid) => page.dispatch(finishEditing(cid, '_canBePublished'))),
    'leave without an answer': (page, memory, random) => write(page, memory, random, () => {}),
    delete: async (page, { deleted }, random) => {
      const tip = chooseOwn(page, random);
      // About three in ten tries go through, so that enough tips remain for the other steps.
      if (!tip || random() < 0.7) return;
      const deletion = page.dispatch((page.tools as Tools).deleteTips([tip]));
      // Without the default value, a deletion that completes without emitting would reject and not
      // be noted. One that fails is ignored: the tip may stay.
      await lastValueFrom(deletion, { defaultValue: undefined }).then(
        () => deleted.add(tip.cid),
        () => {},
      );
    },
  },

  // Settles what would keep a page from agreeing with the service: clashes get an answer, and
  // half-written changes are kept.
  decide: (page, memory, random) => {
    for (const tip of getEditTipList(page.getState()).values())
      if (tip.clash) answerClash(page, tip, memory, random);
      // An app that ended over half-written changes keeps them for their author alone.
      else if (hasOpenChanges(tip)) page.dispatch(keepChanges(tip.cid));
  },

  checkAlways: (world, memory) => {
    const wrong: string[] = [];
    for (const tip of getKept(world)) {
      const before = memory.shown.get(tip.cid);
      // Replaced on every look, so each comparison spans just the time since the last one. A tip
      // seen for the first time has nothing to be compared with.
      memory.shown.set(tip.cid, tip);
      if (memory.deleted.has(tip.cid)) wrong.push('What was deleted is back');
      if (before?.status === 'completed' && tip.status !== 'completed') wrong.push('Readers lost a tip');
      for (const field of FIELDS)
        if (before && !memory.words.follows(read(tip, field), read(before, field)))
          wrong.push(
            `"${read(tip, field)}" took the place of "${read(before, field)}", which its author never saw`,
          );
    }
    return wrong;
  },

  // Compares cid, status, name and content. Each page that differs adds one message with both
  // lists.
  check: (world) => {
    const kept = describe(getKept(world));
    return world.devices
      .flatMap((device) => [...device.pages])
      .map((page) => describe(getEditTipList(page.getState()).values()))
      .filter((own) => own !== kept)
      .map((own) => `A device shows ${own}, not ${kept}`);
  },
};
