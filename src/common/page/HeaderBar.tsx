/*
 * Lays its children out in a row of fixed height, spread to both ends, and marks the row with a
 * data attribute for the browser.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { headerHeight } from '@/core/context/screenSizes';
import { createElevationStyle } from './elevation';

interface HeaderBarProps {
  /**
   * For a bar that brings its own shadow in `style`, or wants none.
   */
  readonly noElevation?: boolean;
  readonly style?: StyleProp<ViewStyle>;
  readonly children?: ReactNode;
}

/** The row on top of a page. */
export const HeaderBar = ({ noElevation = false, style, children }: HeaderBarProps) => (
  <View
    // The browser's way past the header looks for it.
    {...{ dataSet: { pageHeader: true } }}
    style={[styles.bar, !noElevation && createElevationStyle(6), style]}
  >
    {children}
  </View>
);

/**
 * The `zIndex` keeps the shadow above the content that follows the bar.
 */
const styles = StyleSheet.create({
  bar: {
    width: '100%',
    height: headerHeight,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: 'white',
    zIndex: 1,
  },
});
