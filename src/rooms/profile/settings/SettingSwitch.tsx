import { StyleSheet, View } from 'react-native';
import { Switch } from '@/design-system/controls/Switch';

interface SettingSwitchProps {
  readonly label: string;
  readonly accessibilityLabel?: string;
  readonly isOn: boolean;
  readonly onChange: () => void;
}

export const SettingSwitch = ({ label, accessibilityLabel, isOn, onChange }: SettingSwitchProps) => (
  <View style={styles.row}>
    <Switch
      label={label}
      accessibilityLabel={accessibilityLabel ?? label}
      isChecked={isOn}
      onChange={onChange}
    />
  </View>
);

const styles = StyleSheet.create({ row: { minHeight: 48, justifyContent: 'center' } });
