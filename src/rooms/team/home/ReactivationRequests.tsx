/*
 * Lists the learners of a group who ask for reactivation and lets the manager ignore or approve
 * each one. A row dispatches its request and subscribes to the observable that comes back; its own
 * state marks which answer is under way. The list is read from the store, so rows go when the
 * store no longer holds the request and not through a callback to the dialog. The same content
 * stands in a modal on desktop and in a bottom sheet elsewhere.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { catchError, concatMap, type Observable, of } from 'rxjs';
import { showRequestFailure } from '@/common/page/messages/showRequestFailure';
import { ProfilePictureButton } from '@/common/people/avatar/ProfilePictureButton';
import { isDesktop } from '@/core/context/appContextSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { Id } from '@/core/model/records/common';
import type { Person } from '@/core/model/records/people';
import { getUserName } from '@/core/model/user/profileFields';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { Thunk } from '@/core/store/types';
import { AppBottomSheet } from '@/design-system/bottom-sheet/AppBottomSheet';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { BellIcon } from '@/design-system/icons/general/BellIcon';
import { AppModal } from '@/design-system/modals/AppModal';
import { DialogContent } from '@/design-system/modals/DialogContent';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { getManagerAskForReactivationGroupUsers } from '../managerSelectors';
import { fetchManagedUserGroupUsers } from '../requests/groupRequests';
import {
  activateManagedUserAskForReactivation,
  removeManagedUserAskForReactivation,
} from '../requests/learnerChanges';

interface RequestRowProps {
  readonly user: Person;
  readonly groupId: Id;
}

/** One word is enough: until it has arrived neither button takes another. */
const RequestRow = ({ user, groupId }: RequestRowProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  // Undefined while no answer is under way. The button that was pressed shows its loader, and the
  // other one is disabled.
  const [running, setRunning] = useState<'ignore' | 'approve'>();
  const name = user.alias ?? getUserName(user);
  // Both requests take this same pair of ids, since a request belongs to a user within one group.
  const target = { userGroupId: groupId, userId: user._id };

  // The thunk returns a cold or running observable alike, and it is the subscription here that
  // receives its failure. Nothing unsubscribes, so closing the dialog doesn't cancel an answer
  // already given.
  const run = (answer: 'ignore' | 'approve', request: Thunk<Observable<unknown>>): void => {
    // Set before the dispatch, so that a failure arriving at once is not overwritten by it and the
    // buttons are freed again.
    setRunning(answer);
    dispatch(request).subscribe({
      // Only a failure clears the state. After a success the row stays busy until it leaves the
      // list, so the same request can't be answered twice in between.
      error: (failure) => {
        setRunning(undefined);
        showRequestFailure(failure);
      },
    });
  };
  // Activates first and reads the group's users only afterwards, as concatMap waits for the
  // activation to emit. The catchError sits on the inner request alone: a failed activation still
  // reaches the error handler in run, whereas around the whole pipe it would hide that failure
  // too.
  const approve: Thunk<Observable<unknown>> = () =>
    dispatch(activateManagedUserAskForReactivation(target)).pipe(
      // The learner is back by then: a list that can't be read again must not look like a failure.
      concatMap(() =>
        dispatch(fetchManagedUserGroupUsers({ userGroupId: groupId })).pipe(catchError(() => of(null))),
      ),
    );
  // The accessibility labels add the name, because every row has the same two words on its buttons
  // and a screen reader would not tell them apart.
  return (
    <View style={styles.user}>
      <ProfilePictureButton profile={user} size={44} fallbackToAvatar disableAccessibility />
      <Text numberOfLines={2} style={styles.name}>
        {name}
      </Text>
      <APPLabelButtonDWQ
        size="small"
        variant="secondary-default"
        color={mainColor}
        label={t('global-user:ignore')}
        accessibilityLabel={`${t('global-user:ignore')} ${name}`}
        isLoading={running === 'ignore'}
        isDisabled={running === 'approve'}
        onPress={() => run('ignore', removeManagedUserAskForReactivation(target))}
      />
      <APPLabelButtonDWQ
        size="small"
        variant="primary-success"
        label={t('global-user:approve')}
        accessibilityLabel={`${t('global-user:approve')} ${name}`}
        isLoading={running === 'approve'}
        isDisabled={running === 'ignore'}
        onPress={() => run('approve', approve)}
      />
    </View>
  );
};

interface ReactivationRequestsProps {
  readonly groupId: Id;
  readonly onClose: () => void;
}

/** Learners whose account has ended and who ask to come back. Each leaves the list with the manager's answer. */
export const ReactivationRequests = ({ groupId, onClose }: ReactivationRequestsProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  const isWide = useAppSelector(isDesktop);
  // When the last request is answered the list is empty, and the heading stays until the manager
  // closes the dialog.
  const users = useAppSelector((state) => getManagerAskForReactivationGroupUsers(state, groupId));

  // Keyed by user id, so that the busy state stays with its learner when a row above is removed.
  const content = (
    <DialogContent style={styles.content}>
      <View style={styles.head}>
        <BellIcon size={24} color={mainColor} weight="fill" />
        <Text role="heading" aria-level={2} style={styles.title}>
          {t('global-user:team.summary.requestModal.title')}
        </Text>
      </View>
      <Text style={styles.subtitle}>{t('global-user:team.summary.requestModal.subtitle')}</Text>
      {users.map((user) => (
        <RequestRow key={user._id} user={user} groupId={groupId} />
      ))}
    </DialogContent>
  );
  // The sheet takes its height from the content. It has no button of its own here, while the modal
  // below adds one for closing.
  if (!isWide)
    return (
      <AppBottomSheet
        enableDynamicSizing
        actionButtonVariant="secondary"
        actionButtonColor={mainColor}
        onClose={onClose}
      >
        {content}
      </AppBottomSheet>
    );
  return (
    <AppModal isVisible onClose={onClose}>
      {content}
      <APPLabelButtonDWQ
        size="large"
        variant="secondary-default"
        color={mainColor}
        label={t('global-user:close')}
        onPress={onClose}
        containerStyle={styles.close}
      />
    </AppModal>
  );
};

const styles = StyleSheet.create({
  content: { padding: 20, gap: 8 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: { flex: 1, ...Look.type.title, fontWeight: 'bold', color: Look.color.text },
  subtitle: { marginBottom: 4, ...Look.type.text, color: Look.color.hint },
  user: { minHeight: 60, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  name: { flex: 1, minWidth: 80, ...Look.type.text, fontWeight: '600', color: Look.color.text },
  close: { alignSelf: 'flex-end', margin: 16 },
});
