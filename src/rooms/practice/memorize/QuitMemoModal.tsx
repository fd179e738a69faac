/*
 * Asks whether the learner really wants to leave a running session. There are three ways out: go
 * home, stay, or return to the start of the revision. The parent holds the visibility, and both
 * ways of leaving close the dialog before they navigate.
 */
import { StyleSheet, View } from 'react-native';
import { goToHome } from '@/common/navigation/navigationThunks';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { ArrowCounterClockwiseIcon } from '@/design-system/icons/general/ArrowCounterClockwiseIcon';
import { AppModal } from '@/design-system/modals/AppModal';
import { DialogContent } from '@/design-system/modals/DialogContent';
import { Subtitle } from '@/design-system/typography/Subtitle';
import { useTranslate } from '@/i18n/useTranslate';
import { backToMemorize } from './revisionActions';

/**
 * Controlled from outside: `closeModal` must make `isVisible` false, as the dialog keeps no state
 * of its own.
 */
interface QuitMemoModalProps {
  readonly isVisible: boolean;
  readonly closeModal: () => void;
}

export const QuitMemoModal = ({ isVisible, closeModal }: QuitMemoModalProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const color = useAppSelector(getMainColor);
  // Returns a press handler, so calling it during render leaves nothing yet. The dialog closes
  // first, so that it doesn't stay open over the page that the learner is led to. What `leave`
  // returns is dropped, so nothing here waits for it.
  const closeAnd = (leave: () => void) => () => {
    closeModal();
    leave();
  };
  // Common to the three buttons; each adds its own variant and container, which sets its width.
  const button = { size: 'medium', color, style: styles.wide } as const;
  return (
    <AppModal isVisible={isVisible} onClose={closeModal} style={styles.panel}>
      <DialogContent style={styles.content}>
        <Subtitle type="bold-2" style={styles.text}>
          {t('global-user:memorize.quitMemo')}
        </Subtitle>
        <View style={styles.row}>
          <APPLabelButtonDWQ
            {...button}
            variant="primary-default"
            containerStyle={styles.button}
            label={t('global-user:lesson.close.yes')}
            onPress={closeAnd(() => dispatch(goToHome()))}
          />
          <APPLabelButtonDWQ
            {...button}
            variant="secondary-default"
            containerStyle={styles.button}
            label={t('global-user:lesson.close.no')}
            onPress={closeModal}
          />
        </View>
        <APPLabelButtonDWQ
          {...button}
          variant="secondary-default"
          containerStyle={styles.wide}
          LeadingIcon={ArrowCounterClockwiseIcon}
          label={t('global-user:memorize.reviewLesson')}
          onPress={closeAnd(() => dispatch(backToMemorize()))}
        />
      </DialogContent>
    </AppModal>
  );
};

/**
 * In the row, `flex: 1` on the containers gives yes and no equal halves, and `wide` makes each
 * button fill its container. The third button takes the whole width below them. `maxWidth` keeps
 * the panel narrow on large screens.
 */
const styles = StyleSheet.create({
  panel: { maxWidth: 440 },
  content: { padding: 24, gap: 12 },
  text: { textAlign: 'center', marginBottom: 8 },
  row: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
  wide: { width: '100%' },
});
