import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { Choice } from '@/core/model/records/questions';
import { colors, shadows } from '@/design-system/earlier/tokens';
import { DotsSixVerticalIcon } from '@/design-system/icons/general/DotsSixVerticalIcon';
import { Look } from '@/design-system/tokens/look';
import { Body } from '@/design-system/typography/Body';

interface QuestionOrderSortItemProps {
  readonly item: Choice;
  readonly index: number;
  readonly isLarge: boolean;
  readonly isFeedbackVisible: boolean;
  readonly isRight: boolean;
  /** The right order is shown as it is, not judged. */
  readonly isNeutral: boolean;
  /** Absent once nothing can be moved any more. */
  readonly steps?: ReactNode;
}

const getMark = ({ isFeedbackVisible, isRight, isNeutral }: QuestionOrderSortItemProps) => {
  if (isNeutral) return { backgroundColor: 'white', borderColor: colors.neutral.$20 };
  if (!isFeedbackVisible) return undefined;
  return isRight
    ? { backgroundColor: colors.success.light, borderColor: colors.success.dark }
    : { backgroundColor: colors.error.light, borderColor: colors.error.normal };
};

const OrderIndexBadge = ({ index, isLarge }: { readonly index: number; readonly isLarge: boolean }) => (
  <View style={[styles.badge, isLarge && styles.largeBadge]}>
    <Text allowFontScaling={false} selectable={false} style={styles.number}>
      {index + 1}
    </Text>
  </View>
);

export const QuestionOrderSortItem = (props: QuestionOrderSortItemProps) => {
  const { item, index, isLarge, steps } = props;
  return (
    <View style={[styles.row, { gap: isLarge ? 20 : 12 }]}>
      <OrderIndexBadge index={index} isLarge={isLarge} />
      <View style={[styles.card, getMark(props)]}>
        <Body type={isLarge ? 'medium-1' : 'medium-2'} selectable={false} style={styles.name}>
          {item.name}
        </Body>
        {steps && <DotsSixVerticalIcon size={24} color={colors.neutral.$60} />}
        {steps}
      </View>
    </View>
  );
};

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
    borderColor: colors.neutral.$00,
    borderRadius: Look.corner.field,
    backgroundColor: 'white',
    ...shadows.soft,
  },
  name: { flex: 1, textAlign: 'auto' },
});
