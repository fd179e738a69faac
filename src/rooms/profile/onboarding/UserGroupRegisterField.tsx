/*
 * Lets the user narrow the auto-register groups by their field values and pick one. The component
 * reads the groups from the store, not from the response, and fetches them again on mount. The
 * chosen filter values live in local state, while the chosen group belongs to the parent, which
 * hears of a change through its callbacks. On each render the store's groups and the local
 * selection yield the offered list. A spinner or a retry button takes the place of the form only
 * while the store holds no groups.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FieldSelector } from '@/common/page/choosers/FieldSelector';
import { showRequestFailure } from '@/common/page/messages/showRequestFailure';
import { selectUserGroupsAutoRegister } from '@/core/context/configuration/groups';
import { getMainColor, getSelectedConfig } from '@/core/context/design/designSelectors';
import { fetchUserGroupsAutoRegister } from '@/core/learner-api/organisation/requests';
import type { UserGroup } from '@/core/model/records/organisation';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { ArrowLeftIcon } from '@/design-system/icons/general/ArrowLeftIcon';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import type { RequestFailure } from '@/platform/network/types';
import {
  type FilterSelection,
  filterUserGroupsPerFields,
  getAutoRegisterGroupAggregatedFieldsMap,
  getSortedFieldsNamesList,
} from './groupFilters';

interface UserGroupRegisterFieldProps {
  /**
   * Held by the parent. While it is set, the back button shows and the group stays among the
   * options, even when the filters exclude it.
   */
  readonly selectedGroup?: UserGroup;
  readonly onSelectedGroupChange: (group: UserGroup) => void;
  readonly onBackPress: () => void;
}

/** Filters take nothing back that was chosen. */
const listWithChosen = (
  offered: readonly UserGroup[],
  chosen: UserGroup | undefined,
): readonly UserGroup[] =>
  chosen && !offered.some(({ _id }) => _id === chosen._id) ? [chosen, ...offered] : offered;

/** Helps the user to find their group among those that anybody may join. */
export const UserGroupRegisterField = ({
  selectedGroup,
  onSelectedGroupChange,
  onBackPress,
}: UserGroupRegisterFieldProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const memberId = useAppSelector((state) => getSelectedConfig(state)?._memberId);
  const groups = useAppSelector(selectUserGroupsAutoRegister);
  // Built from all groups, not from the filtered ones, so choosing a value in one filter never
  // shortens the values that the others offer.
  const filters = getSortedFieldsNamesList(useAppSelector(getAutoRegisterGroupAggregatedFieldsMap));
  // Becomes true when a request ends, whether well or badly. It separates "no groups yet" from "no
  // groups at all".
  const [hasFetched, setHasFetched] = useState(false);
  const [hasFailed, setHasFailed] = useState(false);
  // Its value is shown nowhere: raising it is what makes the effect below run again.
  const [attempt, setAttempt] = useState(0);
  const [selection, setSelection] = useState<FilterSelection>({});
  // Derived on every render rather than stored, so it follows both a fresh fetch and a changed
  // filter.
  const offered = filterUserGroupsPerFields(groups, selection);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new attempt fetches again.
  useEffect(() => {
    // Without a member id no request starts, and an empty list keeps showing the spinner. The
    // effect runs again once the id is there.
    if (!memberId) return undefined;
    // Serves both endings of the request: error passes a failure, complete passes nothing. A
    // success therefore also resets hasFailed from an earlier attempt.
    const end = (failure?: RequestFailure): void => {
      setHasFetched(true);
      setHasFailed(Boolean(failure));
      if (failure) showRequestFailure(failure);
    };
    const fetching = dispatch(fetchUserGroupsAutoRegister()).subscribe({ error: end, complete: end });
    // Runs on unmount and before each new attempt, so that an outdated request can no longer
    // change the state.
    return () => fetching.unsubscribe();
  }, [memberId, dispatch, attempt]);

  // Groups that are already in the store are shown at once, while the request refreshes them in
  // the background.
  if (!groups.length && !hasFetched) return <ActivityIndicator size="large" color={mainColor} />;
  // A failure with groups in the store doesn't get here: the user sees the failure message and
  // goes on with the groups at hand.
  if (!groups.length && hasFailed)
    return (
      <APPLabelButtonDWQ
        size="large"
        variant="secondary-default"
        color={mainColor}
        label={t('global-user:retry')}
        onPress={() => {
          // Brings the spinner back at once. hasFailed may stay true meanwhile, because the
          // spinner's condition is tested first.
          setHasFetched(false);
          setAttempt(attempt + 1);
        }}
      />
    );
  return (
    <View style={styles.column}>
      {selectedGroup && (
        <APPLabelButtonDWQ
          size="medium"
          variant="ghost-default"
          color={mainColor}
          LeadingIcon={ArrowLeftIcon}
          label={t('global-user:onboarding.groupRegister.back')}
          containerStyle={styles.back}
          onPress={onBackPress}
        />
      )}
      {filters.length > 0 && (
        <Body type="regular-1">{t('global-user:onboarding.groupRegister.filters.title')}</Body>
      )}
      {filters.map(({ fieldName, label, description, values }) => (
        <FieldSelector
          key={fieldName}
          label={label ?? fieldName}
          description={description}
          value={selection[fieldName]}
          placeholder={t('global-user:onboarding.groupRegister.filters.placeholder')}
          options={values.map((value) => ({ value, label: value }))}
          onChange={(value) => setSelection({ ...selection, [fieldName]: value })}
        />
      ))}
      <Body type="regular-1">{t('global-user:onboarding.groupRegister.selectGroup.title')}</Body>
      <FieldSelector
        label={t('global-user:onboarding.groupRegister.selectGroup.label')}
        value={selectedGroup?._id}
        placeholder={t('global-user:onboarding.groupRegister.selectGroup.placeholder')}
        options={listWithChosen(offered, selectedGroup).map(({ _id, title }) => ({
          value: _id,
          label: title,
        }))}
        onChange={(id) => {
          // Looks only among the groups that pass the filters. The id of a chosen group that was
          // merely put in front of the list isn't found, so the parent isn't called.
          const group = offered.find(({ _id }) => _id === id);
          if (group) onSelectedGroupChange(group);
        }}
        // The chosen group was chosen again: it stays.
        onClear={onBackPress}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  column: { gap: Tokens.spacing.lg },
  back: { alignSelf: 'flex-start' },
});
