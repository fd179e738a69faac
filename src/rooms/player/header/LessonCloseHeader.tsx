/*
 * Draws a bar in the main color with the close button, the lesson's title and room for children at
 * the end. The close button is passed isFree, so a press leaves without a question.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { HeaderBar } from '@/common/page/HeaderBar';
import { getDesign } from '@/core/context/design/designSelectors';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { LessonCloseButton } from './LessonCloseButton';

interface LessonCloseHeaderProps {
  readonly lesson?: DecoratedLesson;
  /** At the end of the bar. */
  readonly children?: ReactNode;
}

/** The way out, where nothing of the lesson is under way, and its name. */
export const LessonCloseHeader = ({ lesson, children }: LessonCloseHeaderProps) => {
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  // The side view stays even if LessonCloseButton draws nothing for a launched lesson, so the
  // title does not slide to the start.
  return (
    <HeaderBar style={{ backgroundColor: mainColor }}>
      <View style={styles.side}>
        <LessonCloseButton lesson={lesson} color={mainColorText} isFree />
      </View>
      <Text role="heading" aria-level={1} numberOfLines={1} style={[styles.title, { color: mainColorText }]}>
        {lesson?.title}
      </Text>
      <View style={[styles.side, styles.end]}>{children}</View>
    </HeaderBar>
  );
};

/**
 * The sides have a least width, not a fixed one: children wider than 50 get their room from the
 * title.
 */
const styles = StyleSheet.create({
  side: { minWidth: 50 },
  end: { alignItems: 'flex-end', paddingEnd: 8 },
  title: { flex: 1, textAlign: 'center', ...Look.type.text, fontWeight: 'bold' },
});
