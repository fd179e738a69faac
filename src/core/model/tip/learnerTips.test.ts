/*
 * Checks how tips are filtered, searched, counted and chosen for display, each time through the
 * real selectors on a state from makeState. The first tests share one set of tips and one state
 * builder, so a change to either shifts several expected lists.
 */
import { Map } from 'immutable';
import type { Tip } from '../records/tips';
import { makeState } from '../testing/makers';
import { getAccurateTipsMetrics } from './activity';
import { getTipOrEditedTip } from './editTips';
import { getFilteredTips, selectTipsFromSearch } from './learnerTips';

/**
 * The same text serves as cid and _id, so a tip is found by either.
 */
const tip = (cid: string, name: string, fields: Partial<Tip> = {}): Tip => ({
  cid,
  _id: cid,
  notion: { _id: `${cid}-notion`, name },
  ...fields,
});
const byCid = (...tips: readonly Tip[]) => Map(tips.map((one) => [one.cid, one]));

/**
 * Each tip differs in what one filter looks at. The milestone tip is in no expected list, though
 * its name matches the search.
 */
const tips = byCid(
  tip('seen', 'Brakes', { metrics: { likes: 1 }, _categoryIds: ['child'] }),
  tip('liked', 'Tyres and brakes', { metrics: { likes: 4, usefulls: 2 } }),
  tip('new', 'Axles'),
  tip('coaching', 'Brakes again', { context: { type: 'milestone', _id: 'milestone' } }),
);
/**
 * The category is set on the child only, so that asking for the root has to reach it through the
 * tree. The search text has spaces and capitals on purpose, and the near tip exists only among the
 * search results.
 */
const stateWith = (filters: Readonly<Record<string, string>>) =>
  makeState({
    tips: { tips },
    tipsActive: {
      tipsActivePersisted: Map({ seen: { clientId: 'record', answers: [], completion: 100 } }),
    },
    categories: {
      categories: Map({
        root: { _id: 'root', _childIds: ['child'] },
        child: { _id: 'child', _parentIds: ['root'] },
      }),
    },
    appContextNatif: { filters: Map({ list: Map(filters) }) },
    semanticSearch: {
      tips: Map({ near: { ...tip('near', 'Stopping'), isSemanticSearch: true as const } }),
      texts: { tips: '  BRAKES ' },
    },
  });

// By rating, the moods are 6 for liked, 1 for seen and 0 for new. Only seen has a completion of
// 100, which makes it the one achieved tip.
it.each([
  [{}, ['new', 'seen', 'liked']],
  [{ social: 'top-rated' }, ['liked', 'seen', 'new']],
  [{ social: 'achieved' }, ['seen']],
  [{ social: 'favorite' }, []],
  [{ categoryId: 'root' }, ['seen']],
  [{ categoryId: 'root', social: 'active' }, []],
])('filters %j leave %j', (filters, cids) => {
  // Compares arrays, so the order is checked as well as the choice.
  expect(getFilteredTips(stateWith(filters), 'list').map(({ cid }) => cid)).toEqual(cids);
});

it('lists what a search found by its words before what it found by its meaning', () => {
  const state = stateWith({});
  const found = getFilteredTips(state, 'list', selectTipsFromSearch(state, '  BRAKES '));
  // The first two have the word in their names; the last, "Stopping", does not and comes from the
  // semantic results.
  expect(found.map(({ cid }) => cid)).toEqual(['seen', 'liked', 'near']);
  // The next text is still to be asked for.
  expect(selectTipsFromSearch(state, 'zz').size).toBe(0);
});

it('counts a mood that is still to be sent, which takes the place of the one before', () => {
  const state = makeState({
    tipsMetrics: {
      metrics: Map({ liked: Map({ like: 1 as const, usefull: 0 as const }) }),
      actions: Map({
        liked: {
          uid: 'a',
          type: 'ADD_MOOD' as const,
          moodType: 'usefull',
          tipsId: 'liked',
          tipsCid: 'liked',
        },
      }),
    },
  });
  // The tip has 4 likes and 2 usefulls. The pending mood makes 3 usefulls, and the like held
  // before is taken away, which leaves 3 likes.
  expect(getAccurateTipsMetrics(state, tips.get('liked'))).toMatchObject({ likes: 3, usefulls: 3 });
  // Nothing is pending for this tip, so its counts come back as they are, with 0 for the undefined
  // one.
  const halfKnown = tip('half', 'Belts', { metrics: { likes: 2, usefulls: undefined } });
  expect(getAccurateTipsMetrics(state, halfKnown)).toMatchObject({ likes: 2, usefulls: 0 });
});

it('shows what is published, and to an author who looks at the own tip what was written last', () => {
  // The tip called new is in all three places: published, among the own tips and, with a later
  // name, as a draft.
  const state = makeState({
    tips: { tips },
    memberTips: {
      tips: byCid(tip('accepted', 'Own', { validationStatus: 'validated' }), tip('new', 'Axles')),
      tempTips: byCid(tip('new', 'Axles and wheels'), tip('draft', 'Not sent')),
    },
  });
  const getName = (cid: string, isPreview: boolean) => getTipOrEditedTip(state, cid, isPreview)?.notion?.name;
  // Each pair holds the name for readers, then for the preview. The unsent draft has none for
  // readers, because it is neither published nor validated.
  expect(
    ['new', 'accepted', 'draft', 'seen'].map((cid) => [getName(cid, false), getName(cid, true)]),
  ).toEqual([
    ['Axles', 'Axles and wheels'],
    ['Own', 'Own'],
    [undefined, 'Not sent'],
    ['Brakes', 'Brakes'],
  ]);
});
