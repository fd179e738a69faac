import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { MDRenderNative } from '@/common/content/rich-text/MDRenderNative';
import { isOwnMedia } from '@/core/context/build/isOwnMedia';
import type { Tip } from '@/core/model/records/tips';
import { getTipContent, getTipTitle } from '@/core/model/tip/getters';
import { TipPageTitle } from './TipPageTitle';

export const TEXT_MARGIN = 20;

interface TipTextProps {
  readonly tip: Tip;
  /** What plays in the text is silent while another page shows. */
  readonly isVisible: boolean;
  /** Of the lines, with the space at both their ends. */
  readonly maxWidth?: number;
  /** What is looked at or listened to, above the text. */
  readonly children?: ReactNode;
}

/** What an author wrote, under what belongs to it. */
export const TipText = ({ tip, isVisible, maxWidth = 640, children }: TipTextProps) => (
  <ScrollView contentContainerStyle={styles.content}>
    {children}
    <View style={[styles.texts, { maxWidth }]}>
      <TipPageTitle title={getTipTitle(tip)} isVisible={isVisible} />
      <MDRenderNative
        text={getTipContent(tip)}
        fontSize={17}
        selectable
        isActive={isVisible}
        // Product sheets are the organisation's; every learner writes tips.
        canShowPicture={tip.tipsType === 'product-sheet' ? undefined : isOwnMedia}
      />
    </View>
  </ScrollView>
);

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingBottom: 32 },
  texts: {
    width: '100%',
    alignSelf: 'center',
    gap: 12,
    paddingTop: 20,
    paddingHorizontal: TEXT_MARGIN,
  },
});
