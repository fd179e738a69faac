import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import {
  CAPSULE_CONTENT_WIDTH,
  getInnerHorizontalPaddings,
  getInnerVerticalPaddings,
} from '@/common/page/capsuleLayout';
import { getWindowDimensions } from '@/core/context/appContextSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';

interface PageFrameProps {
  /** The page's name, as its heading. */
  readonly title?: string;
  readonly children: ReactNode;
}

/** The measure of a page: a column that is comfortable to read. */
export const PageFrame = ({ title, children }: PageFrameProps) => {
  const window = useAppSelector(getWindowDimensions);
  return (
    <ScrollView
      contentContainerStyle={{
        paddingHorizontal: getInnerHorizontalPaddings(window),
        paddingVertical: getInnerVerticalPaddings(window),
      }}
    >
      <View style={styles.column}>
        {title ? (
          <Text role="heading" aria-level={1} style={styles.title}>
            {title}
          </Text>
        ) : null}
        {children}
      </View>
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  column: { width: '100%', maxWidth: CAPSULE_CONTENT_WIDTH, alignSelf: 'center', gap: 20 },
  title: { ...Look.type.headline, fontWeight: 'bold', color: Look.color.text },
});
