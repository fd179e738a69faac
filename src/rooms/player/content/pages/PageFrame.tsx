/*
 * Gives a page its scrolling, its paddings and a centred column, with an optional heading and
 * instruction above whatever the page puts inside. The paddings are worked out from the window's
 * size in the store, so they follow when it changes.
 */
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
import { useTranslate } from '@/i18n/useTranslate';
import { InstructionText } from '@/rooms/player/questions/QuestionInstruction';

interface PageFrameProps {
  /** The page's name, as its heading. */
  readonly title?: string;
  /** What to do here, for pages that don't speak for themselves. */
  readonly instruction?: 'infographie' | 'slideshow' | 'scratchCard' | 'todoList';
  /**
   * Laid out in the column with a gap of 20 between neighbours, so pages need no outer margins of
   * their own.
   */
  readonly children: ReactNode;
}

/** The measure of a page: a column that is comfortable to read. */
export const PageFrame = ({ title, instruction, children }: PageFrameProps) => {
  const t = useTranslate();
  const window = useAppSelector(getWindowDimensions);
  // An empty title has to become null: with && the empty string itself would land in a View, and
  // React Native wants text inside Text.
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
        {instruction && (
          <InstructionText>
            {t(`global-user:lesson.chapter.contentInstructions.${instruction}`)}
          </InstructionText>
        )}
        {children}
      </View>
    </ScrollView>
  );
};

/**
 * The column fills a narrow screen and stops growing at the content width, where alignSelf keeps
 * it in the middle.
 */
const styles = StyleSheet.create({
  column: { width: '100%', maxWidth: CAPSULE_CONTENT_WIDTH, alignSelf: 'center', gap: 20 },
  title: { ...Look.type.headline, fontWeight: 'bold', color: Look.color.text },
});
