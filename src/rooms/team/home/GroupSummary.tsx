/*
 * Shows the card with a group's figures and up to three buttons below them: create a user, answer
 * reactivation requests, open the session registrations. Everything is read from the store by
 * group id; the parent only says whether figures may still come and opens the requests itself. The
 * figures are either a sentence or the rings, and each button has its own condition, so the row of
 * buttons disappears when none holds.
 */
import { StyleSheet, Text, View } from 'react-native';
import { hidePortal, PORTALS, showPortal } from '@/common/dialogs/portals/portals';
import { goToManagedUsersRegistrationsRequests } from '@/common/navigation/navigationThunks';
import { getMaxNbrOfUsersInGroup, getUserCreationConfigFields } from '@/core/context/configuration/groups';
import { isLiveModuleEnabled } from '@/core/context/configuration/memberConfig';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { Id } from '@/core/model/records/common';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { BellIcon } from '@/design-system/icons/general/BellIcon';
import { CalendarIcon } from '@/design-system/icons/general/CalendarIcon';
import { PlusIcon } from '@/design-system/icons/general/PlusIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { TeamCard } from '../cards/TeamCard';
import {
  areManagedUsersKnown,
  getGlobalStatsForGroup,
  getManagedGroupById,
  getManagerAskForReactivationGroupUsers,
  getNbrOfUsersInManagedGroup,
} from '../managerSelectors';
import { StatRings } from './StatRings';

interface GroupSummaryProps {
  readonly groupId: Id;
  /** Figures may still come. */
  readonly isLoading: boolean;
  readonly onShowRequests: () => void;
}

/** A group's figures, and what its manager can do for it. */
export const GroupSummary = ({ groupId, isLoading, onShowRequests }: GroupSummaryProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const group = useAppSelector((state) => getManagedGroupById(state, groupId));
  const stats = useAppSelector((state) => getGlobalStatsForGroup(state, groupId));
  const nbrOfUsers = useAppSelector((state) => getNbrOfUsersInManagedGroup(state, groupId));
  const areUsersKnown = useAppSelector((state) => areManagedUsersKnown(state, groupId));
  // Only the length is selected, so the card compares a number and not a list. The same selector
  // fills the requests dialog, which keeps the count on the button in step with its rows.
  const nbrOfRequests = useAppSelector(
    (state) => getManagerAskForReactivationGroupUsers(state, groupId).length,
  );
  const hasSessions = useAppSelector(isLiveModuleEnabled);
  const fields = getUserCreationConfigFields(group);
  // Three conditions at once: the group has fields to fill in, its users are known, and there is
  // room left. With a maximum of 50, a group of 49 shows the button and one of 50 doesn't. Until
  // the users are known the count can't be compared with the maximum, so the button waits.
  const canCreate = fields.length > 0 && areUsersKnown && getMaxNbrOfUsersInGroup(group) > nbrOfUsers;

  const createUser = (): void => {
    // The portal stays open until it is hidden by the same key, so submitting and cancelling both
    // get this function.
    const close = () => dispatch(hidePortal(PORTALS.TEAM_USER_FIELDS_MODAL));
    dispatch(
      showPortal(PORTALS.TEAM_USER_FIELDS_MODAL, { groupId, fields, onSubmit: close, onClose: close }),
    );
  };
  const renderFigures = () => {
    // An empty group is named only once its users are known; before that a count of zero may just
    // mean that nothing has arrived.
    if (areUsersKnown && !nbrOfUsers)
      return <Text style={styles.text}>{t('global-user:team.summary.noUsers')}</Text>;
    // While loading, missing figures are no answer yet, so the sentence waits for the end of the
    // refresh.
    if (!stats && !isLoading)
      return <Text style={styles.text}>{t('global-user:team.summary.noUsersStats')}</Text>;
    // Without stats this point is reached only during loading, and the rings then stand empty and
    // hold the place of the figures.
    return <StatRings stats={stats} />;
  };
  // The outer condition repeats those of the three buttons, so that no empty row adds its spacing
  // to the card. A new button has to be added to both.
  return (
    <TeamCard title={t('global-user:team.summary.title')} subtitle={t('global-user:team.summary.subTitle')}>
      {renderFigures()}
      {(canCreate || nbrOfRequests > 0 || hasSessions) && (
        <View style={styles.buttons}>
          {canCreate && (
            <APPLabelButtonDWQ
              size="medium"
              variant="primary-default"
              color={mainColor}
              LeadingIcon={PlusIcon}
              label={t('global-user:team.summary.createUser')}
              onPress={createUser}
            />
          )}
          {nbrOfRequests > 0 && (
            <APPLabelButtonDWQ
              size="medium"
              variant="secondary-default"
              color={mainColor}
              LeadingIcon={BellIcon}
              label={`${t('global-user:team.summary.requests')} (${nbrOfRequests})`}
              onPress={onShowRequests}
            />
          )}
          {hasSessions && (
            <APPLabelButtonDWQ
              size="medium"
              variant="secondary-default"
              color={mainColor}
              LeadingIcon={CalendarIcon}
              label={t('global-user:header.teamRequests')}
              onPress={() => dispatch(goToManagedUsersRegistrationsRequests(groupId))}
            />
          )}
        </View>
      )}
    </TeamCard>
  );
};

const styles = StyleSheet.create({
  text: { paddingVertical: 12, ...Look.type.text, textAlign: 'center', color: Look.color.hint },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8 },
});
