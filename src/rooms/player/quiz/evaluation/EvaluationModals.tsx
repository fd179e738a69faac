/*
 * Builds the two dialogs of a test: one asks the learner to confirm handing in the answers, the
 * other tells that the time is up. Both choose only translated texts and pass them, with the
 * caller's visibility flag and callbacks, to one shared frame that lays out the heading, body and
 * buttons in an AppModal. Nothing here keeps state or hands in a test. The caller shows and hides
 * the dialogs and acts on the two callbacks.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { colors } from '@/design-system/earlier/tokens';
import { FlagCheckeredIcon } from '@/design-system/icons/general/FlagCheckeredIcon';
import { AppModal } from '@/design-system/modals/AppModal';
import { DialogContent } from '@/design-system/modals/DialogContent';
import { Body } from '@/design-system/typography/Body';
import { Heading } from '@/design-system/typography/Heading';
import { useTranslate } from '@/i18n/useTranslate';

interface EvaluationModalProps {
  readonly isVisible: boolean;
  readonly mainColor?: string;
  /**
   * Serves both the frame's own closing through AppModal and the cancel button, so the caller
   * cannot tell the two apart.
   */
  readonly onCloseModal: () => void;
  readonly onConfirmModal: () => void;
}

interface FrameProps extends EvaluationModalProps {
  readonly title: string;
  readonly text: string;
  readonly confirmLabel: string;
  /**
   * Decides whether there is a second button: without it the dialog shows the confirm button
   * alone.
   */
  readonly cancelLabel?: string;
  /**
   * Drawn above the title, inside the same centred block of texts.
   */
  readonly children?: ReactNode;
}

const EvaluationModal = ({
  isVisible,
  mainColor,
  onCloseModal,
  onConfirmModal,
  title,
  text,
  confirmLabel,
  cancelLabel,
  children,
}: FrameProps) => (
  <AppModal isVisible={isVisible} onClose={onCloseModal} style={styles.surface}>
    <DialogContent style={styles.texts}>
      {children}
      <Heading namespace="Vedo" level={4} style={styles.centred}>
        {title}
      </Heading>
      <Body type="regular-2" style={styles.centred}>
        {text}
      </Body>
    </DialogContent>
    <View style={styles.buttons}>
      <APPLabelButtonDWQ
        size="large"
        variant="primary-default"
        color={mainColor}
        label={confirmLabel}
        onPress={onConfirmModal}
        style={styles.fullWidth}
      />
      {cancelLabel && (
        <APPLabelButtonDWQ
          size="large"
          variant="secondary-default"
          color={mainColor}
          label={cancelLabel}
          onPress={onCloseModal}
          style={styles.fullWidth}
        />
      )}
    </View>
  </AppModal>
);

/**
 * The count picks the text: with 3 questions left the warning is given `count` 3, with 0 the
 * general warning is shown. `nbrOfQuestionsLeft` is taken out of the props first, so that the rest
 * can be spread into the frame as it is.
 */
export const EvaluationModalSubmitAnswers = ({
  nbrOfQuestionsLeft,
  ...modalProps
}: EvaluationModalProps & { readonly nbrOfQuestionsLeft: number }) => {
  const t = useTranslate();
  return (
    <EvaluationModal
      {...modalProps}
      title={t('global-user:lesson.chapter.evaluation.submitAnswers.title')}
      text={
        nbrOfQuestionsLeft > 0
          ? t('global-user:lesson.chapter.evaluation.submitAnswers.remainingQuestionsWarning', {
              count: nbrOfQuestionsLeft,
            })
          : t('global-user:lesson.chapter.evaluation.submitAnswers.warning')
      }
      confirmLabel={t('global-user:lesson.chapter.evaluation.submitAnswers.btn')}
      cancelLabel={t('design-system:cancel')}
    />
  );
};

/** There is only one way out of it. */
export const EvaluationModalTimesUp = (modalProps: EvaluationModalProps) => {
  // No cancel label is passed, so the confirm button is the only one. `onCloseModal` still reaches
  // AppModal, so the caller has to give it a meaning here too.
  const t = useTranslate();
  return (
    <EvaluationModal
      {...modalProps}
      title={t('global-user:lesson.chapter.evaluation.timeElapsed.title')}
      text={t('global-user:lesson.chapter.evaluation.timeElapsed.description')}
      confirmLabel={t('global-user:continue')}
    >
      <View style={styles.icon}>
        <FlagCheckeredIcon size={48} weight="fill" color={colors.red.$40} />
      </View>
    </EvaluationModal>
  );
};

const styles = StyleSheet.create({
  surface: { maxWidth: 520, padding: 24, gap: 14 },
  texts: { gap: 14 },
  icon: { alignItems: 'center' },
  centred: { textAlign: 'center' },
  buttons: { marginTop: 8, gap: 8 },
  fullWidth: { width: '100%' },
});
