/*
 * Derives filters from the fields of the auto-register groups and applies the chosen values to
 * those groups. A memoised selector gathers the distinct values of each defined field, a second
 * function sorts the result by number of values, and a third keeps the groups that match a
 * selection. Values are compared as strings on both sides, so what a filter offers also matches
 * when it is chosen.
 */
import { OrderedMap } from 'immutable';
import { createSelector } from 'reselect';
import { selectUserGroupsAutoRegister } from '@/core/context/configuration/groups';
import { getUserGroupConfigFieldDefinitionsMapByName } from '@/core/context/configuration/memberConfig';
import type { UserGroup } from '@/core/model/records/organisation';
import type { AppState } from '@/core/store/state/AppState';

/** A field by which the groups differ, with every value that one of them has. */
interface GroupFilter {
  readonly fieldName: string;
  readonly label?: string;
  readonly description?: string;
  /**
   * Distinct and never empty: an entry is only created together with its first value. The order is
   * that in which the groups bring them.
   */
  readonly values: readonly string[];
}

type GroupFilters = OrderedMap<string, GroupFilter>;

/** The chosen value of each field. */
export type FilterSelection = Readonly<Record<string, string>>;

export const getAutoRegisterGroupAggregatedFieldsMap: (state: AppState) => GroupFilters = createSelector(
  [selectUserGroupsAutoRegister, getUserGroupConfigFieldDefinitionsMapByName],
  (groups, definitions) =>
    OrderedMap<string, GroupFilter>().withMutations((filters) => {
      // A group without fields counts as one with an empty list.
      for (const { fieldDefinitionName: fieldName, value } of groups.flatMap(({ fields = [] }) => fields)) {
        const definition = fieldName ? definitions.get(fieldName) : undefined;
        // Skips fields that the configuration doesn't define, and values that are empty, which
        // would make a blank option.
        if (!fieldName || !definition || !value) continue;
        const { label, description } = definition;
        const values = filters.get(fieldName)?.values ?? [];
        // Makes the number 3 and the text "3" one and the same option.
        const text = String(value);
        if (!values.includes(text))
          filters.set(fieldName, { fieldName, label, description, values: [...values, text] });
      }
    }),
);

/** The field that tells most groups apart comes first. */
export const getSortedFieldsNamesList = (filters: GroupFilters): readonly GroupFilter[] => [
  ...filters.sortBy(({ values }) => -values.length).values(),
];

/** The groups that have every chosen value. */
export const filterUserGroupsPerFields = (
  groups: readonly UserGroup[],
  selection: FilterSelection = {},
): readonly UserGroup[] => {
  // With nothing chosen this is empty, and every() is true for an empty list, so all groups pass.
  const wanted = Object.entries(selection);
  return groups.filter(({ fields = [] }) =>
    wanted.every(([name, chosen]) =>
      fields.some(
        ({ fieldDefinitionName, value }) => fieldDefinitionName === name && String(value) === chosen,
      ),
    ),
  );
};
