/*
 * Holds a new user at a gate page until the required questions are answered. Where a group must be
 * chosen, the chooser comes first; the chosen group then decides which fields the form shows. The
 * choice is kept in the store's form drafts and looked up again on each render, while local state
 * only remembers that the user wants to change it. Submitting sends the answers with the group's
 * id, and cancelling logs out.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { logout } from '@/app/context/sessionThunks';
import { GatePage } from '@/app/gates/GatePage';
import { isGroupChoiceRequired } from '@/app/shell/gateSelector';
import { getUserCreationConfigFields, selectUserGroupsAutoRegister } from '@/config/groups';
import { getCompulsoryField } from '@/config/memberConfig';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { getDesign } from '@/design-system/design/designSelectors';
import { PencilSimpleIcon } from '@/design-system/icons/general/PencilSimpleIcon';
import { defaultSuccessToast } from '@/design-system/toasts/toasts';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import { validateFields } from '@/profile/forms/fieldRules';
import { SimpleForm } from '@/profile/forms/SimpleForm';
import { keepFormDraft } from '@/profile/forms/useFormDraft';
import type { SubmitForm } from '@/profile/forms/useFormState';
import { showRequestFailure } from '@/sessions/showRequestFailure';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { toFieldDefinitions } from './compulsoryFields';
import { finishOnboarding } from './onboardingRequests';
import { UserGroupRegisterField } from './UserGroupRegisterField';

const GROUP_DRAFT = 'onboarding-group';

/** Asks a new user for what the organisation must know, and for the group that they belong to. */
export default function ProfileOnboarding() {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  const compulsoryFields = useAppSelector(getCompulsoryField);
  const mustChooseGroup = useAppSelector(isGroupChoiceRequired);
  const groups = useAppSelector(selectUserGroupsAutoRegister);
  // Read from the store rather than local state, so the choice outlasts an unmounting of this
  // page.
  const chosenId = useAppSelector(({ userActivity }) => userActivity.formDrafts.get(GROUP_DRAFT)?.groupId);
  // The stored id is matched against the groups on offer now: one that is no longer among them
  // gives undefined, and the user is asked again. When no choice is required, an old draft is
  // ignored and no group id is sent.
  const group = mustChooseGroup ? groups.find(({ _id }) => _id === chosenId) : undefined;
  // Matters only while a group is chosen. Before that the chooser stays open whatever this says,
  // which is why a cancel button is shown beside it for the first choice.
  const [isChangingGroup, setIsChangingGroup] = useState(false);
  // With a choice required: no group gives true, a chosen group gives false, and a chosen group
  // under change gives true again. The form and the chooser are never shown together.
  const isChoosing = mustChooseGroup && (!group || isChangingGroup);

  // A group has questions of its own, which take the place of the organisation's.
  const fields = group ? getUserCreationConfigFields(group) : toFieldDefinitions(compulsoryFields);
  // Differs for each group, for example onboarding-g1 for a group with the id g1, and is
  // onboarding-fields without one. It is also the form's React key, so another group mounts a new
  // form instead of leaving the old answers' state under new questions.
  const draftKey = `onboarding-${group?._id ?? 'fields'}`;

  // The values and the group id come from the render whose form was submitted, so they belong
  // together.
  const submit: SubmitForm = (values, setSubmitting) => {
    dispatch(finishOnboarding(values, group?._id)).subscribe({
      error: (failure) => {
        showRequestFailure(failure);
        // Ends the submitting state so that the user can try again. The drafts are left alone on
        // this path.
        setSubmitting(false);
      },
      complete: () => {
        // Both drafts are dealt with only here, once the request has completed, so a failed
        // attempt does not lose the answers or the group.
        dispatch(keepFormDraft(draftKey));
        dispatch(keepFormDraft(GROUP_DRAFT));
        defaultSuccessToast();
        setSubmitting(false);
      },
    });
  };
  // Serves the form's cancel and that of the first group choice: this page offers no way on
  // without finishing, only the way out of the session.
  const leave = () => dispatch(logout());

  return (
    <GatePage title={t('global-user:onboarding.title')}>
      <Body type="regular-1" color={Tokens.color.text.neutral.secondary}>
        {t('global-user:onboarding.description')}
      </Body>
      {isChoosing && (
        <>
          <UserGroupRegisterField
            selectedGroup={group}
            onBackPress={() => setIsChangingGroup(false)}
            onSelectedGroupChange={({ _id }) => {
              // The new id changes the group on the next render, and the flag below closes the
              // chooser even when the same group is picked again.
              dispatch(keepFormDraft(GROUP_DRAFT, { groupId: _id }));
              setIsChangingGroup(false);
            }}
          />
          {!group && (
            <APPLabelButtonDWQ
              size="large"
              variant="secondary-default"
              color={mainColor}
              label={t('global-user:cancel')}
              onPress={leave}
            />
          )}
        </>
      )}
      {!isChoosing && group && (
        <View style={styles.group}>
          <View style={styles.groupTexts}>
            <Body type="regular-2" color={Tokens.color.text.neutral.secondary}>
              {t('global-user:onboarding.simpleForm.groupSelection.title')}
            </Body>
            <Body type="bold-1">{group.title}</Body>
          </View>
          <APPLabelButtonDWQ
            size="small"
            variant="secondary-default"
            color={mainColor}
            LeadingIcon={PencilSimpleIcon}
            label={t('global-user:onboarding.simpleForm.groupSelection.edit')}
            onPress={() => setIsChangingGroup(true)}
          />
        </View>
      )}
      {!isChoosing && (
        <SimpleForm
          key={draftKey}
          draftKey={draftKey}
          fields={fields}
          validate={(values) => validateFields(fields, values)}
          onSubmit={submit}
          onCancel={leave}
          mainColor={mainColor}
          confirmBtnTextColor={mainColorText}
          disableScroll
        />
      )}
    </GatePage>
  );
}

const styles = StyleSheet.create({
  group: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Tokens.spacing.sm,
    padding: Tokens.spacing.md,
    borderRadius: Tokens.radius.md,
    backgroundColor: '#f5f6f8',
  },
  groupTexts: { flexShrink: 1 },
});
