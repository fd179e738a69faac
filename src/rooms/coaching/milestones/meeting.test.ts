/** @jest-environment node */
import { lastValueFrom, type Observable } from 'rxjs';
import { keepFormDraft } from '@/common/forms/useFormDraft';
import type { Milestone } from '@/core/model/records/coaching';
import { type ChangedElsewhere, type Changes, findChanges, takeVersion } from '@/core/model/uniting/changes';
import type { Thunk } from '@/core/store/types';
import type { Page } from '@/core/synchronisation/meeting/devices';
import { type Kind, pick, type Random, type World } from '@/core/synchronisation/meeting/orders';
import { testOrders } from '@/core/synchronisation/meeting/testOrders';
import { createWords, type Words } from '@/core/synchronisation/meeting/words';
import { createObjectId } from '@/platform/identifiers/identifiers';
import { coachingGroups } from '../../../../demo-service/content/coaching';
import { isPending } from '../coachingSelectors';
import { type MilestoneDraft, toDraft, toPlan } from './milestonePlan';

/**
 * These imports serve the types alone and load nothing; the modules themselves come from
 * loadTools.
 */
type Tools = typeof import('../milestoneRequests') & typeof import('./saveMilestone');

/**
 * What one run remembers: the words written so far, and each milestone as the last check found it
 * in the service.
 */
interface Memory {
  readonly words: Words;
  readonly shown: Map<string, Milestone>;
}

const { groupId = '', learners = [] } = coachingGroups.at(-1) ?? {};
const PAIR = { groupId, personId: learners[0] ?? '' };
const FIELDS = ['address', 'link', 'objective'] as const;

/**
 * The service keeps milestones of other groups too; those are no concern of this test.
 */
const getKept = ({ service }: World): readonly Milestone[] =>
  (service.data.getKept('milestone') as readonly Milestone[]).filter(
    ({ _userGroupId }) => _userGroupId === groupId,
  );

/**
 * Turns milestones into text that can be compared with ===. Sorting removes differences in order,
 * and only the id, the feedback status and the three typed fields count, so other fields may
 * differ unnoticed. JSON writes undefined in an array as null, which makes a missing field and a
 * null one equal.
 */
const describe = (milestones: Iterable<Milestone>): string =>
  JSON.stringify(
    [...milestones]
      .filter(({ _userGroupId }) => _userGroupId === groupId)
      .map(({ _id, feedback, ...milestone }) => [
        _id,
        feedback?.status,
        ...FIELDS.map((field) => milestone[field]),
      ])
      .sort(),
  );

const toolsOf = (page: Page): Tools => page.tools as Tools;

/** What a failed request tells whoever waits for it. */
const attempt = (page: Page, work: Thunk<Observable<unknown>>): Promise<unknown> =>
  lastValueFrom(page.dispatch(work), { defaultValue: undefined }).then(
    () => undefined,
    (failure: unknown) => failure,
  );

/**
 * The key under which a milestone's form draft is kept; type reads what the steps below have
 * stored with it.
 */
const keyOf = ({ _id }: Milestone): string => `milestone/${_id}`;

/**
 * Picks among pending milestones alone. There may be none, so each step that calls it must cope
 * with undefined.
 */
const choose = ({ getState }: Page, random: Random): Milestone | undefined =>
  pick([...getState().milestones.milestones.filter(isPending).values()], random);

/** Opens the form, which shows what was typed the last time, and changes one more field. */
const type = (page: Page, milestone: Milestone, { words }: Memory, random: Random): Changes => {
  const record = toDraft(milestone);
  const kept = page.getState().userActivity.formDrafts.get(keyOf(milestone));
  const values = kept ? takeVersion('theirs', record, kept as unknown as Changes) : record;
  const field = pick(FIELDS, random) ?? 'address';
  // Compares with the record and not with the kept values, so the result holds the earlier typing
  // as well as the new word.
  return findChanges(record, { ...values, [field]: words.write(values[field]) });
};

const milestones: Kind<Memory> = {
  name: 'milestones',
  begin: () => ({ words: createWords(), shown: new Map() }),
  // Required at the call and not imported at the top, because each page is to have instances of
  // its own.
  loadTools: () => ({ ...require('../milestoneRequests'), ...require('./saveMilestone') }),
  fetch: (page) => toolsOf(page).fetchUserMilestones(PAIR),

  steps: {
    plan: async (page, { words }) => {
      const [address, link, objective] = [words.write(), words.write(), words.write()];
      // The times are fixed; the three texts are what varies and what the checks follow.
      const draft = {
        ...toDraft(undefined),
        day: '2026-03-01',
        from: '09:00',
        to: '10:00',
        address,
        link,
        objective,
      };
      await attempt(page, toolsOf(page).createMilestone(PAIR, createObjectId(), toPlan(draft, 'en')));
    },
    'give up a change': (page, memory, random) => {
      // Leaves a draft behind and sends nothing, so a later change of the same milestone on this
      // page starts from it.
      const milestone = choose(page, random);
      if (milestone)
        page.dispatch(keepFormDraft(keyOf(milestone), { ...type(page, milestone, memory, random) }));
    },
    change: async (page, memory, random) => {
      const milestone = choose(page, random);
      if (!milestone) return;
      const { saveMilestoneChanges } = toolsOf(page);
      const changes = type(page, milestone, memory, random);
      // A refused save comes back as a value here. If it carries the newest version, someone else
      // was faster and the step goes on to settle the conflict; for other failures there is no
      // second attempt.
      const failure = await attempt(page, saveMilestoneChanges(PAIR, milestone._id, changes, 'en'));
      // Each page has a class of its own.
      const newest = (failure as ChangedElsewhere | undefined)?.newest as MilestoneDraft | undefined;
      if (newest) {
        // Notes that the author has now been shown the newest text beside their own. This has to
        // happen before the second save, since checkAlways reports a word that replaces one its
        // author never saw.
        for (const field of FIELDS) memory.words.see(String(changes.mine[field]), newest[field]);
        // Chooses either side about half of the time. The changes are then worked out anew against
        // the newest version, so that the second save builds on what the service holds.
        const chosen = takeVersion(random() < 0.5 ? 'mine' : 'theirs', newest, changes);
        await attempt(page, saveMilestoneChanges(PAIR, milestone._id, findChanges(newest, chosen), 'en'));
      }
      page.dispatch(keepFormDraft(keyOf(milestone), failure ? { ...changes } : undefined));
    },
    evaluate: async (page, _memory, random) => {
      const milestone = choose(page, random);
      // Goes ahead about three times in ten, as each evaluation leaves fewer pending milestones
      // for the other steps to work on.
      if (milestone && random() < 0.3)
        await attempt(
          page,
          toolsOf(page).saveEvaluation(PAIR, milestone._id, { status: 'valid', skills: [] }),
        );
    },
  },

  // Goes through every form draft that the page still holds and passes no value for it, so that
  // abandoned typing doesn't stay behind.
  decide: (page) => {
    for (const key of page.getState().userActivity.formDrafts.keys()) page.dispatch(keepFormDraft(key));
  },

  // Compares each milestone in the service with its state at the previous check. One seen for the
  // first time is merely remembered. It reports a milestone that was evaluated and is pending
  // again, and a text that doesn't follow from the one before it; a missing text counts as empty.
  checkAlways: (world, { words, shown }) => {
    const wrong: string[] = [];
    for (const milestone of getKept(world)) {
      const before = shown.get(milestone._id);
      shown.set(milestone._id, milestone);
      if (!before) continue;
      if (!isPending(before) && isPending(milestone)) wrong.push('An evaluation was taken back');
      for (const field of FIELDS)
        if (!words.follows(milestone[field] ?? '', before[field] ?? ''))
          wrong.push(
            `"${milestone[field]}" took the place of "${before[field]}", which its author never saw`,
          );
    }
    return wrong;
  },

  // Demands that every page of every device shows the same as the service. Each page that differs
  // adds one message, so an empty list means that all agree.
  check: (world) => {
    const kept = describe(getKept(world));
    return world.devices
      .flatMap((device) => [...device.pages])
      .map((page) => describe(page.getState().milestones.milestones.values()))
      .filter((own) => own !== kept)
      .map((own) => `A device shows ${own}, not ${kept}`);
  },
};

testOrders(milestones);
