/*
 * Hangs a context menu with the lesson's actions on a button with three dots. useLessonActions
 * supplies the items, and each brings its own run, which is called when the item is pressed.
 * Whether the menu is open is kept here: the button flips it and the menu's onClose clears it.
 */
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { ContextMenu } from '@/design-system/forms/ContextMenu';
import { DotsThreeOutlineIcon } from '@/design-system/icons/general/DotsThreeOutlineIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { useLessonActions } from './useLessonActions';

export interface LessonActionsMenuProps {
  readonly lesson: DecoratedLesson;
  /**
   * Handed on to useLessonActions. Off unless the caller asks for it, while LessonActionsSheet
   * passes true each time.
   */
  readonly hasFavorite?: boolean;
}

/** What can be done with a lesson besides learning it. Learners who may do nothing else see no menu. */
export default function LessonActionsMenu({ lesson, hasFavorite = false }: LessonActionsMenuProps) {
  const t = useTranslate();
  const [isOpen, setIsOpen] = useState(false);
  const actions = useLessonActions(lesson, hasFavorite);
  // Must stay below the hooks, as React needs the same hooks in the same order on each render and
  // the list of actions can become empty or filled later.
  if (!actions.length) return null;
  return (
    <ContextMenu
      isOpen={isOpen}
      items={actions}
      onClose={() => setIsOpen(false)}
      onItemPress={({ run }) => run()}
    >
      <Pressable
        role="button"
        aria-label={t('global-user:lessonStart.actions.moreOptions')}
        aria-expanded={isOpen}
        onPress={() => setIsOpen(!isOpen)}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <DotsThreeOutlineIcon size={22} weight="fill" color={Look.color.text} />
      </Pressable>
    </ContextMenu>
  );
}

const styles = StyleSheet.create({
  button: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
});
