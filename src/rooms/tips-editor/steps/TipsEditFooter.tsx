/*
 * Draws the two buttons below a step of the tip editor. The primary one moves to the next step, or
 * publishes when getStepPlace finds no next; the ghost one marks the tip as saveable and closes
 * the editor. The tip comes from the edition context and the steps from the parent, so moving on
 * is a callback to that parent. Publishing is handed to finishAndPublish, which closes the editor
 * itself once the tip is journaled.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { closeTipsEdition } from '@/common/navigation/navigationThunks';
import { DESKTOP_SMALL_CONTAINER_WIDTH } from '@/common/page/desktopLayout';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { tipsRequireValidation } from '@/core/context/configuration/socialLearning';
import { getMainColor } from '@/core/context/design/designSelectors';
import { finishEditing } from '@/core/learner-api/tips-writing/editTipActions';
import { isTipComplete, tipHasAllRequiredQuizzData } from '@/core/model/tip/completeness';
import { isReadByOthers } from '@/core/model/tip/marks';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { useKeyboardStatus } from '@/design-system/hooks/useKeyboardStatus';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { useEditedTip } from '../stack/editionContext';
import { useIsFileElsewhere } from '../stack/useIsFileElsewhere';
import { type EditStep, getStepPlace } from './editSteps';
import { finishAndPublish } from './publishTip';

interface TipsEditFooterProps {
  readonly steps: readonly EditStep[];
  readonly stepName: string | undefined;
  readonly onStepPress: (stepName: string) => void;
}

/** Goes on, and at the end publishes; or keeps the tip as a draft. */
export const TipsEditFooter = ({ steps, stepName, onStepPress }: TipsEditFooterProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const isLarge = useAppSelector(isLargeScreen);
  const isTyping = useKeyboardStatus();
  const tip = useEditedTip();
  // A tip without a type counts as 'tips'. finishAndPublish uses the same default, so the button
  // label and the toast ask about the same type.
  const mustWait = useAppSelector((state) => tipsRequireValidation(state, tip.tipsType ?? 'tips'));
  const [isPublishing, setIsPublishing] = useState(false);
  const isElsewhere = useIsFileElsewhere(tip);
  const isRead = isReadByOthers(tip);
  // An unknown or undefined name gives index 0. With two steps, the first has a next and the
  // button continues; at index 1 next is undefined and the same button publishes.
  const { step, next } = getStepPlace(steps, stepName);
  // The keyboard leaves little room for what is written.
  if (step?.hasNoFooter || isTyping) return null;

  // Marks the tip by its cid, then closes the editor. Unlike publish, it awaits nothing here and
  // shows no toast.
  const save = (): void => {
    dispatch(finishEditing(tip.cid, '_canBeSaved'));
    dispatch(closeTipsEdition());
  };
  const publish = (): void => {
    // The page goes with it.
    setIsPublishing(true);
    // Not awaited: the promise settles only after sending has been tried, when the editor has
    // already been told to close. A second call for the same cid returns at once while the first
    // is still being journaled.
    void dispatch(finishAndPublish(tip));
  };
  const publishLabel = mustWait ? 'needValidationBtn' : 'dontNeedValidationBtn';
  const button = { size: 'large', color: mainColor, containerStyle: isLarge && styles.half } as const;
  return (
    <View style={styles.footer}>
      <View style={[styles.buttons, isLarge && styles.row]}>
        <APPLabelButtonDWQ
          {...button}
          variant="primary-default"
          label={t(next ? 'global-user:continue' : `global-user:tipsEdit.publishModal.${publishLabel}`)}
          isDisabled={
            isPublishing ||
            !step?.validator(tip) ||
            !tipHasAllRequiredQuizzData(tip) ||
            (!next && isElsewhere)
          }
          onPress={() => (next ? onStepPress(next.stepName) : publish())}
          style={styles.wide}
        />
        <APPLabelButtonDWQ
          {...button}
          variant="ghost-default"
          label={t(isRead ? 'global-user:milestones.form.button.update' : 'global-user:tipsEdit.saveToDraft')}
          // Readers get it at once.
          isDisabled={isPublishing || (isRead && !isTipComplete(tip))}
          onPress={save}
          style={styles.wide}
        />
      </View>
    </View>
  );
};

/**
 * The row is reversed, so the primary button comes first for a screen reader yet lies at the far
 * end of the line. Two halves with flex 1 share that line evenly.
 */
const styles = StyleSheet.create({
  footer: {
    alignItems: 'center',
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderTopColor: Look.color.line,
    backgroundColor: 'white',
  },
  buttons: { width: '100%', maxWidth: DESKTOP_SMALL_CONTAINER_WIDTH, gap: 4 },
  row: { flexDirection: 'row-reverse', gap: 16 },
  half: { flex: 1 },
  wide: { width: '100%' },
});
