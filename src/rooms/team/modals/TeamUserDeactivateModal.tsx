/*
 * Asks a manager to confirm, then ends one learner's account. The danger button dispatches the
 * request; its completion shows a toast and calls onConfirm, while an error shows a toast and
 * leaves the modal where it is, so the button can be pressed again. The modal holds no state of
 * its own: whether a request runs is read from the store, and taking the modal away is left to the
 * callbacks.
 */
import { StyleSheet, Text, View } from 'react-native';
import { SimpleModal } from '@/common/dialogs/SimpleModal';
import { ProfilePictureButton } from '@/common/people/avatar/ProfilePictureButton';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { ManagedUser } from '@/core/model/records/people';
import { getUserName } from '@/core/model/user/profileFields';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { DialogContent } from '@/design-system/modals/DialogContent';
import { defaultErrorToast, defaultSuccessToast } from '@/design-system/toasts/toasts';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { getLearnerId } from '../learnerId';
import { isDeactivatingUser } from '../managerSelectors';
import { deactivateUser } from '../requests/learnerChanges';

interface TeamUserDeactivateModalProps {
  readonly user: ManagedUser;
  /**
   * Called by Cancel and by the modal frame. Nothing is sent on this path.
   */
  readonly onClose: () => void;
  /** Once the account has ended. */
  readonly onConfirm: () => void;
}

/** Asks before a learner's account ends. */
export const TeamUserDeactivateModal = ({ user, onClose, onConfirm }: TeamUserDeactivateModalProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  // While this is true, Cancel is disabled and the danger button shows that it is loading.
  const isRunning = useAppSelector(isDeactivatingUser);
  const name = getUserName(user);
  // Keys are relative to team.form, so 'deactivate.title' is looked up as
  // global-user:team.form.deactivate.title. Each of these texts receives the name as username,
  // whether its translation uses it or not.
  const text = (key: string): string => t(`global-user:team.form.${key}`, { username: name });

  const deactivate = (): void => {
    // There is no next handler, as the outcome alone matters here. An observable ends with either
    // error or complete, so onConfirm can't run after a failure.
    dispatch(deactivateUser({ userId: getLearnerId(user) })).subscribe({
      error: () => defaultErrorToast({ text: text('toast.errorDeactivate') }),
      complete: () => {
        // The toast comes before onConfirm, because the callback may take this modal off the
        // screen.
        defaultSuccessToast({ text: text('toast.successDeactivate') });
        onConfirm();
      },
    });
  };
  return (
    <SimpleModal onClose={onClose} containerStyle={styles.card}>
      <DialogContent style={styles.content}>
        <Text role="heading" aria-level={2} style={styles.title}>
          {text('deactivate.title')}
        </Text>
        <View style={styles.user}>
          <ProfilePictureButton profile={user} size={32} fallbackToAvatar disableAccessibility />
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
        </View>
        <Text style={styles.text}>{text('deactivate.description')}</Text>
        <View style={styles.buttons}>
          <APPLabelButtonDWQ
            size="large"
            variant="secondary-default"
            color={mainColor}
            label={t('global-user:cancel')}
            isDisabled={isRunning}
            onPress={onClose}
          />
          <APPLabelButtonDWQ
            size="large"
            variant="primary-danger"
            label={text('deactivate.unsubscribe')}
            isLoading={isRunning}
            onPress={deactivate}
          />
        </View>
      </DialogContent>
    </SimpleModal>
  );
};

/**
 * The maxWidth of user and the flexShrink of name work together: a long name is cut to its one
 * line instead of pushing the row beyond the card.
 */
const styles = StyleSheet.create({
  card: { width: '92%', maxWidth: 440, maxHeight: 720, padding: 0 },
  content: { alignItems: 'center', gap: 16, padding: 24 },
  title: { ...Look.type.text, fontWeight: 'bold', textAlign: 'center', color: Look.color.text },
  user: {
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 6,
    paddingEnd: 16,
    borderRadius: Look.corner.card,
    backgroundColor: Look.color.softLine,
  },
  name: { flexShrink: 1, ...Look.type.text, fontWeight: '600', color: Look.color.text },
  text: { ...Look.type.text, textAlign: 'center', color: Look.color.hint },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 10 },
});
