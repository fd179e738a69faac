/*
 * Shows the buttons below the camera in one of two states. While recording there is a stop button
 * and nothing else; otherwise there are two large buttons for filming and importing, with a delete
 * button once films exist. The component decides nothing about the recording: the flags come from
 * the caller, and each press goes straight back to it.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { getDesign } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { TrashIcon } from '@/design-system/icons/general/TrashIcon';
import { UploadSimpleIcon } from '@/design-system/icons/general/UploadSimpleIcon';
import { VideoCameraIcon } from '@/design-system/icons/general/VideoCameraIcon';
import type { IconComponent } from '@/design-system/icons/types';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';

interface BigButtonProps {
  readonly Icon: IconComponent;
  readonly text: string;
  readonly isDisabled?: boolean;
  readonly onPress: () => void;
}

/**
 * Icon and label sit in one pressable, so a press on the text counts too. The circle takes the
 * colours of the current design.
 */
const BigButton = ({ Icon, text, isDisabled = false, onPress }: BigButtonProps) => {
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  return (
    <Pressable
      role="button"
      disabled={isDisabled}
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed, isDisabled && styles.disabled]}
    >
      <View style={[styles.circle, { backgroundColor: mainColor }]}>
        <Icon size={32} color={mainColorText} />
      </View>
      <Text style={styles.text}>{text}</Text>
    </Pressable>
  );
};

interface RecordingControlsProps {
  /**
   * Changes the label from starting to adding, and brings up the delete button.
   */
  readonly hasFilms: boolean;
  readonly isRecording: boolean;
  /**
   * Looked at only while isRecording is true. When false, the stop button stays visible but pale
   * and can't be pressed.
   */
  readonly canStop: boolean;
  /**
   * Disables filming, importing and deleting together. It has no effect on the stop button.
   */
  readonly isBusy: boolean;
  readonly onRecord: () => void;
  readonly onStop: () => void;
  readonly onImport: () => void;
  readonly onRemove: () => void;
}

export const RecordingControls = ({
  hasFilms,
  isRecording,
  canStop,
  isBusy,
  onRecord,
  onStop,
  onImport,
  onRemove,
}: RecordingControlsProps) => {
  const t = useTranslate();
  // Puts the editor's prefix before a key: 'import' becomes 'global-user:tipsEdit.import'. The
  // delete label lies outside that prefix and uses t directly.
  const say = (key: string): string => t(`global-user:tipsEdit.${key}`);
  // Returning here keeps import and delete off the page during a recording, so the list of films
  // can't be changed from these controls meanwhile.
  if (isRecording)
    return (
      <View style={styles.controls}>
        <Pressable
          role="button"
          disabled={!canStop}
          onPress={onStop}
          style={({ pressed }) => [styles.stopButton, pressed && styles.pressed, !canStop && styles.disabled]}
        >
          <View style={styles.stop}>
            <View style={styles.square} />
          </View>
          <Text style={styles.text}>{say('recording.stop')}</Text>
        </Pressable>
      </View>
    );
  return (
    <View style={styles.controls}>
      <View style={styles.row}>
        <BigButton
          Icon={VideoCameraIcon}
          text={say(hasFilms ? 'recording.add' : 'recording.start')}
          isDisabled={isBusy}
          onPress={onRecord}
        />
        <BigButton Icon={UploadSimpleIcon} text={say('import')} isDisabled={isBusy} onPress={onImport} />
      </View>
      {hasFilms && (
        <APPLabelButtonDWQ
          variant="ghost-danger"
          size="medium"
          LeadingIcon={TrashIcon}
          label={t('global-user:delete')}
          isDisabled={isBusy}
          onPress={onRemove}
        />
      )}
    </View>
  );
};

/**
 * Two buttons of 150 and a gap of 24 take 324 in width, or 364 with the padding of 20 on both
 * sides.
 */
const styles = StyleSheet.create({
  controls: { alignItems: 'center', gap: 12, padding: 20 },
  row: { flexDirection: 'row', justifyContent: 'center', gap: 24 },
  button: { width: 150, alignItems: 'center', gap: 10 },
  pressed: { opacity: 0.6 },
  disabled: { opacity: 0.4 },
  circle: {
    width: 76,
    height: 76,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Look.corner.round,
  },
  text: { ...Look.type.hint, textAlign: 'center', color: Look.color.text },
  stopButton: { alignItems: 'center', gap: 10 },
  stop: {
    width: 96,
    height: 96,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 8,
    borderColor: Tokens.color.border.danger.default,
    borderRadius: Look.corner.round,
    backgroundColor: Look.color.danger,
  },
  square: { width: 28, height: 28, borderRadius: Look.corner.chip, backgroundColor: 'white' },
});
