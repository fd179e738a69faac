/*
 * Gives the panels a button whose colours don't depend on the panel behind it. PANEL_BUTTON names
 * the colours as LoginModeChooser takes them, and PanelButton hands the same ones to RoundedButton
 * under that component's names, so both kinds of button change together.
 */
import { StyleSheet } from 'react-native';
import { RoundedButton } from '@/design-system/base/RoundedButton';
import { Look } from '@/design-system/tokens/look';

interface PanelButtonProps {
  readonly text: string;
  readonly isLoading: boolean;
  readonly onPress: () => void;
}

export const PANEL_BUTTON = { mainColor: Look.color.page, mainColorText: Look.color.text } as const;

/** What takes a step further. */
export const PanelButton = (props: PanelButtonProps) => (
  <RoundedButton
    {...props}
    bgColor={PANEL_BUTTON.mainColor}
    textColor={PANEL_BUTTON.mainColorText}
    loaderColor={PANEL_BUTTON.mainColorText}
    btnStyle={styles.button}
    textStyle={styles.text}
  />
);

const styles = StyleSheet.create({
  button: { width: 220, height: 50, alignSelf: 'center' },
  text: { ...Look.type.text, fontWeight: '500' },
});
