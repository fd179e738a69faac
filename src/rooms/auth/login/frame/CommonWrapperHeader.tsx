/*
 * Sets a step's label as a heading, with the numbered circles above it when there is room. It has
 * two looks: white on a coloured zone, or dark with no ground of its own, chosen by
 * switchTabsColor. The window's height and the keyboard matter to the circles in the coloured look
 * alone.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { isSmallScreen } from '@/core/context/appContextSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { palette } from '@/design-system/earlier/palette';
import { useKeyboardStatus } from '@/design-system/hooks/useKeyboardStatus';
import { Look } from '@/design-system/tokens/look';
import { Body } from '@/design-system/typography/Body';
import { CircularTabs } from './CircularTabs';
import { useIsFlatWindow } from './useWindowRoom';

interface CommonWrapperHeaderProps {
  readonly label: string;
  readonly hideTabs?: boolean;
  readonly textStyle?: StyleProp<TextStyle>;
  /**
   * Left undefined, it reaches CircularTabs as undefined, whose default then marks step 1.
   */
  readonly currentStep?: number;
  readonly wrapperStyle?: StyleProp<ViewStyle>;
  /** On white, in place of the coloured zone. */
  readonly switchTabsColor?: boolean;
  readonly nbrSteps?: number;
  readonly mainColor?: string;
}

/** What a step is called, and which of how many it is. On phones the number gives way to the keyboard. */
export const CommonWrapperHeader = ({
  label,
  hideTabs = false,
  textStyle,
  currentStep,
  wrapperStyle,
  switchTabsColor = false,
  nbrSteps = 3,
  mainColor = palette.tavolenBlue500,
}: CommonWrapperHeaderProps) => {
  const isSmall = useAppSelector(isSmallScreen);
  const isFlat = useIsFlatWindow();
  const isKeyboardShown = useKeyboardStatus();
  // hideTabs wins over everything. After that the look on white keeps its circles, while the
  // coloured one drops them in a flat window or while the keyboard is shown. With the keyboard up,
  // switchTabsColor true still gives circles, false gives the label alone.
  const hasTabs = !hideTabs && (switchTabsColor || !(isFlat || isKeyboardShown));
  return (
    <View style={[styles.header, !switchTabsColor && { backgroundColor: mainColor }, wrapperStyle]}>
      {hasTabs && (
        <CircularTabs
          label={label}
          nbrTabs={nbrSteps}
          color={mainColor}
          currentTabIdx={currentStep}
          switchColors={switchTabsColor}
        />
      )}
      <Body
        role="heading"
        type="bold-1"
        style={[
          styles.label,
          isSmall && styles.smallLabel,
          !hasTabs && styles.alone,
          switchTabsColor && styles.dark,
          textStyle,
        ]}
      >
        {label}
      </Body>
    </View>
  );
};

/**
 * The order in the label's style array matters: alone comes after smallLabel, so without circles
 * the top margin is 0 on small screens too, and dark comes after the white of label. A caller's
 * textStyle is last and overrides them all.
 */
const styles = StyleSheet.create({
  header: { padding: 10 },
  label: { marginTop: 20, textAlign: 'center', textTransform: 'uppercase', color: 'white' },
  smallLabel: { marginTop: 16, ...Look.type.hint },
  alone: { marginTop: 0 },
  dark: { color: palette.darkBlue500 },
});
