/*
 * Shows the lesson's title and its actions in a bottom sheet, one button for each action. The
 * actions come from useLessonActions, as in the menu, so a new action there appears in both
 * places. The sheet holds no open state: it is open while it is mounted, and the owner takes it
 * away when onClose is called.
 */
import { Pressable, StyleSheet, Text } from 'react-native';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { AppBottomSheet } from '@/design-system/bottom-sheet/AppBottomSheet';
import { DialogContent } from '@/design-system/modals/DialogContent';
import { Look } from '@/design-system/tokens/look';
import { useLessonActions } from './useLessonActions';

export interface LessonActionsSheetProps {
  readonly lesson: DecoratedLesson;
  readonly onClose: () => void;
}

/** The same as the menu of the lesson's page, for a row of a list that is pressed for long. */
export default function LessonActionsSheet({ lesson, onClose }: LessonActionsSheetProps) {
  // True is fixed here, where the menu leaves the choice to its caller.
  const actions = useLessonActions(lesson, true);
  // Without actions no sheet is drawn, not even the title.
  if (!actions.length) return null;
  return (
    <AppBottomSheet isList enableDynamicSizing disableActionButton onClose={onClose}>
      <DialogContent style={styles.list}>
        <Text role="heading" aria-level={2} numberOfLines={2} style={styles.title}>
          {lesson.title}
        </Text>
        {actions.map(({ id, label, Icon, run }) => (
          <Pressable
            key={id}
            role="button"
            onPress={() => {
              // The action runs first, while the sheet is still mounted; in LessonListItem onClose
              // unmounts it. An action that throws leaves the sheet open, because onClose is then
              // not reached.
              run();
              onClose();
            }}
            style={({ pressed }) => [styles.action, pressed && styles.pressed]}
          >
            {Icon && <Icon size={22} color={Look.color.text} />}
            <Text style={styles.text}>{label}</Text>
          </Pressable>
        ))}
      </DialogContent>
    </AppBottomSheet>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, paddingBottom: 16 },
  title: { paddingBottom: 8, ...Look.type.title, fontWeight: 'bold', color: Look.color.text },
  action: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 14 },
  pressed: { opacity: 0.6 },
  text: { flex: 1, ...Look.type.text, color: Look.color.text },
});
