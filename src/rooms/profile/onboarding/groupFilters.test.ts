/*
 * Checks the group filters against three small groups: first how filters are built and sorted from
 * the state, then how a selection narrows the groups. Both tests share the same constant groups,
 * whose fields are picked to hit the edge cases.
 */
import { OrderedMap } from 'immutable';
import type { UserGroup } from '@/core/model/records/organisation';
import { makeState } from '@/core/model/testing/makers';
import {
  filterUserGroupsPerFields,
  getAutoRegisterGroupAggregatedFieldsMap,
  getSortedFieldsNamesList,
} from './groupFilters';

/**
 * Turns a plain record into the list of name and value pairs that groups carry. The cast is needed
 * because the other properties of a group are left out.
 */
const group = (_id: string, fields: Readonly<Record<string, string>>) =>
  ({
    _id,
    fields: Object.entries(fields).map(([fieldDefinitionName, value]) => ({ fieldDefinitionName, value })),
  }) as UserGroup;

/**
 * "secret" has no definition in the first test and "floor" has an empty value, so neither may
 * become a filter.
 */
const GROUPS = [
  group('day', { site: 'north', shift: 'day', secret: 'x' }),
  group('night', { site: 'north', shift: 'night' }),
  group('office', { site: 'north', floor: '' }),
];

it('offers a filter for each known field, the one that tells most groups apart first', () => {
  const fieldsDefinitions = ['site', 'shift', 'floor'].map((name) => ({ name, label: `The ${name}` }));
  const state = makeState({
    userGroups: { userGroupsAutoRegister: GROUPS },
    memberDesign: {
      allDesigns: OrderedMap({ a: { _id: 'a', _memberId: 'b', userGroupConfig: { fieldsDefinitions } } }),
    },
  });
  // "site" is met first but has one value, while "shift" has two, so the sorting must turn them
  // round.
  const filters = getSortedFieldsNamesList(getAutoRegisterGroupAggregatedFieldsMap(state));
  expect(filters.map(({ label, values }) => [label, values])).toEqual([
    ['The shift', ['day', 'night']],
    ['The site', ['north']],
  ]);
});

it('keeps the groups that have every chosen value', () => {
  const idsFor = (selection: Readonly<Record<string, string>>) =>
    filterUserGroupsPerFields(GROUPS, selection).map(({ _id }) => _id);
  // An empty selection sets no condition, so all three groups remain.
  expect(idsFor({})).toEqual(['day', 'night', 'office']);
  expect(idsFor({ site: 'north', shift: 'night' })).toEqual(['night']);
});
