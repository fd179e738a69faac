/*
 * Lets a coach give levels and a few words for the skills of one milestone and sends them off as
 * its feedback. Choices go into state and, with the same values, into a form draft under the
 * milestone's id, so that leaving through the panel's own close doesn't lose them. Tapping a skill
 * opens a dialog for its level, and what is chosen there flows back into the rows and into the
 * list to send. Cancelling, success and finding it evaluated elsewhere all end in the same
 * function, which lets go of the draft before closing.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { BroughtBackNotice } from '@/common/forms/BroughtBackNotice';
import { keepFormDraft, useFormDraft } from '@/common/forms/useFormDraft';
import { AnimatedSidePanel } from '@/common/page/AnimatedSidePanel';
import { KeyboardScrollView } from '@/common/page/KeyboardScrollView';
import { showRequestFailure } from '@/common/page/messages/showRequestFailure';
import { Level } from '@/common/people/skills/Level';
import { getSkillLevels } from '@/common/people/skills/skillLevels';
import { getDesign } from '@/core/context/design/designSelectors';
import type { Milestone } from '@/core/model/records/coaching';
import type { Skill } from '@/core/model/records/organisation';
import { isSame } from '@/core/model/uniting/isSame';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { ButtonPair } from '@/design-system/buttons/ButtonPair';
import { ArrowsClockwiseIcon } from '@/design-system/icons/general/ArrowsClockwiseIcon';
import { CheckCircleIcon } from '@/design-system/icons/general/CheckCircleIcon';
import { ClipboardIcon } from '@/design-system/icons/general/ClipboardIcon';
import { InfoIcon } from '@/design-system/icons/general/InfoIcon';
import { TextArea } from '@/design-system/inputs/TextArea';
import { Alert } from '@/design-system/messages/Alert';
import { AppModal } from '@/design-system/modals/AppModal';
import { DialogContent } from '@/design-system/modals/DialogContent';
import { defaultSuccessToast, defaultWarningToast } from '@/design-system/toasts/toasts';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import { getCoachingPerson, type Pair } from '../coachingSelectors';
import { getGivenLevel, getLearnerLevel, HIGHEST_LEVEL, type Levels } from './milestoneLevels';
import { SkillLevelModal } from './SkillLevelModal';
import { EvaluatedElsewhere, saveEvaluation } from './saveMilestone';

/**
 * Passed to the text area as its maxLength; nothing else here checks the length again before
 * sending.
 */
const LONGEST_FEEDBACK = 200;

/**
 * Explains the levels to the coach, in the order in which the selector returns them. It is mounted
 * only while open, hence the constant isVisible.
 */
const AllLevels = ({ onClose }: { readonly onClose: () => void }) => {
  const t = useTranslate();
  const levels = useAppSelector(getSkillLevels);
  const { mainColor } = useAppSelector(getDesign);
  return (
    <AppModal
      isVisible
      onClose={onClose}
      overlayAccessibilityLabel={t('global-user:closeModal')}
      style={styles.modal}
    >
      <DialogContent style={styles.content}>
        <Body role="heading" aria-level={2} type="bold-1">
          {t('global-user:milestones.evaluate.modalInformation.title')}
        </Body>
        {levels.map(({ value }) => (
          <Level key={value} value={value} showDescription />
        ))}
        <APPLabelButtonDWQ
          size="large"
          variant="secondary-default"
          color={mainColor}
          label={t('global-user:close')}
          onPress={onClose}
        />
      </DialogContent>
    </AppModal>
  );
};

/**
 * learnerLevel is where the learner stands already, chosenLevel what this evaluation would give.
 * Either can be undefined, which means no level and is not the same as 0.
 */
interface SkillRowProps {
  readonly skill: Skill;
  readonly learnerLevel: number | undefined;
  readonly chosenLevel: number | undefined;
  readonly onPress: () => void;
}

const SkillRow = ({ skill, learnerLevel, chosenLevel, onPress }: SkillRowProps) => {
  const t = useTranslate();
  // Nothing higher is left to give at the top level, so the row is disabled and its dialog can't
  // be opened.
  const isMastered = learnerLevel === HIGHEST_LEVEL;
  // Being mastered wins over a chosen level. The tuples are const so that the status keeps its
  // literal type and the translation key built from it can be checked. A chosen level of 0 would
  // count as chosen, because the test is for undefined and not for a falsy value.
  const getStatus = () => {
    if (isMastered) return ['mastered', CheckCircleIcon] as const;
    return chosenLevel === undefined
      ? (['evaluate', ClipboardIcon] as const)
      : (['change', ArrowsClockwiseIcon] as const);
  };
  const [status, Icon] = getStatus();
  const label = t(`global-user:milestones.evaluate.skillStatus.${status}`);
  const color = isMastered ? Tokens.color.text.success.secondary : Tokens.color.text.neutral.secondary;
  // The spoken label joins name, level and status, as a level of 3 gives "name 3 status". Without
  // a chosen level the middle part is filtered out, so the word "undefined" is never read aloud.
  return (
    <Pressable
      role="button"
      aria-label={[skill.name, chosenLevel, label].filter((part) => part !== undefined).join(' ')}
      disabled={isMastered}
      onPress={onPress}
      style={({ pressed }) => [styles.skill, isMastered && styles.mastered, pressed && styles.pressed]}
    >
      <View style={styles.skillTexts}>
        <Body type="medium-1">{skill.name}</Body>
        {chosenLevel !== undefined && <Level value={chosenLevel} />}
      </View>
      <View style={styles.status}>
        <Icon size={22} color={color} />
        <Body type="regular-3" color={color}>
          {label}
        </Body>
      </View>
    </Pressable>
  );
};

/**
 * Serves as the record behind the draft, as the measure of whether anything was brought back, and
 * as what dropping returns to. These three have to agree, so a new field of the form belongs in
 * here too.
 */
const NOTHING_SAID: { readonly levels: Levels; readonly title: string } = { levels: {}, title: '' };

interface MilestoneEvaluationProps {
  readonly pair: Pair;
  readonly milestone: Milestone;
  readonly onClose: () => void;
}

/** The coach says how far the learner has come. It can't be taken back. */
export const MilestoneEvaluation = ({ pair, milestone, onClose }: MilestoneEvaluationProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const { mainColor = Look.color.text } = useAppSelector(getDesign);
  const allSkills = useAppSelector((state) => state.skills.skills);
  // Looked up by the pair and not by the milestone; the levels the learner has already come from
  // this person.
  const learner = useAppSelector((state) => getCoachingPerson(state, pair.personId));
  // Skills that the store doesn't know get no row and, as the list to send is built from this one,
  // no level either.
  const skills = (milestone.skillIds ?? []).flatMap((id) => allSkills.get(id) ?? []);

  // One draft for each milestone. Keeping, dropping and finishing have to use the same key, or an
  // old draft would come back.
  const draftKey = `evaluation/${milestone._id}`;
  const { firstValues, keepDraft, flush } = useFormDraft({ draftKey, record: NOTHING_SAID, isNew: true });
  const [chosen, setChosen] = useState<Levels>(firstValues.levels);
  const [title, setTitle] = useState(firstValues.title);
  // Compared once, on the first render. Later typing makes the values differ as well, but must not
  // bring up the notice.
  const [isBroughtBack, setIsBroughtBack] = useState(() => !isSame(firstValues, NOTHING_SAID));
  const [openSkill, setOpenSkill] = useState<Skill>();
  const [areLevelsShown, setAreLevelsShown] = useState(false);
  const [isSending, setIsSending] = useState(false);
  const text = (key: string): string => t(`global-user:milestones.evaluate.${key}`);

  // Skills without a level are left out instead of being sent with an empty one. If getGivenLevel
  // returns 3 for one of two skills and undefined for the other, one entry with level 3 remains.
  // An empty list keeps the confirm button disabled, whatever was typed as feedback.
  const evaluated = skills.flatMap(({ _id: id }) => {
    const level = getGivenLevel(learner, id, chosen);
    return level === undefined ? [] : { id, level };
  });
  // Keeps the levels along with the text, since a draft is kept as a whole. It uses next because
  // title still holds the old text during this render.
  const changeTitle = (next: string): void => {
    setTitle(next);
    keepDraft({ levels: chosen, title: next });
  };
  // Back to an empty form with the panel still open. The notice goes too, as nothing brought back
  // is left.
  const drop = (): void => {
    setChosen(NOTHING_SAID.levels);
    setTitle(NOTHING_SAID.title);
    setIsBroughtBack(false);
    dispatch(keepFormDraft(draftKey));
  };
  // The order matters: flush comes first, so that whatever it still writes can't land after the
  // draft was let go. Cancel runs this as well, whereas the panel's own close calls onClose alone
  // and leaves the draft in place.
  const finish = (): void => {
    flush();
    dispatch(keepFormDraft(draftKey));
    onClose();
  };
  const send = (): void => {
    setIsSending(true);
    // The text may be empty; one level is enough to confirm. The const assertion keeps status as
    // the literal 'valid' instead of a plain string.
    const feedback = { status: 'valid', title, skills: evaluated } as const;
    dispatch(saveEvaluation(pair, milestone._id, feedback)).subscribe({
      error: (failure) => {
        // Reset on failure alone, for another try. After success the panel closes, and the button
        // stays busy until then.
        setIsSending(false);
        if (failure instanceof EvaluatedElsewhere) {
          // Someone has evaluated this milestone in the meantime, so the draft has no more use and
          // the panel closes with a warning. Any other failure leaves panel, choices and draft as
          // they are.
          finish();
          defaultWarningToast({ text: t('global-user:copies.changed') });
        } else showRequestFailure(failure);
      },
      complete: () => {
        finish();
        defaultSuccessToast({ text: t('global-user:milestones.form.evaluateSuccess') });
      },
    });
  };

  return (
    <AnimatedSidePanel isVisible title={text('title')} onClose={onClose}>
      <KeyboardScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <View style={styles.head}>
          <Body type="regular-2" style={styles.headText}>
            {text('subTitle')}
          </Body>
          <APPLabelButtonDWQ
            size="small"
            variant="secondary-default"
            color={mainColor}
            LeadingIcon={InfoIcon}
            label={t('global-user:level', { count: 2 })}
            onPress={() => setAreLevelsShown(true)}
          />
        </View>
        <Alert type="warning" size="small" label={text('warning')} />
        {isBroughtBack && <BroughtBackNotice onDrop={drop} />}
        {skills.map((skill) => (
          <SkillRow
            key={skill._id}
            skill={skill}
            learnerLevel={getLearnerLevel(learner, skill._id)}
            chosenLevel={getGivenLevel(learner, skill._id, chosen)}
            onPress={() => setOpenSkill(skill)}
          />
        ))}
        <TextArea
          label={text('feedback.label')}
          placeholder={text('feedback.placeholder')}
          maxLength={LONGEST_FEEDBACK}
          value={title}
          onChange={changeTitle}
          onClear={() => changeTitle('')}
        />
      </KeyboardScrollView>
      <ButtonPair
        isFooter
        color={mainColor}
        back={{ label: t('global-user:form.confirmationFooter.cancel'), onPress: finish }}
        forth={{
          label: t('global-user:form.confirmationFooter.confirm'),
          onPress: send,
          isDisabled: !evaluated.length,
          isLoading: isSending,
        }}
      />
      {openSkill && (
        <SkillLevelModal
          skill={openSkill}
          learnerLevel={getLearnerLevel(learner, openSkill._id) ?? 0}
          chosenLevel={getGivenLevel(learner, openSkill._id, chosen)}
          mainColor={mainColor}
          onApply={(level) => {
            // Copies the levels and replaces the one of the open skill: {a: 2} with level 3 for b
            // becomes {a: 2, b: 3}. State and draft both get this copy, because chosen doesn't
            // change before the next render.
            const next = { ...chosen, [openSkill._id]: level };
            setChosen(next);
            keepDraft({ levels: next, title });
          }}
          onClose={() => setOpenSkill(undefined)}
        />
      )}
      {areLevelsShown && <AllLevels onClose={() => setAreLevelsShown(false)} />}
    </AnimatedSidePanel>
  );
};

/**
 * In a row the later styles win: mastered comes after skill and so replaces its shadow with a
 * border. The fixed least width of the status keeps the icons of the rows in one column when
 * labels are short.
 */
const styles = StyleSheet.create({
  modal: { width: '100%', maxWidth: 480 },
  content: { gap: Tokens.spacing.lg, padding: Tokens.spacing.lg },
  head: { flexDirection: 'row', alignItems: 'center', gap: Tokens.spacing.md },
  headText: { flex: 1 },
  skill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Tokens.spacing.md,
    padding: Tokens.spacing.md,
    borderRadius: Tokens.radius.md,
    backgroundColor: 'white',
    ...Tokens.shadow.soft,
  },
  mastered: {
    boxShadow: 'none',
    borderWidth: 1,
    borderColor: Tokens.color.border.success.secondary,
  },
  pressed: { opacity: 0.6 },
  skillTexts: { flex: 1, alignItems: 'flex-start', gap: Tokens.spacing.xs },
  status: { minWidth: 72, alignItems: 'center', gap: 2 },
});
