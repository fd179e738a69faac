import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import {
  CAPSULE_CONTENT_WIDTH,
  getInnerHorizontalPaddings,
  getInnerVerticalPaddings,
} from '@/common/page/capsuleLayout';
import { getWindowDimensions } from '@/core/context/appContextSelectors';
import { useAppSelector } from '@/core/store/hooks';

/** The measure of a page: a column that is comfortable to read. */
export const PageFrame = ({ children }: { readonly children: ReactNode }) => {
  const window = useAppSelector(getWindowDimensions);
  return (
    <ScrollView
      contentContainerStyle={{
        paddingHorizontal: getInnerHorizontalPaddings(window),
        paddingVertical: getInnerVerticalPaddings(window),
      }}
    >
      <View style={styles.column}>{children}</View>
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  column: { width: '100%', maxWidth: CAPSULE_CONTENT_WIDTH, alignSelf: 'center', gap: 20 },
});
