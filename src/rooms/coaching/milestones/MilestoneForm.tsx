/*
 * Plans a new meeting or changes an existing one, depending on whether a milestone is passed in.
 * Three versions of the plan work together: the one the form started from, the one being edited,
 * and a newer one that turns up when someone else saved first. Edits go into state and into a kept
 * draft at the same time. A new plan also remembers under which id and with what content it was
 * last sent, so that sending it again needn't create a second meeting. Changes to an existing one
 * are sent as differences from the starting version.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Observable } from 'rxjs';
import { VersionModal } from '@/common/dialogs/VersionModal';
import { BroughtBackNotice } from '@/common/forms/BroughtBackNotice';
import { keepFormDraft, useFormDraft } from '@/common/forms/useFormDraft';
import { AnimatedSidePanel } from '@/common/page/AnimatedSidePanel';
import { KeyboardScrollView } from '@/common/page/KeyboardScrollView';
import { showRequestFailure } from '@/common/page/messages/showRequestFailure';
import { getDesign } from '@/core/context/design/designSelectors';
import { getInterfaceLocale } from '@/core/language/localeSelectors';
import type { Milestone } from '@/core/model/records/coaching';
import type { Id } from '@/core/model/records/common';
import { ChangedElsewhere, findChanges, takeVersion } from '@/core/model/uniting/changes';
import { isSame } from '@/core/model/uniting/isSame';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { Thunk } from '@/core/store/types';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { ButtonPair } from '@/design-system/buttons/ButtonPair';
import { Switch } from '@/design-system/controls/Switch';
import { FormField } from '@/design-system/forms/FormField';
import { InputChip } from '@/design-system/forms/InputChip';
import { PlusIcon } from '@/design-system/icons/general/PlusIcon';
import { MomentInput } from '@/design-system/inputs/MomentInput';
import { TextArea } from '@/design-system/inputs/TextArea';
import { TextInput } from '@/design-system/inputs/TextInput';
import { AppDeleteModal } from '@/design-system/modals/AppConfirmModal';
import { defaultSuccessToast, defaultWarningToast } from '@/design-system/toasts/toasts';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import type { Pair } from '../coachingSelectors';
import {
  canBeMet,
  changeDay,
  changeStart,
  isComplete,
  isDayOver,
  isEndBeforeStart,
  type MilestoneDraft,
  toDraft,
} from './milestonePlan';
import { SkillSelection } from './SkillSelection';
import {
  EvaluatedElsewhere,
  getIdToSend,
  type SentPlan,
  saveMilestoneChanges,
  saveNewMilestone,
} from './saveMilestone';

/** With what a new one was sent as: sent again after a lost answer, it is still the same. */
type KeptDraft = MilestoneDraft & {
  /**
   * Id and content of the last attempt. Both are needed: the id finds the meeting if it was made
   * after all, and the content tells whether the form was edited since.
   */
  readonly sent?: SentPlan;
  /** Earlier versions kept the id alone. */
  readonly id?: Id;
};

interface MilestoneFormProps {
  readonly pair: Pair;
  /** The one to change; absent for a new one. */
  readonly milestone?: Milestone;
  readonly onClose: () => void;
}

/**
 * Given to the text area as its maxLength.
 */
const LONGEST_OBJECTIVE = 600;
const { border } = Tokens.color;

/** Plans a meeting of a coach with a learner. What was typed is still there after an accidental way out. */
export const MilestoneForm = ({ pair, milestone, onClose }: MilestoneFormProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const { mainColor = Look.color.text } = useAppSelector(getDesign);
  const lang = useAppSelector(getInterfaceLocale) ?? 'en';
  const skills = useAppSelector((state) => state.skills.skills);
  // A new plan has no id, so its key ends in a slash: "milestone/g1/p1/" beside
  // "milestone/g1/p1/m7" for an existing one. There is thus one unfinished new plan for each
  // learner in a group, and it never mixes with drafts of changes.
  const draftKey = `milestone/${pair.groupId}/${pair.personId}/${milestone?._id ?? ''}`;
  // The base for telling what was changed. It is state and not a constant because choosing between
  // two versions moves it to the newer one.
  const [initial, setInitial] = useState(() => toDraft(milestone));
  const { firstValues, keepDraft, flush } = useFormDraft<KeptDraft>({
    draftKey,
    record: initial,
    isNew: !milestone,
  });
  // Id and sent are taken out because they are no fields of the form. Left in, they would make an
  // untouched draft differ from the initial plan.
  const { id: keptId, sent: keptSent, ...keptFields } = firstValues;
  // A draft that kept only the id doesn't say what was sent, so its present fields are taken for
  // it.
  const lastSent = keptSent ?? (keptId ? { id: keptId, draft: keptFields } : undefined);
  const milestones = useAppSelector((state) => state.milestones.milestones);
  // One that was made after all, though its answer got lost on the way, is no draft any more. What was changed since is.
  const [isMade] = useState(
    () =>
      !milestone &&
      lastSent !== undefined &&
      milestones.has(lastSent.id) &&
      isSame(lastSent.draft, keptFields),
  );
  // If the last attempt did arrive unchanged, the form starts empty and forgets it. If it was
  // edited after sending, fields and attempt are both kept, and create decides on the id.
  const [sent, setSent] = useState(isMade ? undefined : lastSent);
  const [draft, setDraft] = useState<MilestoneDraft>(isMade ? initial : keptFields);
  // Judged from the draft actually used, so no notice appears when the kept one was discarded as
  // already made.
  const [isBroughtBack, setIsBroughtBack] = useState(() => !isSame(draft, initial));
  // Set when a save finds that the milestone was changed elsewhere; having a value is what opens
  // the choice between the versions.
  const [newest, setNewest] = useState<MilestoneDraft>();
  const [isSending, setIsSending] = useState(false);
  const [isChoosingSkills, setIsChoosingSkills] = useState(false);
  const [isAskingToLeave, setIsAskingToLeave] = useState(false);
  const isOver = !canBeMet(draft, initial);
  const text = (key: string): string => t(`global-user:milestones.${key}`);

  // Keeps the "past" message at one field. If the whole day is over, the date field shows it and
  // this stays undefined; if the day isn't over but the plan can no longer be met, the end time
  // shows it.
  const isHourOver = isOver && !isDayOver(draft) ? 'past' : undefined;
  // An end before the start is reported first, as one field shows one message.
  const endProblem = isEndBeforeStart(draft) ? 'endBeforeStart' : isHourOver;

  // Keeps sent along with the fields; without it, the first edit after a lost answer would forget
  // the id of that attempt.
  const update = (next: MilestoneDraft): void => {
    setDraft(next);
    keepDraft({ ...next, sent });
  };
  // For fields that stand on their own. Day and start go through changeDay and changeStart
  // instead, which get the whole draft and return a whole one.
  const change = (part: Partial<MilestoneDraft>): void => update({ ...draft, ...part });
  // Flushing comes first, so that a late write can't bring back the draft let go on the next line.
  const finish = (): void => {
    flush();
    dispatch(keepFormDraft(draftKey));
    onClose();
  };
  // Forgets the last attempt as well, so what is typed next counts as a new plan and not as a
  // repetition of the old one.
  const drop = (): void => {
    setDraft(initial);
    setSent(undefined);
    setIsBroughtBack(false);
    dispatch(keepFormDraft(draftKey));
  };
  // An untouched form closes at once; otherwise the coach is asked, since finishing throws the
  // draft away. The panel's own close doesn't ask, because it leaves the draft for next time.
  const cancel = (): void => {
    if (isSame(draft, initial)) finish();
    else setIsAskingToLeave(true);
  };
  const create = (): Thunk<Observable<unknown>> => {
    // Gets the last attempt, the stored milestone with its id if there is one, and the present
    // draft: enough to tell a repetition from a new plan.
    const id = getIdToSend(sent, sent && milestones.get(sent.id), draft);
    const toSend = { id, draft };
    setSent(toSend);
    // Passes toSend itself, as the state set just above still has its old value in this render.
    // Flushing before the request goes out means the id is already kept if the answer never comes.
    keepDraft({ ...draft, sent: toSend });
    flush();
    return saveNewMilestone(pair, id, draft, lang);
  };
  const send = (): void => {
    setIsSending(true);
    // An existing milestone gets just the differences from initial, so fields the coach didn't
    // touch aren't part of the request. A new one is sent whole.
    const save = milestone
      ? saveMilestoneChanges(pair, milestone._id, findChanges(initial, draft), lang)
      : create();
    dispatch(save).subscribe({
      error: (failure) => {
        setIsSending(false);
        // The draft stays untouched here; nothing is overwritten until a version is chosen.
        if (failure instanceof ChangedElsewhere) setNewest(failure.newest as MilestoneDraft);
        else if (failure instanceof EvaluatedElsewhere) {
          // An evaluated milestone can't be planned any more, so the form closes and its draft
          // goes too. Other failures leave the form open for another try.
          finish();
          defaultWarningToast({ text: t('global-user:copies.changed') });
        } else showRequestFailure(failure);
      },
      complete: () => {
        finish();
        defaultSuccessToast({ text: text(milestone ? 'form.editSuccess' : 'form.success') });
      },
    });
  };

  // Settles a conflict without sending; the coach still has to confirm afterwards.
  const choose = (version: 'mine' | 'theirs'): void => {
    if (!newest) return;
    // Measured against the old base. If it had "Room 1", the draft says "Room 2" and the newest
    // has a later end, the coach's own change is the address alone and the end isn't mistaken for
    // one. The newest then becomes the base, so the next save compares with it.
    const changes = findChanges(initial, draft);
    setInitial(newest);
    setNewest(undefined);
    const chosen = takeVersion(version, newest, changes);
    setDraft(chosen);
    // Hands over the newest as the record too, so that the kept draft rests on the same base as
    // the form.
    keepDraft(chosen, newest);
  };

  // Draws the three fields for day, start and end, which differ in mode, format and texts. A
  // problem sets message, invalid state and border together. Days before today are blocked unless
  // the initial day is already over, in which case the picker has no lower limit and can still
  // show that day.
  const renderMoment = (
    key: 'date' | 'time' | 'timeRange',
    value: string,
    onChange: (value: string) => void,
    problem?: 'endBeforeStart' | 'past',
  ) => (
    <FormField
      label={text(`form.${key}.label`)}
      isRequired
      validationMessageLabel={problem && text(`form.${problem}`)}
      validationMessageType="error"
      style={styles.moment}
    >
      <View style={styles.field}>
        <MomentInput
          mode={key === 'date' ? 'date' : 'time'}
          format={key === 'date' ? 'L' : 'LT'}
          accessibilityLabel={text(`form.${key}.label`)}
          placeholder={text(`form.${key}.placeholder`)}
          value={value}
          onChange={onChange}
          minDate={key === 'date' && !isDayOver(initial) ? new Date() : undefined}
          isInvalid={Boolean(problem)}
          borderColor={problem ? border.danger.secondary : border.field}
          mainColor={mainColor}
          height={44}
        />
      </View>
    </FormField>
  );

  // Confirming takes a complete draft that can still be met. The dialogs stand outside the scroll
  // view and work on the same draft.
  return (
    <AnimatedSidePanel
      isVisible
      title={text(milestone ? 'form.header.editTitle' : 'form.header.title')}
      onClose={onClose}
    >
      <KeyboardScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <Body type="regular-2" color={Tokens.color.text.neutral.secondary}>
          {text('form.header.subtitle')}
        </Body>
        {isBroughtBack && <BroughtBackNotice onDrop={drop} />}
        {renderMoment(
          'date',
          draft.day,
          (day) => update(changeDay(draft, day)),
          isOver && isDayOver(draft) ? 'past' : undefined,
        )}
        <View style={styles.row}>
          <View style={styles.half}>
            {renderMoment('time', draft.from, (from) => update(changeStart(draft, from)))}
          </View>
          <View style={styles.half}>
            {renderMoment('timeRange', draft.to, (to) => change({ to }), endProblem)}
          </View>
        </View>
        <TextInput
          isRequired
          label={text('form.address.label')}
          placeholder={text('form.address.placeholder')}
          value={draft.address}
          onChange={(address) => change({ address })}
          onClear={() => change({ address: '' })}
        />
        <TextInput
          label={text('form.link.label')}
          placeholder={text('form.link.placeholder')}
          inputMode="url"
          value={draft.link}
          onChange={(link) => change({ link })}
          onClear={() => change({ link: '' })}
        />
        <TextArea
          label={text('form.objective.label')}
          placeholder={text('form.objective.placeholder')}
          maxLength={LONGEST_OBJECTIVE}
          value={draft.objective}
          onChange={(objective) => change({ objective })}
          onClear={() => change({ objective: '' })}
        />
        <Switch
          size="large"
          label={text('form.tips.label')}
          labelPosition="right"
          accessibilityLabel={text('form.tips.label')}
          isChecked={draft.isResponseRequired}
          onChange={() => change({ isResponseRequired: !draft.isResponseRequired })}
        />
        <View style={styles.skills}>
          <APPLabelButtonDWQ
            size="medium"
            variant="secondary-default"
            color={mainColor}
            LeadingIcon={PlusIcon}
            label={text('form.skills.label')}
            onPress={() => setIsChoosingSkills(true)}
          />
          <Body type="regular-3" color={Tokens.color.text.danger.secondary}>
            {t('global-user:fields.isRequired')}
          </Body>
        </View>
        <View style={styles.chips}>
          {draft.skillIds.map((skillId) => {
            // A skill that the store doesn't know gets no chip, yet its id stays in the draft and
            // is sent with it. Pressing a chip takes its skill out.
            const skill = skills.get(skillId);
            return skill ? (
              <InputChip
                key={skillId}
                size="medium"
                onPress={() => change({ skillIds: draft.skillIds.filter((other) => other !== skillId) })}
              >
                {skill.name}
              </InputChip>
            ) : null;
          })}
        </View>
      </KeyboardScrollView>
      <ButtonPair
        isFooter
        color={mainColor}
        back={{ label: text('form.button.cancel'), onPress: cancel }}
        forth={{
          label: text(milestone ? 'form.button.update' : 'form.button.create'),
          onPress: send,
          isDisabled: !isComplete(draft) || isOver,
          isLoading: isSending,
        }}
      />
      {isChoosingSkills && (
        <SkillSelection
          skills={[...skills.values()]}
          selectedIds={draft.skillIds}
          mainColor={mainColor}
          onChange={(skillIds) => change({ skillIds })}
          onClose={() => setIsChoosingSkills(false)}
        />
      )}
      {newest && <VersionModal onChoose={choose} onClose={() => setNewest(undefined)} />}
      <AppDeleteModal
        isVisible={isAskingToLeave}
        title={text('warningModal.title')}
        description={text('warningModal.subtitle')}
        onConfirm={finish}
        onClose={() => setIsAskingToLeave(false)}
      />
    </AnimatedSidePanel>
  );
};

/**
 * A basis of 0 with equal growth makes start and end the same width, whatever their contents.
 * Aligning the row to the top keeps the fields level when a message appears below one of them.
 */
const styles = StyleSheet.create({
  content: { gap: Tokens.spacing.lg, padding: Tokens.spacing.lg },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: Tokens.spacing.md },
  half: { flexGrow: 1, flexShrink: 1, flexBasis: 0 },
  moment: { flexGrow: 1, flexShrink: 1 },
  field: { marginTop: Tokens.spacing.sm },
  skills: { flexDirection: 'row', alignItems: 'center', gap: Tokens.spacing.md },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: Tokens.spacing.xs },
});
