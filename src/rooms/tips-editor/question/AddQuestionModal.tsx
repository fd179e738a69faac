/*
 * Frames the question form as a bottom sheet on small screens and as a window on large ones, with
 * the same form and buttons inside. The draft belongs to the parent: typing goes out through
 * onDraftChange and returns as a prop. Three ways out differ in what they keep: saving or removing
 * reports a change, the close button gives the draft up, and a press beside the dialog closes it
 * with the draft kept.
 */
import { StyleSheet, View } from 'react-native';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { DraftQuestion } from '@/core/model/records/questions';
import { isTipQuestionValid } from '@/core/model/tip/completeness';
import { useAppSelector } from '@/core/store/hooks';
import { AppBottomSheet } from '@/design-system/bottom-sheet/AppBottomSheet';
import { APPIconButtonDWQ } from '@/design-system/buttons/APPIconButtonDWQ';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { AppHeading4 } from '@/design-system/earlier/typography';
import { TrashIcon } from '@/design-system/icons/general/TrashIcon';
import { XIcon } from '@/design-system/icons/general/XIcon';
import { AppModal } from '@/design-system/modals/AppModal';
import { DialogContent } from '@/design-system/modals/DialogContent';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { EditTipQuestionForm } from './EditTipQuestionForm';
import { withoutEmptyChoices } from './tipQuestion';

interface AddQuestionModalProps {
  /**
   * The question as the tip has it now, used to tell whether the draft was touched; null if there
   * is none.
   */
  readonly question: DraftQuestion | null;
  /** The question as it is being written. */
  readonly draft: DraftQuestion;
  /**
   * Called while the form is being edited, so the parent must pass the new draft back for the form
   * to show it.
   */
  readonly onDraftChange: (draft: DraftQuestion) => void;
  /** Null takes the question away. */
  readonly onChange: (question: DraftQuestion | null) => void;
  /** Without what was written. */
  readonly onLeave: () => void;
  /** For the moment: a press may have missed the dialog. */
  readonly onCloseBeside: () => void;
}

/** Writes the question of a tip. The tip gets it when it is saved. */
export const AddQuestionModal = ({
  question,
  draft,
  onDraftChange,
  onChange,
  onLeave,
  onCloseBeside,
}: AddQuestionModalProps) => {
  const t = useTranslate();
  const isLarge = useAppSelector(isLargeScreen);
  const mainColor = useAppSelector(getMainColor);
  // Both the check and the save use this cleaned copy, while the form goes on showing the draft
  // with its empty choices. Otherwise a choice just added would vanish before it could be filled
  // in.
  const finished = withoutEmptyChoices(draft);
  // The type 'simple' comes before the spread, so a type in the draft wins over it.
  const isComplete = isTipQuestionValid({ type: 'simple', ...finished });
  // In a window, nothing that was begun goes at a press beside it.
  const isUntouched = draft.title === question?.title && draft.choices === question?.choices;
  // If someone has typed a title and the question is not yet valid, a press beside the window does
  // nothing, and they leave through the close button, save or remove. An untouched or complete
  // draft lets the press through.
  const closeBeside = (): void => {
    if (isUntouched || isComplete) onCloseBeside();
  };

  // Shared by both frames. On large screens saving waits until the question is complete; on small
  // screens it can be pressed earlier, and the field that opened the dialog then shows what is
  // wrong.
  const content = (
    <DialogContent
      isStretched
      style={styles.form}
      foot={
        <View style={styles.footer}>
          <APPLabelButtonDWQ
            variant="secondary-danger"
            size="large"
            LeadingIcon={isLarge ? TrashIcon : undefined}
            label={t(isLarge ? 'global-user:tipsEdit.question.removeQuestion' : 'global-user:delete')}
            onPress={() => onChange(null)}
          />
          <APPLabelButtonDWQ
            variant="primary-default"
            size="large"
            color={mainColor}
            label={t(isLarge ? 'global-user:tipsEdit.question.saveQuestion' : 'global-user:save')}
            isDisabled={isLarge && !isComplete}
            onPress={() => onChange(finished)}
          />
        </View>
      }
    >
      <EditTipQuestionForm question={draft} onChange={onDraftChange} />
    </DialogContent>
  );
  // The sheet closes without the check for an unfinished draft, because the parent keeps the
  // draft. Dragging it down is turned off.
  if (!isLarge)
    return (
      <AppBottomSheet
        // As high as while someone types: a press on an answer must not move it away.
        snapPoints={['95%']}
        enablePanDownToClose={false}
        enableOverDrag={false}
        disableActionButton
        onClose={onCloseBeside}
      >
        {content}
      </AppBottomSheet>
    );
  // The two ways to close differ here: a press beside goes through closeBeside and keeps the
  // draft, while the button in the head calls onLeave and discards it.
  return (
    <AppModal isVisible onClose={closeBeside} style={styles.modal}>
      <View style={styles.head}>
        <AppHeading4>{t('global-user:question')}</AppHeading4>
        <APPIconButtonDWQ
          variant="ghost-default"
          size="medium"
          color={mainColor}
          Icon={XIcon}
          accessibilityLabel={t('global-user:close')}
          onPress={onLeave}
        />
      </View>
      {content}
    </AppModal>
  );
};

const styles = StyleSheet.create({
  modal: { width: 600, maxWidth: '100%', height: 620 },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingStart: 20,
    paddingEnd: 8,
    paddingTop: 8,
  },
  form: { padding: 20 },
  footer: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 20,
    paddingVertical: 12,
    borderTopWidth: 1,
    borderTopColor: Look.color.line,
  },
});
