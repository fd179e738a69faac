/*
 * Shows the tip that answers a milestone, in the state that suits the viewer. The branches run
 * from the most settled state to the least and each relies on the ones before it: on its way,
 * finished, awaited by the coach, draft, and not begun. A learner who has not begun picks a type
 * in a modal, and the choice leads to the tip editor. Draft and new tip go there with the same
 * context, which names the milestone.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { goToEditTips, goToViewTip } from '@/common/navigation/navigationThunks';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { Milestone } from '@/core/model/records/coaching';
import type { TipType } from '@/core/model/records/tips';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { NewspaperIcon } from '@/design-system/icons/general/NewspaperIcon';
import { VideoCameraIcon } from '@/design-system/icons/general/VideoCameraIcon';
import { AppModal } from '@/design-system/modals/AppModal';
import { DialogContent } from '@/design-system/modals/DialogContent';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import { OwnTipItem } from '@/rooms/tips-editor/own-tips/OwnTipItem';
import { getTipOfMilestone, isDraft, isPending, isTipOfMilestoneOnItsWay } from '../coachingSelectors';

/**
 * The first entry of each pair is both the value handed to onChoose and a part of the translation
 * key, so a new type needs a text under tipsEdit.types as well. The order here is the order on the
 * screen. With as const the entries keep their literal types and fit TipType.
 */
const TYPES = [
  ['tips', VideoCameraIcon],
  ['information', NewspaperIcon],
] as const;

/**
 * The modal has no state of its own and is visible whenever it is mounted, so its parent must stop
 * rendering it to close it.
 */
interface TipTypeModalProps {
  readonly onChoose: (type: TipType) => void;
  readonly onClose: () => void;
}

const TipTypeModal = ({ onChoose, onClose }: TipTypeModalProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  return (
    <AppModal
      isVisible
      onClose={onClose}
      overlayAccessibilityLabel={t('global-user:closeModal')}
      style={styles.modal}
    >
      <DialogContent style={styles.modalContent}>
        <Body role="heading" aria-level={2} type="bold-1" style={styles.centred}>
          {t('global-user:milestones.tips.addModal.title')}
        </Body>
        <View style={styles.types}>
          {TYPES.map(([type, Icon]) => (
            <Pressable
              key={type}
              role="button"
              onPress={() => {
                // Closing comes from here because onChoose merely dispatches the navigation.
                // Without this call the parent's isChoosingType would stay true and the modal
                // would still be there on return to a screen that stayed mounted.
                onClose();
                onChoose(type);
              }}
              style={({ pressed }) => [styles.type, pressed && styles.pressed]}
            >
              <Icon size={42} weight="fill" color={mainColor} />
              <Body type="medium-2" style={styles.centred}>
                {t(`global-user:tipsEdit.types.${type}.create`)}
              </Body>
            </Pressable>
          ))}
        </View>
        <APPLabelButtonDWQ
          size="large"
          variant="ghost-default"
          color={mainColor}
          label={t('global-user:close')}
          onPress={onClose}
        />
      </DialogContent>
    </AppModal>
  );
};

interface ResponseTipProps {
  readonly milestone: Milestone;
  readonly isCoach: boolean;
}

/** The tip with which the learner answers: its coach waits for it, its author writes it. */
export const ResponseTip = ({ milestone, isCoach }: ResponseTipProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  // May be a draft, a finished tip or nothing; the branches below tell these apart.
  const tip = useAppSelector((state) => getTipOfMilestone(state, milestone));
  const isOnItsWay = useAppSelector((state) => isTipOfMilestoneOnItsWay(state, milestone._id));
  const [isChoosingType, setIsChoosingType] = useState(false);
  // Passed along with both ways into the editor, so that a tip begun here and a draft taken up
  // again name the same milestone.
  const context = { _id: milestone._id, type: 'milestone' } as const;
  // Puts the namespace before the key: text('tips.add') looks up global-user:tips.add.
  const text = (key: string): string => t(`global-user:${key}`);

  // Stands first so that the learner can't open or begin a tip while one is on its way. A coach
  // skips this and gets the finished tip or the waiting text.
  if (isOnItsWay && !isCoach)
    return (
      <View style={styles.box}>
        <ActivityIndicator size="large" color={mainColor} />
      </View>
    );
  // From here on, a tip that is still left must be a draft. A finished one is shown to coach and
  // learner alike, and it is opened by its cid as long as it has no _id.
  if (tip && !isDraft(tip))
    return (
      <View style={styles.answer}>
        <OwnTipItem tip={tip} hasCounts={false} onPress={() => dispatch(goToViewTip(tip._id ?? tip.cid))} />
      </View>
    );
  // Must come before the draft branch: a coach sees the same waiting text whether the learner has
  // a draft or nothing at all, and so never sees the draft.
  if (isCoach)
    return (
      <View style={styles.box}>
        <Body type="regular-2" color={Tokens.color.text.neutral.secondary}>
          {text('milestones.tips.waitingRequiredTips')}
        </Body>
      </View>
    );
  if (tip) {
    // A draft without a type opens as information. The cid tells the editor which draft to take
    // up; the call for a new tip further down passes none.
    const { cid: tipsCid, tipsType = 'information', notion } = tip;
    const edit = () => dispatch(goToEditTips({ tipsCid, tipsType, notion, context }));
    return (
      <Pressable
        role="button"
        onPress={edit}
        style={({ pressed }) => [styles.box, styles.draft, pressed && styles.pressed]}
      >
        <Body type="regular-2" color={Tokens.color.text.warning.secondary} style={styles.centred}>
          {text('milestones.tips.inDraft')}
        </Body>
        <OwnTipItem tip={tip} hasCounts={false} />
      </Pressable>
    );
  }
  // A milestone that is no longer pending offers no new tip, and nothing is drawn. A draft has
  // been handled above and so stays open to its author in either case.
  if (!isPending(milestone)) return null;
  return (
    <>
      <Pressable
        role="button"
        onPress={() => setIsChoosingType(true)}
        style={({ pressed }) => [styles.box, pressed && styles.pressed]}
      >
        <Body type="medium-1" color={mainColor}>
          {text('tips.add')}
        </Body>
      </Pressable>
      {isChoosingType && (
        <TipTypeModal
          onChoose={(tipsType) => dispatch(goToEditTips({ tipsType, context }))}
          onClose={() => setIsChoosingType(false)}
        />
      )}
    </>
  );
};

/**
 * In the pressable boxes later entries of the style array win: draft replaces the centring and the
 * border colour of box, and pressed adds the fading. The minimum height of box keeps its states at
 * a similar size.
 */
const styles = StyleSheet.create({
  box: {
    minHeight: 80,
    alignItems: 'center',
    justifyContent: 'center',
    gap: Tokens.spacing.sm,
    padding: Tokens.spacing.md,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: Look.color.faint,
    borderRadius: Tokens.radius.md,
  },
  answer: { borderRadius: Tokens.radius.md, backgroundColor: Look.color.page },
  draft: { alignItems: 'stretch', borderColor: Tokens.color.border.warning.secondary },
  centred: { textAlign: 'center' },
  pressed: { opacity: 0.6 },
  modal: { width: '100%', maxWidth: 500 },
  modalContent: { gap: Tokens.spacing.lg, padding: Tokens.spacing.xl },
  types: { flexDirection: 'row', gap: Tokens.spacing.md },
  type: {
    flex: 1,
    alignItems: 'center',
    gap: Tokens.spacing.sm,
    padding: Tokens.spacing.lg,
    borderWidth: 1,
    borderColor: Look.color.line,
    borderRadius: Tokens.radius.md,
  },
});
