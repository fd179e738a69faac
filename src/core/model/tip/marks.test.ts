/** @jest-environment node */
import type { EditableTip } from '@/core/store/state/tips';
import { getPlanWhenDone, getTipPlan, isHeldBack, type TipPlan } from './marks';

const isRead = { status: 'completed' } as const;
/**
 * The mark that getPlanWhenDone clears, which is why the two plans of a row with it can differ.
 */
const open = { tipsDidChange: true };
const saved = { _canBeSaved: true };
const publish = { _canBePublished: true };
/**
 * Replaces the whole page of the base tip when spread over it, leaving a title without text.
 */
const incomplete = { notion: { _id: 'page', name: 'Title', content: '' } };

// After the marks, each row holds the plan now, the plan once the author is done, and whether
// readers are kept waiting. A changed publication is "writing" because of its open changes; with
// those cleared it is complete and may be published, so the plan becomes "publish".
it.each<[string, Partial<EditableTip>, TipPlan, TipPlan, boolean]>([
  ['a new draft', {}, 'writing', 'save', false],
  ['a saved draft', saved, 'save', 'save', false],
  ['a draft that was left with changes', open, 'save', 'save', false],
  ['a publication', publish, 'publish', 'publish', false],
  ['a publication that is changed', { ...publish, ...open }, 'writing', 'publish', true],
  ['one that was made incomplete', { ...publish, ...open, ...incomplete }, 'writing', 'save', true],
  ['a published tip that is changed', { ...isRead, ...open }, 'writing', 'save', true],
  ['one that is changed once more', { ...isRead, ...open, ...saved }, 'writing', 'save', true],
  ['one that was saved', { ...isRead, ...saved }, 'save', 'save', false],
  ['one that was left incomplete', { ...isRead, ...saved, ...incomplete }, 'writing', 'writing', true],
  ['one that is being deleted', { ...publish, isBeingDeleted: true }, 'delete', 'delete', false],
])('%s', (_case, fields, plan, planWhenDone, isHeld) => {
  // The base tip has a title and a text, so it counts as complete unless a row overrides its page.
  const tip: EditableTip = {
    cid: 'tip',
    tipsType: 'information',
    notion: { _id: 'page', name: 'Title', content: 'Text' },
    ...fields,
  };
  expect([getTipPlan(tip), getPlanWhenDone(tip), isHeldBack(tip)]).toEqual([plan, planWhenDone, isHeld]);
});
