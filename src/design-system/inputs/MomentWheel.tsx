/*
 * Lets somebody pick a date or a time on a spinner inside a modal. The moment lives in local
 * state: it begins as the start date, follows the turns of the wheel and goes to the owner when
 * the confirm button is pressed. Cancelling or closing the modal calls onClose and hands over
 * nothing.
 */
import DateTimePicker from '@react-native-community/datetimepicker';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ButtonPair } from '@/design-system/buttons/ButtonPair';
import { AppModal } from '@/design-system/modals/AppModal';
import { DialogContent } from '@/design-system/modals/DialogContent';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import { useLanguage } from '@/i18n/useLanguage';
import { useTranslate } from '@/i18n/useTranslate';
import type { MomentInputProps } from './dateInputTypes';

interface MomentWheelProps
  extends Pick<MomentInputProps, 'mode' | 'accessibilityLabel' | 'minDate' | 'maxDate' | 'mainColor'> {
  readonly start: Date;
  /**
   * The cast at the picker satisfies its narrower type and changes nothing at run time, so the
   * number given here must be a step that the picker supports.
   */
  readonly minuteInterval?: number;
  /**
   * Gets the start date itself if the wheel was not turned. The confirm button calls this and not
   * onClose, so its handler has to take the modal away too.
   */
  readonly onChoose: (date: Date) => void;
  readonly onClose: () => void;
}

/** The wheel of iPhones has no button of its own. Nothing counts before it is confirmed, however long it turns. */
export const MomentWheel = ({
  mode,
  accessibilityLabel,
  minDate,
  maxDate,
  mainColor,
  start,
  minuteInterval,
  onChoose,
  onClose,
}: MomentWheelProps) => {
  const t = useTranslate();
  const language = useLanguage();
  // Takes start on the first render alone: another start given while the wheel is mounted does not
  // move it.
  const [shown, setShown] = useState(start);
  // isVisible is fixed, so the owner opens the modal by mounting this component and closes it by
  // unmounting.
  return (
    <AppModal isVisible onClose={onClose} overlayAccessibilityLabel={t('design-system:closeModal')}>
      <DialogContent
        style={styles.content}
        foot={
          <ButtonPair
            color={mainColor}
            back={{ label: t('design-system:cancel'), onPress: onClose }}
            forth={{ label: t('design-system:confirm'), onPress: () => onChoose(shown) }}
            style={styles.buttons}
          />
        }
      >
        {accessibilityLabel ? (
          <Body role="heading" aria-level={2} type="bold-1" style={styles.title}>
            {accessibilityLabel}
          </Body>
        ) : null}
        <DateTimePicker
          mode={mode}
          display="spinner"
          locale={language}
          value={shown}
          minimumDate={minDate}
          maximumDate={maxDate}
          minuteInterval={minuteInterval as 15 | undefined}
          accentColor={mainColor}
          themeVariant="light"
          onValueChange={(_event, date) => setShown(date)}
          style={styles.wheel}
        />
      </DialogContent>
    </AppModal>
  );
};

const styles = StyleSheet.create({
  content: { padding: Tokens.spacing.lg, paddingBottom: 0 },
  // As high as it will be: the buttons stand still while it comes.
  wheel: { minHeight: 216 },
  title: { textAlign: 'center' },
  buttons: { width: '100%', padding: Tokens.spacing.lg },
});
