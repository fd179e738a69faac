import { concatMap, EMPTY, map, type Observable } from 'rxjs';
import type { Milestone } from '@/core/model/records/coaching';
import type { Id } from '@/core/model/records/common';
import { type Changes, uniteOrAsk } from '@/core/model/uniting/changes';
import { isSame } from '@/core/model/uniting/isSame';
import type { Thunk } from '@/core/store/types';
import { isPending, type Pair } from '../coachingSelectors';
import {
  evaluateMilestone,
  fetchUserMilestones,
  type MilestoneFeedback,
  updateMilestone,
} from '../milestoneRequests';
import { toDraft, toPlan } from './milestonePlan';

type Save = Thunk<Observable<unknown>>;

/** Why nothing was sent: the milestone was evaluated elsewhere, and an evaluation is never taken back. */
export class EvaluatedElsewhere {}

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
