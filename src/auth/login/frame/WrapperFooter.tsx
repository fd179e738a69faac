/*
 * Draws the closing line of the sign-in pages with at most one content: the support link or the
 * version of the app. When both are asked for, the support link wins.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getAppParamsAppVersion } from '@/app/context/appParamsSelectors';
import { useKeyboardStatus } from '@/design-system/hooks/useKeyboardStatus';
import { Body } from '@/design-system/typography/Body';
import { useAppSelector } from '@/store/hooks';
import { SupportContactLink } from './SupportContactLink';

export interface WrapperFooterProps {
  readonly mainColor: string;
  readonly showAppVersion?: boolean;
  readonly displayCguLink?: boolean;
  readonly containerStyle?: StyleProp<ViewStyle>;
  readonly backgroundImage?: string;
  readonly displaySupportEmail?: boolean;
}

/** The line at the end of the sign-in pages. It gives way to the keyboard. */
export const WrapperFooter = ({
  showAppVersion,
  containerStyle,
  displaySupportEmail,
}: WrapperFooterProps) => {
  // Both hooks stand before the first return, because React needs the same hooks in the same order
  // on every render.
  const isKeyboardShown = useKeyboardStatus();
  const appVersion = useAppSelector(getAppParamsAppVersion);

  if (isKeyboardShown) return null;
  if (displaySupportEmail) return <SupportContactLink />;
  // Left out, `showAppVersion` counts as false, so a footer without either flag draws nothing.
  if (!showAppVersion) return null;
  // While the version is unknown, the line reads just `V.`.
  return (
    <View style={[styles.row, styles.centred, containerStyle]}>
      <Body type="regular-2" style={styles.version}>{`V.${appVersion ?? ''}`}</Body>
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: 'white',
  },
  centred: { justifyContent: 'center' },
  version: { fontSize: 12, lineHeight: 18, color: 'black' },
});
