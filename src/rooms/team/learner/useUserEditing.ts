/*
 * Returns a function that opens the learner form in a portal, prefilled with the learner's extData
 * and with the fields that the group's configuration asks for. Closing and submitting both just
 * hide the portal.
 */
import { hidePortal, PORTALS, showPortal } from '@/common/dialogs/portals/portals';
import { goToTeamManagement } from '@/common/navigation/navigationThunks';
import { getUserCreationConfigFields } from '@/core/context/configuration/groups';
import type { UserGroup } from '@/core/model/records/organisation';
import type { ManagedUser } from '@/core/model/records/people';
import { useAppDispatch } from '@/core/store/hooks';

/** Opens the form with a learner's data. Whoever ends the account there is back at the group. */
export const useUserEditing = (user: ManagedUser, group: UserGroup | undefined) => {
  const dispatch = useAppDispatch();
  return (): void => {
    // Both the fields and the group's id come from the group, so until it is known a call does
    // nothing.
    if (!group) return;
    const close = () => dispatch(hidePortal(PORTALS.TEAM_USER_FIELDS_MODAL));
    dispatch(
      showPortal(PORTALS.TEAM_USER_FIELDS_MODAL, {
        user,
        fields: getUserCreationConfigFields(group),
        groupId: group._id,
        initialValues: user.extData,
        onClose: close,
        onSubmit: close,
        // The form is hidden before the navigation, or it would stay open over the group.
        onUserDeleted: () => {
          close();
          dispatch(goToTeamManagement({ groupId: group._id }));
        },
      }),
    );
  };
};
