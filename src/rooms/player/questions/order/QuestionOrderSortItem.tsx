/*
 * Draws one row of an ordering question: a numbered badge beside a card with the item's name. The
 * optional props decide the state. With `steps` the card is raised and shows a grip and the
 * controls, without them it lies flat, and `mark` adds the colours and the icon of a verdict.
 * Moving and judging both happen in the caller.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { Choice } from '@/core/model/records/questions';
import { colors, shadows } from '@/design-system/earlier/tokens';
import { CheckCircleIcon } from '@/design-system/icons/general/CheckCircleIcon';
import { DotsSixVerticalIcon } from '@/design-system/icons/general/DotsSixVerticalIcon';
import { XCircleIcon } from '@/design-system/icons/general/XCircleIcon';
import { LanguageView } from '@/design-system/layout/LanguageView';
import { alignStart } from '@/design-system/layoutDirection';
import { Look } from '@/design-system/tokens/look';
import type { ChoiceMark } from '../choiceMarks';

interface QuestionOrderSortItemProps {
  readonly item: Choice;
  readonly index: number;
  readonly isLarge: boolean;
  /** Absent where nothing is judged, as in the right order itself. */
  readonly mark?: ChoiceMark;
  /** Absent once nothing can be moved any more. */
  readonly steps?: ReactNode;
}

/**
 * Places count from 1, the index from 0. The font doesn't scale with the system setting, because
 * the circle around the number has a fixed size of 30 or 40.
 */
const OrderIndexBadge = ({ index, isLarge }: { readonly index: number; readonly isLarge: boolean }) => (
  <View style={[styles.badge, isLarge && styles.largeBadge]}>
    <Text allowFontScaling={false} selectable={false} style={styles.number}>
      {index + 1}
    </Text>
  </View>
);

export const QuestionOrderSortItem = ({ item, index, isLarge, mark, steps }: QuestionOrderSortItemProps) => {
  // Without a mark this picks the cross, but the icon is rendered only when `mark` is there.
  const MarkIcon = mark?.isGood ? CheckCircleIcon : XCircleIcon;
  return (
    <LanguageView style={[styles.row, { gap: isLarge ? 20 : 12 }]}>
      <OrderIndexBadge index={index} isLarge={isLarge} />
      <View
        style={[
          styles.card,
          steps ? styles.raised : styles.settled,
          mark && { borderColor: mark.ink, backgroundColor: mark.ground },
        ]}
      >
        <Text selectable={false} style={styles.name}>
          {item.name}
        </Text>
        {steps && <DotsSixVerticalIcon size={24} color={colors.neutral.$60} />}
        {steps}
        {mark && <MarkIcon size={24} weight="fill" color={mark.ink} />}
      </View>
    </LanguageView>
  );
};

/**
 * In the card's style list the mark comes last, so its border colour wins over that of `raised` or
 * `settled`. The name takes the free width and pushes grip, controls and icon to the end of the
 * card, which grows beyond 56 for a long name.
 */
const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', alignItems: 'center', paddingVertical: 8 },
  badge: {
    width: 30,
    height: 30,
    borderRadius: Look.corner.round,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.neutral.$80,
  },
  largeBadge: { width: 40, height: 40 },
  number: { ...Look.type.text, fontWeight: 'bold', color: 'white' },
  card: {
    flex: 1,
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: Look.corner.field,
    backgroundColor: 'white',
  },
  raised: { borderColor: colors.neutral.$00, ...shadows.soft },
  settled: { borderColor: colors.neutral.$20 },
  name: { flex: 1, ...alignStart, ...Look.type.text, fontWeight: '500', color: colors.neutral.$100 },
});
