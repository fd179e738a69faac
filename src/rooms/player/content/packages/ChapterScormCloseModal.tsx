/*
 * Shows a dialog with two faces, chosen by what a packaged course has reported. An unfinished
 * course gets a question with a red quit button, a finished one a closing message with a continue
 * button in the design's main colour. Both faces share the cancel button, which closes through the
 * modal's own animation, and both send the other button to onNext.
 */
import { StyleSheet, Text, View } from 'react-native';
import { SimpleModal } from '@/common/dialogs/SimpleModal';
import { getDesign } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { RoundedButton } from '@/design-system/base/RoundedButton';
import { DialogContent } from '@/design-system/modals/DialogContent';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

interface ChapterScormCloseModalProps {
  readonly onClose?: () => void;
  /**
   * Serves quitting as well as continuing, and is called without the press event. The button
   * doesn't close the dialog itself, so that is left to whoever handles this.
   */
  readonly onNext?: () => void;
  /** What the course has said so far. */
  readonly scormSuccess?: boolean;
  /**
   * Either this or scormTerminated is enough to count as finished. Success alone is not: it only
   * changes the title of a finished course.
   */
  readonly scormCompleted?: boolean;
  readonly scormTerminated?: boolean;
}

/** Asks who leaves a packaged course whether they mean it, or lets them go on when it is finished. */
export const ChapterScormCloseModal = ({
  onClose,
  onNext,
  scormSuccess = false,
  scormCompleted = false,
  scormTerminated = false,
}: ChapterScormCloseModalProps) => {
  const t = useTranslate();
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  const isFinished = scormCompleted || scormTerminated;
  // Prefixes the dialog's own texts; cancel and quit use general keys and bypass it.
  const text = (name: string): string => t(`global-user:scorm.closeModal.${name}`);
  // Completed with success reads completed.titleSuccess, terminated without success reads
  // completed.title, and success without either flag still reads title.
  const finishedTitle = scormSuccess ? 'completed.titleSuccess' : 'completed.title';
  const title = text(isFinished ? finishedTitle : 'title');
  return (
    <SimpleModal onClose={onClose} containerStyle={styles.card}>
      {({ closeWithAnimation }) => (
        <>
          <DialogContent style={styles.texts}>
            <Text role="heading" aria-level={2} style={styles.title}>
              {title}
            </Text>
            <Text style={styles.text}>{text(isFinished ? 'completed.subTitle' : 'subTitle')}</Text>
          </DialogContent>
          <View style={styles.buttons}>
            <RoundedButton
              text={t('global-user:cancel')}
              textColor={Look.color.hint}
              btnStyle={[styles.button, styles.cancel]}
              onPress={closeWithAnimation}
            />
            <RoundedButton
              text={isFinished ? text('continue') : t('global-user:quit')}
              textColor={isFinished ? mainColorText : 'white'}
              bgColor={isFinished ? mainColor : Look.color.danger}
              btnStyle={styles.button}
              onPress={() => onNext?.()}
            />
          </View>
        </>
      )}
    </SimpleModal>
  );
};

/**
 * Both buttons share a height and a least width, so short words don't make them uneven, while
 * longer translations can widen them.
 */
const styles = StyleSheet.create({
  card: { maxWidth: 420, gap: 16 },
  texts: { gap: 16 },
  title: { ...Look.type.title, fontWeight: 'bold', color: Look.color.text },
  text: { ...Look.type.text, color: Look.color.hint },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: 12, marginTop: 4 },
  button: { minWidth: 110, height: 44 },
  cancel: { borderWidth: 1.25, borderColor: Look.color.line },
});
