/*
 * Leads a new user through an optional choice of group and then a form, and sends both together.
 * The chosen group's id lies in the store as a draft; the group found by it decides which fields
 * the form has and under which key its answers are kept. While a group is being chosen, the form
 * is not shown. Success deals with both drafts, failure leaves them for another attempt, and
 * cancelling signs the user out.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { validateFields } from '@/common/forms/fieldRules';
import { SimpleForm } from '@/common/forms/SimpleForm';
import { keepFormDraft } from '@/common/forms/useFormDraft';
import type { SubmitForm } from '@/common/forms/useFormState';
import { GatePage } from '@/common/page/GatePage';
import { showRequestFailure } from '@/common/page/messages/showRequestFailure';
import { signOut } from '@/common/session/sessionThunks';
import {
  getUserCreationConfigFields,
  selectUserGroupsAutoRegister,
} from '@/core/context/configuration/groups';
import { getCompulsoryField } from '@/core/context/configuration/memberConfig';
import { getDesign } from '@/core/context/design/designSelectors';
import { isGroupChoiceRequired } from '@/core/context/gates/gateSelector';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { PencilSimpleIcon } from '@/design-system/icons/general/PencilSimpleIcon';
import { defaultSuccessToast } from '@/design-system/toasts/toasts';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import { toFieldDefinitions } from './compulsoryFields';
import { finishOnboarding } from './onboardingRequests';
import { UserGroupRegisterField } from './UserGroupRegisterField';

/**
 * The choice of group has a draft of its own, apart from the form's answers, because the form's
 * key depends on that choice.
 */
const GROUP_DRAFT = 'onboarding-group';

/** Asks a new user for what the organisation must know, and for the group that they belong to. */
export default function ProfileOnboarding() {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  const compulsoryFields = useAppSelector(getCompulsoryField);
  const mustChooseGroup = useAppSelector(isGroupChoiceRequired);
  const groups = useAppSelector(selectUserGroupsAutoRegister);
  // Read from the store and not from local state, so the choice survives a remount of this page.
  const chosenId = useAppSelector(({ userActivity }) => userActivity.formDrafts.get(GROUP_DRAFT)?.groupId);
  // The stored id is looked up among the groups on offer. An id that is not among them gives
  // undefined, and the user has to choose again; where no choice is required, a stored id is
  // ignored.
  const group = mustChooseGroup ? groups.find(({ _id }) => _id === chosenId) : undefined;
  const [isChangingGroup, setIsChangingGroup] = useState(false);
  // The picker stays until there is a group, whatever the flag says. With a group, only the wish
  // to change it brings the picker back.
  const isChoosing = mustChooseGroup && (!group || isChangingGroup);

  // A group has questions of its own, which take the place of the organisation's.
  const fields = group ? getUserCreationConfigFields(group) : toFieldDefinitions(compulsoryFields);
  // A group with the id 42 gives `onboarding-42`, no group gives `onboarding-fields`. Each group
  // thus has its own draft, and since this is the form's React key too, another group mounts a new
  // form instead of reusing fields with foreign values.
  const draftKey = `onboarding-${group?._id ?? 'fields'}`;

  const submit: SubmitForm = (values, setSubmitting) => {
    dispatch(finishOnboarding(values, group?._id)).subscribe({
      // The drafts are left alone here, and the form is released so that the user can submit
      // again.
      error: (failure) => {
        showRequestFailure(failure);
        setSubmitting(false);
      },
      // The form's answers and the group are two entries, so each needs its own call. Both wait
      // for completion, as an earlier call would touch the drafts of a request that may still
      // fail.
      complete: () => {
        dispatch(keepFormDraft(draftKey));
        dispatch(keepFormDraft(GROUP_DRAFT));
        defaultSuccessToast();
        setSubmitting(false);
      },
    });
  };
  const leave = () => dispatch(signOut());

  // The cancel button stands beside the picker only as long as there is no group. Afterwards the
  // picker's back press returns to the form, which has a cancel of its own with the same effect.
  return (
    <GatePage title={t('global-user:onboarding.title')} intro={t('global-user:onboarding.description')}>
      {isChoosing && (
        <>
          <UserGroupRegisterField
            selectedGroup={group}
            onBackPress={() => setIsChangingGroup(false)}
            onSelectedGroupChange={({ _id }) => {
              // Storing the id alone would not close the picker when the user picks the same group
              // again, since `group` stays as it was; the flag has to be cleared as well.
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

/**
 * The texts shrink and the row wraps, so a long group title does not push the edit button out of
 * the box.
 */
const styles = StyleSheet.create({
  group: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Tokens.spacing.sm,
    padding: Tokens.spacing.md,
    borderRadius: Tokens.radius.md,
    backgroundColor: Look.color.page,
  },
  groupTexts: { flexShrink: 1 },
});
