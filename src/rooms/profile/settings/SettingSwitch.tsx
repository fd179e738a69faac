/*
 * Puts a design-system switch in a row of its own, tinted with the main colour from the store. It
 * keeps no state: the switch shows what `isOn` says, and a change is handed to `onChange`.
 */
import { StyleSheet, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { Switch } from '@/design-system/controls/Switch';

interface SettingSwitchProps {
  readonly label: string;
  /**
   * With the label "Sound", the explanation "Sound in videos" is read alone, while "Plays in
   * videos" becomes "Sound. Plays in videos".
   */
  readonly accessibilityLabel?: string;
  readonly isOn: boolean;
  readonly onChange: () => void;
}

/** Whoever speaks to the app says what they read: the name of a switch begins with its text. */
const getName = (label: string, explanation = ''): string =>
  explanation.includes(label) ? explanation : [label, explanation].filter(Boolean).join('. ');

export const SettingSwitch = ({ label, accessibilityLabel, isOn, onChange }: SettingSwitchProps) => (
  <View style={styles.row}>
    <Switch
      label={label}
      accessibilityLabel={getName(label, accessibilityLabel)}
      color={useAppSelector(getMainColor)}
      isChecked={isOn}
      onChange={onChange}
    />
  </View>
);

const styles = StyleSheet.create({ row: { minHeight: 48, justifyContent: 'center' } });
