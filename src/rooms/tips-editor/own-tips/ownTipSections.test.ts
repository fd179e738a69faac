/*
 * Runs the type filter and the grouping one after the other on an immutable Map of tips, and
 * compares the resulting stage keys and cids.
 */
import { Map } from 'immutable';
import type { EditableTip } from '@/core/store/state/tips';
import { filterTipsByType, getOwnTipSections } from './ownTipSections';

/**
 * The defaults alone fit no stage, because validationStatus is not set, so a fixture has to say
 * where it stands.
 */
const tip = (cid: string, fields: Partial<EditableTip>): EditableTip => ({
  cid,
  tipsType: 'information',
  status: 'completed',
  updatedAt: '2026-03-01T08:00:00.000Z',
  ...fields,
});

/**
 * The coaching tip is a draft too, yet it is missing from the expected lists because milestone
 * tips are filtered out.
 */
const tips = [
  tip('old draft', { status: 'draft' }),
  tip('new draft', { status: 'draft', updatedAt: undefined, localUpdatedAt: Date.parse('2026-03-02') }),
  tip('waiting', { validationStatus: 'pending', tipsType: 'question' }),
  tip('accepted', { validationStatus: 'validated' }),
  tip('older way of accepted', { status: 'validated', updatedAt: '2026-02-01T08:00:00.000Z' }),
  tip('refused', { validationStatus: 'refused' }),
  tip('of a coaching', { status: 'draft', context: { type: 'milestone', _id: 'milestone' } }),
];
const own = Map(tips.map((one) => [one.cid, one]));
const list = (type?: EditableTip['tipsType']) =>
  getOwnTipSections(filterTipsByType(own, type)).map(({ key, data }) => [key, data.map(({ cid }) => cid)]);

it('lists own tips by where they stand, the latest change first', () => {
  expect(list()).toEqual([
    ['draft', ['new draft', 'old draft']],
    ['pending', ['waiting']],
    ['online', ['accepted', 'older way of accepted']],
    ['refused', ['refused']],
  ]);
  // Just one tip is a question, so the three other stages vanish instead of showing up empty.
  expect(list('question')).toEqual([['pending', ['waiting']]]);
});
