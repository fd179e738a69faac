import { concatMap, EMPTY, from, map, type Observable } from 'rxjs';
import type { Milestone } from '@/core/model/records/coaching';
import type { Id } from '@/core/model/records/common';
import { type Changes, uniteOrAsk } from '@/core/model/uniting/changes';
import { isSame } from '@/core/model/uniting/isSame';
import { whenJournaled } from '@/core/store/persistence/journal';
import type { Thunk } from '@/core/store/types';
import { createObjectId } from '@/platform/identifiers/identifiers';
import { isPending, type Pair } from '../coachingSelectors';
import {
  createMilestone,
  evaluateMilestone,
  fetchUserMilestones,
  type MilestoneFeedback,
  updateMilestone,
} from '../milestoneRequests';
import { type MilestoneDraft, toDraft, toPlan } from './milestonePlan';

type Save = Thunk<Observable<unknown>>;

/** Why nothing was sent: the milestone was evaluated elsewhere, and an evaluation is never taken back. */
export class EvaluatedElsewhere {}

/** A new one as it was last sent. Its answer may have got lost. */
export type SentPlan = { readonly id: Id; readonly draft: MilestoneDraft };

/** It is still the same one, also when it was changed since: unless something else is planned under its id by now. */
export const getIdToSend = (
  sent: SentPlan | undefined,
  planned: Milestone | undefined,
  draft: MilestoneDraft,
): Id => {
  if (!sent) return createObjectId();
  const isOwn = !planned || [sent.draft, draft].some((own) => isSame(toDraft(planned), own));
  return isOwn ? sent.id : createObjectId();
};

/** The device knows its id before it leaves: after a lost answer, even after an end of the app, the next try makes no second one. */
export const saveNewMilestone =
  (pair: Pair, id: Id, draft: MilestoneDraft, lang: string): Save =>
  (dispatch) =>
    from(whenJournaled()).pipe(concatMap(() => dispatch(createMilestone(pair, id, toPlan(draft, lang)))));

/** The milestone as it stands at the service. */
const fetchMilestone =
  (pair: Pair, id: Id): Thunk<Observable<Milestone>> =>
  (dispatch) =>
    dispatch(fetchUserMilestones(pair)).pipe(
      map(({ body }) => {
        const milestone = body.find(({ _id }) => _id === id);
        if (!milestone) throw new EvaluatedElsewhere();
        return milestone;
      }),
    );

/** Sends what was changed on top of the newest plan. Fails with `ChangedElsewhere` where that was changed as well. */
export const saveMilestoneChanges =
  (pair: Pair, id: Id, changes: Changes, lang: string): Save =>
  (dispatch) =>
    dispatch(fetchMilestone(pair, id)).pipe(
      map((milestone) => {
        if (!isPending(milestone)) throw new EvaluatedElsewhere();
        return toPlan(uniteOrAsk(toDraft(milestone), changes), lang);
      }),
      concatMap((plan) => dispatch(updateMilestone(pair, id, plan))),
    );

export const saveEvaluation =
  (pair: Pair, id: Id, feedback: MilestoneFeedback): Save =>
  (dispatch) =>
    dispatch(fetchMilestone(pair, id)).pipe(
      concatMap((milestone): Observable<unknown> => {
        if (isPending(milestone)) return dispatch(evaluateMilestone(pair, id, feedback));
        // An earlier try has arrived, though its answer got lost.
        if (isSame({ ...milestone.feedback, ...feedback }, milestone.feedback)) return EMPTY;
        throw new EvaluatedElsewhere();
      }),
    );
