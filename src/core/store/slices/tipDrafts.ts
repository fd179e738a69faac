import type { Tip } from '@/core/model/records/tips';
import { getTipPlan, withoutMarks } from '@/core/model/tip/marks';
import { toVersion, uniteTip } from '@/core/model/tip/uniteTip';
import type { EditableTip, MemberTipsState } from '@/core/store/state/tips';
import { mergeDeep } from '@/helpers/mergeDeep';
import { changeTip, keyByCid } from './tipRecords';

// An author's tips as the service has them, and beside them the drafts that wait on this device.

/** Whoever changes a draft, it remembers what it was made from. */
export const keepDraft = (state: MemberTipsState, tip: EditableTip): MemberTipsState => {
  const known = state.tips.get(tip.cid);
  const {
    madeFrom = known && toVersion(known),
    sentAs,
    localUpdatedAt = 0,
  } = state.tempTips.get(tip.cid) ?? {};
  // Two edits of one moment are still two.
  const draft = { ...tip, madeFrom, sentAs, localUpdatedAt: Math.max(Date.now(), localUpdatedAt + 1) };
  return { ...state, tempTips: state.tempTips.set(tip.cid, draft) };
};

export const noteSending = (state: MemberTipsState, sent: EditableTip): MemberTipsState => {
  const draft = state.tempTips.get(sent.cid);
  if (!draft) return state;
  const sentAs = toVersion(getTipPlan(sent) === 'publish' ? { ...sent, status: 'completed' } : sent);
  return { ...state, tempTips: state.tempTips.set(sent.cid, { ...draft, sentAs }) };
};

/** What was deleted elsewhere is never made anew without its author's word. */
export const holdDeletedTip = (state: MemberTipsState, tipCid: string): MemberTipsState => ({
  ...state,
  tempTips: changeTip(state.tempTips, tipCid, { clash: 'deleted' }),
});

/** Drafts go on from the tips as the service has them now. */
export const uniteDrafts = (state: MemberTipsState): MemberTipsState => ({
  ...state,
  tempTips: state.tempTips.withMutations((drafts) => {
    for (const [cid, draft] of state.tempTips) {
      const known = state.tips.get(cid);
      const united = known ? uniteTip(known, draft) : draft;
      if (united) drafts.set(cid, united);
      else drafts.delete(cid);
    }
  }),
});

export const receiveOwnTips = (state: MemberTipsState, received: readonly Tip[] = []): MemberTipsState =>
  uniteDrafts({
    ...state,
    tips: keyByCid(received.map(withoutMarks)),
    areTipsKnown: true,
    fetchEditTipsLoading: false,
  });

/** The time of the last edit that was sent tells best: the phone's clock may differ from the service's. */
const isEditedSince = ({ localUpdatedAt }: EditableTip, answer: Tip, sent: EditableTip): boolean => {
  if (!localUpdatedAt) return false;
  return sent.localUpdatedAt === undefined
    ? !(localUpdatedAt <= Date.parse(answer.updatedAt ?? ''))
    : sent.localUpdatedAt !== localUpdatedAt;
};

/** The draft leaves when the service has it, unless it was edited since it was sent. */
export const confirmTip = (state: MemberTipsState, answer: Tip, sent: EditableTip): MemberTipsState => {
  const draft = state.tempTips.get(answer.cid);
  const saved = withoutMarks(mergeDeep<EditableTip>(sent, answer));
  const { _id, status, updatedAt } = saved;
  const next = { _id, status, updatedAt, madeFrom: toVersion(saved), sentAs: undefined };
  return {
    ...state,
    tempTips:
      draft && isEditedSince(draft, answer, sent)
        ? state.tempTips.set(answer.cid, { ...draft, ...next })
        : state.tempTips.delete(answer.cid),
    tips: state.tips.set(answer.cid, saved),
  };
};
