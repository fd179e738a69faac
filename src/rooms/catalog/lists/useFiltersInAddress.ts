import {
  type NavigationProp,
  type ParamListBase,
  useIsFocused,
  useNavigation,
} from '@react-navigation/native';
import { useEffect, useEffectEvent, useLayoutEffect } from 'react';
import type { ParamsOf } from '@/common/navigation/screenParams';
import { getFilters } from '@/core/context/appContextSelectors';
import { resetFilters, updateFilter } from '@/core/context/filterActions';
import { MAIN_FILTERS } from '@/core/learner-api/lists/filterKeys';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { FilterValues } from '@/core/store/state/appContext';
import type { Thunk } from '@/core/store/types';

type Address = ParamsOf<'LessonList'>;

const { CATEGORY, LESSON_TYPES, SOCIAL, SUBCATEGORY } = MAIN_FILTERS;
/** A category comes before its part, which it would else drop. */
const NAMES = [SOCIAL, LESSON_TYPES, CATEGORY, SUBCATEGORY] as const;

/** Some options stand for several values. */
const write = (filters: FilterValues): Address =>
  Object.fromEntries(NAMES.map((name) => [name, String(filters.get(name) ?? '') || undefined]));

const isSame = (one: Address, other: Address): boolean =>
  NAMES.every((name) => (one[name] || undefined) === (other[name] || undefined));

const takeOver =
  (filterKey: string, address: Address): Thunk =>
  (dispatch, getState) => {
    if (isSame(write(getFilters(getState(), filterKey)), address)) return;
    dispatch(resetFilters({ filterKey }));
    for (const filter of NAMES) {
      const value = address[filter];
      if (value)
        dispatch(
          updateFilter({ filterKey, filter, value: filter === LESSON_TYPES ? value.split(',') : value }),
        );
    }
  };

/** What narrows a list stands in its address, so a reload and the way back show the same list. */
export const useFiltersInAddress = (filterKey: string, address: Address = {}): void => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const isFocused = useIsFocused();
  const filters = useAppSelector((state) => getFilters(state, filterKey));
  const addressText = JSON.stringify(address);

  const read = useEffectEvent(() => dispatch(takeOver(filterKey, address)));
  // biome-ignore lint/correctness/useExhaustiveDependencies: another address is another list.
  useLayoutEffect(() => {
    if (isFocused) read();
  }, [isFocused, addressText]);

  // The address may just have been read: the filters of this moment count, not the drawn ones.
  const note = useEffectEvent(() => {
    const present = dispatch((_dispatch, getState) => write(getFilters(getState(), filterKey)));
    if (!isSame(present, address)) navigation.setParams(present);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each choice is noted.
  useEffect(() => {
    if (isFocused) note();
  }, [isFocused, filters]);
};
