import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

const SHARE_OF_WINDOW = 0.5;

/** Leaves room below the film for what it is cut with. */
export const FilmBox = ({ children }: { readonly children: ReactNode }) => {
  const { height } = useWindowDimensions();
  return <View style={[styles.box, { maxWidth: height * SHARE_OF_WINDOW }]}>{children}</View>;
};

const styles = StyleSheet.create({ box: { width: '100%', alignSelf: 'center' } });
