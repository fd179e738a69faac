/*
 * Shows one form in a modal that either creates a learner or edits one, depending on whether a
 * user is given. Valid values go from SimpleForm to save, which dispatches the matching request
 * and then reports success, reports failure, or lets the manager choose when the record was
 * changed elsewhere. The form, save and giveUp share one draft key, so they must agree on it.
 * Ending the account is handed to a second modal opened through a portal.
 */
import { StyleSheet, Text, View } from 'react-native';
import { hidePortal, PORTALS, showPortal } from '@/common/dialogs/portals/portals';
import { SimpleModal } from '@/common/dialogs/SimpleModal';
import { type FormValues, validateFields } from '@/common/forms/fieldRules';
import { SimpleForm } from '@/common/forms/SimpleForm';
import { keepFormDraft } from '@/common/forms/useFormDraft';
import type { SubmitForm } from '@/common/forms/useFormState';
import { ProfilePictureButton } from '@/common/people/avatar/ProfilePictureButton';
import { getDesign } from '@/core/context/design/designSelectors';
import type { Id } from '@/core/model/records/common';
import type { FieldDefinition } from '@/core/model/records/organisation';
import type { ManagedUser } from '@/core/model/records/people';
import { ChangedElsewhere } from '@/core/model/uniting/changes';
import { getUserName } from '@/core/model/user/profileFields';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useIsKeyboardCrowding } from '@/design-system/layout/layerRoom';
import { defaultErrorToast, defaultSuccessToast } from '@/design-system/toasts/toasts';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { getLearnerId } from '../learnerId';
import { createUserAndFetchUserData, updateUserAndFetchUserData } from '../requests/learnerChanges';

interface TeamUserFieldsModalProps {
  /** What the group wants to know of its learners. */
  readonly fields: readonly FieldDefinition[];
  /**
   * Part of both the request and the draft key.
   */
  readonly groupId: Id;
  /** The learner to change; without one the form makes a new one. */
  readonly user?: ManagedUser;
  readonly initialValues?: FormValues;
  /**
   * Called directly, it leaves the draft alone; giveUp calls it after dealing with the draft.
   */
  readonly onClose: () => void;
  /**
   * Called after a successful save, for a new learner as well as a changed one.
   */
  readonly onSubmit: () => void;
  /** Its presence offers to end the learner's account. */
  readonly onUserDeleted?: () => void;
}

/** Makes a learner of a group, or changes one. What was typed is still there after an accidental press outside. */
export const TeamUserFieldsModal = ({
  fields,
  groupId,
  user,
  initialValues,
  onClose,
  onSubmit,
  onUserDeleted,
}: TeamUserFieldsModalProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  // Undefined without a user. The request, the toasts and the title all choose between creating
  // and editing by this value.
  const userId = user && getLearnerId(user);
  // Learner u7 in group g1 gives 'team-user/g1/u7', a new learner there 'team-user/g1/'. Drafts of
  // different learners thus stay apart, and each group has one draft for a new learner.
  const draftKey = `team-user/${groupId}/${userId ?? ''}`;
  // When true, the cross and the head with picture and title are left out, which leaves more
  // height for the fields.
  const isCrowded = useIsKeyboardCrowding();
  const text = (key: string): string => t(`global-user:team.${key}`);

  // The changes are passed on for an existing learner only; a new one has no earlier record they
  // could differ from.
  const save: SubmitForm = (values, setSubmitting, { changes, askWhich }) => {
    const change = userId
      ? updateUserAndFetchUserData({ userGroupId: groupId, userId, fields: values, changes })
      : createUserAndFetchUserData({ userGroupId: groupId, fields: values });
    dispatch(change).subscribe({
      error: (failure) => {
        // Not an ordinary failure: the newest record goes to askWhich so that a choice can be
        // made. The early return skips both the error toast and setSubmitting(false).
        if (failure instanceof ChangedElsewhere) {
          askWhich(failure.newest);
          return;
        }
        setSubmitting(false);
        defaultErrorToast({ text: text(`form.toast.${userId ? 'errorEdit' : 'errorCreate'}`) });
      },
      complete: () => {
        setSubmitting(false);
        // The draft is dealt with before onSubmit, while the form's work is being finished.
        // Otherwise the saved input could turn up again as a draft when the same key is next used.
        dispatch(keepFormDraft(draftKey));
        defaultSuccessToast({ text: text(`form.toast.${userId ? 'successEdit' : 'successCreate'}`) });
        onSubmit();
      },
    });
  };
  // The deliberate way out, in contrast to a press outside: the draft goes first, then the modal.
  const giveUp = (): void => {
    dispatch(keepFormDraft(draftKey));
    onClose();
  };
  // Opens the question on top of this form. Cancelling there closes the question alone; confirming
  // closes it first and then tells the caller through onUserDeleted, which decides what happens to
  // this form.
  const deactivate = (): void => {
    const close = () => dispatch(hidePortal(PORTALS.TEAM_USER_DELETE_MODAL));
    const onConfirm = (): void => {
      close();
      onUserDeleted?.();
    };
    dispatch(showPortal(PORTALS.TEAM_USER_DELETE_MODAL, { user, onClose: close, onConfirm }));
  };
  // The form's second button has two roles. With onUserDeleted it is the red one that leads to
  // ending the account; without it, it is a plain cancel that lets the modal close and then runs
  // giveUp.
  return (
    <SimpleModal
      showCloseBtn={!isCrowded}
      onClose={onClose}
      // The other button ends the account: this one gives the changes up.
      onCross={user && giveUp}
      containerStyle={styles.card}
    >
      {({ closeAndThen }) => (
        <>
          {!isCrowded && (
            <View style={styles.head}>
              {user && (
                <ProfilePictureButton profile={user} size={40} fallbackToAvatar disableAccessibility />
              )}
              <View style={styles.texts}>
                <Text role="heading" aria-level={2} style={styles.title}>
                  {text(userId ? 'summary.editUser' : 'summary.newUser')}
                </Text>
                {user && (
                  <Text numberOfLines={1} style={styles.name}>
                    {getUserName(user)}
                  </Text>
                )}
              </View>
            </View>
          )}
          <SimpleForm
            fields={fields}
            initialValues={initialValues}
            validate={(values) => validateFields(fields, values)}
            draftKey={draftKey}
            onSubmit={save}
            onCancel={onUserDeleted ? deactivate : () => closeAndThen(giveUp)}
            cancelBtnText={onUserDeleted && text('form.deactivate.deactivateUser')}
            cancelBtnTextColor={onUserDeleted && Look.color.danger}
            mainColor={mainColor}
            confirmBtnTextColor={mainColorText}
            scrollViewContentStyle={styles.fields}
          />
        </>
      )}
    </SimpleModal>
  );
};

/**
 * The flex of texts gives the name a bounded width beside the picture, so that its single line can
 * be cut.
 */
const styles = StyleSheet.create({
  card: { width: '92%', maxWidth: 460, maxHeight: 720, justifyContent: 'flex-start', gap: 16, padding: 20 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingEnd: 24 },
  texts: { flex: 1 },
  title: { ...Look.type.title, fontWeight: 'bold', color: Look.color.text },
  name: { ...Look.type.hint, color: Look.color.hint },
  fields: { paddingBottom: 8 },
});
