/*
 * Lists a learner's earlier attempts in a small scrolling card, or explains that there are none
 * yet. Each item comes with one label, which is split into two lines for display, and a press
 * hands the item's id to the caller.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import type { Id } from '@/core/model/records/common';
import { ActionItemEntrance, type ActionItemsProps } from '@/design-system/buttons/ActionItems';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';

/**
 * Has to match what the labels are joined with, otherwise the whole label lands on the first line.
 */
const SEPARATOR = ' - ';

/** A label as two lines: which attempt, and when. The date may hold the separator too, the number never does. */
const splitLabel = (label: string): readonly [name: string, date: string] => {
  // Searching from the end keeps a date whole: "Mon - 10:00 - 3" gives "3" and "Mon - 10:00".
  const position = label.lastIndexOf(SEPARATOR);
  // The parts swap places, as the label has the date first while the card shows the number first.
  // Without a separator the date stays empty.
  return position < 0 ? [label, ''] : [label.slice(position + SEPARATOR.length), label.slice(0, position)];
};

/** The earlier attempts, to choose one from. */
export const HistoryCard = ({ items, onItemPress }: ActionItemsProps<Id>) => {
  const t = useTranslate();
  // The empty card keeps the same width and surface, so only its content differs.
  if (!items.length)
    return (
      <View style={[styles.card, styles.empty]}>
        <Body type="bold-3" style={styles.centred}>
          {t('global-user:lesson.chapter.quizz.iterative.startPage.emptyState.title')}
        </Body>
        <Body type="regular-3" style={styles.centred}>
          {t('global-user:lesson.chapter.quizz.iterative.startPage.emptyState.description')}
        </Body>
      </View>
    );
  return (
    <View style={styles.card}>
      <ScrollView contentContainerStyle={styles.list}>
        {items.map(({ label, value }, index) => {
          const [name, date] = splitLabel(label);
          return (
            <ActionItemEntrance key={value} index={index} count={items.length} from="left" distance={20}>
              <Pressable
                role="button"
                aria-label={`${name}, ${date}`}
                onPress={() => onItemPress(value)}
                style={({ pressed }) => [styles.item, pressed && styles.pressed]}
              >
                <Body type="bold-3">{name}</Body>
                <Body type="regular-3" color={Tokens.color.text.neutral.secondary}>
                  {date}
                </Body>
              </Pressable>
            </ActionItemEntrance>
          );
        })}
      </ScrollView>
    </View>
  );
};

/**
 * Rows are at least 56 high and the list adds 16 of padding, so five rows need 296 and scroll
 * within the 280 allowed. The hidden overflow keeps rows inside the rounded corners.
 */
const styles = StyleSheet.create({
  card: {
    width: 240,
    maxHeight: 280,
    borderRadius: Tokens.radius.xl,
    backgroundColor: 'white',
    overflow: 'hidden',
    ...Tokens.shadow.soft,
  },
  empty: { minHeight: 140, alignItems: 'center', justifyContent: 'center', gap: 8, padding: 20 },
  centred: { textAlign: 'center' },
  list: { padding: 8 },
  item: { minHeight: 56, justifyContent: 'center', paddingHorizontal: 12, paddingVertical: 6 },
  pressed: { opacity: 0.6 },
});
